/*
 * Builds the page shown after the end of the world, in parts that BrakmorScreenAnimation brings in
 * one after another: title, count, changes and wake button. Compose puts a BrakmorReward on the
 * page and gives it the empty labels; its Prepare writes the figures into them, and its CountUp
 * runs the number up.
 */
using BrakmorTolvin.Art;
using BrakmorTolvin.UI;
using Parts = BrakmorTolvin.Game.BrakmorScreenAnimation.Parts;

namespace BrakmorTolvin.Game;

/// <summary>Composes what the new world begins with: the reward, what it changes, and the way into the game.</summary>
internal static class BrakmorRewardLayout
{
    private const uint DeepBlue = 0x123A7A;

    public static BrakmorReward Compose(SceneObject page, Popup popup)
    {
        Part(page, Parts.Title, 40, 60, 640, 90).Write("Brakmor_New_World", new TextStyle(66, Theme.GoldOnDark) { Rim = DeepBlue }.Centred);
        SceneObject count = Part(page, Parts.Count, 20, 176, 680, 230);
        count.Figure(340, 66, Lights.Glow(0, 0, 170, 0xFFF4C0, .9f));
        count.Icon(340, 62, 124, Icon.Mutant);
        Label number = count.Text(0, 116, 680, 92, "", new TextStyle(84, Colours.White) { Rim = DeepBlue }.Centred);
        count.Label(0, 218, 680, 34, "Brakmor_Gain", new TextStyle(25, Colours.White) { Rim = DeepBlue }.Centred);

        // Named by hand, so it has to stay the same as the end of Parts.Changes. It slides in from
        // below, so it needs no pivot in its middle.
        SceneObject changes = page.AddRect("Changes");
        SceneObject card = changes.AddRect("Card", 34, 984, 652, 112).Fill(Panels.Card(Theme.Cream, 32, 8, true));
        (Label investorsBefore, Label investorsAfter) = Change(card, 24, "Brakmor_Investors");
        (Label bonusBefore, Label bonusAfter) = Change(card, 332, "Brakmor_Income");

        SceneObject wake = Part(page, Parts.Wake, 97, 1118, 420, 96);
        // The share button lies outside this part's 420, at 438 to 526. Both together span 97 to
        // 623, centred on 360 like the title and the count.
        wake.Button(0, 0, 420, 96, Theme.Green, "Brakmor_Wake", popup.ClosePopup, null, 36).WithCallToAction().CallToActionEnabled = true;
        wake.IconButton(438, 4, 88, 88, Theme.Purple, Icon.Share, static () => SocialShareManager.Instance.DoBrakmorScreenshot());
        wake.GetBelow<QVButton>()!.Object.Add<BackButtonController>(static back => back.Priority = Ui.BackButtonPriority);
        // The number goes in twice: as a label for its text, and as an object that swells with
        // each tick.
        return page.Add<BrakmorReward>(reward =>
        {
            (reward.DetonationGainPraise, reward.Number) = (number, number.Object);
            (reward.InvestorsBefore, reward.InvestorsAfter, reward.BonusBefore, reward.BonusAfter) = (investorsBefore, investorsAfter,
                bonusBefore, bonusAfter);
        });
    }

    /// <summary>A part that grows from its middle.</summary>
    private static SceneObject Part(SceneObject page, string path, float x, float y, float width, float height)
    {
        // Keeps what follows the last slash, so "Reward/Title" makes a part named "Title" that the
        // animation can find.
        SceneObject part = page.AddRect(path[(path.LastIndexOf('/') + 1)..], x, y, width, height);
        part.Rect!.PivotAt(.5f, .5f);
        return part;
    }

    private static (Label Before, Label After) Change(SceneObject card, float x, string key)
    {
        SceneObject well = card.Well(x, 21, 296, 66);
        well.Label(16, 7, 264, 24, key, new TextStyle(16, Theme.MutedText));
        SceneObject row = well.AddRect("Change", 16, 31, 264, 28);
        // The row places its children in the order they are added, so the arrow and the new value
        // move along as the old value gets longer.
        row.Add<HorizontalLayout>(static layout =>
            (layout.Spacing, layout.ControlsWidth, layout.ControlsHeight, layout.ExpandsHeight) = (8, true, true, true));
        Label before = row.AddRect("Before").WriteText("", new TextStyle(21, Theme.Ink));
        Sprite arrow = row.Icon(0, 0, 20, Icon.Arrow);
        arrow.Colour = Theme.Purple;
        // The layout controls widths, so the arrow has to ask for its 20.
        arrow.Object.Add<LayoutElement>(static element => element.MinWidth = element.PreferredWidth = 20);
        Label after = row.AddRect("After").WriteText("", new TextStyle(21, Theme.GainOnCream));
        return (before, after);
    }
}
