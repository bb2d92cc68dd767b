/*
 * Runs an editing session from activation to its end and turns keys and pointer events into edits
 * and caret moves. ActivateInputField only leaves a request, which OnLateFrame carries out through
 * Activate; until then isFocused stays false and keys and drags are ignored. While the field is
 * focused, OnKey hands keys to KeyPressed, and OnLateFrame follows the drag, the composition and
 * the screen keyboard before it updates the geometry. DeactivateInputField closes the session,
 * restoring m_OriginalText if wasCanceled was set before the call.
 */
using System.Numerics;
using BrakmorTolvin.Engine;

namespace BrakmorTolvin.UI;

// Keys, the pointer, and when editing begins and ends.
public sealed partial class SmartTextInputField
{
    private const float kDoubleClickDelay = 0.5f;
    /// <summary>
    /// Compared with a squared distance: a shift of 2 pixels gives 4 and still counts as the same
    /// spot, while 2 across and 1 down gives 5 and does not.
    /// </summary>
    private const float MostSquaredPixelsApart = 5;
    private const float kHScrollSpeed = 0.05f;
    private const float kVScrollSpeed = 0.1f;
    private const char EndOfText = '\u0003';

    /// <summary>
    /// The text as it was when editing began, put back when editing is cancelled.
    /// </summary>
    [NotStored]
    private string m_OriginalText = "";
    [NotStored]
    private bool m_ShouldActivateNextUpdate;
    /// <summary>
    /// Set by the first pressed state and cleared when editing ends; DoStateTransition shows the
    /// selected state in between.
    /// </summary>
    [NotStored]
    private bool m_HasDoneFocusTransition;
    [NotStored]
    private bool m_UpdateDrag;
    [NotStored]
    private double m_nextDragStep;
    /// <summary>
    /// Negative infinity makes the time since the last press infinite, so the next press cannot be
    /// the second of a double click.
    /// </summary>
    [NotStored]
    private double m_PointerDownClickStartTime = double.NegativeInfinity;
    [NotStored]
    private Vector2 m_LastPointerDownPosition;

    /// <summary>Keys belong to the field only while it is edited.</summary>
    bool IKeyListener.TakesKeys => isFocused;

    /// <summary>
    /// Needs a label. Its users run only during editing, and ActivateInputField does not start that
    /// without one.
    /// </summary>
    private Vector2 PointInLabel => m_TextComponent!.Object.ToLocal(Pointer.Position);

    /// <summary>Editing begins with the next frame.</summary>
    public void ActivateInputField()
    {
        if (m_TextComponent is null || !IsActiveAndEnabled || !IsInteractable())
        {
            return;
        }

        m_ShouldActivateNextUpdate = true;
        // A field that is being edited is not activated anew, but a screen keyboard that has gone
        // away is opened again.
        if (isFocused && m_Keyboard is { Status: not OnScreenKeyboardStatus.Visible })
        {
            OpenKeyboard();
        }
    }

    public void DeactivateInputField()
    {
        if (!isFocused)
        {
            return;
        }

        m_HasDoneFocusTransition = m_UpdateDrag = false;
        // Cleared before the callbacks, so a listener that ends the editing again returns at once
        // instead of being told twice.
        isFocused = false;
        // A field that has stopped being interactable neither restores its old text nor reports
        // the end.
        if (IsInteractable())
        {
            if (wasCanceled)
            {
                // Restored before onEndEdit, so its listeners receive the old text and not the
                // cancelled one.
                text = m_OriginalText;
            }

            onEndEdit?.Invoke(m_Text);
        }

        CloseKeyboard();
        Select(0, 0);
        // Takes back the scrolling of the label, so that the text shows from its beginning again.
        m_TextComponent?.Object.Rect!.AnchoredPosition = Vector2.Zero;
        UpdateLabel();
    }

    public override void OnSelect()
    {
        base.OnSelect();
        if (shouldActivateOnSelect)
        {
            ActivateInputField();
        }
    }

    public override void OnDeselect()
    {
        // Comes before the base call, because m_HasDoneFocusTransition would otherwise still turn
        // a new state into the selected one.
        DeactivateInputField();
        base.OnDeselect();
    }

