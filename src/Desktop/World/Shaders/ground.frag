#version 330

uniform vec2 uSize;                                     // of the picture, in pixels
uniform sampler2D uLand;

out vec4 result;

void main() {
    result = texture(uLand, gl_FragCoord.xy / uSize);
}
