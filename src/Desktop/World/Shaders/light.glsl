// Light is tuned so that a surface facing up shows its colour exactly as the palette gives it.
const vec3 SunDirection = vec3(-0.50, 0.80, -0.33);     // upper left, a little towards the viewer
const vec3 Sun = vec3(0.66, 0.58, 0.44);
const vec3 Sky = vec3(0.43, 0.50, 0.62);

uniform vec3 uToCamera;
uniform vec3 uHighlight;                                // the normal on which highlights sit
uniform vec3 uBounce;                                   // what the ground throws back

vec3 lit(vec3 color, vec3 normal, float gloss, float height) {
    float sun = clamp((dot(normal, SunDirection) + 0.45) / 1.45, 0.0, 1.0);
    vec3 nearGround = mix(vec3(0.76, 0.78, 0.87), vec3(1.0), smoothstep(-0.1, 1.0, abs(height)));
    vec3 light = (Sun * sun + mix(uBounce, Sky, normal.y * 0.5 + 0.5)) * nearGround;

    // Colours grow richer in the shade, never grey.
    float shade = clamp(1.0 - dot(light, vec3(0.3333)), 0.0, 1.0);
    vec3 result = mix(color, color * color * 1.12, shade * 1.3) * light;

    float highlight = max(dot(normal, uHighlight), 0.0);
    result += gloss * (0.20 * smoothstep(0.72, 1.0, highlight) + 0.55 * smoothstep(0.972, 0.990, highlight));
    float rim = 1.0 - max(dot(normal, uToCamera), 0.0);
    return result + Sky * rim * rim * rim * (0.15 + 0.45 * gloss) * max(normal.y, 0.0);
}

vec3 graded(vec3 color) {
    return clamp(mix(vec3(dot(color, vec3(0.3, 0.59, 0.11))), color, 1.08), 0.0, 1.0);
}
