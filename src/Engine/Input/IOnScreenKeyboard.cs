namespace BrakmorTolvin.Engine;

/// <summary>What a keyboard on the screen is to offer first.</summary>
public enum OnScreenKeyboardType
{
    Default,
    ASCIICapable,
    NumbersAndPunctuation,
    NumberPad,
    NamePhonePad,
    EmailAddress,
}

/// <summary>How it was left, if it was.</summary>
public enum OnScreenKeyboardStatus
{
    Visible,
    Hidden,
    Done,
    Canceled,
}

/// <summary>
/// A system's keyboard on the screen, given to <see cref="Keyboard.OnScreen"/> where there is one. The game itself doesn't use it.
/// </summary>
public interface IOnScreenKeyboard
{
    /// <summary>
    /// True when its keys arrive like those of any keyboard. Otherwise it edits a text of its own, and the field follows that.
    /// </summary>
    bool AllowsInPlaceEditing { get; }

    /// <summary><see cref="OnScreenKeyboardStatus.Visible"/> from the moment it is opened.</summary>
    OnScreenKeyboardStatus Status { get; }

    string Text { get; set; }

    /// <summary>Null where the system doesn't tell; one that can't be told either ignores what is set.</summary>
    (int Start, int Length)? Selection { get; set; }

    /// <summary>0 for none.</summary>
    int CharacterLimit { get; set; }

    void Open(string text, in OnScreenKeyboardSettings settings);

    void Hide();
}

/// <summary>What a field asks of the keyboard.</summary>
/// <param name="HidesInput">Leaves out the keyboard's own line of text.</param>
public readonly record struct OnScreenKeyboardSettings(
    OnScreenKeyboardType Type, bool Autocorrects, bool IsMultiLine, bool IsSecret, bool HidesInput);
