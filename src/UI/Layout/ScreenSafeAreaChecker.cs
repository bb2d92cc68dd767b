using BrakmorTolvin.Core;
using BrakmorTolvin.Engine;

namespace BrakmorTolvin.UI;

/// <summary>Knows how much of the window notches, rounded corners and system bars cover, in shares of its size.</summary>
public static class ScreenSafeAreaChecker
{
    private static Action? s_onSafeAreaChanged;

    static ScreenSafeAreaChecker()
    {
        ScreenUtils.OnScreenResolutionChanged += static () => UpdateSafeAreaRatio(ScreenUtils.NativeSafeArea);
        UpdateSafeAreaRatio(ScreenUtils.NativeSafeArea);
    }

    public static TitleSafeArea.Edges SafeAreaRatio { get; private set; }

    public static void AddListener(Action callback) => s_onSafeAreaChanged += callback;

    public static void RemoveListener(Action callback) => s_onSafeAreaChanged -= callback;

    /// <param name="safeArea">What is not covered, in window pixels.</param>
    public static void UpdateSafeAreaRatio(Box safeArea)
    {
        (float width, float height) = (Screen.Size.X, Screen.Size.Y);
        var ratio = new TitleSafeArea.Edges(
            safeArea.Left / width, 1 - safeArea.Right / width, safeArea.Top / height, 1 - safeArea.Bottom / height);
        if (!ratio.IsEqual(SafeAreaRatio))
        {
            SafeAreaRatio = ratio;
            s_onSafeAreaChanged?.Invoke();
        }
    }
}
