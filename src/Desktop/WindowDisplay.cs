using BrakmorTolvin.Core;

namespace BrakmorTolvin.Desktop;

/// <summary>What the libraries ask of the display, for the game's window. The game itself doesn't use it.</summary>
internal sealed class WindowDisplay : IDisplay
{
    private int m_sleepTimeout;

    public int SleepTimeout
    {
        get => m_sleepTimeout;
        set
        {
            m_sleepTimeout = value;
            ScreenSleep.Hold(value == SleepSupressionScope.NEVER_SLEEP);
        }
    }

    public void SetResolution(int width, int height) => Screen.SetSize(width, height, Screen.Dpi);
}
