/*
 * Builds the upgrades popup: three pages of one size that lie in the same place, and three tabs
 * that choose which is active. The pages for cash and mutants share PerksPage and UpgradeCells and
 * differ in currency, cell type and what stands beside the list, while the page for gold gets a
 * fixed set of shop cells. Cells are made once here, and the list and store controllers fill or
 * hide them later. Each time the popup starts to enter, ChoosePage decides which tab is turned on.
 */
using BrakmorTolvin.Art;

namespace BrakmorTolvin.Game;

/// <summary>Composes the popup with all that makes the rooms earn more: for cash, for gold and for mutants.</summary>
public static class UpgradesLayout
{
    private const float Width = 652;
    private const float Height = 940;
    private const float Margin = 20;
    /// <summary>
    /// 652 - 2 * 20 = 612, the width that the tabs and the pages share.
    /// </summary>
    private const float Inner = Width - Margin * 2;
    private const float TabsTop = 16;
    private const float TabsHeight = 52;
    private const float PageTop = TabsTop + TabsHeight + 11;
    /// <summary>
    /// What is left under the tabs and above a rim of 24: PageTop is 16 + 52 + 11 = 79, so this is
    /// 837 less the height of the title.
    /// </summary>
    private const float PageHeight = Height - Theme.Window.TitleHeight - PageTop - 24;
    private const float BuyAllHeight = 64;

    /// <summary>As many items as the gold shop has ever had.</summary>
    private const int ShopCells = 6;

    /// <param name="layer">The canvas that holds the popups.</param>
    public static void Compose(SceneObject layer)
    {
        (Popup popup, Window window, _) = layer.Popup(PopupNames.Upgrades, Width, Height, "Upgrades_Title", Icon.Upgrades, 48,
            RaccoonPose.Lecture, PiggybankLayout.ComposeSlideout);
        SceneObject parent = window.Page;
        // Page and tab are paired by index, so this order must match the tabs below and the
        // numbers that ChoosePage returns.
        SceneObject[] pages = [CashPage(parent), GoldPage(parent), MutantPage(parent)];
        QVToggle[] tabs = parent.Tabs(Margin, TabsTop, Inner, TabsHeight, Open,
            (Icon.Coin, "Upgrades_Cash"), (Icon.GoldBars, "Upgrades_Gold"), (Icon.Mutant, "Upgrades_Mutants"));
        // Kept because ChoosePage asks it for news; the badge for gold has no say in the choice.
        HUDButtonReadyState cash = AddBadge(tabs[0], ReadyTypes.RoomUpgrades);
        AddBadge(tabs[1], ReadyTypes.GoldBoosts);
        // All pages are made active, so this hides the other two from the start.
        Open(0);
        popup.OnEnterAnimationStart += () => tabs[ChoosePage()].IsOn = true;

        void Open(int open)
        {
            for (int index = 0; index < pages.Length; index++)
            {
                pages[index].Active = index == open;
            }
        }

        // Whoever comes for the upgrades that the launcher's badge promises finds them. Otherwise all is as it was left. Nobody is
        // led to the page for gold that way: who saves gold could always buy something there, and a hasty press would spend it.
        int ChoosePage()
        {
            // The request counts for one opening only: it is cleared as it is read, and it goes
            // before news on the page for cash.
            if (AdBoostManager.Instance.ForceGoToBoost)
            {
                AdBoostManager.Instance.ForceGoToBoost = false;
                return 1;
            }

            // All for mutants may be bought early in a world, and there is more for cash again and again.
            int last = Array.FindIndex(tabs, static tab => tab.IsOn);
            // With the mutant tab on, no news for cash and nothing offered for mutants, this gives
            // 0; with the gold tab on and no news, it stays at 1.
            return cash.HasNews || (last == 2 && !QVListController.FindList(CashType.Investor).Offered.Any()) ? 0 : last;
        }
    }

    /// <summary>How much can be bought on each page, as the button that leads here says of all.</summary>
    private static HUDButtonReadyState AddBadge(QVToggle tab, ReadyTypes reason)
    {
        Badge badge = tab.Object.Badge(tab.Object.Rect!.Width - 14, 6);
        return tab.Object.Add<HUDButtonReadyState>(state => (state.Reasons, state.Badge) = ([reason], badge));
    }

    private static SceneObject CashPage(SceneObject parent)
    {
        RoomPerksController page = PerksPage(parent, "Cash", CashType.Money);
        // The list ends 72 above the foot of the page and the button starts 60 above it, which
        // leaves 12 between them. The button is a child of PerksContainer, so it goes away with
        // the list when all is bought.
        UpgradeCells<QVUpgradeObjectController>(page.PerksContainer, PageHeight - BuyAllHeight - 8, CashType.Money, Icon.Coin);
        page.BuyAllButton = page.PerksContainer.Button(Inner / 2 - 150, PageHeight - BuyAllHeight + 4, 300, BuyAllHeight, Theme.Purple,
            "Upgrades_Buy_All").WithoutSound();
        return page.Object;
    }

    private static SceneObject MutantPage(SceneObject parent)
    {
        const float NoteHeight = 64;
        const float ListTop = NoteHeight + 10;
        RoomPerksController page = PerksPage(parent, "Mutants", CashType.Investor);
        page.PerksContainer.Well(0, 0, Inner, NoteHeight)
            .Label(18, 4, Inner - 36, NoteHeight - 8, "Upgrades_Mutants_Note", TextStyle.Body.Centred with { Wraps = true });
        // The list starts at 64 + 10 = 74 and is shortened by as much, so it ends at the foot of
        // the page.
        SceneObject list = page.PerksContainer.AddRect("List", 0, ListTop, Inner, PageHeight - ListTop);
        UpgradeCells<QVInvestorObjectController>(list, PageHeight - ListTop, CashType.Investor, Icon.Mutant);
        return page.Object;
    }

