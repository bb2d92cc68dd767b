#version 330

in vec2 Uv;
in vec4 Colour;
in float Shown;
uniform sampler2D page;
out vec4 result;

void main()
{
    result = texture(page, Uv) * Colour * Shown;
}
