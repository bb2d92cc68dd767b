using BrakmorTolvin.Engine;

namespace BrakmorTolvin.Core;

/// <summary>The size and density of the picture, and a cap on its resolution for slow machines.</summary>
public static class ScreenUtils
{
    /// <summary>At so many dots per inch a density-independent pixel is one pixel.</summary>
    public const float DensityIndependentPixel = 160;

    private const int NOT_RECORDED = -1;

    private static IScreen s_screen = new HeadlessScreen();
    private static int s_nativeWidth = NOT_RECORDED;
    private static int s_nativeHeight = NOT_RECORDED;
    private static float s_DPIScale = 1;

    public static event Action? OnScreenResolutionChanged;

    /// <summary>The program sets its window here.</summary>
    public static IScreen Screen
    {
        get => s_screen;
        set
        {
            s_screen = value;
            ForgetNativeSize();
        }
    }

    public static int NativeWidth => s_nativeWidth == NOT_RECORDED ? Screen.Width : s_nativeWidth;

    public static int NativeHeight => s_nativeHeight == NOT_RECORDED ? Screen.Height : s_nativeHeight;

    public static Box NativeSafeArea => Screen.SafeArea;

    public static float DPI => Screen.Dpi * s_DPIScale;

    public static void SetMaxWidthScreenResolution(int maxWidth)
    {
        if (maxWidth < NativeWidth)
        {
            Reduce(maxWidth, (int)((float)NativeHeight / NativeWidth * maxWidth));
        }
    }

    public static void SetMaxHeightScreenResolution(int maxHeight)
    {
        if (maxHeight < NativeHeight)
        {
            Reduce((int)((float)NativeWidth / NativeHeight * maxHeight), maxHeight);
        }
    }

    public static void ResetToNativeResolution()
    {
        if (NativeWidth == Screen.Width)
        {
            return;
        }

        Screen.SetResolution(NativeWidth, NativeHeight);
        s_DPIScale = 1;
        OnScreenResolutionChanged?.Invoke();
    }

    /// <summary>The program calls it after the player has resized the window, which then draws at its full size again.</summary>
    public static void OnWindowResized()
    {
        ForgetNativeSize();
        OnScreenResolutionChanged?.Invoke();
    }

    private static void Reduce(int width, int height)
    {
        (s_nativeWidth, s_nativeHeight) = (NativeWidth, NativeHeight);
        Screen.SetResolution(width, height);
        s_DPIScale = (float)width / s_nativeWidth;
        OnScreenResolutionChanged?.Invoke();
    }

    private static void ForgetNativeSize()
    {
        s_nativeWidth = NOT_RECORDED;
        s_nativeHeight = NOT_RECORDED;
        s_DPIScale = 1;
    }
}
