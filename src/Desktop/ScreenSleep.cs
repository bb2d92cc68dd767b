/*
 * Asks the system to leave the display on, or takes that back, in a different way on each
 * platform. Windows gets a flag for the thread, macOS a helper process, and Linux a message over
 * D-Bus. Hold chooses among them, and the two static fields keep what has to be ended before the
 * next request. Where a request fails in one of the expected ways, Hold logs a warning and the
 * game goes on.
 */
using System.ComponentModel;
using System.Diagnostics;
using System.Runtime.InteropServices;
using BrakmorTolvin.Core;

namespace BrakmorTolvin.Desktop;

/// <summary>Keeps the screen from going dark, at the latest until the process ends. The game itself doesn't use it.</summary>
internal static unsafe partial class ScreenSleep
{
    private const string Bus = "libdbus-1.so.3";

    private static IntPtr s_connection;
    private static Process? s_helper;

    public static void Hold(bool isOn)
    {
        try
        {
            if (OperatingSystem.IsWindows())
            {
                const uint Continuous = 0x80000000;
                const uint DisplayRequired = 2;
                // Continuous alone clears the earlier request. The state belongs to the calling
                // thread, so the same thread has to switch it on and off.
                SetExecutionState(isOn ? Continuous | DisplayRequired : Continuous);
            }
            else if (OperatingSystem.IsMacOS())
            {
                // Ending the former helper first means that two calls with true in a row don't
                // leave two running. With -w the helper also ends by itself when this process
                // does.
                s_helper?.Kill();
                s_helper = isOn ? Process.Start("caffeinate", ["-d", "-w", $"{Environment.ProcessId}"]) : null;
            }
            else
            {
                HoldOnLinux(isOn);
            }
        }
        catch (Exception exception) when (exception is Win32Exception or InvalidOperationException or DllNotFoundException)
        {
            Log.Warning(LogID.PLATFORM, "The screen can't be kept on: {0}", exception.Message);
        }
    }

    /// <summary>The desktop holds the screen for as long as the connection lasts over which it was asked to.</summary>
    private static void HoldOnLinux(bool isOn)
    {
        // Closing the old connection is what withdraws an earlier request, so this runs for both
        // values of isOn. A private connection has to be closed before its last reference is
        // released.
        if (s_connection != 0)
        {
            Close(s_connection);
            Release(s_connection);
            s_connection = 0;
        }

        const int Session = 0;
        // Without a session bus Connect gives 0, and the request is dropped without a warning.
        if (!isOn || (s_connection = Connect(Session, 0)) == 0)
        {
            return;
        }

        const string Service = "org.freedesktop.ScreenSaver";
        // By default libdbus ends the whole process when a connection to the bus is lost.
        SetExitOnDisconnect(s_connection, 0);
        IntPtr message = CreateCall(Service, "/org/freedesktop/ScreenSaver", Service, "Inhibit");

        // An iterator has 14 fields of up to 8 bytes.
        byte* place = stackalloc byte[14 * 8];
        BeginArguments(message, place);
        // Inhibit expects two strings in this order: the program's name, then the reason.
        AddText(place, "Brakmor Tolvin");
        AddText(place, "A game is being played");
        Send(s_connection, message, 0);
        // Send only puts the message in a queue; Flush waits until it is written out. The reply
        // isn't read, as closing the connection is enough to take the request back.
        Flush(s_connection);
        ReleaseMessage(message);
    }

    private static void AddText(byte* place, string text)
    {
        const int Text = 's';
        IntPtr copy = Marshal.StringToCoTaskMemUTF8(text);
        // For a string libdbus wants the address of the pointer to the text, and it copies the
        // text into the message, so the copy can be freed right after.
        AddArgument(place, Text, &copy);
        Marshal.FreeCoTaskMem(copy);
    }

    [LibraryImport("kernel32", EntryPoint = "SetThreadExecutionState")]
    private static partial uint SetExecutionState(uint state);

    [LibraryImport(Bus, EntryPoint = "dbus_bus_get_private")]
    private static partial IntPtr Connect(int kind, IntPtr error);

    [LibraryImport(Bus, EntryPoint = "dbus_connection_set_exit_on_disconnect")]
    private static partial void SetExitOnDisconnect(IntPtr connection, int isOn);

    [LibraryImport(Bus, EntryPoint = "dbus_message_new_method_call", StringMarshalling = StringMarshalling.Utf8)]
    private static partial IntPtr CreateCall(string service, string path, string group, string method);

    [LibraryImport(Bus, EntryPoint = "dbus_message_iter_init_append")]
    private static partial void BeginArguments(IntPtr message, byte* place);

    [LibraryImport(Bus, EntryPoint = "dbus_message_iter_append_basic")]
    private static partial int AddArgument(byte* place, int type, IntPtr* value);

    [LibraryImport(Bus, EntryPoint = "dbus_connection_send")]
    private static partial int Send(IntPtr connection, IntPtr message, IntPtr number);

    [LibraryImport(Bus, EntryPoint = "dbus_connection_flush")]
    private static partial void Flush(IntPtr connection);

    [LibraryImport(Bus, EntryPoint = "dbus_message_unref")]
    private static partial void ReleaseMessage(IntPtr message);

    [LibraryImport(Bus, EntryPoint = "dbus_connection_close")]
    private static partial void Close(IntPtr connection);

    [LibraryImport(Bus, EntryPoint = "dbus_connection_unref")]
    private static partial void Release(IntPtr connection);
}
