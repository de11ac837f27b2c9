#version 330

in vec2 uv;
in vec4 color;

uniform sampler2D uTexture;
uniform int uHasTexture;

out vec4 result;

void main() {
    result = color * (uHasTexture == 1 ? texture(uTexture, uv) : vec4(1.0 - smoothstep(0.85, 1.0, length(uv))));
}
