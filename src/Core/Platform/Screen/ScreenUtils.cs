using BrakmorTolvin.Engine;

namespace BrakmorTolvin.Core;

/// <summary>The size and density of the picture, and a cap on its resolution for slow machines. The game itself doesn't use it.</summary>
public static class ScreenUtils
{
    /// <summary>At so many dots per inch a density-independent pixel is one pixel.</summary>
    public const float DensityIndependentPixel = 160;

    private const int NOT_RECORDED = -1;

    private static int s_nativeWidth = NOT_RECORDED;
    private static int s_nativeHeight = NOT_RECORDED;
    private static float s_DPIScale = 1;
    private static bool s_isChanging;

    static ScreenUtils() => Screen.Resized += OnWindowResized;

    /// <summary>Raised after a change made here, and after the player has resized the window.</summary>
    public static event Action? OnScreenResolutionChanged;

    public static IDisplay Display { get; set; } = new HeadlessDisplay();

    public static int NativeWidth => s_nativeWidth == NOT_RECORDED ? (int)Screen.Size.X : s_nativeWidth;

    public static int NativeHeight => s_nativeHeight == NOT_RECORDED ? (int)Screen.Size.Y : s_nativeHeight;

    public static Box NativeSafeArea => Screen.SafeArea;

    public static float DPI => Screen.Dpi * s_DPIScale;

    public static void SetMaxWidthScreenResolution(int maxWidth)
    {
        if (maxWidth < NativeWidth)
        {
            SetResolution(maxWidth, (int)((float)NativeHeight / NativeWidth * maxWidth));
        }
    }

    public static void SetMaxHeightScreenResolution(int maxHeight)
    {
        if (maxHeight < NativeHeight)
        {
            SetResolution((int)((float)NativeWidth / NativeHeight * maxHeight), maxHeight);
        }
    }

    public static void ResetToNativeResolution()
    {
        if (NativeWidth != (int)Screen.Size.X)
        {
            SetResolution(NativeWidth, NativeHeight);
        }
    }

    private static void SetResolution(int width, int height)
    {
        (s_nativeWidth, s_nativeHeight) = (NativeWidth, NativeHeight);
        s_isChanging = true;
        Display.SetResolution(width, height);
        s_isChanging = false;
        s_DPIScale = (float)width / s_nativeWidth;
        OnScreenResolutionChanged?.Invoke();
    }

    /// <summary>A new window size ends the cap, which was made for the old one.</summary>
    private static void OnWindowResized()
    {
        if (s_isChanging)
        {
            return;
        }

        s_nativeWidth = NOT_RECORDED;
        s_nativeHeight = NOT_RECORDED;
        s_DPIScale = 1;
        OnScreenResolutionChanged?.Invoke();
    }
}
