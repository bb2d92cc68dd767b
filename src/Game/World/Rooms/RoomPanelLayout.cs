/*
 * Builds the object tree of a room's panel and hands its parts to RoomUI. Compose creates the
 * RoomUI first, then the views for an open and a closed room, and passes the RoomUI to the
 * helpers, which fill those views and store labels, bars and buttons in its fields. Both views use
 * AddBuyButton, so their buttons share one place and build. Texts, stars and metal are left blank
 * or hidden here, and the animator comes last, over the finished tree.
 */
using BrakmorTolvin.Art;
using BrakmorTolvin.UI;

namespace BrakmorTolvin.Game;

/// <summary>Composes the panel of a room: its name, the card of an open room and the offer of a closed one.</summary>
internal static class RoomPanelLayout
{
    public const float TabHeight = 32;

    /// <summary>The middle of the button that buys more.</summary>
    public const float BuyMiddle = 536;

    private const float Middle = Theme.Room.Width / 2;
    private const float CardTop = Theme.Room.CardTop;
    private const int MostStars = 3;
    private const uint FastBar = 0xFF7A4A;

    public static RoomUI Compose(SceneObject parent, Room room)
    {
        SceneObject panel = parent.AddRect("Panel");
        // The room is set at once because the helpers read its index for the icon and its methods
        // for the buttons.
        RoomUI ui = panel.Add<RoomUI>(ui => ui.Room = room);
        ui.purchasedView = panel.AddRect("Purchased");
        ui.unpurchasedView = panel.AddRect("Unpurchased");
        ui.effectLocator = panel.AddRect("EffectLocator", 0, 0, 0, 0);
        ui.coinLocator = panel.AddRect("CoinLocator", 70, CardTop - 12, 0, 0);
        (SceneObject tab, Label name) = ComposeTab(ui);
        ComposeCard(ui, tab);
        Label offer = ComposeOffer(ui);
        WaitingOddball.Compose(ui.unpurchasedView, room);
        ui.titleLabels = [name, offer];
        // The clips find their targets by path, such as Purchased/Medallion/Glint below this
        // panel. Renaming or moving one of these objects means changing the paths in
        // RoomPanelClips as well.
        room.AnimationUI = panel.Add<Animator>(static animator => animator.Definition = RoomPanelClips.Panel);
        return ui;
    }

    /// <summary>The tab is as wide as name and stars need.</summary>
    private static (SceneObject Tab, Label Name) ComposeTab(RoomUI ui)
    {
        // The tab starts with no width and is pinned at the middle of its top edge, so the fitter
        // below widens it equally to both sides of the room's middle.
        SceneObject tab = ui.purchasedView.AddRect("Tab", static rect => rect.Place(Middle, -15, 0, TabHeight).PivotAt(.5f, 0));
        tab.Add<HorizontalLayout>(static layout =>
        {
            layout.Padding = new Padding(16, 0, 16, 4);
            layout.Spacing = 3;
            layout.Alignment = new(.5f);
            layout.ControlsWidth = layout.ControlsHeight = layout.ExpandsHeight = true;
        });
        tab.Add<ContentSizeFitter>(static fitter => fitter.Horizontal = FitMode.PreferredSize);
        Label name = tab.AddRect("Name").WriteText("", new TextStyle(20, Colours.White, TextAnchor.MiddleCentre));
        name.Object.Add<UILocalise>();
        // The stars are added after the name and so follow it in the row.
        ui.stars = [.. Enumerable.Range(0, MostStars).Select(_ => AddStar(tab))];
        return (tab, name);
    }

    /// <summary>
    /// The star starts hidden. Its fixed slot of 19 and the row's spacing of 3 mean that two shown
    /// stars widen the tab by 2 * 22 = 44.
    /// </summary>
    private static SceneObject AddStar(SceneObject tab)
    {
        const float Size = 19;
        SceneObject star = tab.AddRect("Star");
        star.Add<LayoutElement>(static element => element.MinWidth = element.PreferredWidth = Size);
        star.AddRect("Middle", static rect => rect.Centre(0, 0)).Icon(0, 0, Size, Icon.Star);
        star.Active = false;
        return star;
    }

