/*
 * Keeps the boxes of the caret or the selection in step with the text and shifts the label inside
 * textViewport so that the moving end of the selection stays in view. UpdateGeometry rebuilds
 * m_marks when m_isGeometryDirty is set or the label has a new layout version, then moves the
 * label. SmartTextInputSelectionCaret only reads the result through Field when it draws. The boxes
 * are in the label's coordinates, so moving the label needs no rebuild.
 */
using System.Numerics;
using BrakmorTolvin.Engine;
using static BrakmorTolvin.UI.SmartTextGenerator;

namespace BrakmorTolvin.UI;

// Where caret and selection are drawn, and how the label moves to keep them in view.
public sealed partial class SmartTextInputField
{
    [NotStored]
    private readonly List<Box> m_marks = [];
    [NotStored]
    private SmartTextInputSelectionCaret? m_caret;
    [NotStored]
    private bool m_isGeometryDirty = true;
    /// <summary>
    /// The label's LayoutVersion at the last rebuild; another value means that the boxes no longer
    /// fit the letters.
    /// </summary>
    [NotStored]
    private int m_labelVersion;
    [NotStored]
    private double m_BlinkStartTime;
    /// <summary>
    /// In the label's coordinates, so the difference from a new target tells how far the caret has
    /// moved within the text.
    /// </summary>
    [NotStored]
    private Vector2 m_LastTargetPosition;
    [NotStored]
    private string m_shownComposition = "";

    public Colour caretColor
    {
        // A colour that was set is kept while the text's colour is used, and comes back with
        // customCaretColor or when there is no label.
        get => customCaretColor ? field : m_TextComponent?.color ?? field;
        set;
    } = new(50, 50, 50);

    /// <summary>When false, the caret has the colour of the text.</summary>
    public bool customCaretColor { get; set; }

    public Colour selectionColor { get; set; } = new(168, 206, 255, 192);

    /// <summary>In design units.</summary>
    public int caretWidth { get; set; } = 1;

    /// <summary>Times a second; 0 for a caret that stands still.</summary>
    public float caretBlinkRate { get; set; } = 0.85f;

    /// <summary>Boxes in the label's coordinates: the caret, or what is selected.</summary>
    internal IReadOnlyList<Box> Marks => m_marks;

    internal SceneObject? LabelObject => m_TextComponent?.Object;

    internal Colour MarkColour => HasSelection ? selectionColor : caretColor;

    /// <summary>
    /// A selection doesn't blink. The caret shows in the first half of each period: at a rate of
    /// 0.85 a period lasts about 1.18 seconds, so it goes out after 0.59.
    /// </summary>
    internal bool AreMarksShown => isFocused && (HasSelection || caretBlinkRate <= 0
        || (Time.UnscaledNow - m_BlinkStartTime) * caretBlinkRate % 1 < 0.5);

    /// <summary>
    /// Puts the caret at the start of a period, where it is visible.
    /// </summary>
    private void RestartBlink() => m_BlinkStartTime = Time.UnscaledNow;

    /// <summary>The marks lie behind the letters, and are cut off where these are.</summary>
    private void ShowCaretObject()
    {
        // Made once, as a sibling of the label. While there is no label or it has no parent
        // nothing is made, and a later call tries again.
        if (m_caret is null && m_TextComponent?.Object.Parent is { } parent)
        {
            SceneObject caret = parent.AddRect("Caret");
            caret.Add<LayoutElement>(static element => element.IgnoresLayout = true);
            caret.SiblingIndex = 0;
            m_caret = caret.Add<SmartTextInputSelectionCaret>(marks => marks.Field = this);
        }
    }

    private void FollowComposition()
    {
        if (m_shownComposition != compositionString)
        {
            m_shownComposition = compositionString;
            UpdateLabel();
        }
    }

    private void UpdateGeometry()
    {
        // Clearing doesn't set m_isGeometryDirty: once focus is back, the boxes return only when
        // that flag is set or the label's layout version changes.
        if (m_TextComponent is null || !isFocused)
        {
            m_marks.Clear();
            return;
        }

        SmartTextGenerator tables = Tables;
        if (!m_isGeometryDirty && m_labelVersion == m_TextComponent.LayoutVersion)
        {
            return;
        }

        m_isGeometryDirty = false;
        m_labelVersion = m_TextComponent.LayoutVersion;
        m_marks.Clear();
        if (tables.InputFieldLines!.Length == 0)
        {
            return;
        }

        (float x, int lineIndex) = GetCursorPosition(ToVisible(selectionFocusPosition, tables), tables);
        InputFieldLineData line = tables.InputFieldLines.Items[lineIndex];
        if (HasSelection)
        {
            MarkSelection(tables);
        }
        else
        {
            m_marks.Add(Box.Of(new Vector2(x, line.Y1), new Vector2(caretWidth, line.Height)));
            // Text being composed appears at the lower end of the caret, which has to be given in
            // world coordinates.
            Keyboard.CompositionPosition = m_TextComponent.Object.ToWorld(new Vector2(x, line.Y2));
        }

        // With a selection, too, it is the focus end that is kept in view, not the whole
        // selection.
        UpdateTextComponentPositionToContainSelection(new Vector2(x, line.Y1), line.Height);
    }

