/*
 * Puts Take in the place of NSApplication's own sendEvent: method, through the functions of the
 * Objective-C runtime. From then on each event sent that way first goes to the former method, kept
 * in s_next, and then has InputSource look at what has changed. Watch sets this up and has to run
 * before Take can pass anything on.
 */
using System.Runtime.InteropServices;

namespace BrakmorTolvin.Desktop;

/// <summary>Has the game look at the input after each event that macOS hands to its programs.</summary>
internal static unsafe partial class MacEvents
{
    private const string Library = "/usr/lib/libobjc.A.dylib";
    private const long KeyDown = 10;
    private const long ScrollWheel = 22;

    private static readonly IntPtr s_send = FindSelector("sendEvent:");
    private static readonly IntPtr s_type = FindSelector("type");
    private static delegate* unmanaged<IntPtr, IntPtr, IntPtr, void> s_next;

    public static void Watch()
    {
        // The method belongs to the class and not to a window, so one exchange serves later
        // windows too. A second one would store Take itself in s_next, and Take would call itself
        // without end.
        if (s_next == null)
        {
            delegate* unmanaged<IntPtr, IntPtr, IntPtr, void> take = &Take;
            IntPtr method = FindMethod(FindClass("NSApplication"), s_send);
            s_next = (delegate* unmanaged<IntPtr, IntPtr, IntPtr, void>)Replace(method, (IntPtr)take);
        }
    }

    [UnmanagedCallersOnly]
    private static void Take(IntPtr program, IntPtr selector, IntPtr news)
    {
        // The event may be gone when it has been dealt with.
        long type = Ask(news, s_type);
        // The former method goes first, so that Raylib's state already includes this event when
        // Feed reads it.
        s_next(program, selector, news);
        InputSource.Feed(type == ScrollWheel, type == KeyDown);
    }

    [LibraryImport(Library, EntryPoint = "objc_getClass", StringMarshalling = StringMarshalling.Utf8)]
    private static partial IntPtr FindClass(string name);

    [LibraryImport(Library, EntryPoint = "sel_registerName", StringMarshalling = StringMarshalling.Utf8)]
    private static partial IntPtr FindSelector(string name);

    [LibraryImport(Library, EntryPoint = "class_getInstanceMethod")]
    private static partial IntPtr FindMethod(IntPtr type, IntPtr selector);

    [LibraryImport(Library, EntryPoint = "method_setImplementation")]
    private static partial IntPtr Replace(IntPtr method, IntPtr implementation);

    [LibraryImport(Library, EntryPoint = "objc_msgSend")]
    private static partial long Ask(IntPtr item, IntPtr selector);
}