    public void OnPointerClick() => ActivateInputField();

    public void OnSubmit()
    {
        if (!isFocused)
        {
            ActivateInputField();
        }
    }

    public override void OnPointerDown()
    {
        base.OnPointerDown();
        double now = Time.SinceStart;
        bool isDouble = now - m_PointerDownClickStartTime < kDoubleClickDelay
            && Vector2.DistanceSquared(Pointer.Position, m_LastPointerDownPosition) < MostSquaredPixelsApart;
        // After a double click the time is reset, so a third quick press counts as a first one.
        // Time and place are kept even when the field is not focused yet, so the press that starts
        // editing can be the first half of a double click.
        m_PointerDownClickStartTime = isDouble ? double.NegativeInfinity : now;
        m_LastPointerDownPosition = Pointer.Position;
        if (!isFocused)
        {
            return;
        }

        if (isDouble)
        {
            SelectWordFromPosition(PointInLabel);
        }
        else
        {
            MoveTo(GetCharacterIndexFromPosition(PointInLabel), false);
        }
    }

    public void OnBeginDrag() => m_UpdateDrag = isFocused && (InPlaceEditing || shouldHideMobileInput);

    public void OnDrag()
    {
        if (m_UpdateDrag)
        {
            // The anchor stays where the press put it and only the caret end follows the pointer.
            MoveTo(GetCharacterIndexFromPosition(PointInLabel), true);
        }
    }

    public void OnEndDrag() => m_UpdateDrag = false;

    public void OnKey(in KeyEvent key)
    {
        if (isFocused && m_shownComposition.Length > 0 && compositionString.Length == 0 && key is { Character: '\0', Modifiers: 0 })
        {
            // It has only ended what was being put together: escape, say, must not end the editing as well.
            FollowComposition();
            return;
        }

        if (!isFocused || KeyPressed(key) == EditState.Continue)
        {
            return;
        }

        // A finished edit calls onSubmit first and onEndEdit after it, through
        // DeactivateInputField; a cancelled one calls only onEndEdit.
        if (!wasCanceled)
        {
            onSubmit?.Invoke(m_Text);
        }

        DeactivateInputField();
    }

    protected override void DoStateTransition(SelectionState state, bool instant)
    {
        // Once pressed, the field looks the same until editing ends.
        state = m_HasDoneFocusTransition ? SelectionState.Selected : state;
        // Tested after the replacement above, so the first press is still shown as pressed and
        // later states come out as selected.
        m_HasDoneFocusTransition |= state == SelectionState.Pressed;
        StateShown?.Invoke(state);
    }

    protected override void OnLateFrame()
    {
        if (m_ShouldActivateNextUpdate)
        {
            // Cleared before Activate, so that one request starts one session.
            m_ShouldActivateNextUpdate = false;
            if (!isFocused)
            {
                Activate();
            }
        }

        if (isFocused)
        {
            FollowDragOutside();
            FollowComposition();
            // Comes last of the three because it can end the editing, which the other two rely on.
            FollowKeyboard();
        }

        UpdateGeometry();
    }

    private void Activate()
    {
        Selection.Select(Object);
        // Selecting the object can lead through OnSelect to ActivateInputField, which sets the
        // request again.
        m_ShouldActivateNextUpdate = false;
        isFocused = true;
        wasCanceled = false;
        m_OriginalText = m_Text;
        OpenKeyboard();
        // Edited in place, the whole text is selected with the caret at its start, so typing
        // replaces it. Otherwise the caret stands at the end with nothing selected.
        Select(m_Text.Length, InPlaceEditing ? 0 : m_Text.Length);
        UpdateLabel();
    }