    private static void ComposeCard(RoomUI ui, SceneObject tab)
    {
        SceneObject card = ui.purchasedView.Plate(-4, CardTop, 638, Theme.Room.CardHeight, RoomCards.Card);
        // Covers the same rectangle as the card but is its sibling, and has no fill until
        // RoomPanelMetal.Show gives it one.
        SceneObject trim = ui.purchasedView.AddRect("Trim", -4, CardTop, 638, Theme.Room.CardHeight);
        ComposeLevel(ui, card);
        ComposeCycle(ui, card);
        ComposeButton(ui, card);

        // A point without size: its children are placed around it, and the level-up clip swells
        // them all together by scaling this one object.
        SceneObject medallion = ui.purchasedView.AddRect("Medallion", 41, CardTop + 30, 0, 0);
        Sprite metal = medallion.Add<Sprite>();
        medallion.Icon(0, -6, 42, Rooms.All[ui.Room.RoomIndex].Icon);
        medallion.AddRect("Glint", 24, -26, 0, 0).Add<Sprite>(static sprite =>
            sprite.Picture = Lights.Glint(Colours.White, static _ => Stance.Origin).Picture);
        // Running from -33 to 33, the pill is centred on the medallion.
        medallion.Pill(-33, 20, 66, 25, Theme.DeepPlum);
        ui.purchasedCountLabel = medallion.Text(-30, 19, 60, 22, "", new TextStyle(18, Theme.GoldOnDark, TextAnchor.MiddleCentre));
        ui.Metal = card.Add<RoomPanelMetal>(panel => (panel.Trim, panel.Medallion, panel.NameTab) = (trim, metal, tab));
    }

    private static void ComposeLevel(RoomUI ui, SceneObject card)
    {
        ui.expSlider = card.Bar(92, 11, 200, 15, Theme.LevelBar, Theme.DarkSand);
        ui.expLabel = card.Text(294, 7, 118, 22, "", new TextStyle(16, 0x6A4E86, TextAnchor.MiddleRight));
        card.Icon(428, 18, 22, Icon.Star);
    }

    private static void ComposeCycle(RoomUI ui, SceneObject card)
    {
        const float Width = 352;
        const float Height = 38;
        SceneObject bar = card.AddRect("Cycle", 90, 32, Width, Height).Fill(Bars.Trough(Height));
        // Both fillings lie in the same place: the first starts empty, the second is the full one
        // in the fast colour.
        ui.timerSliders = [AddFilling(bar, Width, Height, Theme.CycleBar), AddFilling(bar, Width, Height, FastBar)];
        // Going through CycleBar also carries the light to the far end of the bar.
        ui.timerSliders[1].Amount = 1;
        // Hung below the second slider, the lights come and go with it.
        AddRush(ui.timerSliders[1].Object, Width, Height);
        bar.Icon(21, 19, 26, Icon.Coin);
        ui.purchasedValueLabel = bar.Text(39, 2, 210, 33, "", new TextStyle(21, Colours.White) { Rim = 0x4A2438 });
        ui.timerLabel = bar.Text(250, 2, 89, 33, "", new TextStyle(18, Colours.White, TextAnchor.MiddleRight) { Rim = 0x4A2438 });
    }

    private static CycleBar AddFilling(SceneObject bar, float width, float height, uint colour)
    {
        float inset = Bars.Inset(height);
        SceneObject item = bar.AddRect("Slider", 0, 0, width, height);
        CroppedSprite filling = item.AddRect("Filling", inset, inset, 0, 0).Add<CroppedSprite>(sprite =>
            (sprite.Picture, sprite.Amount) = (Bars.Filling(width, height, colour), 0));
        SceneObject tip = FigureView.Create(item, Bars.Tip(height));
        // This is where the light belongs at an Amount of 0. It has to be placed by hand, because
        // CycleBar ignores a value equal to the present one and would not move it.
        tip.Position = new(inset, height / 2);
        return item.Add<CycleBar>(slider => (slider.Filling, slider.Tip) = (filling, tip));
    }

    /// <summary>Lights that run along the bar of a room too fast for a countdown.</summary>
    private static void AddRush(SceneObject slider, float width, float height) => FigureView.Create(slider, Effects.Group(3, index =>
        Lights.Glow(height * .5f, Colours.White, time =>
        {
            // The three lights run a third of a round apart. On a bar 352 wide, a way of 0 puts a
            // light at 12, .5 at 12 + 164 = 176 and 1 at 340, so 12 units stay free at both ends.
            float way = Timing.Loop(time, .9f, index / 3f);
            return (12 + way * (width - 24), height / 2, Timing.Swell(way) * .7f);
        })));

