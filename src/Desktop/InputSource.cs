using System.Numerics;
using Raylib_cs;

namespace BrakmorTolvin.Desktop;

/// <summary>Feeds the mouse and the keyboard to the engine.</summary>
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

    public static void Connect() => Clipboard.System = (static () => Raylib.GetClipboardText_() ?? "", Raylib.SetClipboardText);

    /// <summary>Passes on what has happened since the last look at the events. True when the player has done anything.</summary>
    public static bool Feed()
    {
        bool isUsed = FeedMouse();
        KeyModifiers modifiers = ReadModifiers();

        // The queue also holds keys that were released again before this frame.
        for (int pressed = Raylib.GetKeyPressed(); pressed != 0; pressed = Raylib.GetKeyPressed())
        {
            isUsed = true;
            Press((KeyboardKey)pressed, modifiers);
        }

        // A held escape key closes one thing, and not all that are open.
        foreach ((KeyboardKey held, _) in s_keys)
        {
            if (held != KeyboardKey.Escape && Raylib.IsKeyPressedRepeat(held))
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

        return isUsed;
    }

    public static bool FeedMouse()
    {
        // macOS tells the place in points, of which a sharp screen has one for four pixels.
        Vector2 place = Raylib.GetMousePosition() * (OperatingSystem.IsMacOS() ? Raylib.GetWindowScaleDPI() : Vector2.One);
        var mouse = new PointerInput(place, Raylib.IsMouseButtonDown(MouseButton.Left), Raylib.GetMouseWheelMoveV());

        bool isUsed = mouse != s_lastMouse;
        s_lastMouse = mouse;

        // Who clicks and moves on at once hasn't dragged anything there.
        Pointer.Feed(Pointer.IsDown && !mouse.IsDown ? mouse with { Position = Pointer.Position } : mouse);
        return isUsed;
    }

    private static void Press(KeyboardKey pressed, KeyModifiers modifiers)
    {
        if (pressed == KeyboardKey.F11)
        {
            Screen.ToggleFullScreen();
            return;
        }

        int index = Array.FindIndex(s_keys, item => item.Pressed == pressed);
        if (index >= 0)
        {
            Keyboard.Feed(new KeyEvent(s_keys[index].Key, Modifiers: modifiers));
        }
    }

    private static KeyModifiers ReadModifiers() =>
        If(KeyboardKey.LeftShift, KeyboardKey.RightShift, KeyModifiers.Shift)
        | If(KeyboardKey.LeftControl, KeyboardKey.RightControl, KeyModifiers.Control)
        | If(KeyboardKey.LeftAlt, KeyboardKey.RightAlt, KeyModifiers.Alt);

    private static KeyModifiers If(KeyboardKey left, KeyboardKey right, KeyModifiers modifier) =>
        Raylib.IsKeyDown(left) || Raylib.IsKeyDown(right) ? modifier : KeyModifiers.None;
}
