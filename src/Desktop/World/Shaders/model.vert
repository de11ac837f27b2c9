#version 330

layout(location = 0) in vec3 inPosition;
layout(location = 1) in vec3 inNormal;
layout(location = 2) in vec4 inColor;                   // alpha is the gloss
layout(location = 3) in vec2 inLineAndGlow;

layout(location = 4) in vec3 copyX;
layout(location = 5) in vec3 copyY;
layout(location = 6) in vec3 copyZ;
layout(location = 7) in vec3 copyOrigin;
layout(location = 8) in vec4 copyTint;
layout(location = 9) in vec4 copyOutline;
layout(location = 10) in vec2 copyLineAndGlow;

uniform mat4 uToClip;
uniform vec2 uDeeper;                                   // what one unit away from the camera adds to z and w
uniform float uPixel;                                   // height of a pixel, of 960, one unit ahead
uniform float uGround;
uniform float uFloor;                                   // nothing is seen below it

out vec3 normal;
out vec4 color;
flat out vec4 tint;
out vec3 heightGlowLine;

const float LineWidth = 0.065;                          // world units
const float LineDepth = 9.2;                            // line widths

void main() {
    vec3 world = copyX * inPosition.x + copyY * inPosition.y + copyZ * inPosition.z + copyOrigin;
    // What is half in the ground lies flat on it: the ground itself has no depth and would hide nothing.
    world.y = max(world.y, uFloor);
    // Shapes are hardly ever stretched, so the axes serve for normals too.
    normal = normalize(copyX * inNormal.x + copyY * inNormal.y + copyZ * inNormal.z);
    color = inColor;
    tint = copyTint;
    heightGlowLine = vec3((world.y - uGround) / max(length(copyY), 1.0), max(inLineAndGlow.y, copyLineAndGlow.y), 0.0);
    gl_Position = uToClip * vec4(world, 1.0);

    float share = inLineAndGlow.x * copyLineAndGlow.x;
    if (inLineAndGlow.x > 0.0) {
        // The outline lies deeper than its shape: only the silhouette shows, no lines between parts.
        float pixel = uPixel * gl_Position.w;
        float width = max(LineWidth, pixel);
        share *= smoothstep(1.5, 4.0, length(copyX) / pixel);   // a speck would be nothing but its outline
        gl_Position = uToClip * vec4(world + normal * width * share, 1.0);
        vec2 deep = gl_Position.zw + uDeeper * width * LineDepth;
        gl_Position.z = deep.x / deep.y * gl_Position.w;
        color = vec4(mix(inColor.rgb, copyOutline.rgb, copyOutline.a), 0.0);
        heightGlowLine.z = 1.0;
    }
}
