/*
 * Opens the on-screen keyboard for the field and keeps the two in step. When the keyboard does not
 * allow editing in place it holds the text, and FollowKeyboard, called each frame during editing,
 * compares it with m_Text and takes over changes. OpenKeyboard also records the mode the session
 * began in; if that mode changes, the session ends. Leaving by way of the keyboard clears the
 * selection instead of ending the edit directly.
 */
using BrakmorTolvin.Engine;

namespace BrakmorTolvin.UI;

// A keyboard on the screen, where the system has one. It may hold the text itself, and the field then follows it.
public sealed partial class SmartTextInputField
{
    [NotStored]
    private IOnScreenKeyboard? m_Keyboard;
    /// <summary>
    /// The value of InPlaceEditing when the keyboard was last opened, kept for comparison during
    /// the session.
    /// </summary>
    [NotStored]
    private bool m_TouchKeyboardAllowsInPlaceEditing;

    public OnScreenKeyboardType keyboardType { get; set => SetCustom(ref field, value); }

    /// <summary>Leaves out the keyboard's own line of text, so that the player looks at the field.</summary>
    public bool shouldHideMobileInput { get; set; }

    /// <summary>The one that is open for this field.</summary>
    public IOnScreenKeyboard? onScreenKeyboard => m_Keyboard;

    private static bool OnScreenKeyboardShouldBeUsed => Keyboard.OnScreen is not null;

    /// <summary>
    /// True also when there is no screen keyboard at all; only one that refuses it makes this
    /// false.
    /// </summary>
    private static bool InPlaceEditing => Keyboard.OnScreen is not { AllowsInPlaceEditing: false };

    private bool InPlaceEditingChanged => m_TouchKeyboardAllowsInPlaceEditing != InPlaceEditing;

    private void OpenKeyboard()
    {
        m_TouchKeyboardAllowsInPlaceEditing = InPlaceEditing;
        // Composition is set even without a screen keyboard, as an input method can serve a
        // physical one. CloseKeyboard switches it off again.
        Keyboard.TakesComposition = InPlaceEditing;
        if (OnScreenKeyboardShouldBeUsed)
        {
            m_Keyboard = Keyboard.OnScreen!;
            m_Keyboard.CharacterLimit = characterLimit;
            m_Keyboard.Open(m_Text, new OnScreenKeyboardSettings(keyboardType, inputType == InputType.AutoCorrect, multiLine,
                inputType == InputType.Password, shouldHideMobileInput));
        }
    }

    private void CloseKeyboard()
    {
        Keyboard.TakesComposition = false;
        m_Keyboard?.Hide();
        m_Keyboard = null;
    }

    private void TellKeyboard()
    {
        if (m_Keyboard is not null && m_Keyboard.Text != m_Text)
        {
            m_Keyboard.Text = m_Text;
        }
    }

    private void FollowKeyboard()
    {
        if (InPlaceEditingChanged)
        {
            DeactivateInputField();
        }
        else if (m_Keyboard is not { AllowsInPlaceEditing: false } keyboard)
        {
            // Without a screen keyboard, or with one that lets the field edit in place, the
            // field's own text counts and there is nothing to fetch.
            return;
        }
        else if (keyboard.Status != OnScreenKeyboardStatus.Visible)
        {
            // Checked before the text, because Leave fetches the last text itself.
            Leave(keyboard);
        }
        else if (keyboard.Text != m_Text)
        {
            TakeText(keyboard);
        }
        else if (shouldHideMobileInput)
        {
            // With its own line hidden the keyboard has no caret to show, so the selection goes
            // from the field to it; in the other branch it comes back from it.
            keyboard.Selection = (Selected.Start, Selected.End - Selected.Start);
        }
        else
        {
            UpdateCaretFromKeyboard(keyboard);
        }
    }

    private void Leave(IOnScreenKeyboard keyboard)
    {
        if (!readOnly)
        {
            text = keyboard.Text;
        }

        // Has to be set before the selection is cleared, since DeactivateInputField reads it to
        // decide whether to restore m_OriginalText, even over the text just taken.
        wasCanceled = keyboard.Status == OnScreenKeyboardStatus.Canceled;
        if (keyboard.Status == OnScreenKeyboardStatus.Done)
        {
            onSubmit?.Invoke(m_Text);
        }

        Selection.Select(null);
    }

    private void TakeText(IOnScreenKeyboard keyboard)
    {
        if (readOnly)
        {
            // The typed text is refused by writing the field's own text back, or the two would
            // differ again in each frame.
            TellKeyboard();
            return;
        }

        string typed = keyboard.Text.Replace('\r', '\n').Replace(EndOfText, '\n');
        int end = m_LineType == LineType.MultiLineSubmit ? typed.IndexOf('\n') : -1;
        if (end >= 0)
        {
            // The first break submits and what follows is dropped: "ab\ncd" leaves "ab".
            text = typed[..end];
            onSubmit?.Invoke(m_Text);
            Selection.Select(null);
            return;
        }

        SetText(typed, false);
        // Puts the caret at the end in case the keyboard reports no selection; the next call
        // replaces this if it does. Both come before the change is reported.
        Select(m_Text.Length, m_Text.Length);
        UpdateCaretFromKeyboard(keyboard);
        SendOnValueChangedAndUpdateLabel();
    }

    private void UpdateCaretFromKeyboard(IOnScreenKeyboard keyboard)
    {
        // A keyboard that cannot tell its selection gives null, and the caret stays where it is.
        if (keyboard.Selection is not var (start, length))
        {
            return;
        }

        (int anchor, int focus) = (Math.Min(start, m_Text.Length), Math.Min(start + length, m_Text.Length));
        // Select restarts the blinking and marks the geometry for rebuilding, so calling it in
        // each frame without a change would keep the caret from blinking. With 5 characters, a
        // start of 3 and a length of 4 become 3 and 5.
        if ((anchor, focus) != (m_CaretPosition, m_CaretSelectPosition))
        {
            Select(anchor, focus);
        }
    }
}
