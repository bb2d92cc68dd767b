using System.Globalization;

namespace BrakmorTolvin.Desktop;

/// <summary>Where a window stands on the desktop and how large it is, without its frame.</summary>
internal readonly record struct WindowPlace(int Left, int Top, int Width, int Height)
{
    private const string Key = "Window";

    /// <summary>What has to be seen of the window's upper edge, so that it can be taken there and moved.</summary>
    private const int Handle = 100;

    /// <summary>Where the player has left the window, or null at the first start.</summary>
    public static WindowPlace? Saved
    {
        get
        {
            string[] parts = Preferences.GetText(Key).Split(' ');
            int[] numbers = [.. parts.Select(static part => int.TryParse(part, CultureInfo.InvariantCulture, out int number) ? number : 0)];
            return numbers is [var left, var top, > 0 and var width, > 0 and var height] ? new WindowPlace(left, top, width, height) : null;
        }
    }

    public void Save() => Preferences.SetText(Key, string.Create(CultureInfo.InvariantCulture, $"{Left} {Top} {Width} {Height}"));

    /// <summary>The first place on a monitor: in its middle, and most of its height.</summary>
    public static WindowPlace Within(WindowPlace monitor)
    {
        const float MostOfHeight = 0.86f;
        float scale = MathF.Min(monitor.Height * MostOfHeight / Screen.DesignSize.Y, monitor.Width / Screen.DesignSize.X);
        int width = (int)(Screen.DesignSize.X * scale);
        int height = (int)(Screen.DesignSize.Y * scale);
        return new WindowPlace(monitor.Left + (monitor.Width - width) / 2, monitor.Top + (monitor.Height - height) / 2, width, height);
    }

    /// <summary>Whether the player can see and take hold of the window. The monitor that it stood on may be gone, or a smaller one.</summary>
    public bool IsReachableOn(IEnumerable<WindowPlace> monitors)
    {
        (int left, int top, int width, int height) = this;
        return monitors.Any(monitor =>
            top >= monitor.Top && top + Handle <= monitor.Top + monitor.Height
            && left + width >= monitor.Left + Handle && left + Handle <= monitor.Left + monitor.Width
            && width <= monitor.Width && height <= monitor.Height);
    }
}
