/*
 * Composes the main screen for a given world, and the bottom of its shaft, from scenery, rooms,
 * the display at the top and the dock. The world's position in Worlds.All picks the rooms and
 * marks the place in the dock, while its palette colours the sign. Rooms get their scenery from
 * WorldSheets, and a tab and a card are laid over it here. Amounts and bar shares are fixed
 * samples, so nothing is computed from a game state.
 */
using BrakmorTolvin.Art;
using BrakmorTolvin.Engine;

namespace BrakmorTolvin.Preview;

using static Fitting;

/// <summary>The main screen in any world, composed of the kit's pieces.</summary>
internal static class MainSheet
{
    private const uint Dark = 0x1A0C30;

    /// <param name="neighbours">Pages of scenery at each side, for a wide window.</param>
    public static Joint Compose(Scenery world, int neighbours = 0)
    {
        // The world must be an entry of Worlds.All, since IndexOf gives -1 for another and shifts
        // the rooms and the ring in the dock. Rooms.All must reach to number + 3.
        int number = Worlds.All.ToList().IndexOf(world);
        // Runs from back to front: ground before rooms, then header and air, with the display and
        // the dock on top. The index of a room is also cast to its metal, so the three rooms show
        // the first three values.
        return Joint.Group(
        [
            new Joint(null, new Stance(0, 190), world.Depth(neighbours)),
            .. Enumerable.Range(-1, 5).Select(row =>
                new Joint(null, new Stance(0, Theme.Room.FirstTop + row * Theme.Room.Pitch), world.Ground(row, neighbours))),
            .. Enumerable.Range(0, 3).Select(i =>
                ComposeRoom(world, Rooms.All[number + i + 1], (Metal)i, i, Theme.Room.FirstTop + i * Theme.Room.Pitch)),
            new Joint(null, new Stance(0, Theme.Page.Header), world.Header(neighbours)),
            world.Air(neighbours),
            ComposeHud(world),
            ComposeDock(number),
        ]);
    }

    /// <summary>The last two rooms, and what lies below them.</summary>
    public static Joint ComposeEnd(Scenery world)
    {
        const float top = 60;
        // The rooms are taken by fixed index, so Rooms.All needs at least ten. The foundation
        // starts two pitches below the top, right where the second room's pitch ends.
        return Joint.Group(
            new Joint(null, new Stance(0, 0), world.Depth()),
            new Joint(null, new Stance(0, top), world.Ground(2)),
            new Joint(null, new Stance(0, top + Theme.Room.Pitch), world.Ground(3)),
            new Joint(null, new Stance(0, top + Theme.Room.Pitch * 2), world.Foundation()),
            ComposeRoom(world, Rooms.All[8], Metal.Gold, 0, top),
            ComposeRoom(world, Rooms.All[9], Metal.Platinum, 1, top + Theme.Room.Pitch),
            world.Air());
    }

    /// <summary>
    /// WorldSheets.ComposeRoom gets y as an argument, whereas the tab and the card count from the
    /// room's corner and need the stance here.
    /// </summary>
    private static Joint ComposeRoom(Scenery world, RoomArt room, Metal metal, int i, float y) => Joint.Group(
        WorldSheets.ComposeRoom(world, room, metal, i, y),
        new Joint(null, new Stance(Theme.Room.Left, y), ComposeTab(room, metal), ComposeCard(room, metal)));

    /// <summary>
    /// Starts at -15 with a height of 32, so the tab straddles the room's upper edge and reaches
    /// down to 17.
    /// </summary>
    private static Joint ComposeTab(RoomArt room, Metal metal) => Joint.Group(
        Fit(Pills.Pill(Theme.NameTab(metal), 32), 220, -15, 190, 32),
        Text(room.GetType().Name, 238, 7.5f, 20),
        Mark(Icon.Star, 390, 1, 19),
        Mark(Icon.Star, 371, 1, 19));

    private static Joint ComposeCard(RoomArt room, Metal metal)
    {
        const float top = Theme.Room.CardTop;
        // Card and trim share one rectangle and must change together. The texts and the shares of
        // the bars are set separately, so changing one leaves the other as it is. Gold rooms get
        // the grey button, the others the green one.
        return Joint.Group(
            Fit(RoomCards.Card, -4, top, 638, Theme.Room.CardHeight),
            Fit(RoomCards.Trim(metal), -4, top, 638, Theme.Room.CardHeight),
            At(RoomCards.Medallion(metal), 41, top + 30),
            Mark(room.Icon, 41, top + 24, 42),
            Fit(Pills.Pill(Theme.DeepPlum, 25), 8, top + 50, 66, 25),
            Text("187", 41, top + 69, 18, Theme.GoldOnDark, .5f),
            Bar(88, top + 11, 236, 15, .8f, Theme.LevelBar, Theme.DarkSand),
            Text("187 / 200", 408, top + 24, 16, 0x6A4E86, 1),
            Mark(Icon.Star, 424, top + 18, 22),
            Bar(86, top + 32, 352, 38, .4f, Theme.CycleBar),
            Mark(Icon.Coin, 107, top + 51, 26),
            Text("84.0 M", 125, top + 58.5f, 21, Colours.White, 0, 0x4A2438),
            Text("00:18", 425, top + 58, 18, Colours.White, 1, 0x4A2438),
            Button(450, top + 9, 172, 64, metal == Metal.Gold ? Theme.Grey : Theme.Green, "960 M", 23, Icon.Coin));
    }

