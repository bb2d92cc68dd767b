using System.Runtime.InteropServices;

namespace BrakmorTolvin.Desktop;

/// <summary>Looks whether a window can be opened at all, since Raylib ends the process where it can't.</summary>
internal static partial class DisplayCheck
{
    /// <exception cref="StartUpException">There is no display, or no OpenGL for it.</exception>
    public static void Run()
    {
        if (!OperatingSystem.IsLinux())
        {
            return;
        }

        try
        {
            IntPtr display = OpenDisplay(null);
            if (display == IntPtr.Zero)
            {
                throw new StartUpException("Brakmor Tolvin needs a screen, and there is none here.");
            }

            // The connection stays open: a virtual screen starts anew when its last client leaves, just as the window would open.
            if (HasOpenGL(display, out _, out _) == 0)
            {
                throw new StartUpException("Brakmor Tolvin needs OpenGL, which this screen does not offer.");
            }
        }
        catch (DllNotFoundException)
        {
            throw new StartUpException("Brakmor Tolvin needs the system libraries libX11 and libGL, which are not installed.");
        }
    }

    [LibraryImport("libX11.so.6", EntryPoint = "XOpenDisplay", StringMarshalling = StringMarshalling.Utf8)]
    private static partial IntPtr OpenDisplay(string? name);

    [LibraryImport("libGL.so.1", EntryPoint = "glXQueryExtension")]
    private static partial int HasOpenGL(IntPtr display, out int errorBase, out int eventBase);
}
