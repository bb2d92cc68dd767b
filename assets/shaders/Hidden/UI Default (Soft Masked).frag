#version 330
// SoftMaskMaterial = Auto

in vec2 Uv;
in vec4 Colour;
in vec2 Pixel;
uniform sampler2D page;
uniform sampler2D _SoftMask0;
uniform sampler2D _SoftMask1;
uniform sampler2D _SoftMask2;
uniform sampler2D _SoftMask3;
uniform vec4 _SoftMask_InvertOutsides;
uniform vec4 _SoftMask_WorldToMask[8];
uniform vec4 _SoftMask_Rect[4];
uniform vec4 _SoftMask_UVRect[4];
#ifndef SOFTMASK_SIMPLE
uniform vec4 _SoftMask_BorderMode;
uniform vec4 _SoftMask_BorderRect[4];
uniform vec4 _SoftMask_uu1_uu2[64];
uniform vec4 _SoftMask_aa1_w[64];
uniform vec4 _SoftMask_repeat[64];
#endif
out vec4 result;

// The place in the mask's picture, and whether there is one.
vec3 locate(int mask)
{
    vec3 pixel = vec3(Pixel, 1.0);
    vec2 place = vec2(dot(_SoftMask_WorldToMask[mask * 2].xyz, pixel), dot(_SoftMask_WorldToMask[mask * 2 + 1].xyz, pixel));
    vec4 rect = _SoftMask_Rect[mask];
    vec4 uv = _SoftMask_UVRect[mask];
    vec2 share = (place - rect.xy) / (rect.zw - rect.xy);
    float inside = step(0.0, min(min(share.x, share.y), min(1.0 - share.x, 1.0 - share.y)));
#ifndef SOFTMASK_SIMPLE
    if (_SoftMask_BorderMode[mask] > 0.5)
    {
        vec4 border = _SoftMask_BorderRect[mask];
        vec2 first = step(border.xy, place);
        vec2 second = step(border.zw, place);
        int piece = mask * 16 + int(first.x + 2.0 * first.y + 4.0 * second.x + 8.0 * second.y);
        vec4 area = _SoftMask_aa1_w[piece];
        vec2 repeat = _SoftMask_repeat[piece].xy;
        share = (place - area.xy) / area.zw;
        share = mix(share, fract(share * repeat), step(0.001, repeat));
        uv = _SoftMask_uu1_uu2[piece];
    }
#endif
    return vec3(mix(uv.xy, uv.zw, share), inside);
}

float weigh(int mask, float shown, float inside)
{
    return mix(shown * inside, 1.0 - shown * inside, _SoftMask_InvertOutsides[mask]);
}

void main()
{
    vec3 place = locate(0);
    float shown = weigh(0, texture(_SoftMask0, place.xy).r, place.z);
#if defined(SOFTMASK_DEPTH_2) || defined(SOFTMASK_DEPTH_3) || defined(SOFTMASK_DEPTH_4)
    place = locate(1);
    shown *= weigh(1, texture(_SoftMask1, place.xy).r, place.z);
#endif
#if defined(SOFTMASK_DEPTH_3) || defined(SOFTMASK_DEPTH_4)
    place = locate(2);
    shown *= weigh(2, texture(_SoftMask2, place.xy).r, place.z);
#endif
#if defined(SOFTMASK_DEPTH_4)
    place = locate(3);
    shown *= weigh(3, texture(_SoftMask3, place.xy).r, place.z);
#endif
    result = texture(page, Uv) * Colour * shown;
}
