/*
 * Builds the store's screen once, from back to front: scenery and raccoon, sale banner, purse,
 * close button, then two pages under a row of tabs. The gold page holds a hero, four cards in two
 * columns, a strip for an odd product and a foot with two small buttons. What has to change later
 * is handed to IAPStoreController at the end of Compose. PlaceLast is the one part for use
 * afterwards: it moves strip and foot up or down to suit the number of card rows. Rows are
 * measured by TopOf from the top of the gold page.
 */
using System.Numerics;
using BrakmorTolvin.Art;
using BrakmorTolvin.UI;

namespace BrakmorTolvin.Game;

/// <summary>Composes the store: the raccoon behind his counter, and before it all that he has found.</summary>
internal static class StoreLayout
{
    private const uint Ground = 0x4A2A64;
    private const float Margin = 24;
    private const float Inner = Theme.Page.Width - Margin * 2;
    private const float CounterTop = 300;
    /// <summary>
    /// The tabs are 54 high and end at 420, which leaves 14 before the pages begin.
    /// </summary>
    private const float TabsTop = 366;
    private const float PageTop = 434;
    private const float Gap = 10;
    private const float FootWidth = 280;
    private const float FootHeight = 40;
    /// <summary>
    /// Two cards and the gap between them fill the inner width exactly.
    /// </summary>
    private const float CardWidth = (Inner - Gap) / 2;
    /// <summary>
    /// The hero takes the top of the gold page, so the first row of cards starts at 196 + 14 = 210.
    /// </summary>
    private const float ItemsTop = StoreCells.HeroHeight + 14;

    /// <summary>The scenery goes on beside the page.</summary>
    private const int PagesAside = 2;

    /// <summary>
    /// The empty name stands for the screen itself, and "Page" has to match the name given in
    /// Compose. The ground fades while the page also rises by 70.
    /// </summary>
    private static readonly Clip s_enter = new Clip("store_enter", .28f).Alpha("", [(0, 0), (.28f, 1)])
        .Y("Page", [(0, 70), (.28f, 0, Ease.Out)]);
    private static readonly Clip s_exit = new Clip("store_exit", .2f).Alpha("", [(0, 1), (.2f, 0)]);

    /// <param name="layer">The canvas that holds the popups.</param>
    public static void Compose(SceneObject layer)
    {
        Popup popup = layer.Screen(PopupNames.Store, s_enter, s_exit);
        SceneObject screen = popup.Object;
        screen.AddRect("Ground", static rect => rect.Stretch(-4)).Fill(Shades.Even, Ground);
        SceneObject page = screen.AddRect("Page", static rect => rect.Centre(Theme.Page.Width, Theme.Page.Height));
        // The scenery comes first so that all later parts of the page lie over it.
        SceneObject regular = ComposeShop(page);
        (SceneObject banner, Label title, Sprite picture, Label time) = ComposeSale(page);
        ComposePurse(page);
        page.IconButton(652, 98, 54, 54, Theme.Red, Icon.Close, popup.ClosePopup).WithSound(TolvinSound.close).Object
            .Add<BackButtonController>(static back => back.Priority = Ui.BackButtonPriority);

        // The order matches the tabs below: a tab's index is the index of its page. The array must
        // exist before Open is passed on, since Open reads it.
        SceneObject[] pages = [page.AddRect("Gold", Margin, PageTop, Inner, Theme.Page.Height - PageTop), ComposeBoosts(page)];
        QVToggle[] tabs = page.Tabs(Margin, TabsTop, Inner, 54, Open,
            (Icon.GoldBars, "Upgrades_Gold"), (Icon.Upgrades, "Store_Tab_Boosts"));
        IAPPurchaseObjectController hero = StoreCells.Hero(pages[0], 0, 0, Inner);
        // Fills row by row: index 3 gives column 1 and row 1, so x is CardWidth + Gap and y is
        // 426.
        IAPPurchaseObjectController[] cells = [.. Enumerable.Range(0, 4).Select(index =>
            StoreCells.Card(pages[0], index % 2 * (CardWidth + Gap), TopOf(index / 2), CardWidth))];
        // Starts below two rows of cards, at 210 + 2 * 216 = 642.
        IAPPurchaseObjectController last = StoreCells.Strip(pages[0], 0, TopOf(2), Inner);
        // Has no place yet; PlaceLast gives it one. The layout centres its buttons, so one of them
        // stays in the middle when the other is hidden.
        SceneObject foot = pages[0].AddRect("Foot");
        foot.Add<HorizontalLayout>(static layout => (layout.Spacing, layout.Alignment) = (16, new Vector2(.5f, 0)));
        // No click action is given, because RestorePurchasesButton looks for the button on its own
        // object and subscribes to it.
        SceneObject restore = foot.Button(0, 0, FootWidth, FootHeight, Theme.Purple, "Store_Restore", textSize: 18).Object;
        restore.Add<RestorePurchasesButton>();
        SceneObject offerwall = foot.Button(0, 0, FootWidth, FootHeight, Theme.Green, "Store_Offerwall",
            IAPStoreController.OpenOfferwall, Icon.GoldBars, 18).Object;
        // Tabs, cells, foot and banners go over together, so the controller need not search the
        // tree for them by name.
        screen.Add<IAPStoreController>(store =>
        {
            (store.Popup, store.IAPStoreToggle, store.BoostsStoreToggle) = (popup, tabs[0], tabs[1]);
            (store.HeroItem, store.StoreItems, store.LastItem) = (hero, cells, last);
            (store.Foot, store.RestoreButton, store.OfferwallButton) = (foot, restore, offerwall);
            (store.RegularBanner, store.SalesBanner) = (regular, banner);
            (store.SalesTitle, store.SalesPicture, store.SalesTime) = (title, picture, time);
        });
        // Both pages are active when made, so one has to be hidden before the store is shown.
        Open(0);

        void Open(int open)
        {
            for (int index = 0; index < pages.Length; index++)
            {
                pages[index].Active = index == open;
            }
        }
    }