    /// <summary>
    /// Plates take their boxes from Theme.Hud, but most icons and texts have fixed places, so a box
    /// moved in the theme leaves them behind. The arrows do follow the sign, at equal distances
    /// from its two edges. The world's type name is the text on the sign.
    /// </summary>
    public static Joint ComposeHud(Scenery world) => Joint.Group(
        Fit(Panels.Card(Theme.Plum, 24, throwsShadow: true), Theme.Hud.Cash),
        Mark(Icon.Coin, 56, 52, 66),
        Text("4.82 M", 98, 58, Theme.Type.Cash, Colours.White, 0, Dark),
        Text("+18.4 K /s", 99, 83, 18, Theme.GainOnDark),
        Fit(Pills.Pill(Theme.Pink, Theme.Hud.Boost.Height), Theme.Hud.Boost),
        Mark(Icon.Clock, 278, 76, 17),
        Text("x2 1:42", 290, 82, 15),
        ComposePurse(Theme.Hud.Gold, Icon.GoldBars, "85"),
        ComposePurse(Theme.Hud.Mutants, Icon.Mutant, "386"),
        Fit(Buttons.Raised(Theme.Purple, 64), Theme.Hud.Settings),
        Mark(Icon.Gear, 674, 43, 42),
        Fit(WorldSigns.Sign(world.Palette.Sign), Theme.Hud.Sign),
        Text(world.GetType().Name, 360, 136, 26, Colours.White, .5f, Colours.Dark(world.Palette.Sign, .7f)),
        Mark(Icon.ArrowLeft, Theme.Hud.Sign.Left - WorldSigns.ArrowDistance, 135, 22),
        Mark(Icon.Arrow, Theme.Hud.Sign.Right + WorldSigns.ArrowDistance, 135, 22),
        Button(Theme.Hud.Amount.Left, Theme.Hud.Amount.Top, Theme.Hud.Amount.Width, Theme.Hud.Amount.Height, Theme.Blue, "x10", 21));

    /// <summary>
    /// The icon and the amount count from the left edge, the plus button from the right. Boxes of
    /// different widths therefore work, as long as the amount fits between.
    /// </summary>
    private static Joint ComposePurse(Box box, Icon icon, string amount) => Joint.Group(
        Fit(Pills.Pill(Theme.Plum, 38), box),
        Mark(icon, box.Left + 20, box.Top + 18, 42),
        Text(amount, box.Left + 50, box.Top + 27, 22),
        Fit(Buttons.Raised(Theme.Green, Theme.Hud.PlusHeight), box.Right - 38, box.Top + 4, Theme.Hud.PlusWidth, Theme.Hud.PlusHeight),
        Mark(Icon.Plus, box.Right - 22, box.Top + 17, 22));

    private static Joint ComposeDock(int world)
    {
        const float top = Theme.Page.DockTop;
        const float height = Theme.Page.Height - top;
        const float row = top + 23;
        // The middle of the first slot, half a pitch in from the left edge; a world's index times
        // the pitch leads on from there.
        float first = Theme.Dock.Worlds.Left + Theme.Dock.WorldPitch / 2;
        Icon[] places = [Icon.Upgrades, Icon.Missions, Icon.RedButton, Icon.Wheel, Icon.Store];
        // The ring lies under the icons, and the shade and lock lie over them. Worlds after the
        // current one are locked: with five worlds and index 1, the range gives 2, 3 and 4, and
        // for the last world it is empty. The red button has its own fixed place at 360 instead of
        // one reckoned from its index, and its label is added last to lie over it.
        return Joint.Group(
        [
            Fit(DockPieces.Board, 0, top, Theme.Page.Width, height),
            Fit(Pills.Pill(Theme.DeepPlum, Theme.Dock.Worlds.Height), Theme.Dock.Worlds.Moved(new(0, top))),
            At(DockPieces.WorldRing, first + world * Theme.Dock.WorldPitch, row),
            .. Worlds.All.Select((place, i) => Mark(place.Icon, first + i * Theme.Dock.WorldPitch, row, 34)),
            .. Enumerable.Range(world + 1, Worlds.All.Count - 1 - world).SelectMany(i => new[]
            {
                At(DockPieces.WorldShade, first + i * Theme.Dock.WorldPitch, row),
                Mark(Icon.Lock, first + i * Theme.Dock.WorldPitch, row, 19),
            }),
            .. places.Select((icon, i) => icon == Icon.RedButton
                ? new Joint(null, Stance.Sized(360, top + Theme.Dock.LauncherTop + 46, .58f), RedButton.Figure())
                : ComposeLauncher(icon, Theme.Dock.FirstLauncher + i * Theme.Dock.Pitch)),
            Text("BRAKMOR", 360, top + Theme.Dock.LauncherTop + 90, 16, Colours.White, .5f, Theme.RimOf(Theme.Red)),
        ]);
    }

    /// <summary>
    /// The given x is the middle of the launcher, so the plate starts 54 to its left. The label is
    /// the enum's name, so renaming an icon changes the text.
    /// </summary>
    private static Joint ComposeLauncher(Icon icon, float x) => Joint.Group(
        Fit(Buttons.Raised(Theme.Launcher, Theme.Dock.LauncherHeight), x - 54, Theme.Page.DockTop + Theme.Dock.LauncherTop,
            Theme.Dock.LauncherWidth, Theme.Dock.LauncherHeight),
        Mark(icon, x, Theme.Page.DockTop + Theme.Dock.LauncherTop + 34, Theme.Dock.IconSize),
        Text(icon.ToString(), x, Theme.Page.DockTop + Theme.Dock.LauncherTop + 78, 16, Colours.White, .5f, Theme.DeepPlum),
        Fit(Pills.Badge, x + 31, Theme.Page.DockTop + Theme.Dock.LauncherTop + 1, 27, 27),
        Text("4", x + 44, Theme.Page.DockTop + Theme.Dock.LauncherTop + 20, 16, Colours.White, .5f));
}
