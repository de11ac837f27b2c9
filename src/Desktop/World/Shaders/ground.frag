#version 330

in vec2 place;

uniform vec3 uColor;
uniform vec3 uShade;
uniform vec4 uCorners;                                  // as for the corners
uniform float uThickness;
uniform vec2 uCenter;
uniform float uTileSize;
uniform int uPattern;                                   // as in EGroundPattern
uniform vec2 uSize;                                     // of the picture, in pixels
uniform sampler2D uShadows;

out vec4 result;

float hexagons(vec2 p) {
    vec2 cell = vec2(1.0, 1.7320508);
    vec2 a = mod(p, cell) - cell * 0.5, b = mod(p - cell * 0.5, cell) - cell * 0.5;
    vec2 inside = dot(a, a) < dot(b, b) ? a : b, id = p - inside, corner = abs(inside);
    float edge = max(dot(corner, vec2(0.5, 0.8660254)), corner.x);
    float tone = mod(floor(id.x * 2.0 + 0.5) + floor(id.y / 0.8660254 + 0.5), 3.0);
    return (1.0 - smoothstep(0.455, 0.475, edge)) * (tone < 0.5 ? 1.0 : tone < 1.5 ? 0.45 : 0.0);
}

float waves(vec2 p) {
    float wave = fract(p.y + 0.16 * sin(p.x * 2.1) + 0.07 * sin(p.x * 4.7 + floor(p.y) * 1.3));
    return smoothstep(0.0, 0.03, wave) * (1.0 - smoothstep(0.05, 0.95, wave));
}

float tiles(vec2 p) {
    vec2 cell = floor(p), corner = max(abs(fract(p) - 0.5) - 0.36, 0.0);
    return mod(cell.x + cell.y, 2.0) * (1.0 - smoothstep(0.108, 0.132, length(corner)));
}

float pattern(vec2 p) {
    if (uPattern == 1) return hexagons(p);
    if (uPattern == 2) return waves(p);
    if (uPattern == 3) return tiles(vec2(p.x + p.y, p.x - p.y) * 0.7071);
    return tiles(p);
}

void main() {
    vec2 screen = gl_FragCoord.xy / uSize;
    vec3 color = mix(uColor, mix(uColor, uColor * uShade, 0.13), pattern((place - uCenter) / uTileSize));
    color = mix(color, color * uShade, texture(uShadows, screen).r);

    if (place.y < uCorners.y) color = uColor * mix(uShade, vec3(1.0), 0.25) * (1.0 - 0.35 * (uCorners.y - place.y) / uThickness);

    // A little lighter where the player looks. Pictures are drawn upside down: y counts from their top.
    vec2 away = screen - vec2(0.42, 0.42);
    result = vec4(graded(color * (1.03 - 0.16 * dot(away, away))), 1.0);
}
