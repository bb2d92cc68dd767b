namespace BrakmorTolvin.Engine;

/// <summary>Keys with a meaning of their own. What they type comes as a character, whatever the player's keyboard looks like.</summary>
public enum Key
{
    None,
    Escape,
    Return,
    KeypadEnter,
    Tab,
    Backspace,
    Delete,
    Insert,
    Home,
    End,
    Left,
    Right,
    Up,
    Down,
    A,
    C,
    V,
    X,
}

/// <summary>The keys held along with another, as flags.</summary>
[Flags]
public enum KeyModifiers
{
    None = 0,
    Shift = 1,
    Control = 2,
    Alt = 4,
}

/// <summary>A key that went down or repeats, or a typed character.</summary>
public readonly record struct KeyEvent(Key Key, char Character = '\0', KeyModifiers Modifiers = KeyModifiers.None);
