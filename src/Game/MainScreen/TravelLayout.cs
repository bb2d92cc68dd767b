/*
 * Builds two pairs of buttons beside the world's sign and wires them to a selector that moves the
 * given places. Compose creates the selector first, because the buttons and the swipe call its
 * methods, and then hands the buttons back to it. Add makes one button, and AddLook one of the
 * looks it switches between.
 */
using BrakmorTolvin.Art;

namespace BrakmorTolvin.Game;

/// <summary>Composes the arrows and rockets at both ends of the board with the world's name.</summary>
internal static class TravelLayout
{
    private const float Size = 50;
    private const float CallSize = 46;

    public static CasinoUISelector Compose(SceneObject top, ItemScrollAnimation places)
    {
        SceneObject arrows = top.AddRect("Arrows");
        float y = (Theme.Hud.Sign.Top + Theme.Hud.Sign.Bottom) / 2 + 8;
        CasinoUISelector selector = arrows.Add<CasinoUISelector>(selector => selector.ScrollingContent = places);
        float left = Theme.Hud.Sign.Left - WorldSigns.ArrowDistance;
        float right = Theme.Hud.Sign.Right + WorldSigns.ArrowDistance;
        selector.PreviousButton = Add(arrows, left, y, Icon.ArrowLeft, selector.ShiftLeft);
        selector.NextButton = Add(arrows, right, y, Icon.Arrow, selector.ShiftRight);
        // The rockets take the same spots and the same actions as the arrows; this method doesn't
        // choose which of the two shows.
        selector.RocketButton = Add(arrows, left, y, Icon.Space, selector.ShiftLeft);
        selector.RightRocketButton = Add(arrows, right, y, Icon.Space, selector.ShiftRight);
        arrows.Add<SwipeGesture>(gesture => (gesture.ShiftLeft, gesture.ShiftRight) = (selector.ShiftLeft, selector.ShiftRight));
        return selector;
    }

    private static QVButton Add(SceneObject parent, float x, float y, Icon icon, Action clicked)
    {
        // Place takes the top left corner, so half the size comes off: a centre at x 100 gives a
        // left edge at 75. The pivot in the middle lets the button scale about its centre.
        SceneObject item = parent.AddRect(icon.ToString(), rect => rect.Place(x - Size / 2, y - Size / 2, Size, Size).PivotAt(.5f, .5f));
        SceneObject normal = AddLook(item, "Normal", icon, 22);
        SceneObject highlighted = AddLook(item, "Highlighted", icon, 28);
        SceneObject pressed = AddLook(item, "Pressed", icon, 20);
        SceneObject calling = item.AddRect("NormalCTA", static rect =>
            rect.Centre(CallSize, CallSize)).Fill(Buttons.Raised(Theme.Amber, CallSize));
        // At 23 across and 21 down, the icon sits 2 above the middle of the 46 wide plate.
        calling.Icon(CallSize / 2, CallSize / 2 - 2, 24, icon);
        calling.Add<Pulse>(static pulse => pulse.Strength = .1f);
        QVButton button = item.Add<QVButton>(button =>
        {
            (button.Normal, button.Highlighted, button.Pressed) = (normal, highlighted, pressed);
            (button.NormalCTA, button.PressedCTA) = (calling, pressed);
            button.Clicked += clicked;
        });
        return button.WithReadyAnimation();
    }

    private static SceneObject AddLook(SceneObject item, string name, Icon icon, float size) =>
        item.AddRect(name, static rect => rect.Centre(0, 0)).Icon(0, 0, size, icon).Object.Parent!;
}
