#version 330

in vec2 place;

uniform vec3 uColor;
uniform vec3 uPatterned;                                // the same where the pattern is strongest
uniform vec3 uUpper;                                    // the second colour
uniform vec3 uFlecked;                                  // the same below a fleck
uniform vec3 uShade;
uniform vec4 uCorners;                                  // lowest x and z, highest x and z
uniform float uThickness;
uniform vec2 uCenter;
uniform float uScale;
uniform sampler2D uShores;                              // the distance to the shore, 2 units to each side
uniform vec2 uShoresPeriod;
uniform sampler2D uOrnament;                            // red is the pattern, alpha the flecks
uniform vec2 uOrnamentPeriod;
uniform vec2 uSize;                                     // of the picture, in pixels
uniform sampler2D uShadows;

out vec4 result;

void main() {
    vec2 screen = gl_FragCoord.xy / uSize;
    vec2 land = (place - uCenter) / uScale;
    float shore = texture(uShores, land / uShoresPeriod).r * 4.0 - 2.0;
    vec2 ornament = texture(uOrnament, land / uOrnamentPeriod).ra;

    // Who sees much of the land needs a calm ground: one pixel is then a large part of a unit.
    float pixel = fwidth(land.x);

    // The second colour seems to lie a little higher: a light rim on it, a soft shade beside it.
    vec3 lower = mix(uColor, uPatterned, ornament.r);
    lower = mix(lower, lower * uShade, 0.35 * smoothstep(-1.7, 0.0, shore));
    vec3 upper = mix(uUpper, uFlecked, ornament.g * smoothstep(0.8, 1.7, shore) * (1.0 - 0.65 * smoothstep(0.05, 0.16, pixel)));
    upper = mix(upper, vec3(1.0), 0.35 * (1.0 - smoothstep(0.35, 0.35 + pixel, shore)));
    float calm = 1.0 - 0.45 * smoothstep(0.2, 0.8, pixel);
    vec3 color = mix(lower, upper, calm * smoothstep(-0.5 * pixel, 0.5 * pixel, shore));
    color = mix(color, color * uShade, texture(uShadows, screen).r);

    // Seen from where the match's camera hangs, the side of the land looks like a strip of ground before its edge.
    if (place.y < uCorners.y) color = uColor * mix(uShade, vec3(1.0), 0.25) * (1.0 - 0.35 * (uCorners.y - place.y) / uThickness);

    // A little lighter where the player looks. Pictures are drawn upside down: y counts from their top.
    vec2 away = screen - vec2(0.42, 0.42);
    result = vec4(graded(color * (1.03 - 0.16 * dot(away, away))), 1.0);
}
