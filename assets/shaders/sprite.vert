#version 330
layout(location = 0) in vec2 position;
layout(location = 1) in vec2 uv;
layout(location = 2) in vec4 colour;
layout(location = 3) in vec4 extra;

// Scale and shift from pixels to the clip space of the window or of a texture.
uniform vec4 view;

out vec2 Uv;
out vec4 Colour;
out vec4 Extra;
out vec2 Pixel;

void main()
{
    Uv = uv;
    Colour = colour;
    Extra = extra;
    Pixel = position;
    gl_Position = vec4(position * view.xy + view.zw, 0.0, 1.0);
}
