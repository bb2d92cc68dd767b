/*
 * Builds buttons, switches and rows of tabs as trees of child objects with a control component on
 * them. Button lays down one look for each state, then a ButtonFace that carries the text or icon,
 * and last the QVButton, which is handed all of these. IconButton and DoubleButton call Button
 * without a key or an icon and replace the empty label it leaves on the face. Tabs finds the looks
 * that Tab has made by their names. The functions that begin with With change a finished button
 * and return it, so calls can be chained.
 */
using BrakmorTolvin.Art;
using BrakmorTolvin.UI;

namespace BrakmorTolvin.Game;

public static partial class Ui
{
    /// <summary>How much brighter a button is under the pointer.</summary>
    private const float HoverLight = .2f;

    /// <summary>
    /// A button with a text of the string tables, an icon, or both. Without a key its text is set by <see cref="QVButton.SetText"/>.
    /// </summary>
    public static QVButton Button(
        this SceneObject parent, float x, float y, float width, float height, uint colour, string? key, Action? clicked = null,
            Icon? icon = null, float textSize = 0)
    {
        SceneObject item = parent.AddRect("Button", x, y, width, height);
        // Children added later lie on top, so the looks come first and the face follows them.
        SceneObject normal = item.Look("Normal", Buttons.Raised(colour, height));
        SceneObject highlighted = item.Look("Highlighted", Buttons.Raised(Colours.Light(colour, HoverLight), height));
        SceneObject pressed = item.Look("Pressed", Buttons.Pressed(colour, height));
        SceneObject disabled = item.Look("Disabled", Buttons.Raised(Theme.Grey, height));
        ButtonFace face = item.Face(colour);
        // A size of 0 or less stands for Theme.Type.Price.
        var style = TextStyle.On(colour, textSize > 0 ? textSize : Theme.Type.Price);
        if (icon is null)
        {
            // This label is the first child of the face; IconButton and DoubleButton count on that
            // when they remove it.
            Label label = face.Object.AddRect("Text", static rect => rect.Stretch(6, 0, 6, 0)).WriteText("", style);
            if (key is not null)
            {
                // Only a text with a key gets a binding; without one the label stays empty until
                // somebody sets it.
                label.Object.Add<UILocalise>(binding => binding.Key = key);
            }
        }
        else
        {
            face.Object.IconText(icon.Value, key, style);
        }

        item.Add<TolvinButtonSound>();
        if (height < Theme.Button.LeastTouchHeight)
        {
            // Negative here, so the rectangle reaches out past the button: one that is 20 too low
            // gets 10 more above and 10 more below.
            float reach = (height - Theme.Button.LeastTouchHeight) / 2;
            item.AddRect("Reach", rect => rect.Stretch(reach)).Add<Touchable>();
        }

        return item.Add<QVButton>(button =>
        {
            (button.Normal, button.Highlighted, button.Pressed, button.Disabled) = (normal, highlighted, pressed, disabled);
            button.Face = face;
            button.Clicked += clicked;
        });
    }

    /// <summary>A button with nothing but an icon.</summary>
    public static QVButton IconButton(this SceneObject parent, float x, float y, float width, float height, uint colour, Icon icon,
        Action? clicked = null)
    {
        QVButton button = parent.Button(x, y, width, height, colour, null, clicked);
        SceneObject face = button.Face!.Object;
        // Takes away the empty label that Button wrote because it got neither key nor icon.
        face.Children[0].DestroyNow();
        // The shorter side decides, so the icon fits a button of any shape: 80 by 50 gives an icon
        // of 30.
        face.AddRect("Middle", static rect => rect.Centre(0, 0)).Icon(0, 0, MathF.Round(MathF.Min(width, height) * .6f), icon);
        return button;
    }

    /// <summary>A large button with an icon and what it does, and below that a line about the condition.</summary>
    public static DoubleButton DoubleButton(this SceneObject parent, float x, float y, float width, float height, uint colour, Icon icon,
        float textSize, Action? clicked = null)
    {
        QVButton button = parent.Button(x, y, width, height, colour, null, clicked);
        SceneObject face = button.Face!.Object;
        // The empty label has to go before the two new texts take its place on the face.
        face.Children[0].DestroyNow();
        // At a height of 100 this box runs from 4 to 64 and the hint's from 58 to 96, so they
        // overlap slightly.
        Label text = face.AddRect("Action", rect => rect.Stretch(10, 4, 10, height * .36f)).IconText(icon, null,
            TextStyle.On(colour, textSize));
        Label hint = face.AddRect("Hint", rect => rect.Stretch(4, height * .58f, 4, 4)).WriteText("", TextStyle.On(colour, Theme.Type.Body));
        // Neither text was written with a key, so neither has a binding yet; both get one here,
        // still without a key.
        hint.Object.Add<UILocalise>();
        text.Object.Add<UILocalise>();
        // IconText adds the icon before the text, so the first child of the text's parent is the
        // icon.
        return new DoubleButton(button, text, hint, text.Object.Parent!.Children[0]);
    }

    /// <summary>Gives a button the looks with which it calls for a press.</summary>
    public static QVButton WithCallToAction(this QVButton button, uint colour = Theme.Green)
    {
        // The plates are made for the height the button has now, so set its size before calling
        // this.
        float height = button.Object.Rect!.Height;
        button.NormalCTA = button.Object.CallingLook("NormalCTA", Buttons.Raised(colour, height), colour);
        button.PressedCTA = button.Object.CallingLook("PressedCTA", Buttons.Pressed(colour, height), colour);
        return button;
    }

