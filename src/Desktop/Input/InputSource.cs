using System.Diagnostics;
using System.Numerics;
using Raylib_cs;

namespace BrakmorTolvin.Desktop;

/// <summary>
/// Feeds the mouse and the keyboard to the engine. Raylib tells how things stand, and not what came between: a click that is over when
/// somebody looks has never been. So the looks follow the system's events one by one, however many there are when a frame took long.
/// </summary>
internal static class InputSource
{
    private static readonly (KeyboardKey Pressed, Key Key)[] s_keys =
    [
        (KeyboardKey.Escape, Key.Escape), (KeyboardKey.Enter, Key.Return), (KeyboardKey.KpEnter, Key.KeypadEnter),
        (KeyboardKey.Tab, Key.Tab), (KeyboardKey.Backspace, Key.Backspace), (KeyboardKey.Delete, Key.Delete),
        (KeyboardKey.Insert, Key.Insert), (KeyboardKey.Home, Key.Home), (KeyboardKey.End, Key.End), (KeyboardKey.Left, Key.Left),
        (KeyboardKey.Right, Key.Right), (KeyboardKey.Up, Key.Up), (KeyboardKey.Down, Key.Down), (KeyboardKey.A, Key.A),
        (KeyboardKey.C, Key.C), (KeyboardKey.V, Key.V), (KeyboardKey.X, Key.X),
    ];

    private static PointerInput s_lastMouse;

    /// <summary>When the player has last moved the pointer or pressed something, as a stamp of <see cref="Stopwatch"/>.</summary>
    public static long LastUse { get; private set; } = Stopwatch.GetTimestamp();

    /// <summary>Has to be called for each new window.</summary>
    public static void Connect()
    {
        Clipboard.System = (static () => Raylib.GetClipboardText_() ?? "", Raylib.SetClipboardText);
        if (OperatingSystem.IsWindows())
        {
            WindowMessages.Watch();
        }
        else if (OperatingSystem.IsMacOS())
        {
            MacEvents.Watch();
        }
    }

    /// <summary>Takes in what the system has told since the last time. True while there is more.</summary>
    public static bool Poll()
    {
        if (OperatingSystem.IsLinux())
        {
            bool isMore = LinuxEvents.Poll();
            Feed(true, true);
            return isMore;
        }

        // The rest is what changes without an event of its own, such as a button that is let go when the window loses the keyboard.
        Raylib.PollInputEvents();
        Feed(false, false);
        return false;
    }

    /// <summary>
    /// Passes on what the last event has changed. Turns of the wheel and keys held down are seen until the next poll, but count once.
    /// </summary>
    public static void Feed(bool isWheel, bool isKeyDown)
    {
        var mouse = new PointerInput(
            ToPicture(Raylib.GetMousePosition(), GameWindow.Size),
            Raylib.IsMouseButtonDown(MouseButton.Left),
            isWheel ? Raylib.GetMouseWheelMoveV() : Vector2.Zero);
        if (mouse != s_lastMouse)
        {
            // A second turn of the wheel is as good as the first.
            s_lastMouse = mouse with { Wheel = default };
            LastUse = Stopwatch.GetTimestamp();
            Pointer.Feed(mouse);
        }

        FeedKeys(isKeyDown);
    }

    /// <summary>Where a place in a window of some size lies in the picture, which has a measure of its own.</summary>
    public static Vector2 ToPicture(Vector2 place, Vector2 window) => place * Screen.Size / Vector2.Max(window, Vector2.One);

    private static void FeedKeys(bool isKeyDown)
    {
        KeyModifiers modifiers = ReadModifiers();
        for (int pressed = Raylib.GetKeyPressed(); pressed != 0; pressed = Raylib.GetKeyPressed())
        {
            LastUse = Stopwatch.GetTimestamp();
            Press((KeyboardKey)pressed, modifiers);
        }

        // A held escape key closes one thing, and not all that are open.
        foreach ((KeyboardKey held, _) in s_keys)
        {
            if (isKeyDown && held != KeyboardKey.Escape && Raylib.IsKeyPressedRepeat(held))
            {
                Press(held, modifiers);
            }
        }

        for (int typed = Raylib.GetCharPressed(); typed != 0; typed = Raylib.GetCharPressed())
        {
            if (typed <= char.MaxValue)
            {
                Keyboard.Feed(new KeyEvent(Key.None, (char)typed, modifiers));
            }
        }
    }

    private static void Press(KeyboardKey pressed, KeyModifiers modifiers)
    {
        // The window can't change while it hands over an event.
        switch (pressed)
        {
            case KeyboardKey.F11:
                MainLoop.Post(Screen.ToggleFullScreen);
                return;
#if DEBUG
            case KeyboardKey.F10:
                MainLoop.Post(Game.DebugMenuLayout.Open);
                return;
#endif
        }

        int index = Array.FindIndex(s_keys, item => item.Pressed == pressed);
        if (index >= 0)
        {
            Keyboard.Feed(new KeyEvent(s_keys[index].Key, Modifiers: modifiers));
        }
    }

    private static KeyModifiers ReadModifiers() =>
        If(KeyboardKey.LeftShift, KeyboardKey.RightShift, KeyModifiers.Shift)
        | (OperatingSystem.IsMacOS()
            ? If(KeyboardKey.LeftSuper, KeyboardKey.RightSuper, KeyModifiers.Control)
            : If(KeyboardKey.LeftControl, KeyboardKey.RightControl, KeyModifiers.Control))
        | If(KeyboardKey.LeftAlt, KeyboardKey.RightAlt, KeyModifiers.Alt);

    private static KeyModifiers If(KeyboardKey left, KeyboardKey right, KeyModifiers modifier) =>
        Raylib.IsKeyDown(left) || Raylib.IsKeyDown(right) ? modifier : KeyModifiers.None;
}
