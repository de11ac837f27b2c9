#version 330

uniform mat4 uToClip;
uniform vec4 uReach;                                    // lowest x and z, highest x and z
uniform float uGround;

out vec2 place;

void main() {
    vec2 corner = vec2(gl_VertexID == 1 || gl_VertexID == 2 || gl_VertexID == 4, gl_VertexID == 2 || gl_VertexID > 3);
    place = mix(uReach.xy, uReach.zw, corner);
    gl_Position = uToClip * vec4(place.x, uGround, place.y, 1.0);
    gl_Position.z = 0.0;                                // drawn without depth: no plane may clip it
}
