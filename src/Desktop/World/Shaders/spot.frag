#version 330

in vec2 corner;
flat in float softness;
flat in vec4 color;

out vec4 result;

void main() {
    float strength = color.a * (1.0 - smoothstep(1.0 - softness, 1.0, length(corner)));
    result = vec4(color.rgb * strength, 0.0);
}
