using BrakmorTolvin.Engine;

namespace BrakmorTolvin.Core;

/// <summary>The window, as far as the libraries ask for it. Sizes are pixels of the drawn picture.</summary>
public interface IScreen
{
    int Width { get; }

    int Height { get; }

    /// <summary>Dots per inch of the display, or 0 when it isn't known.</summary>
    float Dpi { get; }

    /// <summary>The part of the picture that nothing covers.</summary>
    Box SafeArea { get; }

    /// <summary>Seconds until the display may go dark; <see cref="SleepSupressionScope.NEVER_SLEEP"/> keeps it on.</summary>
    int SleepTimeout { get; set; }

    /// <summary>Draws at another size and stretches the picture over the window. The display's own mode stays.</summary>
    void SetResolution(int width, int height);

    /// <summary>Copies a part of the picture that has just been drawn; <paramref name="y"/> counts from the bottom.</summary>
    ScreenTexture Read(int x, int y, int width, int height);
}

/// <summary>Pixels of three bytes (red, green, blue), the topmost row first.</summary>
public sealed record ScreenTexture(int Width, int Height, byte[] Pixels);
