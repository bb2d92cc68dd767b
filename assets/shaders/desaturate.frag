#version 330

in vec2 Uv;
in vec4 Colour;
uniform sampler2D page;
uniform vec4 _Color;
out vec4 result;

// The alpha of _Color is the share of colour that is kept.
void main()
{
    vec4 shown = texture(page, Uv) * Colour;
    float grey = dot(shown.rgb, vec3(0.299, 0.587, 0.114));
    result = vec4(mix(vec3(grey), shown.rgb, _Color.a), shown.a);
}