    private EditState KeyPressed(in KeyEvent key)
    {
        bool shift = key.Modifiers.HasFlag(KeyModifiers.Shift);
        bool ctrl = key.Modifiers.HasFlag(KeyModifiers.Control);
        // Shortcuts want control and nothing else: with shift held as well, backspace removes one
        // character and not a word. The arrows, home and end test ctrl and shift separately, so
        // both can act together.
        bool ctrlOnly = key.Modifiers == KeyModifiers.Control;
        switch (key.Key)
        {
            case Key.Backspace:
                Backspace(ctrlOnly);
                break;
            case Key.Delete:
                ForwardSpace(ctrlOnly);
                break;
            // Enter finishes a single-line field and one of type MultiLineSubmit; the next case
            // gets it only for MultiLineNewline.
            case Key.Return or Key.KeypadEnter when m_LineType != LineType.MultiLineNewline:
                return EditState.Finish;
            case Key.Return or Key.KeypadEnter:
                Append('\n');
                break;
            case Key.Escape:
                wasCanceled = true;
                return EditState.Finish;
            case Key.A when ctrlOnly:
                SelectAll();
                break;
            case Key.C or Key.Insert when ctrlOnly:
                Copy();
                break;
            case Key.V when ctrlOnly:
            case Key.Insert when key.Modifiers == KeyModifiers.Shift:
                Append(clipboard);
                break;
            case Key.X when ctrlOnly:
                Cut();
                break;
            case Key.Up:
                MoveUp(shift);
                break;
            case Key.Down:
                MoveDown(shift);
                break;
            case Key.Left or Key.Right:
                Step(key.Key == Key.Right, shift, ctrl ? CaretMoveMode.Word : CaretMoveMode.TextOrder);
                break;
            case Key.Home:
                MoveTextStart(shift, ctrl);
                break;
            case Key.End:
                MoveTextEnd(shift, ctrl);
                break;
            default:
                // Letters whose shortcut condition fails, such as a plain A, also arrive here and
                // are typed.
                Type(key.Key == Key.Tab ? '\t' : key.Character);
                break;
        }

        return EditState.Continue;
    }

    /// <summary>In a text that reads to the left, its end lies at the left.</summary>
    private void Step(bool isRight, bool shift, CaretMoveMode mode)
    {
        SmartTextGenerator tables = Tables;
        // MoveRight goes towards the end of the text. Where the text reads to the left, the left
        // key gives false != true and so moves towards the end too.
        if (isRight != tables.IsBaseDirectionRTL(ToRaw(ToVisible(m_CaretSelectPosition, tables), tables)))
        {
            MoveRight(shift, mode);
        }
        else
        {
            MoveLeft(shift, mode);
        }
    }

    private void Type(char character)
    {
        character = character is '\r' or EndOfText ? '\n' : character;
        bool isBreak = character is '\t' or '\n';
        // Tabs and breaks need a multi-line field but no glyph; other characters need one in the
        // active font, so nothing else can be typed while there is no font.
        if (isBreak ? multiLine : character is not ('\0' or '\u007F') && m_TextComponent?.activeFont?.Find(character) is not null)
        {
            Append(character);
        }
    }

    /// <summary>While the pointer is held outside the view, the selection grows towards it step by step.</summary>
    private void FollowDragOutside()
    {
        // At most one step is taken a frame, and none before m_nextDragStep. Unscaled time keeps
        // the pace the same when the game's time is slowed or stopped.
        if (!m_UpdateDrag || textViewport is null || Time.UnscaledNow < m_nextDragStep || textViewport.Contains(Pointer.Position))
        {
            return;
        }

        Vector2 point = textViewport.Object.ToLocal(Pointer.Position);
        m_nextDragStep = Time.UnscaledNow + (multiLine ? kVScrollSpeed : kHScrollSpeed);
        if (multiLine)
        {
            if (point.Y < textViewport.Box.Top)
            {
                MoveUp(true);
            }
            else if (point.Y > textViewport.Box.Bottom)
            {
                MoveDown(true);
            }
        }
        else if (point.X < textViewport.Box.Left)
        {
            // Goes by the order on the screen and not in the text, so the selection grows towards
            // the pointer in mixed directions too.
            MoveLeft(true, CaretMoveMode.RenderOrder);
        }
        else if (point.X > textViewport.Box.Right)
        {
            MoveRight(true, CaretMoveMode.RenderOrder);
        }
    }
}
