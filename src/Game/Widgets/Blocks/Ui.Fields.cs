/*
 * Builds a text box from a sunk plate, a golden rim that shows only while the box has the focus,
 * and a clipped view that holds both the placeholder and the typed text. The SmartTextInputField
 * comes last because it needs the view and both texts.
 */
using BrakmorTolvin.Art;
using BrakmorTolvin.UI;

namespace BrakmorTolvin.Game;

// Boxes to type into.
public static partial class Ui
{
    /// <summary>A sunk box with a text that the player can edit.</summary>
    /// <param name="placeholderKey">What an empty box says.</param>
    public static SmartTextInputField Field(this SceneObject parent, float x, float y, float width, float height, string placeholderKey,
        bool hasLines = false)
    {
        const float Margin = 14;
        SceneObject item = parent.Well(x, y, width, height);
        item.Name = "Field";
        // Reaches 3 units past the box, so it hangs on the box itself and not in the view, which
        // would cut it off.
        NineSlice rim = item.AddRect("Rim", static rect => rect.Stretch(-3)).Fill(Panels.GoldenEdge()).Get<NineSlice>()!;
        SceneObject view = item.AddRect("View", static rect => rect.Stretch(Margin, 6, Margin, 6));
        view.Add<ClipRect>();
        Label placeholder = view.AddRect("Placeholder").Write(placeholderKey, TextStyle.Body with { Size = Theme.Type.Name });
        placeholder.Alignment = hasLines ? TextAnchor.UpperLeft : TextAnchor.MiddleLeft;
        SmartText text = view.AddRect("Text").Add<SmartText>(text =>
        {
            (text.fontSize, text.color, text.bidiSetting) = ((int)Theme.Type.Name, Theme.Ink, SmartText.BidiSetting.DetectFromText);
            // Typed text starts where the placeholder stood: at the top with several lines,
            // otherwise in the middle.
            text.alignment = placeholder.Alignment;
        });
        return item.Add<SmartTextInputField>(field =>
        {
            field.lineType = hasLines ? SmartTextInputField.LineType.MultiLineNewline : SmartTextInputField.LineType.SingleLine;
            (field.textComponent, field.textViewport, field.placeholder) = (text, view.Rect, placeholder);
            (field.caretWidth, field.selectionColor) = (2, ((Colour)Theme.Amber).WithAlpha(.45f));
            // Off from the start, as FocusChanged only reports later changes.
            rim.Enabled = false;
            field.FocusChanged += isFocused => rim.Enabled = isFocused;
        });
    }
}
