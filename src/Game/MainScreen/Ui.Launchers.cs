using BrakmorTolvin.Art;

namespace BrakmorTolvin.Game;

public static partial class Ui
{
    /// <summary>
    /// Makes an object the button of a screen: it stays lit while the screen is open. What stands on it belongs on its face.
    /// </summary>
    internal static QVToggle LauncherToggle(this SceneObject item, uint colour)
    {
        float height = item.Rect!.Height;
        SceneObject normal = item.Look("Normal", Buttons.Raised(colour, height));
        SceneObject highlighted = item.Look("Highlighted", Buttons.Raised(Colours.Light(colour, HoverLight), height));
        SceneObject pressed = item.Look("Pressed", Buttons.Pressed(colour, height));
        SceneObject disabled = item.Look("Disabled", Buttons.Raised(Theme.Grey, height));
        ButtonFace face = item.Face(colour);
        SceneObject calling = item.CallingLook("NormalCTA", Buttons.Raised(colour, height), Theme.Amber);
        item.Add<TolvinButtonSound>();
        return item.Add<QVToggle>(toggle =>
        {
            (toggle.NormalOff, toggle.HighlightedOff, toggle.PressedOff, toggle.DisabledOff) = (normal, highlighted, pressed, disabled);
            (toggle.NormalOn, toggle.PressedOn) = (highlighted, pressed);
            (toggle.NormalOffCTA, toggle.PressedOffCTA) = (calling, pressed);
            (toggle.NormalOnCTA, toggle.PressedOnCTA) = (highlighted, pressed);
            toggle.Face = face;
        });
    }
}
