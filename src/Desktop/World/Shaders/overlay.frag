#version 330

in vec2 place;
in vec2 screenPlace;
flat in vec2 size;
flat in vec4 source;
flat in vec4 clip;
flat in vec4 form;
flat in vec2 sweep;
flat in vec4 color;
flat in vec4 below;
flat in vec4 edge;
flat in vec4 light;

uniform sampler2D uGlyphs;
uniform sampler2D uPictures;
uniform float uPixel;

out vec4 result;

const float turn = 6.2831853;

// How much of a pixel lies inside, by its distance from an outline.
float cover(float distance) {
    return clamp(0.5 - distance / uPixel, 0.0, 1.0);
}

float roundBox(vec2 low, vec2 high, float corner) {
    vec2 half_ = (high - low) * 0.5;
    corner = min(corner, min(half_.x, half_.y));
    vec2 off = abs(place - (low + high) * 0.5) - half_ + corner;
    return length(max(off, 0.0)) + min(max(off.x, off.y), 0.0) - corner;
}

float clipped() {
    vec2 off = max(clip.xy - screenPlace, screenPlace - clip.zw);
    return cover(max(off.x, off.y));
}

// Clockwise from the top; a negative share runs the other way.
float swept() {
    if (abs(sweep.y) >= 1.0) return 1.0;
    if (sweep.y == 0.0) return 0.0;
    vec2 off = place - size * 0.5;
    float at = fract(atan(off.x, off.y) / turn - sweep.x);
    if (sweep.y < 0.0) at = 1.0 - at;
    float share = abs(sweep.y), around = length(off) * turn;
    return cover(max(-min(at, 1.0 - at + share), at - share) * around);
}

vec4 shape() {
    float corner = form.y, line = source.z;
    float outline = roundBox(vec2(0.0), size, corner);
    float inside = cover(outline);
    if (line > 0.0) inside *= cover(-outline - line);
    vec4 face = mix(below, color, clamp((place.y - source.x) / max(size.y - source.x, 0.001), 0.0, 1.0));
    vec4 paint = face;
    if (source.x > 0.0 || source.y > 0.0) {
        float lit = cover(roundBox(vec2(0.0, source.x), size, corner));
        float faced = cover(roundBox(vec2(0.0, source.x), size - vec2(0.0, source.y), corner - source.y * 0.5));
        paint = mix(mix(edge, light, lit), face, faced);
    }
    return vec4(paint.rgb, 1.0) * paint.a * inside;
}

vec2 within() {
    vec2 share = clamp(place / size, 0.0, 1.0);
    return vec2(mix(source.x, source.z, share.x), mix(source.w, source.y, share.y));
}

vec4 glyph() {
    vec4 fields = texture(uGlyphs, within());
    float value = form.y < 0.5 ? fields.r : form.y < 1.5 ? fields.g : form.y < 2.5 ? fields.b : fields.a;
    // Small letters with a wide rim would else end with the field, in a grey box.
    float softness = min(form.w * uPixel, 2.0 * form.z);
    float inside = clamp((value - form.z) / softness + 0.5, 0.0, 1.0);
    return vec4(color.rgb, 1.0) * color.a * inside;
}

vec4 picture() {
    return texture(uPictures, within()) * vec4(color.rgb, 1.0) * color.a * cover(roundBox(vec2(0.0), size, form.y));
}

vec4 spark() {
    return color * source.x * cover(roundBox(vec2(0.0), size, form.y));
}

void main() {
    float shown = clipped() * swept();
    if (shown <= 0.0) discard;
    result = shown * (form.x < 0.5 ? shape() : form.x < 1.5 ? glyph() : form.x < 2.5 ? picture() : spark());
}
