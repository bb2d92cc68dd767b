using System.Numerics;

namespace BrakmorTolvin.Engine;

/// <summary>The window that the game is seen in.</summary>
public static class Screen
{
    /// <summary>The page that everything is designed on; it always fits into the window.</summary>
    public static Vector2 DesignSize { get; } = new(720, 1280);

    /// <summary>Raised when the size in pixels has changed.</summary>
    public static event Action? Resized;

    /// <summary>Raised when the game asks for the full screen or for a window again.</summary>
    public static event Action? FullScreenChanged;

    /// <summary>In pixels.</summary>
    public static Vector2 Size { get; private set; } = DesignSize;

    /// <summary>Pixels per design unit.</summary>
    public static float Scale { get; private set; } = 1;

    /// <summary>Pixels per inch.</summary>
    public static float Dpi { get; private set; } = 96;

    /// <summary>The part that no notch or rounded corner covers: on a desktop, all of it.</summary>
    public static Box SafeArea => Box.Of(Vector2.Zero, Size);

    public static bool IsFullScreen { get; private set; }

    public static void ToggleFullScreen()
    {
        IsFullScreen = !IsFullScreen;
        FullScreenChanged?.Invoke();
    }

    /// <summary>Called by the program when its window has another size.</summary>
    public static void SetSize(int width, int height, float dpi = 96)
    {
        var size = new Vector2(width, height);
        Dpi = dpi;
        if (Size == size || width <= 0 || height <= 0)
        {
            return;
        }

        Size = size;
        Scale = MathF.Min(width / DesignSize.X, height / DesignSize.Y);
        Resized?.Invoke();
    }
}
