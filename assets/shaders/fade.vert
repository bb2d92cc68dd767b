#version 330

layout(location = 0) in vec2 position;
layout(location = 1) in vec2 uv;
layout(location = 2) in vec4 colour;
layout(location = 3) in vec4 extra;
uniform vec4 view;
uniform vec4 _fadeRange;
uniform vec4 _fadeInScale;
uniform vec4 _fadeOutScale;
uniform vec4 _slideGap;
out vec2 Uv;
out vec4 Colour;
out float Shown;

// extra.x is the letter's place in the text, from 0 to 1. extra.yz leads from the letter's middle to the corner when letters scale, and
// one design unit down when they slide.
void main()
{
    float come = clamp((_fadeRange.z - extra.x) * _fadeRange.w + 1.0, 0.0, 1.0);
    float gone = clamp((_fadeRange.x - extra.x) * _fadeRange.y + 1.0, 0.0, 1.0);
    vec2 place = position;
#ifdef SCALE
    place += extra.yz * ((1.0 - come) * _fadeInScale.x + gone * _fadeOutScale.x);
#endif
#ifdef SLIDE
    place += extra.yz * (1.0 - come - gone) * _slideGap.x;
#endif
    Uv = uv;
    Colour = colour;
    Shown = come * (1.0 - gone);
    gl_Position = vec4(place * view.xy + view.zw, 0.0, 1.0);
}
