#version 330

in vec2 Uv;
in vec4 Colour;
uniform sampler2D page;
in vec4 Extra;
uniform sampler2D _SheenTex;
uniform vec4 _SheenColour;
uniform vec4 _SheenRect;
uniform vec4 _SheenValue;
out vec4 result;

// A band of light, one unit wide. Extra.xy runs from 0 to 1 across the graphic, _SheenRect.xy is its size in such units and _SheenRect.z
// how far the band leans.
void main()
{
    vec4 shown = texture(page, Uv) * Colour;
    vec2 place = Extra.xy * _SheenRect.xy;
    float across = clamp(place.x + _SheenRect.z * place.y - _SheenValue.x, 0.0, 1.0);
#ifdef SHEEN_TEXTURE
    vec4 light = texture(_SheenTex, vec2(across, Extra.y)) * _SheenColour;
#else
    vec4 light = _SheenColour;
    light.a *= sin(across * 3.14159265);
#endif
#if defined(SHEEN_MASKED)
    result = vec4(light.rgb, 1.0) * light.a * shown.a;
#elif defined(SHEEN_ADDITIVE)
    result = vec4(shown.rgb + light.rgb * light.a * shown.a, shown.a);
#elif defined(SHEEN_OVERLAY)
    vec3 own = shown.rgb / max(shown.a, 0.001);
    vec3 lit = mix(2.0 * own * light.rgb, 1.0 - 2.0 * (1.0 - own) * (1.0 - light.rgb), step(0.5, own));
    result = vec4(mix(own, lit, light.a) * shown.a, shown.a);
#else
    result = vec4(mix(shown.rgb, light.rgb * shown.a, light.a), shown.a);
#endif
}