    /// <summary>
    /// Puts the list's container and the praise into one page; RoomPerksController keeps just one
    /// of them active, depending on whether all is bought.
    /// </summary>
    private static RoomPerksController PerksPage(SceneObject parent, string name, CashType cashType)
    {
        SceneObject page = Page(parent, name);
        SceneObject perks = page.AddRect("PerksContainer");
        SceneObject praise = page.AddRect("AllPerksPurchaseContainer");
        praise.Mascot(Inner / 2, 470, static stage => Raccoon.Figure(RaccoonPose.Triumph with { Stage = stage }));
        praise.Label(40, 500, Inner - 80, 90, "Upgrades_All_Bought", TextStyle.Name.Centred with { Wraps = true });
        return page.Add<RoomPerksController>(controller =>
            (controller.CashType, controller.PerksContainer, controller.AllPerksPurchaseContainer) = (cashType, perks, praise));
    }

    private static SceneObject GoldPage(SceneObject parent)
    {
        SceneObject page = Page(parent, "Gold");
        GoldShop(page);
        return page;
    }

    /// <summary>Fills an object with what gold buys.</summary>
    internal static void GoldShop(SceneObject page)
    {
        // Measured by the object that is passed in, not by Inner, so the shop fits a page of
        // another size.
        SceneObject content = page.AddRect("List", 0, 0, page.Rect!.Width, page.Rect.Height);
        content.Add<VerticalLayout>(static layout => layout.Spacing = 10);
        List<BoostShopItem> cells = [.. Enumerable.Range(0, ShopCells).Select(_ => ShopCell(content))];
        cells.ForEach(static cell => cell.Row.Button.WithSound(TolvinSound.storePurchase));
        page.Add<BoostStoreController>(controller => controller.BoostItems.AddRange(cells));
    }

    private static BoostShopItem ShopCell(SceneObject content)
    {
        BoostShopItem cell = Cell<BoostShopItem>(content, Icon.GoldBars);
        cell.GainPill = cell.Row.Card.Pill(8, 75, 96, 26);
        cell.Gain = cell.GainPill.Number(4, 0, 88, 25, new TextStyle(18, Colours.White).Centred);
        cell.Gain.Writer = BoostShopItem.WriteGain;
        // Needs no size or text here, since AttemptPurchase places and fills it before each rise.
        // Until then the alpha of 0 below hides it.
        cell.Got = cell.Row.Card.Text(0, 0, 0, 0, "", new TextStyle(34, Theme.GoldOnDark) { Rim = Theme.RimOf(Theme.Amber) });
        cell.Got.Alpha = 0;
        return cell;
    }

    private static SceneObject Page(SceneObject parent, string name) => parent.AddRect(name, Margin, PageTop, Inner, PageHeight);

    private static void UpgradeCells<T>(SceneObject page, float height, CashType cashType, Icon currency) where T
        : QVUpgradeObjectController, new()
    {
        SceneObject content = page.ScrollList(0, 0, Inner, height).Content!.Object;
        // Has to be a sibling of the cells: QVListController gives it the place of the cell that
        // leaves and then shrinks its height. Inactive, it takes no part until a purchase.
        SceneObject gap = content.AddRect("Gap", 0, 0, 0, 0);
        gap.Active = false;
        List<T> cells = [.. Enumerable.Range(0, UpgradeList.CellAmountToShow).Select(_ => Cell<T>(content, currency))];
        cells.ForEach(static cell => cell.Row.Button.WithoutSound());
        // The sparkles are as large as the first cell, so the cells must be made before them and
        // there must be at least one.
        FadeGroup effect = PurchaseEffect(content, cells[0].Object.Rect!.Box);
        // Goes on the content itself, because the controller looks for the VerticalLayout on its
        // own object when it closes the gap.
        content.Add<QVListController>(list =>
        {
            (list.CashType, list.Gap, list.PurchaseEffect) = (cashType, gap.Rect!, effect);
            list.Items.AddRange(cells);
        });
    }

    private static FadeGroup PurchaseEffect(SceneObject content, Box card)
    {
        SceneObject effect = content.AddRect("PurchaseEffect", 0, 0, card.Width, card.Height);
        // Without this the layout would treat the sparkles as one more card, though the controller
        // moves them to the cell that was bought.
        effect.Add<LayoutElement>(static element => element.IgnoresLayout = true);
        effect.Figure(0, 0, Effects.Sparkles(new Box(0, 0, card.Width, card.Height), 16));
        return effect.Add<FadeGroup>(static group => group.Alpha = 0);
    }

    private static T Cell<T>(SceneObject content, Icon currency) where T : QVListObjectController, new()
    {
        // The star and the gold only stand in until Show puts the item's own icon and colour on
        // the tile.
        ListRow row = content.Row(content.Rect!.Width, Icon.Star, Theme.Gold, currency);
        row.Name.Object.Add<UILocalise>();
        row.Gain.Object.Add<UILocalise>();
        row.Detail.Object.Add<UILocalise>();
        // Stays hidden for cash and gold; QVInvestorObjectController turns it on when it has a
        // loss or an opening amount to tell.
        row.Detail.Object.Active = false;
        return row.Card.Add<T>(cell => cell.Row = row);
    }
}
