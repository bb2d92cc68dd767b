/*
 * Builds the event screen, its scene and the button on the main screen. Compose lays out the sheet
 * from top to bottom, with the stage, the purse, the reward rows and the tokens, and gives the
 * parts to EventModePopup, which fills them on each Refresh. The popup calls FillStage when the
 * event differs from the one staged before. ComposeButton stands apart and leads to the popup
 * through EventModeButton.
 */
using System.Numerics;
using BrakmorTolvin.Art;
using BrakmorTolvin.UI;

namespace BrakmorTolvin.Game;

/// <summary>Composes the screen of an event, and the button that leads there.</summary>
internal static class EventModeLayout
{
    public const float RowHeight = 80;
    /// <summary>
    /// EventModePopup draws the icon again in this size when the event changes, so it has to fit
    /// the place laid out here.
    /// </summary>
    public const float CurrencySize = 62;
    public const float TokenSize = 42;
    public const float ButtonIcon = 56;
    public const uint CollectedCard = 0xE8FFE0;

    private const float Width = EventStages.Width;
    private const float Left = 18;
    private const float Inner = Width - Left * 2;
    private const float Pitch = RowHeight + 9;
    /// <summary>
    /// EventModePopup.Refresh switches off the rows that an event has no reward for. A seventh
    /// reward would need another row here, and the sheet grows with this number.
    /// </summary>
    private const int Rows = 6;
    private const float PurseTop = EventStages.Height + 8;
    private const float FirstRow = PurseTop + 74;
    /// <summary>
    /// Each part begins where the one above ends, so a change further up moves all that follows.
    /// The rows take 6 * 89 = 534, and 2 more separate them from the tokens.
    /// </summary>
    private const float TokensTop = FirstRow + Rows * Pitch + 2;
    private const float TokensHeight = 96;
    private const float Height = TokensTop + TokensHeight + 20;

    /// <param name="layer">The canvas that holds the popups.</param>
    public static void Compose(SceneObject layer)
    {
        Popup popup = layer.Popup(PopupNames.Event);
        SceneObject sheet = popup.Object.Sheet(Width, Height, 50);
        SceneObject stage = sheet.AddRect("Stage", 0, 0, EventStages.Width, EventStages.Height);
        Label title = sheet.Label(84, 12, Width - 168, 76, "", new TextStyle(56, Colours.White) { Rim = Theme.DeepPlum }.Centred);
        SceneObject time = sheet.Pill(Width / 2 - 100, 90, 200, 44);
        time.Icon(28, 21, 28, Icon.Clock);
        Label timeText = time.Text(48, 0, 140, 42, "", new TextStyle(22, Colours.White).Centred);
        time.Add<EventTimer>(timer => timer.Text = timeText);
        sheet.IconButton(Width - Theme.Window.CloseSize - 12, 12, Theme.Window.CloseSize, Theme.Window.CloseSize, Theme.Red, Icon.Close,
            popup.ClosePopup).WithSound(TolvinSound.close).Object.Add<BackButtonController>(static back => back.Priority = Ui.BackButtonPriority);

        // The snowflake is replaced as soon as Refresh stages an event.
        Sprite currency = sheet.Icon(Left + 40, PurseTop + 34, CurrencySize, Icon.Snowflake);
        RollingNumber owned = sheet.Number(Left + 82, PurseTop, 170, 68, new TextStyle(48, Theme.Ink));
        SceneObject hint = sheet.Well(Left + 262, PurseTop + 4, Inner - 262, 60);
        hint.Label(14, 2, Inner - 290, 54, "Event_Source", TextStyle.Body with { Wraps = true, Size = 17 });
        // The place in this array is the index of the reward that the row shows.
        EventModeRewardPopulator[] rows = [.. Enumerable.Range(0, Rows).Select(row => ComposeRow(sheet, FirstRow + row * Pitch))];
        EventModeTokenContainer tokens = ComposeTokens(sheet);
        popup.Object.Add<EventModePopup>(item =>
        {
            (item.Popup, item.Stage, item.TitleText, item.CurrencyIcon, item.CurrencyOwned) = (popup, stage, title, currency, owned);
            (item.Hint, item.Populators, item.Tokens) = (hint, rows, tokens);
        });
    }

