#version 330
in vec2 Uv;
uniform sampler2D page;
out vec4 result;

// Marks the stencil buffer only where the picture covers something.
void main()
{
    result = texture(page, Uv);
    if (result.a < 0.5)
    {
        discard;
    }
}
