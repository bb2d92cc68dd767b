/*
 * Builds three shapes of product cell: a wide hero, a card for a grid and a flat strip. Each one
 * lays out its own stage, title and button, takes its gold amount from Amount, and passes all of
 * it to Finish, which adds the progress bar and the two controllers that work the cell. The texts
 * set here are starting values, and the stage is left empty for the figure. Positions are counted
 * from the cell's top left corner, and widths follow from the width that the caller gives.
 */
using BrakmorTolvin.Art;
using BrakmorTolvin.UI;

namespace BrakmorTolvin.Game;

/// <summary>Composes the places in which the store shows its products.</summary>
internal static class StoreCells
{
    /// <summary>
    /// The heights are public because StoreLayout derives its rows from them; a change here moves
    /// what stands below.
    /// </summary>
    public const float HeroHeight = 196;
    public const float CardHeight = 206;
    public const float StripHeight = 112;

    private const float ButtonWidth = 146;
    private const float ButtonHeight = 58;

    /// <summary>The large offer in a golden frame.</summary>
    public static IAPPurchaseObjectController Hero(SceneObject page, float x, float y, float width)
    {
        // Texts start to the right of the stage, which ends at 14 + 236 = 250.
        const float TextLeft = 272;
        SceneObject cell = page.AddRect("HeroItem", x, y, width, HeroHeight);
        cell.Picture(0, 0, ShopScenery.Hero(width, HeroHeight, 0xFF8AB8, 0xC04AC0, 0x7A35B0));
        SceneObject stage = cell.AddRect("Stage", 14, 12, 236, HeroHeight - 22);
        Label title = cell.Label(TextLeft, 16, width - TextLeft - 20, 42, "Dog_Title",
            new TextStyle(32, Colours.White) { Rim = 0x5A1A50, IsParagraph = true });
        Label description = cell.Label(TextLeft, 58, width - TextLeft - 24, 62, "Dog_Description",
            new TextStyle(18, 0xFFE6F4) { Wraps = true, IsParagraph = true });
        (SceneObject amount, Label now, Label before) = Amount(cell, TextLeft, HeroHeight - 78, 180, new TextStyle(30, Theme.GoldOnDark));
        return Finish(cell, stage, title, description, amount, now, before,
            cell.Button(width - 190, HeroHeight - 80, 172, 62, Theme.Green, null, textSize: 27), false);
    }

    public static IAPPurchaseObjectController Card(SceneObject page, float x, float y, float width)
    {
        // The cell's own fill is the card, and everything else is laid over it.
        SceneObject cell = page.AddRect("StoreItem", x, y, width, CardHeight).Fill(Panels.Card(Theme.Cream, 26, 6, true));
        SceneObject stage = cell.AddRect("Stage", 9, 9, width - 18, 120);
        // The title lies over the top of the stage, from 12 to 46 in a stage that spans 9 to 129,
        // so it is added after it.
        Label title = cell.Label(22, 12, width - 44, 34, "Store_Gold_First", new TextStyle(21, Colours.White) { Rim = 0x3A1E58 });
        (SceneObject amount, Label now, Label before) = Amount(cell, 12, CardHeight - 68, width - ButtonWidth - 34,
            new TextStyle(28, Theme.GoldOnCream));
        IAPPurchaseObjectController card = Finish(cell, stage, title, null, amount, now, before,
            cell.Button(width - ButtonWidth - 14, CardHeight - ButtonHeight - 12, ButtonWidth, ButtonHeight, Theme.Green, null), true);

        // Low enough for a title of any length.
        (card.FigureShare, card.FigurePlace) = (.62f, .7f);
        return card;
    }

    /// <summary>As wide as the page, for an odd product at the end.</summary>
    public static IAPPurchaseObjectController Strip(SceneObject page, float x, float y, float width)
    {
        const float StageWidth = 200;
        SceneObject cell = page.AddRect("StoreItem", x, y, width, StripHeight).Fill(Panels.Card(Theme.Cream, 26, 6, true));
        SceneObject stage = cell.AddRect("Stage", 9, 9, StageWidth, StripHeight - 24);
        // The title gets what is left between stage and button: it starts at 228 and ends at width
        // - 182, which is 14 before the button.
        Label title = cell.Label(StageWidth + 28, 10, width - StageWidth - ButtonWidth - 64, 36, "Store_Gold_First",
            TextStyle.Name with { Size = 22 });
        (SceneObject amount, Label now, Label before) = Amount(cell, StageWidth + 22, 46, 220, new TextStyle(28, Theme.GoldOnCream));
        return Finish(cell, stage, title, null, amount, now, before,
            cell.Button(width - ButtonWidth - 22, (StripHeight - ButtonHeight) / 2 - 2,
                ButtonWidth, ButtonHeight, Theme.Green, null), true);
    }

    /// <summary>Gold bars and how many; above them the usual number, crossed out, while there are more.</summary>
    private static (SceneObject Container, Label Now, Label Before) Amount(SceneObject cell, float x, float y, float width, TextStyle style)
    {
        SceneObject item = cell.AddRect("Amount", x, y, width, 56);
        item.Icon(22, 30, 44, Icon.GoldBars);
        Label now = item.Text(50, 14, width - 50, 36, "", style);
        // The usual number sits above the current one and takes a colour to suit the ground, which
        // is told from the main style's colour.
        Label before = item.Text(52, -4, 70, 22, "", new TextStyle(17, style.Colour == Theme.GoldOnDark ? 0xFFD8F0u : 0x8A7494));
        // Pivoted at its left end, so the tilt lifts or lowers the far end alone. It has to stay
        // the first child of the label, because Finish fetches it by that index.
        before.Object.AddRect("Strike", static rect => rect.Place(-4, 11, 46, 3).PivotAt(0, .5f)).Fill(Shades.Even, Theme.Red).Angle = -5;
        return (item, now, before);
    }

    /// <summary>
    /// Joins the parts to their controllers: the purchase button gets amount and progress, and the
    /// cell's controller gets that button with stage and texts. A null description is allowed, as
    /// cards and strips have none.
    /// </summary>
    private static IAPPurchaseObjectController Finish(SceneObject cell, SceneObject stage, Label title, Label? description,
        SceneObject amount, Label now, Label before, QVButton button, bool hasShowcase)
    {
        // Seven units are left free above and below the bar, so it is 14 lower than the button.
        ProgressBar progress = button.Object.Bar(0, 7, button.Object.Rect!.Width, button.Object.Rect.Height - 14, Theme.Amber);
        // Takes the place of the button's face in the sibling order, instead of staying where it
        // was added.
        progress.Object.SiblingIndex = button.Face!.Object.SiblingIndex;
        // Hidden until there is progress to show.
        progress.Object.Active = false;
        button.WithoutSound().WithCallToAction(Theme.Amber).WithReadyAnimation();
        IAPPurchaseButton purchase = button.Object.Add<IAPPurchaseButton>(item =>
        {
            (item.Button, item.AmountContainer, item.Progress) = (button, amount, progress);
            (item.GetAmountText, item.GetAmountOriginalText, item.Strike) = (now, before, before.Object.Children[0].Get<NineSlice>());
        });
        return cell.Add<IAPPurchaseObjectController>(item =>
        {
            (item.Button, item.Stage, item.HasShowcase) = (purchase, stage, hasShowcase);
            (item.TitleText, item.DescriptionText) = (title, description);
        });
    }
}
