using BrakmorTolvin.Engine;

namespace BrakmorTolvin.Core;

/// <summary>The screen of a run without a window: it has a size, and its picture is black.</summary>
public sealed class HeadlessScreen(int width = 720, int height = 1280, float dpi = 0) : IScreen
{
    public int Width { get; private set; } = width;

    public int Height { get; private set; } = height;

    public float Dpi { get; } = dpi;

    public Box SafeArea => new(0, 0, Width, Height);

    public int SleepTimeout { get; set; }

    public void SetResolution(int width, int height) => (Width, Height) = (width, height);

    public ScreenTexture Read(int x, int y, int width, int height) => new(width, height, new byte[width * height * 3]);
}
