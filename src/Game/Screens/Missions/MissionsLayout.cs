/*
 * Builds the missions popup and wires its parts together. Compose makes the page, the strip with
 * the number of completed missions, the rows and the mascot's jump, and hands them to
 * MissionPopup. Row lays the waiting state, the light, the halo, the card and the party over each
 * other and gives them to a MissionPopulator, which decides later what is visible. MissionClips
 * finds its parts by the names given here, so both have to change together.
 */
using BrakmorTolvin.Art;
using BrakmorTolvin.UI;

namespace BrakmorTolvin.Game;

/// <summary>Composes the popup with the player's missions.</summary>
internal static class MissionsLayout
{
    public const float CardRadius = 24;

    private const float Width = 652;
    private const float Height = 886;
    private const float Margin = 20;
    private const float Inner = Width - Margin * 2;
    private const float CardHeight = 202;
    /// <summary>
    /// 202 + 18 = 220 from one card's top to the next, so the cards start at 86, 306, 526 and so
    /// on.
    /// </summary>
    private const float Pitch = CardHeight + 18;
    private const float FirstCard = 86;
    private const float TextLeft = 160;
    /// <summary>
    /// Ends at 160 + 430 = 590, 22 before the card's right edge at 612. The collect button ends
    /// there too, at 338 + 252.
    /// </summary>
    private const float TextWidth = 430;

    /// <param name="layer">The canvas that holds the popups.</param>
    public static void Compose(SceneObject layer)
    {
        (Popup popup, Window window, SceneObject mascot) = layer.Popup(
            PopupNames.Missions, Width, Height, "Hud_Missions", Icon.Missions, 8, RaccoonPose.Greeting);
        SceneObject page = window.Page;
        SceneObject strip = page.Well(Margin, 16, Inner, 56);
        strip.Icon(38, 28, 44, Icon.Medal);
        Label completed = strip.Text(74, 0, Inner - 94, 54, "", TextStyle.Name);
        MissionPopulator[] rows =
            [.. Enumerable.Range(0, MissionManager.MAX_MISSIONS).Select(row => Row(page, FirstCard + row * Pitch))];
        // The gap after a card is 18, so 12 less than the next card's top is 6 below the last
        // card.
        page.Label(Margin, FirstCard + rows.Length * Pitch - 12, Inner, 40, "Missions_Sleep", TextStyle.Body.Centred);
        ClipPlayer cheer = mascot.Add<ClipPlayer>(static player => player.Main = MissionClips.Cheer);
        popup.Object.Add<MissionPopup>(item =>
            (item.Popup, item.MissionsCompletedText, item.Populators, item.Mascot) = (popup, completed, rows, cheer));
    }

