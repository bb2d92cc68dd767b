using BrakmorTolvin.Art;
using BrakmorTolvin.UI;

namespace BrakmorTolvin.Game;

public static partial class Ui
{
    /// <summary>A text of the string tables, which follows the player's language.</summary>
    public static Label Label(this SceneObject parent, float x, float y, float width, float height, string key, TextStyle style) =>
        parent.AddRect("Label", x, y, width, height).Write(key, style);

    /// <summary>A text that is ready to be shown, such as a number or a name.</summary>
    public static Label Text(this SceneObject parent, float x, float y, float width, float height, string text, TextStyle style) =>
        parent.AddRect("Text", x, y, width, height).WriteText(text, style);

    /// <summary>A number that rolls to its new value.</summary>
    public static RollingNumber Number(this SceneObject parent, float x, float y, float width, float height, TextStyle style) =>
        parent.Text(x, y, width, height, "", style).Object.Add<RollingNumber>();

    /// <summary>An icon and a text beside it, together in the middle of the object.</summary>
    public static Label IconText(this SceneObject parent, Icon icon, string? key, TextStyle style)
    {
        float size = MathF.Round(style.Size * 1.25f);
        SceneObject row = parent.AddRect("IconText");
        row.Add<HorizontalLayout>(layout =>
        {
            layout.Spacing = MathF.Round(style.Size * .25f);
            layout.Alignment = new(.5f);
            layout.ControlsWidth = layout.ControlsHeight = layout.ExpandsHeight = true;
        });
        row.Icon(0, 0, size, icon).Object.Add<LayoutElement>(element => element.MinWidth = element.PreferredWidth = size);
        SceneObject text = row.AddRect("Text");
        return key is null ? text.WriteText("", style) : text.Write(key, style);
    }

    internal static Label Write(this SceneObject item, string key, TextStyle style)
    {
        Label label = item.WriteText("", style);
        item.Add<UILocalise>(binding => binding.Key = key);
        return label;
    }

    internal static Label WriteText(this SceneObject item, string text, TextStyle style) => item.Add<Label>(label =>
    {
        style.ApplyTo(label);
        label.Text = text;
    });
}
