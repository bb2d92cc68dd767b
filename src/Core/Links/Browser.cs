using System.ComponentModel;
using System.Diagnostics;

namespace BrakmorTolvin.Core;

/// <summary>
/// Opens web pages in the player's own browser. Addresses may come from a server, so nothing but http and https leaves here.
/// </summary>
public static class Browser
{
    /// <summary>Hands a checked address to the system; true when the system took it.</summary>
    public static Func<Uri, bool> Launch { get; set; } = LaunchBySystem;

    /// <summary>False when the address isn't a whole web address or the system has no browser for it.</summary>
    public static bool Open(string? address)
    {
        if (!Uri.TryCreate(address, UriKind.Absolute, out Uri? url)
            || (url.Scheme != Uri.UriSchemeHttp && url.Scheme != Uri.UriSchemeHttps))
        {
            Log.Warning(LogID.PLATFORM, "Only web addresses are opened; this one is refused.");
            return false;
        }

        return Launch(url);
    }

    private static bool LaunchBySystem(Uri url)
    {
        // The escaped form holds no blank and no quote, and goes out as one argument: no shell reads it.
        ProcessStartInfo start = OperatingSystem.IsWindows()
            ? new ProcessStartInfo(url.AbsoluteUri) { UseShellExecute = true }
            : new ProcessStartInfo(OperatingSystem.IsMacOS() ? "open" : "xdg-open", [url.AbsoluteUri]);
        try
        {
            Process.Start(start)?.Dispose();
            return true;
        }
        catch (Exception exception) when (exception is Win32Exception or InvalidOperationException)
        {
            Log.Error(LogID.PLATFORM, "The browser can't be opened: {0}", exception.Message);
            return false;
        }
    }
}
