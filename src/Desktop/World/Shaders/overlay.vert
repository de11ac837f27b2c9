#version 330

layout(location = 0) in vec4 inOriginAndRight;
layout(location = 1) in vec2 inUp;
layout(location = 2) in vec4 inSource;
layout(location = 3) in vec4 inClip;
layout(location = 4) in vec4 inForm;
layout(location = 5) in vec2 inSweep;
layout(location = 6) in vec4 inColor;
layout(location = 7) in vec4 inBelow;
layout(location = 8) in vec4 inEdge;
layout(location = 9) in vec4 inLight;

uniform vec2 uScreen;
uniform float uPixel;

out vec2 place;
out vec2 screenPlace;
flat out vec2 size;
flat out vec4 source;
flat out vec4 clip;
flat out vec4 form;
flat out vec2 sweep;
flat out vec4 color;
flat out vec4 below;
flat out vec4 edge;
flat out vec4 light;

const vec2 corners[6] = vec2[](vec2(0, 0), vec2(1, 0), vec2(1, 1), vec2(0, 0), vec2(1, 1), vec2(0, 1));

void main() {
    vec2 right = inOriginAndRight.zw;
    size = vec2(length(right), length(inUp));
    // A pixel more on every side, in which the outline fades.
    vec2 corner = corners[gl_VertexID];
    corner += (corner * 2.0 - 1.0) * uPixel / max(size, vec2(0.001));
    place = corner * size;
    screenPlace = inOriginAndRight.xy + right * corner.x + inUp * corner.y;
    source = inSource;
    clip = inClip;
    form = inForm;
    sweep = inSweep;
    color = inColor;
    below = inBelow;
    edge = inEdge;
    light = inLight;
    gl_Position = vec4(screenPlace / uScreen * 2.0 - 1.0, 0.0, 1.0);
}
