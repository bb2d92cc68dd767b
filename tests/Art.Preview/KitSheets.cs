/*
 * Lays out the icons and the kit's plates, buttons, bars and signs on two still sheets, for
 * comparing them at several sizes and colours. Nearly all pieces pass through Fitting. Groups that
 * vary by colour, icon or metal are spread by index, and the rest have fixed places.
 */
using BrakmorTolvin.Art;

namespace BrakmorTolvin.Preview;

using static Fitting;

/// <summary>Every icon, and every piece of the kit at several sizes.</summary>
internal static class KitSheets
{
    /// <summary>
    /// The index of a colour is also its column: the sixth button starts at 24 + 5 * 113 = 589 and
    /// ends at 693, inside the card's right edge at 712.
    /// </summary>
    private static readonly uint[] s_colours = [Theme.Green, Theme.Purple, Theme.Red, Theme.Amber, Theme.Blue, Theme.Grey];

    public static Joint ComposeIcons()
    {
        Icon[] icons = Enum.GetValues<Icon>();
        // Eight icons fill a row, each shown at 64 with its small version 51 below. Index 9 stands
        // at 141, at heights 160 and 211. The card ends at 1138, so the row of eleven at 1200
        // stands below it.
        return Joint.Group(
        [
            Fit(Panels.Card(Theme.Cream), 8, 8, 704, 1130),
            .. icons.Select((icon, i) => Mark(icon, 54 + i % 8 * 87, 60 + i / 8 * 100, 64)),
            .. icons.Select((icon, i) => Mark(icon, 54 + i % 8 * 87, 111 + i / 8 * 100, 24)),
            .. icons.Take(11).Select((icon, i) => Mark(icon, 50 + i % 11 * 62, 1200, 48)),
        ]);
    }

    /// <summary>
    /// Pieces that belong together are separate entries with repeated coordinates, so move them
    /// together and keep their order: a halo before its button or card, a track before its handle,
    /// a switch before its knob. Knobs sit 21 from one end or the other, as 78 - 57 = 21. Tile
    /// icons are centred by hand: 24 + 43 = 67 and 960 + 43 = 1003 for a tile of 86. Their icons
    /// are six values in a row from number 5, so they depend on the order of the Icon enum.
    /// </summary>
    public static Joint ComposeKit() => Joint.Group(
    [
        Fit(Panels.Card(Theme.Cream), 8, 8, 704, 1264),
        .. s_colours.Select((colour, i) => Button(24 + i * 113, 24, 104, 54, colour, "Go", 22)),
        .. s_colours.Select((colour, i) => Fit(Buttons.Pressed(colour, 54), 24 + i * 113, 90, 104, 54)),
        Fit(Buttons.Halo, 270, 170, 400, 104, Theme.Green, .8f),
        Button(24, 170, 200, 104, Theme.Purple, "Collect", 28),
        Button(270, 170, 400, 104, Theme.Green, "Collect x2", 42, Icon.Video),
        Fit(Buttons.Raised(Theme.Red, 32), 24, 292, 40, 32),
        Fit(Panels.Card(Colours.White), 24, 340, 200, 90),
        Fit(Panels.Well(Theme.Sand), 240, 340, 200, 90),
        Fit(Buttons.Halo, 460, 340, 230, 90, 0xFFD23F, .5f),
        Fit(Panels.Card(Theme.ReadyCard), 460, 340, 230, 90),
        Fit(Panels.GoldenEdge(), 460, 340, 230, 90),
        Fit(Panels.Card(Theme.Plum), 24, 446, 200, 90),
        Fit(Panels.Well(Theme.WaitingCard), 240, 446, 200, 90),
        At(Panels.DashedEdge(176, 66), 252, 458),
        Fit(Ribbons.Ribbon(Theme.Red, 58), 90, 556, 360, 58),
        Text("Weekend sale", 270, 596, 29, Colours.White, .5f, Theme.RimOf(Theme.Red)),
        Fit(SpeechBubbles.Bubble, 80, 650, 280, 80),
        At(SpeechBubbles.Tail, 120, 730),
        new Joint(SpeechBubbles.Tail, new Stance(80, 690, 90)),
        Fit(Pills.Pill(Theme.Plum, 38), 400, 650, 130, 38),
        Fit(Pills.Pill(Theme.Pink, 28), 400, 700, 108, 28),
        Fit(Pills.Badge, 550, 655, 27, 27),
        Fit(Pills.Badge, 590, 655, 42, 27),
        At(Pills.Done(20), 560, 710),
        At(Pills.Done(26), 620, 710),
        .. s_colours.Select((colour, i) => At(Pills.Step(colour), 400 + i * 26, 750)),
        Fit(Tabs.Open(52), 24, 790, 198, 52),
        Fit(Tabs.Closed, 230, 790, 198, 50),
        Fit(Switches.On, 450, 790, 78, 40),
        At(Switches.Knob, 507, 809),
        Fit(Switches.Off, 550, 790, 78, 40),
        At(Switches.Knob, 571, 809),
        Bar(24, 860, 300, 38, .6f, Theme.CycleBar),
        Bar(340, 860, 300, 34, .7f, Theme.LevelBar),
        Bar(24, 910, 300, 15, .5f, Theme.LevelBar, Theme.DarkSand),
        Bar(340, 905, 300, 40, 1, Theme.DoneBar),
        Fit(ScrollBars.Track, 680, 790, 14, 300),
        Fit(ScrollBars.Handle, 680, 790, 14, 120),
        .. s_colours.Select((colour, i) => At(Tiles.Tile(colour, 86), 24 + i * 104, 960)),
        .. s_colours.Select((_, i) => Mark((Icon)(i + 5), 67 + i * 104, 1003, 86 * Tiles.IconShare)),
        .. Enum.GetValues<Metal>().Select((metal, i) => At(RoomCards.Medallion(metal), 70 + i * 90, 1110)),
        Fit(WorldSigns.Sign(0x8A5A3A), 450, 1090, 180, 42),
        Fit(Shades.Rising, 24, 1180, 200, 60, Theme.Purple),
        Fit(Shades.Even, 240, 1180, 200, 60, Theme.Shade, Theme.Dim),
        Effects.Confetti(new(450, 1150, 690, 1260), 30),
        Effects.Sparkles(new(450, 1150, 690, 1260), 10, Theme.Amber),
    ]);
}