    /// <summary>Sets the scene for an event in place of the one before.</summary>
    public static void FillStage(SceneObject stage, EventLook look)
    {
        // Goes through a copy, since destroying a child may change the list that is being walked.
        foreach (SceneObject old in stage.Children.ToArray())
        {
            old.Destroy();
        }

        stage.Picture(0, 0, EventStages.Of(look.Season));
        SceneObject air = stage.AddRect("Air");
        air.Add<ClipRect>();
        air.Figure(0, 0, EventStages.Air(look.Season));

        // The two guests stand 168 to the left and to the right of the middle, with the raccoon
        // between them.
        const float Middle = EventStages.Width / 2;
        stage.Figure(Middle - 168, EventStages.Ground, Folk.Figure(new FolkLook(0xE8344A) { Hat = look.Hat }, FolkGesture.Cheer()), 1.25f);
        // The negative width mirrors this guest, so that the two face opposite ways. Setting Scale
        // replaces the 1.25 given to Figure, so the size has to be repeated in both parts of the
        // vector.
        stage.Figure(Middle + 168, EventStages.Ground, Folk.Figure(
            new FolkLook(0x5CC24A) { Skin = FolkLook.MutantSkin, Antennae = true }, FolkGesture.Cheer(1)), 1.25f).Scale = new Vector2(-1.25f, 1.25f);
        stage.Mascot(Middle, EventStages.Ground + 6, static age => Raccoon.Figure(RaccoonPose.Triumph with { Stage = age }), .6f);
    }

    /// <param name="top">The upper part of the main screen.</param>
    public static void ComposeButton(SceneObject top)
    {
        SceneObject place = top.AddRect("Event", Theme.Hud.Event);
        SceneObject container = place.AddRect("Container");
        QVButton button = container.IconButton(0, 0, Theme.Hud.Event.Width, 74, Theme.Blue, Icon.Bauble).WithReadyAnimation();
        SceneObject time = container.Pill(-2, 62, Theme.Hud.Event.Width + 4, 26);
        Label text = time.Text(4, 0, Theme.Hud.Event.Width - 4, 24, "", new TextStyle(14, Colours.White).Centred);
        time.Add<EventTimer>(timer => (timer.Text, timer.IsShort) = (text, true));
        // The component sits on the parent of the container, so hiding the container leaves the
        // component's own object switched on.
        EventModeButton item = place.Add<EventModeButton>(item =>
            (item.Container, item.Button, item.Badge, item.Picture) =
                (container, button, container.Badge(Theme.Hud.Event.Width - 6, 6), button.Face!.Object.GetBelow<Sprite>()!));
        button.Clicked += item.Button_Pressed;
    }

