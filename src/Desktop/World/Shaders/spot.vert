#version 330

layout(location = 0) in vec3 spotCenter;
layout(location = 1) in vec2 spotRadius;
layout(location = 2) in float spotSoftness;
layout(location = 3) in vec4 spotColor;

uniform mat4 uToClip;

out vec2 corner;
flat out float softness;
flat out vec4 color;

void main() {
    corner = vec2(gl_VertexID == 1 || gl_VertexID == 2 || gl_VertexID == 4, gl_VertexID == 2 || gl_VertexID > 3) * 2.0 - 1.0;
    softness = spotSoftness;
    color = spotColor;
    vec2 place = spotCenter.xz + corner * spotRadius;
    gl_Position = uToClip * vec4(place.x, spotCenter.y, place.y, 1.0);
    gl_Position.z = 0.0;                                // drawn without depth: no plane may clip it
}