    private static void ComposeButton(RoomUI ui, SceneObject card)
    {
        (ui.purchasedBuyMoreItems, Label price, ui.purchasedAmountLabel) = AddBuyButton(ui, card, ui.Room.OnPurchaseMoreButtonClicked);
        // Holding repeats the purchase of more units; the button that opens a room gets no such
        // component.
        ui.purchasedBuyMoreItems.WithSound(TolvinSound.roomUpgrade).Object.Add<HoldToRepeat>(hold => hold.Button = ui.purchasedBuyMoreItems);
        ui.purchasedPriceLabel = [price];
    }

    /// <summary>Says how many units a press buys, and below it what they cost.</summary>
    private static (QVButton Button, Label Price, Label Amount) AddBuyButton(RoomUI ui, SceneObject card, Action clicked)
    {
        const float Width = 172;
        const float Height = 64;
        // The card begins at -4, which the 4 makes up for: the button starts at 536 + 4 - 86 = 454
        // on the card, so its middle lies at -4 + 454 + 86 = 536 on the panel, which is BuyMiddle.
        QVButton button = card.Button(BuyMiddle + 4 - Width / 2, 9, Width, Height, Theme.Green, null, clicked, Icon.Coin, 21);
        button.Refused += () => ui.ExplainPrice(button);
        SceneObject face = button.Face!.Object;
        face.Children[0].Rect!.Stretch(-2, 22, -2, 3);
        // Looked up before the amount label is added, so that the search cannot return that one.
        Label price = face.GetBelow<Label>()!;
        Label amount = face.AddRect("Amount", static rect => rect.Stretch(0, 6, 0, 35)).WriteText("", TextStyle.On(Theme.Green, 16));
        amount.Object.Add<UILocalise>(static binding => binding.Key = "Room_Buy");
        // Appends, since this method runs once for the card and once for the offer; the card's
        // mark comes first.
        ui.singleMarks = [.. ui.singleMarks, AddSingleMark(ui, button.Object)];
        return (button, price, amount);
    }

    /// <summary>A small button on the corner of the large one, which is grey by then.</summary>
    private static SceneObject AddSingleMark(RoomUI ui, SceneObject button)
    {
        const float Width = 50;
        // On a button 172 wide the mark starts at 132 and ends at 182, so it juts out by 10 to the
        // right and by 14 at the top. The controller is read at the press, so the mark follows a
        // change of environment and does nothing without a controller.
        QVButton mark = button.Button(button.Rect!.Width - Width + 10, -14, Width, 34, Theme.Green, null,
            () => ui.Room.Controller?.PurchaseOne(), textSize: 18).WithSound(TolvinSound.roomUpgrade);
        mark.SetText("+1");
        mark.Object.Add<HoldToRepeat>(hold => hold.Button = mark);
        mark.Object.Active = false;
        return mark.Object;
    }

    /// <summary>The offer takes the place of the card, with its button where the open room has the one for more.</summary>
    private static Label ComposeOffer(RoomUI ui)
    {
        SceneObject card = ui.unpurchasedView.Plate(-4, CardTop, 638, Theme.Room.CardHeight, Panels.Card(Theme.Plum, throwsShadow: true));
        card.Tile(48, 38, 58, Rooms.All[ui.Room.RoomIndex].Icon, Theme.Purple);
        Label name = card.Text(92, 10, 340, 32, "", new TextStyle(24, Colours.White));
        // The binding gets no key here, unlike the one on the amount label; Compose passes this
        // label on in titleLabels.
        name.Object.Add<UILocalise>();
        card.Label(92, 42, 340, 24, "Room_New", new TextStyle(17, 0xCDBBEB));
        (ui.unpurchasedBuyItems, Label price, ui.unpurchasedAmountLabel) = AddBuyButton(ui, card, ui.Room.OnPurchaseButtonClicked);
        ui.unpurchasedCostLabel = [price];
        // Only the first place on the page gets the call to action with its hand.
        if (ui.Room.RoomIndex == 0)
        {
            // It taps as long as the button calls.
            ui.unpurchasedBuyItems.WithCallToAction().NormalCTA!.Hand(146, 58);
        }

        return name;
    }
}
