using System.Runtime.InteropServices;
using Raylib_cs;

namespace BrakmorTolvin.Desktop;

/// <summary>
/// Hears each message that Windows sends to the window. After those of mouse and keys the game looks at the input. And when the player
/// shuts the system down or logs off there is no signal, only two messages, and the process is ended as soon as it has taken the second one.
/// </summary>
internal static unsafe partial class WindowMessages
{
    private const int Procedure = -4;
    private const uint MayEnd = 0x11;
    private const uint Ends = 0x16;
    private const uint FirstInput = 0x100;
    private const uint LastInput = 0x20E;
    private const uint KeyDown = 0x100;
    private const uint SystemKeyDown = 0x104;
    private const uint Wheel = 0x20A;
    private const uint SidewaysWheel = 0x20E;

    private static IntPtr s_next;

    /// <summary>Saves all there is to save, on the main thread; the process ends after it.</summary>
    public static Action? End { get; set; }

    public static void Watch()
    {
        delegate* unmanaged<IntPtr, uint, IntPtr, IntPtr, IntPtr> take = &Take;
        s_next = SetWindowLong((IntPtr)Raylib.GetWindowHandle(), Procedure, (IntPtr)take);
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
            End?.Invoke();
            Environment.Exit(0);
        }

        IntPtr answer = CallWindowProcedure(s_next, window, message, first, second);
        if (message is >= FirstInput and <= LastInput)
        {
            InputSource.Feed(message is Wheel or SidewaysWheel, message is KeyDown or SystemKeyDown);
        }

        return answer;
    }

    [LibraryImport("user32", EntryPoint = "SetWindowLongPtrW")]
    private static partial IntPtr SetWindowLong(IntPtr window, int index, IntPtr value);

    [LibraryImport("user32", EntryPoint = "CallWindowProcW")]
    private static partial IntPtr CallWindowProcedure(IntPtr procedure, IntPtr window, uint message, IntPtr first, IntPtr second);
}
