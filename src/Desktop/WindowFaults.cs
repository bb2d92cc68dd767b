using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace BrakmorTolvin.Desktop;

/// <summary>
/// Tells the player why no window can be opened. Raylib notes the reason, goes on all the same and crashes, so the process has to
/// end within the note.
/// </summary>
internal static unsafe partial class WindowFaults
{
    public static void Watch()
    {
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        Raylib.SetTraceLogCallback(&Take);
    }

    public static void Ignore() => Raylib.SetTraceLogLevel(TraceLogLevel.None);

    /// <summary>Says it without a window of the game's own on Windows, where programs with a window have no terminal.</summary>
    public static void Tell(string reason)
    {
        if (OperatingSystem.IsWindows())
        {
            const uint Error = 0x10;
            ShowMessage(0, reason, "Brakmor Tolvin", Error);
        }
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Take(int level, sbyte* format, sbyte* arguments)
    {
        string note = Logging.GetLogMessage((IntPtr)format, (IntPtr)arguments);
        if (Explain(note) is { } reason)
        {
            Console.Error.WriteLine(reason);
            Tell(reason);
            Environment.Exit(1);
        }
    }

    /// <summary>The codes are those of GLFW, which opens Raylib's windows. Others may leave a window that works.</summary>
    private static string? Explain(string note) => note.Split(' ') switch
    {
        ["GLFW:", "Error:", "65542" or "65543" or "65545", ..] => "Brakmor Tolvin needs OpenGL 3.3, which this screen does not offer.",
        ["GLFW:", "Error:", "65550", ..] => "Brakmor Tolvin needs a screen, and there is none here.",
        ["GLFW:", "Failed", "to", "initialize", ..] => "Brakmor Tolvin can't open its window. It needs a screen with OpenGL 3.3.",
        _ => null,
    };

    [LibraryImport("user32", EntryPoint = "MessageBoxW", StringMarshalling = StringMarshalling.Utf16)]
    private static partial int ShowMessage(nint owner, string text, string title, uint kind);
}
