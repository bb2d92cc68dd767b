/*
 * Builds the page of the screen with the red button in two groups: Top with the logo and the
 * speech bubble, and Board with the gain card and the buttons. Compose hands back the labels, the
 * rolling number and the red buttons; the warning, the gain and both facts start empty and get
 * their content through the returned record. BrakmorScreenAnimation finds Top, Board, Lift and
 * Press by path, so the names given here must match its Parts.
 */
using BrakmorTolvin.Art;
using BrakmorTolvin.UI;

namespace BrakmorTolvin.Game;

/// <summary>What the screen with the red button needs of its texts and buttons.</summary>
/// <param name="ForVeterans">What means nothing to a newcomer.</param>
internal sealed record BrakmorBoard(
    SceneObject[] ForVeterans, Label MutationHeader, Label MutationBonus, Label CataclysmWarning, RollingNumber DetonationGain,
        QVButton Lift, QVButton Press);

/// <summary>Composes the title, the raccoon's advice, the card with the gain and the buttons.</summary>
internal static class BrakmorBoardLayout
{
    /// <summary>Where the screen holds what an end of the world would bring.</summary>
    public const string GainCard = BrakmorScreenAnimation.Parts.Board + "/Card";

    private const float BubbleTop = 206;
    private const float BubbleHeight = 100;
    /// <summary>
    /// The card above ends at 836 + 234 = 1070, so the buttons begin 22 below it; they end at 1184,
    /// 16 above the closing line at 1200.
    /// </summary>
    private const float ButtonTop = 1092;
    private const float ButtonHeight = 92;

    public static BrakmorBoard Compose(SceneObject page, Popup popup)
    {
        SceneObject top = page.AddRect("Top");
        top.Picture(360, 74, Logo.Brakmor);
        top.Label(40, 132, 640, 36, "Brakmor_Subtitle", new TextStyle(22, Colours.White) { Rim = 0x3A1040 }.Centred);
        SceneObject bubble = top.Plate(28, BubbleTop, 356, BubbleHeight, SpeechBubbles.Bubble);
        // The tail hangs from the bubble's lower edge, and the scale of -1 mirrors it left to
        // right.
        bubble.Picture(180, BubbleHeight, SpeechBubbles.Tail).Object.Scale = new(-1, 1);
        Label warning = bubble.Text(14, 8, 328, BubbleHeight - 16, "", new TextStyle(19, Theme.Ink) { Wraps = true }.Centred);
        warning.Object.Add<UILocalise>();

        SceneObject board = page.AddRect("Board");
        SceneObject card = board.AddRect("Card", 34, 836, 652, 234).Fill(Panels.Card(Theme.Cream, 32, 8, true));
        card.Label(20, 12, 612, 30, "Brakmor_Gain", new TextStyle(22, Theme.MutedText).Centred);
        RollingNumber gain = Gain(card.AddRect("Gain", 20, 38, 612, 80), 60);
        card.Text(24, 116, 604, 26, "", new TextStyle(18, Theme.MutedText).Centred).Object.Add<HumanCountPraise>();
        Label header = Fact(card, 24, "Brakmor_You_Have");
        Label bonus = Fact(card, 332, "Brakmor_Each_Brings");

        QVButton notYet = board.Button(34, ButtonTop, 212, ButtonHeight, Theme.Purple, "Brakmor_Not_Yet", popup.ClosePopup, null, 28);
        notYet.Object.Add<BackButtonController>(static back => back.Priority = Ui.BackButtonPriority);
        QVButton lift = RedButton(board, "Lift", "Brakmor_Lift", "Brakmor_Lift_Hint");
        QVButton press = RedButton(board, "Press", "Brakmor_Press", "Brakmor_Press_Hint");
        board.Label(30, 1200, 660, 34, "Brakmor_Kept", new TextStyle(18, 0xCDBBEB).Centred);
        // Top and Board count as ForVeterans in full, so switching those two off leaves none of
        // what is composed here on view.
        return new BrakmorBoard([top, board], header, bonus, warning, gain, lift, press);
    }

    /// <summary>The mutants' picture, a plus and a number, together in the middle.</summary>
    private static RollingNumber Gain(SceneObject row, float size)
    {
        row.Add<HorizontalLayout>(static layout =>
        {
            (layout.Spacing, layout.Alignment) = (6, new(.5f));
            // The layout sets the widths of its children, so the icon and the plus carry a minimum
            // width of their own. The number has none and is the one to shrink.
            layout.ControlsWidth = layout.ControlsHeight = layout.ExpandsHeight = true;
        });
        // A size of 60 gives 80.4, rounded to 80, which is just the height of the row.
        float iconSize = MathF.Round(size * 1.34f);
        row.Icon(0, 0, iconSize, Icon.Mutant).Object.Add<LayoutElement>(element => element.MinWidth = element.PreferredWidth = iconSize);
        var style = new TextStyle(size, 0x3DB23A) { Rim = Colours.White };
        row.AddRect("Plus").WriteText("+", style).Object.Add<LayoutElement>(element => element.MinWidth = size * .62f);
        Label number = row.AddRect("Number").WriteText("", style);

        // A long number gives way to its neighbours.
        number.SmallestSize = 22;
        return number.Object.Add<RollingNumber>(static number => number.Writer = WriteGain);
    }

    /// <summary>
    /// Floors the value so that no fraction shows, then passes on only the characters that
    /// WriteAmount has filled. The result is the length left after StripZeros.
    /// </summary>
    private static int WriteGain(double value, Span<char> characters) =>
        TolvinHelpers.StripZeros(characters[..TolvinHelpers.WriteAmount(Math.Floor(value), characters, false)]);

    private static Label Fact(SceneObject card, float x, string key)
    {
        // With x at 24 and 332, two wells of 296 stand 12 apart and leave 24 free at either edge
        // of the card, which is 652 wide.
        SceneObject well = card.Well(x, 150, 296, 62);
        well.Label(16, 6, 264, 24, key, new TextStyle(16, Theme.MutedText));
        Label fact = well.Text(16, 29, 264, 28, "", new TextStyle(21, Theme.Ink));
        fact.Object.Add<UILocalise>();
        return fact;
    }

    private static QVButton RedButton(SceneObject board, string name, string key, string hint)
    {
        SceneObject place = board.AddRect(name);
        // Lift and Press lie on the same spot, 262 to 686, and the animation shows one of them at
        // a time. Each has a named parent for the animation to switch.
        QVButton button = place.Button(262, ButtonTop, 424, ButtonHeight, Theme.Red, null);
        SceneObject face = button.Face!.Object;
        face.Label(0, 6, 408, 48, key, TextStyle.On(Theme.Red, 34));
        face.Label(0, 52, 408, 26, hint, new TextStyle(17, 0xFFD9C8).Centred);
        return button;
    }
}
