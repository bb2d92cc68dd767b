#version 330

in vec2 Uv;
in vec4 Colour;
uniform sampler2D page;
uniform vec4 _Color;
out vec4 result;

// Keeps nothing of the picture but its shape.
void main()
{
    result = vec4(_Color.rgb, 1.0) * (_Color.a * texture(page, Uv).a * Colour.a);
}
