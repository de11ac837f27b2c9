#version 330

in vec3 normal;
in vec4 color;
flat in vec4 tint;
in vec3 heightGlowLine;

out vec4 result;

void main() {
    vec3 own = color.rgb * tint.rgb;
    if (heightGlowLine.z > 0.5) {
        result = vec4(color.rgb, 1.0) * tint.a;
        return;
    }

    vec3 light = lit(own, normalize(normal), color.a, heightGlowLine.x);
    result = vec4(graded(mix(light, own, heightGlowLine.y)), 1.0) * tint.a;
}
