#version 330

layout(location = 0) in vec3 inPosition;
layout(location = 1) in vec2 inUv;
layout(location = 2) in vec4 inColor;

uniform mat4 uToClip;

out vec2 uv;
out vec4 color;

void main() {
    uv = inUv;
    color = inColor;
    gl_Position = uToClip * vec4(inPosition, 1.0);
}