    private static EventModeRewardPopulator ComposeRow(SceneObject sheet, float y)
    {
        const float PriceWidth = 82;
        const float CardLeft = PriceWidth + 10;
        const float CardWidth = Inner - CardLeft;
        const float TextLeft = 86;
        const float ButtonWidth = 152;
        // The pivot in the middle lets the row grow from its centre when EventModePopup reveals
        // the rows.
        SceneObject row = sheet.AddRect("Reward", rect => rect.Place(Left, y, Inner, RowHeight).PivotAt(.5f, .5f));
        SceneObject price = row.Pill(0, 20, PriceWidth, 38);
        Label priceText = price.Text(6, 0, PriceWidth - 12, 36, "", new TextStyle(21, Colours.White).Centred);
        SceneObject card = row.Card(CardLeft, 0, CardWidth, RowHeight);
        // EventModeRewardPopulator makes the card swell for a moment after collecting, which also
        // has to happen around its centre.
        card.Rect!.PivotAt(.5f, .5f);
        SceneObject tile = card.Tile(44, 38, 64, Icon.GoldBars, Theme.Amber);
        SceneObject tick = card.AddRect("Tick", CardWidth - 46, 38, 0, 0);
        tick.Picture(0, 0, Pills.Done(20));
        EventModeRewardPopulator item = row.Add<EventModeRewardPopulator>(item =>
        {
            // The lines that are on stand in the middle of the card.
            const float TextWidth = CardWidth - TextLeft - ButtonWidth - 20;
            // Stops short of the button: 86 on the left, 152 for the button and 20 of space are
            // taken off the card's width.
            SceneObject texts = card.AddRect("Texts", TextLeft, 0, TextWidth, RowHeight - 4);
            texts.Add<VerticalLayout>(static layout => layout.Alignment = new(0, .5f));
            item.DescriptionText = texts.Text(0, 0, TextWidth, 30, "", TextStyle.Name with { Size = 22 });
            item.EffectText = texts.Text(0, 0, TextWidth, 24, "", TextStyle.Gain);
            // Shares the right end of the card with the button and the tick. ShowState turns on
            // the one that fits the state of the reward, so they may overlap here.
            item.MissingText = card.Text(CardWidth - ButtonWidth - 14, 0, ButtonWidth, RowHeight - 4, "", TextStyle.Body.AtRight with { Size = 19 });
            (item.Card, item.Tile, item.CurrencyContainer, item.CurrencyRequiredText) = (card, tile, price, priceText);
            item.TickContainer = tick;
            item.CollectButton = card.Button(CardWidth - ButtonWidth - 12, 9, ButtonWidth, 58, Theme.Green, "Welcome_Back_Collect", null, null, 23)
                .WithoutSound().WithReadyAnimation();
        });
        // The button is created without a handler and gets it here, once the populator is
        // complete.
        item.CollectButton.Clicked += item.Button_Collect;
        return item;
    }

    /// <summary>As many rows as there are kinds stand in the middle.</summary>
    private static EventModeTokenContainer ComposeTokens(SceneObject sheet)
    {
        const int Kinds = 4;
        const int Columns = 2;
        const float Half = Inner / Columns;
        // Hides the class's RowHeight of 80 within this method. Four kinds in two columns make two
        // rows, 88 in all, which fit into the 94 of the grid.
        const float RowHeight = 44;
        SceneObject well = sheet.Well(Left, TokensTop, Inner, TokensHeight);
        // Lies in the same place as the grid, and is passed on as Empty for the time when there
        // are no tokens to list.
        Label empty = well.Label(16, 0, Inner - 32, TokensHeight - 2, "Event_Tokens_Empty", TextStyle.Body.Centred);
        SceneObject grid = well.AddRect("Tokens", 0, 0, Inner, TokensHeight - 2);
        // The .5 centres the rows vertically: a single row of 44 in a height of 94 has 25 above
        // and below it.
        grid.Add<GridLayout>(static layout =>
            (layout.CellSize, layout.Columns, layout.Alignment) = (new Vector2(Half, RowHeight), Columns, new Vector2(0, .5f)));
        return well.Add<EventModeTokenContainer>(item =>
        {
            item.Empty = empty.Object;
            item.Tokens = [.. Enumerable.Range(0, Kinds).Select(_ =>
            {
                SceneObject token = grid.AddRect("Token", 0, 0, Half, RowHeight);
                Sprite icon = token.Icon(32, RowHeight / 2, TokenSize, Icon.Bauble);
                Label quantity = token.Label(58, 0, 42, RowHeight, "", new TextStyle(22, Theme.Ink));
                // Begins at 100, after the icon and the quantity, and ends 8 before the edge of
                // the cell.
                Label effect = token.Text(100, 0, Half - 108, RowHeight, "", TextStyle.Gain with { Wraps = true, Size = 16 });
                return (token, icon, quantity, effect);
            })];
        });
    }
}
