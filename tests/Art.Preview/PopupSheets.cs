/*
 * Lays out two popups in fixed page coordinates. ComposeMissions and ComposeSettings first call
 * ComposeWindow, which puts the main screen, a dimming shade and the empty window down, and then
 * add their own pieces. The order of the pieces is the order of painting, so whatever comes later
 * covers what came before.
 */
using BrakmorTolvin.Art;

namespace BrakmorTolvin.Preview;

using static Fitting;

/// <summary>Two popups over the main screen, composed of the kit's pieces.</summary>
internal static class PopupSheets
{
    /// <summary>
    /// The window spans 34 to 686, so contents from 54 to 666 keep 20 units free on both sides.
    /// </summary>
    private const float Left = 54;
    private const float Width = 612;

    /// <summary>
    /// The title bar, its stars and the close button hang on y, but the callers place their
    /// contents in page coordinates. Whoever moves a window must move its contents too.
    /// </summary>
    private static Joint ComposeWindow(float y, float height, string title, Icon icon) => Joint.Group(
        MainSheet.Compose(Worlds.All[0]),
        Fit(Shades.Even, 0, 0, 720, 1280, Theme.Shade, Theme.Dim),
        Fit(Windows.Body, 34, y, 652, height),
        Fit(Windows.TitleBar(), 34, y, 652, Theme.Window.TitleHeight),
        Crop(Windows.TitleStars, 34, y, Windows.StarsFor(652)),
        Mark(icon, 88, y + 42, 56),
        Text(title, 128, y + 55, Theme.Type.Title, Colours.White, 0, 0x2A1648),
        Fit(Buttons.Raised(Theme.Red, Theme.Window.CloseSize), 616, y + 14, Theme.Window.CloseSize, Theme.Window.CloseSize),
        Mark(Icon.Close, 643, y + 38, 32));

    /// <summary>
    /// The three cards start at 398, 618 and 838, and with a height of 202 they leave gaps of 18.
    /// For the first one the halo must come before the card and the golden edge after it, since
    /// they share one rectangle.
    /// </summary>
    public static Joint ComposeMissions() => Joint.Group(
        ComposeWindow(172, 952, "Missions", Icon.Missions),
        Fit(Panels.Well(Theme.Sand, 24), Left, 268, Width, 112),
        Text("Mission chest", Left + 22, 306, 21, Theme.Ink),
        Bar(Left + 20, 316, 460, 24, .7f, Theme.Amber),
        Fit(Pills.Pill(Theme.TitleBar, 30), Left + 366, 280, 112, 30),
        Mark(Icon.Chest, Left + 546, 322, 96),
        Fit(Buttons.Halo, Left, 398, Width, 202, 0xFFD23F, .5f),
        Fit(Panels.Card(Theme.ReadyCard, 24), Left, 398, Width, 202),
        Fit(Panels.GoldenEdge(24), Left, 398, Width, 202),
        At(Tiles.Tile(0xFF8A4A, 120), Left + 18, 414),
        Mark(Icon.Cup, Left + 78, 474, 82),
        At(Pills.Done(20), Left + 128, 520),
        Text("Soup rush", Left + 160, 442, 27, Theme.Ink),
        Text("Serve 500 bowls in the Canteen", Left + 160, 472, 19, Theme.MutedText),
        Bar(Left + 160, 490, 430, 34, 1, Theme.DoneBar),
        Text("Done!", Left + 160, 572, 26, Theme.GainOnCream),
        Button(Left + 338, 532, 252, 58, Theme.Green, "Collect 25", 25, Icon.GoldBars),
        Fit(Panels.Card(Colours.White, 24), Left, 618, Width, 202),
        At(Tiles.Tile(0x4FB0F5, 120), Left + 18, 634),
        Mark(Icon.Shirt, Left + 78, 694, 82),
        Text("Lost socks", Left + 160, 662, 27, Theme.Ink),
        Bar(Left + 160, 710, 430, 34, .65f, Theme.LevelBar),
        Button(Left + 438, 752, 152, 58, Theme.Purple, "Go there", 21),
        Fit(Panels.Well(Theme.WaitingCard, 24), Left, 838, Width, 202),
        At(Panels.DashedEdge(588, 178), Left + 12, 850),
        Mark(Icon.Hourglass, Left + 80, 936, 88),
        Text("12:44", Left + 160, 950, 46, Theme.Ink),
        Button(Left + 416, 896, 174, 84, Theme.Purple, "Get it", 25, Icon.Video));

    /// <summary>
    /// Both grids have two columns: i % 2 picks the column and i / 2, a whole number, the row.
    /// Switch 3 thus lies at x 364 and y 274. Two plates of 302 with a gap of 8 fill the width of
    /// 612. The third switch, the bell, is shown off.
    /// </summary>
    public static Joint ComposeSettings() => Joint.Group(
    [
        ComposeWindow(96, 880, "Settings", Icon.Gear),
        .. new[] { Icon.Music, Icon.Sound, Icon.Bell, Icon.FullScreen, Icon.Cloud, Icon.Coin }.Select((icon, i) =>
            ComposeSwitch(icon, i != 2, Left + i % 2 * 310, 192 + i / 2 * 82)),
        Fit(Panels.Card(Colours.White), Left, 448, Width, 80),
        Mark(Icon.Language, Left + 40, 486, 46),
        Fit(Panels.Well(Theme.Sand, 16), Left + 338, 462, 200, 48),
        Fit(Buttons.Raised(Theme.Purple, 52), Left + 280, 460, 50, 52),
        Mark(Icon.ArrowLeft, Left + 305, 483, 24),
        Fit(Bars.Trough(5, Theme.DarkSand), Left, 564, 160, 5),
        .. new[] { Icon.Clock, Icon.RedButton, Icon.Coin, Icon.Mutant, Icon.Star, Icon.Trophy }.SelectMany((icon, i) => new[]
        {
            Fit(Panels.Well(Theme.Sand), Left + i % 2 * 310, 592 + i / 2 * 94, 302, 84),
            Mark(icon, Left + 44 + i % 2 * 310, 634 + i / 2 * 94, 50),
        }),
        Button(Left, 890, 194, 62, Theme.Purple, "Help", 22),
        Button(Left + 209, 890, 194, 62, Theme.Purple, "Privacy", 22),
        Button(Left + 418, 890, 194, 62, Theme.Amber, "Credits", 22),
    ]);

    /// <summary>
    /// The knob is placed from the left end of the track: by the inset when off, by the width less
    /// the inset when on. The label is the name of the enum member, so renaming an icon changes the
    /// text.
    /// </summary>
    private static Joint ComposeSwitch(Icon icon, bool on, float x, float y) => Joint.Group(
        Fit(Panels.Card(Colours.White), x, y, 302, 74),
        Mark(icon, x + 38, y + 35, 42),
        Text(icon.ToString(), x + 70, y + 42, 20, Theme.Ink),
        Fit(on ? Switches.On : Switches.Off, x + 208, y + 15, Switches.Width, Switches.Height),
        At(Switches.Knob, x + 208 + (on ? Switches.Width - Switches.KnobInset : Switches.KnobInset), y + 34));
}
