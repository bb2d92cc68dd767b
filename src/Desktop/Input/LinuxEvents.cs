using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace BrakmorTolvin.Desktop;

/// <summary>The events that X11 holds for the window, handed to Raylib one by one.</summary>
internal static partial class LinuxEvents
{
    private static readonly Queue<Event> s_held = [];

    /// <summary>Lets Raylib take the next event, and all others wait. True while there are more.</summary>
    public static bool Poll()
    {
        IntPtr display = GetDisplay();

        // Each poll ends with a look at the system, so there may be new ones, which belong behind those that are held.
        for (int waiting = CountWaiting(display); waiting > 0; waiting--)
        {
            Take(display, out Event taken);
            s_held.Enqueue(taken);
        }

        // As long as one event is there, Raylib deals with no others.
        if (s_held.TryDequeue(out Event next))
        {
            PutBack(display, next);
        }

        Raylib.PollInputEvents();
        return s_held.Count > 0;
    }

    /// <summary>The connection that Raylib's window uses.</summary>
    [LibraryImport("libGL.so.1", EntryPoint = "glXGetCurrentDisplay")]
    private static partial IntPtr GetDisplay();

    [LibraryImport("libX11.so.6", EntryPoint = "XPending")]
    private static partial int CountWaiting(IntPtr display);

    [LibraryImport("libX11.so.6", EntryPoint = "XNextEvent")]
    private static partial int Take(IntPtr display, out Event taken);

    [LibraryImport("libX11.so.6", EntryPoint = "XPutBackEvent")]
    private static partial int PutBack(IntPtr display, in Event next);

    /// <summary>As large as the largest kind of event.</summary>
    [InlineArray(24)]
    private struct Event
    {
        private nint m_first;
    }
}
