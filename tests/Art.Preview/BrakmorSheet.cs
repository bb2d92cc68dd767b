/*
 * Builds still pictures as trees of joints, with children painted in the order in which they are
 * listed. The button screen takes one flag, and that flag picks the sirens, the label, the glass,
 * the moods and the alarm light together. The other two entry points lay out grids, turning an
 * index into a column by remainder and into a row by division or by enum value. Plates, texts,
 * icons and buttons come from Fitting, and people share small helpers that wrap a figure in a
 * stance.
 */
using BrakmorTolvin.Art;
using BrakmorTolvin.Engine;

namespace BrakmorTolvin.Preview;

using static Fitting;

/// <summary>The screen with the red button: closed, or open with the alarm ringing.</summary>
internal static class BrakmorSheet
{
    /// <summary>
    /// The glass is a child of the console's joint, so its open or closed stance is relative to
    /// BrakmorConsole.Place and follows when the console moves. An empty group takes the place of
    /// the alarm light while closed. The board comes last and lies over the scenery.
    /// </summary>
    public static Joint Compose(bool open) => Joint.Group(
        BrakmorScenery.Figure(),
        Text("End this world. Wake up in a richer one.", 360, 152, 22, Colours.White, .5f, 0x3A1040),
        new Joint(null, BrakmorConsole.LeftSiren, BrakmorScenery.Siren(open)),
        new Joint(null, BrakmorConsole.RightSiren, BrakmorScenery.Siren(open)),
        new Joint(null, BrakmorConsole.Place,
            BrakmorConsole.Pedestal(open),
            Text(open ? "ARMED" : "READY", 0, 133, 28, 0xFFD23F, .5f),
            BrakmorConsole.Cap(),
            new Joint(null, open ? BrakmorConsole.Open(2) : Stance.Origin, BrakmorConsole.Glass())),
        Survivor(690, 810, .92f, new(0x4FA8F0) { Hat = Hat.HardHat, Mood = open ? Mood.Scared : Mood.Calm }),
        Survivor(618, 826, 1.2f, new(0xFFC42B) { Skin = FolkLook.MutantSkin, Antennae = true, SecondNose = true, Mood = Mood.Cheering }),
        new Joint(null, BrakmorConsole.MascotPlace,
            Raccoon.Figure(new() { RightArm = ArmPose.PointUp, TailLeft = true, Stage = RaccoonStage.After(open ? 12 : 0) })),
        open ? BrakmorScenery.AlarmLight() : Joint.Group(),
        ComposeBoard());

    /// <summary>
    /// The card goes first because the other pieces lie on it. The buttons share its edges: the
    /// left one starts at 34, and the right one ends at 262 + 424 = 686, which is also 34 + 652.
    /// </summary>
    private static Joint ComposeBoard() => Joint.Group(
        Fit(Panels.Card(Theme.Cream, 32, 8, true), 34, 836, 652, 234),
        Text("You will gain", 360, 876, 22, Theme.MutedText, .5f),
        Mark(Icon.Mutant, 210, 928, 86),
        Text("+1,284", 262, 950, 64, Theme.GainOnCream),
        Fit(Panels.Well(Theme.Sand, 18), 58, 986, 296, 62),
        Fit(Panels.Well(Theme.Sand, 18), 366, 986, 296, 62),
        Button(34, 1092, 212, 92, Theme.Purple, "Not yet", 28),
        Button(262, 1092, 424, 92, Theme.Red, "Lift the glass", 34));

    /// <summary>
    /// The negative horizontal scale mirrors the figure, while the positive vertical one keeps it
    /// upright.
    /// </summary>
    private static Joint Survivor(float x, float y, float size, FolkLook look) =>
        new(null, new Stance(x, y, 0, -size, size), Folk.Figure(look, FolkGesture.Cheer()));

    /// <summary>The mascot after more and more ends of the world.</summary>
    public static Joint ComposeStages()
    {
        // Poses are matched to stages by index, so this needs at least as many entries as
        // RaccoonStage.All, or the lookup throws.
        RaccoonPose[] poses = [RaccoonPose.Lecture, RaccoonPose.Greeting, RaccoonPose.Scheming, RaccoonPose.Triumph, RaccoonPose.Lecture,
            RaccoonPose.Triumph];
        // Two columns: index 3 stands at 170 + 350 = 520 and 410 + 420 = 830. The copy made by
        // "with" leaves the shared pose unchanged.
        return Joint.Group([.. RaccoonStage.All.Select((stage, i) =>
            new Joint(null, new Stance(170 + i % 2 * 350, 410 + i / 2 * 420), Raccoon.Figure(poses[i] with { Stage = stage })))]);
    }

    /// <summary>Every mutation in every mood, then all mutations together with every hat.</summary>
    public static Joint ComposeEvolution()
    {
        FolkLook plain = new(0x4FA8F0);
        FolkLook[] looks =
        [
            plain, plain with { Mask = true }, plain with { Glows = true }, plain with { Skin = FolkLook.MutantSkin },
            plain with { Antennae = true }, plain with { SecondNose = true }, plain with { ExtraArms = true },
        ];
        // Mask is left out here because the hat rows set it themselves, on odd indices.
        FolkLook full = new(0xF25F4C) { Skin = FolkLook.MutantSkin, Antennae = true, SecondNose = true, ExtraArms = true, Glows = true };
        // Seven looks fill a row, the last at 56 + 6 * 101 = 662. A mood's numeric value sets its
        // row, so value 2 lands at 470. Hats wrap after seven, so index 8 stands at 157 and 840.
        return Joint.Group(
        [
            .. Enum.GetValues<Mood>().SelectMany(mood =>
                looks.Select((look, i) => Person(look with { Mood = mood }, 56 + i * 101, 150 + (int)mood * 160, i))),
            .. Enum.GetValues<Hat>().Select((hat, i) =>
                Person(full with { Hat = hat, Mask = i % 2 == 1, Mood = (Mood)(i % 3) }, 56 + i % 7 * 101, 660 + i / 7 * 180, i)),
            new Joint(null, Stance.Sized(320, 1180, 2), IncidentPieces.Worry()),
            Walker(plain, FolkGesture.Stroll(), 120),
            Walker(plain with { Mood = Mood.Scared }, FolkGesture.Panic(), 320),
            Walker(full with { Mood = Mood.Scared }, FolkGesture.Panic(2), 520),
        ]);

        static Joint Person(FolkLook look, float x, float y, int phase) =>
            new(null, new Stance(x, y), Folk.Figure(look, look.Mood == Mood.Cheering ? FolkGesture.Cheer(phase) : FolkGesture.Idle(phase)));
        static Joint Walker(FolkLook look, FolkGesture gesture, float x) => new(null, Stance.Sized(x, 1180, 2), Folk.Figure(look, gesture));
    }
}
