using BrakmorTolvin.Engine;

namespace BrakmorTolvin.Core;

/// <summary>What the libraries ask of the display. The program's window brings the real one.</summary>
public interface IDisplay
{
    /// <summary>Seconds until the display may go dark; <see cref="SleepSupressionScope.NEVER_SLEEP"/> keeps it on.</summary>
    int SleepTimeout { get; set; }

    /// <summary>Draws at another size and stretches the picture over the window. The display's own mode stays.</summary>
    void SetResolution(int width, int height);
}

/// <summary>The display of a run without a window.</summary>
public sealed class HeadlessDisplay : IDisplay
{
    public int SleepTimeout { get; set; }

    public void SetResolution(int width, int height) => Screen.SetSize(width, height, Screen.Dpi);
}
