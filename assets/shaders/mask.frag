#version 330
in vec2 Uv;
in vec4 Colour;
uniform sampler2D page;
out vec4 result;

// Marks the stencil buffer only where the picture covers something.
void main()
{
    vec4 shape = texture(page, Uv);
    result = shape * Colour;
    if (shape.a < 0.5)
    {
        discard;
    }
}