    private static MissionPopulator Row(SceneObject page, float y)
    {
        SceneObject row = page.AddRect("Mission", Margin, y, Inner, CardHeight);
        (SceneObject empty, SceneObject waiting, Label time) = Empty(row);
        // The light and the card are placed by their centre, and they are the two parts that the
        // clips scale.
        SceneObject light = row.AddRect("Light", static rect => rect.Centre(Inner, CardHeight));
        light.Add<FadeGroup>();
        light.Figure(Inner / 2, CardHeight / 2, Effects.Rays(420, 0xFFC93A));
        SceneObject halo = row.AddRect("Halo").Fill(Buttons.Halo, ((Colour)0xFFD23F).WithAlpha(.6f));
        // Stays off until the populator finds a complete mission.
        halo.Active = false;
        halo.Add<Pulse>(static pulse => pulse.Strength = .008f);
        SceneObject card = row.AddRect("Active", static rect => rect.Centre(Inner, CardHeight));
        card.Add<FadeGroup>();

        SceneObject ready = card.AddRect("Ready");
        ready.AddRect("Edge").Fill(Panels.GoldenEdge(CardRadius));
        SceneObject tile = card.Tile(78, 76, 120, Icon.Star, Theme.Blue);
        // The tile was added after Ready and would cover it. This moves the tick and the sparkles
        // in front of the tile.
        ready.SiblingIndex = int.MaxValue;
        ready.Picture(128, 122, Pills.Done(20));
        ready.Label(TextLeft, 140, 166, 44, "Missions_Done", new TextStyle(26, Theme.GainOnCream));
        ready.Figure(0, 0, Effects.Sparkles(new Box(10, 10, 140, 140), 9));
        // CollectOnClick plays sounds of its own, so the button has none.
        QVButton collect = ready.Button(338, 134, 252, 58, Theme.Green, null, null, Icon.GoldBars, 25).WithoutSound().WithReadyAnimation();

        SceneObject party = row.AddRect("Party");
        party.Add<FadeGroup>();
        // Reaches 130 above the card and 40 below it, so the confetti isn't confined to the row.
        party.Figure(0, 0, Effects.Confetti(new Box(-10, -130, Inner + 10, CardHeight + 40), 46));
        party.Figure(0, 0, Effects.Sparkles(new Box(-10, -30, Inner + 10, CardHeight + 20), 26, largest: 2.6f));

        SceneObject reward = card.AddRect("Reward", TextLeft, 138, TextWidth, 50);
        Label gold = Reward(reward);
        MissionPopulator populator = row.Add<MissionPopulator>(item =>
        {
            item.TitleText = card.Text(TextLeft, 18, TextWidth, 36, "", TextStyle.Name with { Size = 27 });
            item.DescriptionText = card.Text(TextLeft, 54, TextWidth, 28, "", TextStyle.Body with { Size = 19 });
            item.Progress = card.Bar(TextLeft, 92, TextWidth, 34, Theme.LevelBar);
            (item.Tile, item.GoldRewardText, item.CollectButton) = (tile, gold, collect);
            // The button is made without a text, so the label below its face is looked up for the
            // populator, which writes the word and the amount into it.
            item.CollectText = collect.Face!.Object.GetBelow<Label>()!;
            (item.Ready, item.Reward, item.ActiveState, item.InactiveState) = (ready, reward, card, empty);
            (item.Waiting, item.TimeText, item.Halo, item.Party) = (waiting, time, halo, party);
            // The populator plays these clips by name, so each one it uses has to be added here.
            item.MissionAnimation = row.Add<ClipPlayer>(static player =>
            {
                player.Add(MissionClips.Default);
                player.Add(MissionClips.New);
                player.Add(MissionClips.Collect);
            });
        });
        // Attached last, because the populator is given the button and so has to be made after it.
        collect.Clicked += populator.CollectOnClick;
        return populator;
    }

    private static Label Reward(SceneObject reward)
    {
        reward.Add<HorizontalLayout>(static layout =>
        {
            (layout.Spacing, layout.Alignment) = (8, new(0, .5f));
            // The layout sets the widths, so the icon and the amount follow the word however long
            // it is in a language. The positions and sizes below are only a start.
            layout.ControlsWidth = layout.ControlsHeight = layout.ExpandsHeight = true;
        });
        reward.Label(0, 0, 100, 50, "Missions_Reward", TextStyle.Body with { Size = 20 });
        // Holds the icon at 40, since the layout controls the widths.
        reward.Icon(0, 0, 40, Icon.GoldBars).Object.Add<LayoutElement>(static element => element.MinWidth = element.PreferredWidth = 40);
        return reward.Text(0, 0, 100, 50, "", new TextStyle(27, Theme.GoldOnCream));
    }

    private static (SceneObject Empty, SceneObject Waiting, Label Time) Empty(SceneObject row)
    {
        SceneObject empty = row.AddRect("Empty").Fill(Panels.Well(Theme.WaitingCard, CardRadius));
        empty.Picture(12, 12, Panels.DashedEdge(Inner - 24, CardHeight - 24));
        empty.Icon(80, 98, 88, Icon.Hourglass);
        // Has an object of its own, so that the countdown can vanish at zero while the hourglass
        // and the line below it stay.
        SceneObject waiting = empty.AddRect("Waiting");
        waiting.Label(TextLeft, 38, TextWidth, 30, "Missions_Next", TextStyle.Name with { Colour = Theme.MutedText });
        Label time = waiting.Text(TextLeft, 66, TextWidth, 60, "", new TextStyle(46, Theme.Ink));
        empty.Label(TextLeft, 128, TextWidth, 30, "Missions_Inventing", TextStyle.Body with { Size = 19 });
        return (empty, waiting, time);
    }
}