    /// <summary>A box for each piece that stays on one line and reads one way.</summary>
    private void MarkSelection(SmartTextGenerator tables)
    {
        InputFieldCharData[] visible = tables.InputFieldVisibleTextOrderedChars!.Items;
        int start = ToVisible(Selected.Start, tables);
        int end = ToVisible(Selected.End, tables);
        // Positions count visible characters and line ends are exclusive. The loop stops only when
        // start reaches end, so the lines have to cover the whole selection.
        for (int lineIndex = DetermineCharacterLine(start, tables); start < end; lineIndex++)
        {
            InputFieldLineData line = tables.InputFieldLines!.Items[lineIndex];
            int lineEnd = Math.Min(line.End, end);
            while (start < lineEnd)
            {
                int last = start;
                while (last + 1 < lineEnd && visible[last + 1].IsRTL == visible[start].IsRTL)
                {
                    last++;
                }

                (int left, int right) = visible[start].IsRTL ? (last, start) : (start, last);
                // In a right-to-left piece the first character lies furthest right, so the edges
                // swap: with 3 to 5 reading rightwards and 6 to 8 leftwards, the boxes run from 3
                // to 5 and from 8 to 6.
                m_marks.Add(new Box(visible[left].X1, line.Y1, visible[right].X2, line.Y2));
                start = last + 1;
            }
        }
    }

    /// <param name="target">The upper end of the caret, in the label's coordinates.</param>
    private void UpdateTextComponentPositionToContainSelection(Vector2 target, float lineHeight)
    {
        if (textViewport is null)
        {
            return;
        }

        CanvasRect label = m_TextComponent!.Object.Rect!;
        Box view = textViewport.Box;
        // After a deletion the label moves against the caret, which thus stays in its place on the
        // screen while the text slides.
        Vector2 move = m_LastTargetPosition - target;
        if (!m_isLastActionDelete)
        {
            Vector2 seen = textViewport.Object.ToLocal(label.Object.ToWorld(target));
            // The nearest place at which the caret is wholly visible; one already in view gives no
            // move. In a view from 0 to 100, a caret of width 1 seen at 120 goes to 99, a move of
            // -21. The inner Max keeps Math.Clamp from throwing when the view is smaller than the
            // caret.
            var nearest = new Vector2(
                Math.Clamp(seen.X, view.Left, MathF.Max(view.Left, view.Right - caretWidth)),
                Math.Clamp(seen.Y, view.Top, MathF.Max(view.Top, view.Bottom - lineHeight)));
            move = nearest - seen;
        }

        m_isLastActionDelete = false;
        m_LastTargetPosition = target;
        // How much the text, with room for a caret behind its last letter, is larger than the
        // view.
        Vector2 hidden = m_TextComponent.cachedSmartTextGenerator.ComputedDimension + new Vector2(LineEndWidth + caretWidth, 0) - view.Size;
        hidden = Vector2.Max(hidden, Vector2.Zero);
        Vector2 share = m_TextComponent.alignment.Share();
        // Stops the label from leaving a gap where there is text to show. With 50 hidden, a share
        // of 0 allows -50 to 0 and a share of 0.5 allows -25 to 25; text that fits goes back to 0.
        label.AnchoredPosition = Vector2.Clamp(label.AnchoredPosition + move, -hidden * (Vector2.One - share), hidden * share);
    }
}

/// <summary>Draws the caret of a text field, or what is selected in it.</summary>
public sealed class SmartTextInputSelectionCaret : Component, IVisual
{
    internal SmartTextInputField? Field { get; set; }

    public void Draw(DrawList list)
    {
        if (Field is not { AreMarksShown: true, LabelObject: { } label })
        {
            return;
        }

        for (int index = 0; index < Field.Marks.Count; index++)
        {
            // Uses the label's matrix, not that of its own object, since the boxes are measured in
            // the label.
            SolidBox.Draw(list, Field.Marks[index], label.World, Field.MarkColour);
        }
    }
}
