using System.Runtime.InteropServices;
using Raylib_cs;

namespace BrakmorTolvin.Desktop;

/// <summary>
/// Hears what Windows tells its windows, and Raylib keeps to itself. When the player shuts the system down or logs off there is no signal,
/// only two messages, and the process is ended as soon as it has taken the second one. And of a finger that taps the screen Windows tells
/// once it is up again: the press and the release come in one go, and who looks at the button after that has missed both.
/// </summary>
internal static unsafe partial class WindowMessages
{
    private const int Procedure = -4;
    private const uint MayEnd = 0x11;
    private const uint Ends = 0x16;
    private const uint ButtonPressed = 0x201;

    private static Action? s_end;
    private static IntPtr s_next;

    /// <param name="end">Saves all there is to save, on the main thread; the process ends after it.</param>
    public static void Watch(Action end)
    {
        if (OperatingSystem.IsWindows())
        {
            s_end = end;
            delegate* unmanaged<IntPtr, uint, IntPtr, IntPtr, IntPtr> take = &Take;
            s_next = SetWindowLong((IntPtr)Raylib.GetWindowHandle(), Procedure, (IntPtr)take);
        }
    }

    [UnmanagedCallersOnly]
    private static IntPtr Take(IntPtr window, uint message, IntPtr first, IntPtr second)
    {
        if (message == MayEnd)
        {
            return 1;
        }

        if (message == Ends && first != 0)
        {
            s_end?.Invoke();
            Environment.Exit(0);
        }

        IntPtr answer = CallWindowProcedure(s_next, window, message, first, second);
        if (message == ButtonPressed)
        {
            InputSource.FeedMouse();
        }

        return answer;
    }

    [LibraryImport("user32", EntryPoint = "SetWindowLongPtrW")]
    private static partial IntPtr SetWindowLong(IntPtr window, int index, IntPtr value);

    [LibraryImport("user32", EntryPoint = "CallWindowProcW")]
    private static partial IntPtr CallWindowProcedure(IntPtr procedure, IntPtr window, uint message, IntPtr first, IntPtr second);
}
