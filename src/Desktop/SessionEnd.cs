using System.Runtime.InteropServices;
using Raylib_cs;

namespace BrakmorTolvin.Desktop;

/// <summary>
/// Hears that the player shuts Windows down or logs off. Programs with a window get no signal then, only messages to the window, and are
/// ended as soon as they have taken the second one.
/// </summary>
internal static unsafe partial class SessionEnd
{
    private const int Procedure = -4;
    private const uint MayEnd = 0x11;
    private const uint Ends = 0x16;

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

        return CallWindowProcedure(s_next, window, message, first, second);
    }

    [LibraryImport("user32", EntryPoint = "SetWindowLongPtrW")]
    private static partial IntPtr SetWindowLong(IntPtr window, int index, IntPtr value);

    [LibraryImport("user32", EntryPoint = "CallWindowProcW")]
    private static partial IntPtr CallWindowProcedure(IntPtr procedure, IntPtr window, uint message, IntPtr first, IntPtr second);
}