    /// <summary>Lets a button swell again and again while it is ready.</summary>
    public static QVButton WithReadyAnimation(this QVButton button)
    {
        button.Object.Add<ClipPlayer>(static player => player.Main = ButtonClips.Ready);
        button.ReadyAnimation = button.Object.Add<ReadyAnimation>();
        return button;
    }

    /// <summary>A switch with a knob that slides.</summary>
    public static QVToggle Switch(this SceneObject parent, float x, float y, bool isOn, Action<bool>? toggled = null)
    {
        SceneObject item = parent.AddRect("Switch", x, y, Switches.Width, Switches.Height);
        SceneObject off = item.Look("Off", Switches.Off);
        off.Label(42, 0, 30, 38, "Misc_Off", new TextStyle(Theme.Type.Smallest + 2, Theme.Plum).Centred);
        SceneObject on = item.Look("On", Switches.On);
        on.Label(6, 0, 30, 38, "Misc_On", new TextStyle(Theme.Type.Smallest + 2, Theme.RimOf(Theme.Green)).Centred);
        // One object serves as normal, pressed and disabled look, so the switch only differs
        // between off and on.
        QVToggle toggle = item.Add<QVToggle>(toggle =>
        {
            (toggle.NormalOff, toggle.PressedOff, toggle.DisabledOff) = (off, off, off);
            (toggle.NormalOn, toggle.PressedOn, toggle.DisabledOn) = (on, on, on);
            // Set before the handler is added, so this assignment doesn't call toggled.
            toggle.IsOn = isOn;
            toggle.Toggled += toggled;
        });
        toggle.WithSound(TolvinSound.toggle);
        // Added after both looks, so that the knob slides above them.
        item.Picture(0, 0, Switches.Knob).Object.Add<SwitchKnob>(knob => knob.Toggle = toggle);
        return toggle;
    }

    /// <summary>Tabs side by side, of which the first one is open.</summary>
    public static QVToggle[] Tabs(this SceneObject parent, float x, float y, float width, float height, Action<int> opened,
        params (Icon Icon, string Key)[] tabs)
    {
        const float Gap = 8;
        SceneObject row = parent.AddRect("Tabs", x, y, width, height);
        ToggleGroup group = row.Add<ToggleGroup>();
        // One gap more than needed is added and then taken off each tab: 3 tabs in 400 are (400 +
        // 8) / 3 - 8 = 128 wide, at 0, 136 and 272, and end exactly at 400.
        float each = (width + Gap) / tabs.Length - Gap;
        return [.. tabs.Select((tab, index) => row.Tab(index * (each + Gap), each, height, tab.Icon, tab.Key).Add<QVToggle>(toggle =>
        {
            (toggle.NormalOff, toggle.PressedOff, toggle.DisabledOff) = (toggle.Object.Find("Closed"), toggle.Object.Find("Closed"),
                toggle.Object.Find("Closed"));
            (toggle.NormalOn, toggle.PressedOn) = (toggle.Object.Find("Open"), toggle.Object.Find("Open"));
            toggle.Group = group;
            // The handler is added only below, so opened isn't called for the first tab here; the
            // caller has to show its content.
            toggle.IsOn = index == 0;
            toggle.ValueChanged += isOn =>
            {
                // The tab that closes changes its value too; only the one that opens is reported.
                if (isOn)
                {
                    opened(index);
                }
            };
        }))];
    }

    /// <summary>
    /// Makes only the looks and the sound. Tabs adds the toggle and looks up "Closed" and "Open",
    /// so those names must stay the same in both.
    /// </summary>
    private static SceneObject Tab(this SceneObject row, float x, float width, float height, Icon icon, string key)
    {
        SceneObject tab = row.AddRect("Tab", x, 0, width, height);
        tab.Look("Closed", Art.Tabs.Closed).IconText(icon, key, new TextStyle(Theme.Type.Name, Theme.MutedText).Centred);
        tab.Add<TolvinButtonSound>();
        tab.Look("Open", Art.Tabs.Open(height)).Face(Theme.Amber).Object.IconText(icon, key, TextStyle.On(Theme.Amber, Theme.Type.Name));
        return tab;
    }

    private static SceneObject Look(this SceneObject button, string name, Plate plate) => button.AddRect(name).Fill(plate);

    /// <summary>A look with a light around it and a golden edge, below what stands on the button.</summary>
    private static SceneObject CallingLook(this SceneObject button, string name, Plate plate, uint colour)
    {
        SceneObject look = button.AddRect(name);
        // It is made after the face and would cover it, so it moves below all other children.
        look.SiblingIndex = 0;
        look.Active = false;
        // From the bottom up: the light, the plate over it, and the edge on top.
        look.AddRect("Halo").Fill(Buttons.Halo, colour).Add<Pulse>();
        look.AddRect("Plate").Fill(plate);
        look.AddRect("Edge", static rect =>
            rect.Stretch(-1, -1, -1, -1)).Fill(Panels.GoldenEdge(Theme.Button.RadiusOf(button.Rect!.Height)));
        return look;
    }

    /// <summary>The part of a button above its lower edge.</summary>
    private static ButtonFace Face(this SceneObject button, uint colour) =>
        button.AddRect("Face", static rect => rect.Stretch(8, 0, 8, Theme.Button.Lip)).Add<ButtonFace>(face => face.Colour = colour);
}
