/*
 * Checks that several clicks waiting for one frame are all heard, in order and each at its own
 * place. The test learns the window's X11 id from a resize event, builds mouse events by hand and
 * lays them in the queue that the window reads. It then runs frames and compares what Listener
 * wrote down. The native calls work on the display of the current OpenGL context, so the window
 * has to exist first.
 */
using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using BrakmorTolvin.Engine;
using BrakmorTolvin.Tests;

namespace BrakmorTolvin.Desktop.Tests;

/// <summary>Lays events before a real window, as X11 does while a frame takes long.</summary>
public sealed partial class WindowInputTests : EngineTest
{
    /// <summary>
    /// These are the type numbers that X11 gives its events.
    /// </summary>
    private const int Press = 4;
    private const int Release = 5;
    private const int Move = 6;
    private const int Resized = 22;

    [OnScreenTheory]
    [InlineData(1)]
    [InlineData(2)]
    public void Clicks_of_one_frame_all_count_where_they_were_made(int pixelsPerPoint)
    {
        using var window = new GameWindow(300, 500);
        IntPtr display = GetDisplay();
        nint id = Resize(display, 360, 640);
        window.RunFrame();
        // Mouse events count in points and the game in pixels. With two pixels per point, a click
        // at (300, 600) must be heard at (600, 1200).
        Screen.SetSize(360 * pixelsPerPoint, 640 * pixelsPerPoint);
        Listener listener = Canvas.Create("Top").AddRect("All", 0, 0, 720, 1280).Add<Listener>();

        // The last release arrives while the game looks at the others.
        Send(display, id, 0, 0, Event.Of(Release, display, id, 50, 200));

        // What is put back first comes last.
        PutBack(display, Event.Of(Press, display, id, 50, 200));
        PutBack(display, Event.Of(Move, display, id, 50, 200));
        // Read from the front, the queue now holds move, press and release at (10, 20), the same
        // at (300, 600), then move and press at (50, 200). The release for that last press is the
        // one sent through the server.
        foreach ((int x, int y) in new[] { (300, 600), (10, 20) })
        {
            foreach (int kind in new[] { Release, Press, Move })
            {
                PutBack(display, Event.Of(kind, display, id, x, y));
            }
        }

        window.RunFrame();
        // Waits until the server has handled everything sent, and with 0 keeps the events that
        // arrive, so the second frame can deal with what the first one missed.
        WaitForAll(display, 0);
        window.RunFrame();

        Vector2[] places = [new(10, 20), new(300, 600), new(50, 200)];
        Assert.Equal(places.SelectMany(place => new[] { ("down", place * pixelsPerPoint), ("up", place * pixelsPerPoint) }),
            listener.Heard);
    }

    /// <summary>A change of size is the first that the system tells of a window, and names it.</summary>
    private static nint Resize(IntPtr display, int width, int height)
    {
        Raylib_cs.Raylib.SetWindowSize(width, height);
        // The server has answered the resize by the time this returns, so the loop below finds its
        // event and XNextEvent does not block for good.
        WaitForAll(display, 0);
        Event told;
        do
        {
            Take(display, out told);
        }
        while ((int)told[0] != Resized);

        // Without this the window would never learn of its new size. Events that came before it
        // are dropped.
        PutBack(display, told);
        return told[4];
    }

    [LibraryImport("libGL.so.1", EntryPoint = "glXGetCurrentDisplay")]
    private static partial IntPtr GetDisplay();

    [LibraryImport("libX11.so.6", EntryPoint = "XSync")]
    private static partial int WaitForAll(IntPtr display, int drops);

    [LibraryImport("libX11.so.6", EntryPoint = "XNextEvent")]
    private static partial int Take(IntPtr display, out Event told);

    [LibraryImport("libX11.so.6", EntryPoint = "XPutBackEvent")]
    private static partial int PutBack(IntPtr display, in Event told);

    [LibraryImport("libX11.so.6", EntryPoint = "XSendEvent")]
    private static partial int Send(IntPtr display, nint window, int goesUp, nint mask, in Event sent);

    /// <summary>
    /// An X11 event is a union as large as 24 longs. XNextEvent fills all of it, so a smaller
    /// buffer would be overrun.
    /// </summary>
    [InlineArray(24)]
    private struct Event
    {
        private nint m_first;

        public static Event Of(int kind, IntPtr display, nint window, int x, int y)
        {
            var made = default(Event);
            (made[0], made[3], made[4]) = (kind, display, window);
            // From the ninth slot on the fields are four bytes wide, two to a slot: x and y are
            // halves 16 and 17, the button is half 21. In a move that last place holds a hint flag
            // instead, hence 0.
            Span<int> halves = MemoryMarshal.Cast<nint, int>((Span<nint>)made);
            const int LeftButton = 1;
            (halves[16], halves[17], halves[21]) = (x, y, kind == Move ? 0 : LeftButton);
            return made;
        }
    }

    /// <summary>
    /// Notes the pointer's position at the moment of each call, so a click handled with a later
    /// position shows up as a wrong place.
    /// </summary>
    private sealed class Listener : Touchable, IPressListener
    {
        public List<(string What, Vector2 Place)> Heard { get; } = [];

        public void OnPointerDown() => Heard.Add(("down", Pointer.Position));

        public void OnPointerUp() => Heard.Add(("up", Pointer.Position));
    }
}