    /// <summary>
    /// Puts what comes last below so many rows: the place for an odd product, if it is used, and the row of small buttons.
    /// </summary>
    public static void PlaceLast(SceneObject item, SceneObject foot, int rows)
    {
        // Placed even while it is hidden, so it is right when it is switched on.
        item.Rect!.Place(0, TopOf(rows), Inner, StoreCells.StripHeight);
        // Set the item's active state before the call, because it decides where the foot goes.
        // With two rows the foot lies at 642 + 112 + 10 = 764 below a strip in use, and at 642
        // without one.
        float end = TopOf(rows) + (item.Active ? StoreCells.StripHeight + Gap : 0);
        foot.Rect!.Place(0, end, Inner, FootHeight);
    }

    /// <summary>
    /// A row is a card and a gap, 206 + 10 = 216, so rows 0, 1 and 2 start at 210, 426 and 642.
    /// </summary>
    private static float TopOf(int row) => ItemsTop + row * (StoreCells.CardHeight + Gap);

    /// <summary>Gives what the raccoon says while there is no sale.</summary>
    private static SceneObject ComposeShop(SceneObject page)
    {
        // Runs from -2 to 2: the wall on the page itself and two more on either side.
        foreach (int aside in Enumerable.Range(-PagesAside, PagesAside * 2 + 1))
        {
            page.Picture(aside * Theme.Page.Width, 0, ShopScenery.Wall);
        }

        page.Figure(0, 0, ShopScenery.Lamps);
        // Stands between wall and counter in the order of drawing, which puts the raccoon behind
        // the counter that follows.
        page.Mascot(178, 402, static stage => Raccoon.Figure(RaccoonPose.Greeting with { Face = Face.Grin, Stage = stage }), .93f);
        foreach (int aside in Enumerable.Range(-PagesAside, PagesAside * 2 + 1))
        {
            page.Picture(aside * Theme.Page.Width, CounterTop, ShopScenery.Counter);
        }

        // An empty rectangle marks the spot, and the view draws there what suits the season.
        page.AddRect("Garland", 0, CounterTop + 4, 0, 0).Add<EventDecorationView>(static view =>
            view.Draw = static season => EventDecorations.Garland(season, Theme.Page.Width));

        const float Stripes = 160;
        const int StripesAside = 9;
        // Runs from -9 to 13, so the stripes start anywhere from -1440 to 2080 and cover both
        // sides of the page.
        for (int index = -StripesAside; index < StripesAside + 5; index++)
        {
            page.Picture(index * Stripes, 0, ShopScenery.AwningStripes);
        }

        SceneObject bubble = page.Plate(336, 130, 290, 92, SpeechBubbles.Bubble);
        SceneObject tail = bubble.Picture(0, 58, SpeechBubbles.Tail).Object;
        tail.Angle = 62;
        bubble.Label(18, 12, 254, 36, "Store_Keeper_1", new TextStyle(22, Theme.Ink).Centred);
        bubble.Label(18, 46, 254, 30, "Store_Keeper_2", new TextStyle(18, Theme.MutedText).Centred);
        // The tail and both lines are children of the bubble, so switching this one object hides
        // or shows the whole speech.
        return bubble;
    }

    /// <summary>
    /// Title, picture and time start out empty and are filled through the returned references.
    /// </summary>
    private static (SceneObject Banner, Label Title, Sprite Picture, Label Time) ComposeSale(SceneObject page)
    {
        SceneObject banner = page.Plate(84, 300, Theme.Page.Width - 168, 58, Ribbons.Ribbon(0xF0506A, 58));
        Label title = banner.Text(16, 0, Theme.Page.Width - 200, 56, "", TextStyle.On(0xF0506A, 27));
        Sprite picture = banner.AddRect("Picture", 0, 0, 0, 0).Add<Sprite>();
        // Hangs on the page and not on the banner, so hiding the banner does not hide the clock.
        SceneObject pill = page.Pill(506, 18, 198, 42);
        pill.Icon(26, 21, 30, Icon.Clock);
        return (banner, title, picture, pill.Text(46, 0, 142, 40, "", new TextStyle(20, Colours.White).Centred));
    }

    /// <summary>The store covers the player's money, so it has a purse of its own.</summary>
    private static void ComposePurse(SceneObject page)
    {
        SceneObject purse = page.Pill(18, 18, 170, 42);
        purse.Icon(26, 21, 40, Icon.GoldBars);
        RollingNumber amount = purse.Number(52, 0, 110, 40, new TextStyle(22, Colours.White));
        purse.Add<GoldDisplay>(display => display.GoldText = amount);
        SceneObject pending = page.Pill(198, 18, 180, 42, Theme.Green);
        Label text = pending.Label(12, 0, 156, 40, "Store_Pending", TextStyle.On(Theme.Green, 20));
        // Sits on the page and not on the pill, so the component does not go to sleep with the
        // pill that it shows and hides.
        page.Add<IAPPurchasePending>(item => (item.PendingContainer, item.PendingText) = (pending, text));
    }

    private static SceneObject ComposeBoosts(SceneObject page)
    {
        SceneObject list = page.AddRect("Boosts", Margin, PageTop, Inner, Theme.Page.Height - PageTop - 24);
        UpgradesLayout.GoldShop(list);
        return list;
    }
}
