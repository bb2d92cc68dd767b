/*
 * Draws and animates a haunted room. PaintSheet holds the one ghost shape: Ghost shows it whole
 * and floating, for the ringleader and the gang, while Peeping shows its upper part in the spill.
 * IncidentArt joins PaintAir and Gang in Trouble. No state is kept; poses come from the time
 * passed in.
 */
namespace BrakmorTolvin.Art;

using static Theme.Room;

/// <summary>Ghosts have moved in and found the bed sheets.</summary>
public sealed class GhostIncident : IncidentArt
{
    public override string Name => "ghosts";
    public override uint Colour => 0x7A6AF0;
    /// <summary>
    /// The ringleader is built at 1.3, so it stands here at 1.3 * .8 = 1.04.
    /// </summary>
    public override Stance Spot => Stance.Sized(318, 158, .8f);

    public override void PaintSign(Brush brush)
    {
        brush.Solid("M-24 26 C-26 -10 -20 -30 0 -30 C20 -30 26 -10 24 26 L14 18 L6 28 L-2 18 L-10 28 L-16 18Z", 0xF4F2FF, 3, .6f);
        brush.Flat(Oval(-8, -8, 5, 7), Pupil);
        brush.Flat(Oval(8, -8, 5, 7), Pupil);
        brush.Flat(Oval(0, 8, 5, 6), Pupil);
    }

    /// <summary>
    /// Built around 0, 0, since Spot and the Enter, Hit and Leave stances place and move it. The
    /// crown hovers with the ghost's phase 0, so both rise together; its -124 lies close to the
    /// sheet's top at -98 * 1.3 = -127.
    /// </summary>
    public override Joint Ringleader() => Joint.Group(
        Lights.Glow(0, -60, 130, 0xA8B0FF, .6f),
        Ghost(0, 0, 1.3f, 0xF4F2FF, 0, 1),
        new Joint(Picture("crown", new(-30, -40, 30, 6), brush =>
            brush.Solid("M-22 0 L-27 -26 L-11 -15 L0 -34 L11 -15 L27 -26 L22 0 Q0 6 -22 0Z", Honey, 2.8f, .9f)),
            time => new(-2, -124 + Hover(time, 0), -8 + Wave(time, 2, 5))));

    /// <summary>Rises through the ceiling.</summary>
    public override Stance Leave(double time)
    {
        // Halfway the ghost is 115 units up, .7 wide and 1.2 tall; it ends .4 wide, not at zero as
        // in the base class.
        float way = Ramp(time, 0, ExitSeconds);
        return new(Wave(time, 14, 12), -way * 230, 0, 1 - way * .6f, 1 + way * .4f);
    }

    /// <summary>
    /// The puffs split three to a side: i = 1 is at 30 + 56 = 86, i = 4 at 480 + 56 = 536.
    /// </summary>
    public override Joint Spill() => Joint.Group(
        Peeping(70, 0),
        Peeping(566, 2),
        Effects.Group(6, i => Lights.Puff(0xC8C8FF, time =>
            Stance.Sized((i < 3 ? 30 : 480) + i % 3 * 56 + Wave(time, 1, 10, i), 4, 1.6f, 0, .6f))));

    protected override void PaintAir(Brush brush)
    {
        brush.Flat(Block(0, 0, Width, Height + 10, 0), 0x14124A, .62f);
        brush.Soft("M-20 150 Q120 110 260 140 T520 130 T660 150 V200 H-20Z", 0x9AA8F0, 12, .5f);
    }

    protected override Joint Gang() => Joint.Group(
        Ghost(96, 100, .56f, 0xD8F0FF, 1, 1),
        Ghost(214, 76, .44f, 0xFFE0F4, 2, -1),
        Ghost(432, 84, .5f, 0xE8FFD8, 3, 1),
        Ghost(560, 110, .62f, 0xE4DCFF, 4, -1));

    public override Joint People() => Joint.Group(
        Person(176, 0xB07BF0, 1, new(time => -48 + Wave(time, 3, 10), _ => 20), Mood.Calm, Vacuum()),
        Person(478, 0xFFC42B, -1, Panic(2)),
        Effects.Group(7, i => Lights.Puff(0xC8D0FF, time => Stance.Sized(40 + i * 92 + Wave(time, .7f, 26, i), 172, 2.6f, 0, .5f))));

    private static float Hover(double time, float phase) => Wave(time, 2.2f, 6, phase * 1.7f);

    private Joint Ghost(float x, float y, float size, uint colour, float phase, int facing)
    {
        // The colour is in the name because the drawing depends on it.
        Picture sheet = Picture($"sheet.{colour:x}", new(-50, -104, 50, 14), brush => PaintSheet(brush, colour));
        return new(sheet, time =>
            new(x + Wave(time, 1.1f, 8, phase), y + Hover(time, phase), Wave(time, 1.6f, 5, phase),
            facing * size * (1 + Wave(time, 4, .03f, phase)), size));
    }

    /// <summary>Comes up behind the frame's upper edge again and again.</summary>
    private Joint Peeping(float x, float phase)
    {
        // Keeps y -104 to -44 of the sheet, down to just below the mouth's upper edge.
        Picture top = Picture("peeping", new(-50, -104, 50, -44), brush =>
            brush.Inside(Block(-50, -104, 100, 60, 0), () => PaintSheet(brush, 0xF4F2FF)));
        // The cut edge at -44 * .42 is offset by .42 * 44, so it rests at y = 10 and rises to -4.
        // Max drops the wave's lower half, which makes the ghost wait between peeps.
        return new(top, time => new(x, 4 + .42f * 44 + 6 - MathF.Max(0, Wave(time, 1.3f, 14, phase)), 0, .42f, .42f));
    }

    private static void PaintSheet(Brush brush, uint colour)
    {
        // The hem lies at the origin; the face sits about 3 units right of the middle, so
        // mirroring also turns the look.
        brush.Solid("M-42 4 C-46 -50 -34 -98 0 -98 C34 -98 46 -50 42 4 Q34 14 26 2 Q18 -8 10 4 Q2 14 -6 3 Q-14 -8 -22 4 Q-32 14 -42 4Z",
            colour, 3, .6f, .45f, 6);
        brush.Flat(Oval(-10, -66, 7, 10), 0x2A2058);
        brush.Flat(Oval(15, -66, 7, 10), 0x2A2058);
        brush.Flat(Circle(-12, -70, 2.6f), White);
        brush.Flat(Circle(13, -70, 2.6f), White);
        brush.Solid("M-8 -46 Q3 -40 14 -46 Q14 -26 3 -26 Q-8 -26 -8 -46Z", 0x7A2A58, 2, .2f);
        brush.Flat(Oval(-23, -50, 6, 4), 0xFF9AC0, .7f);
        brush.Flat(Oval(28, -50, 6, 4), 0xFF9AC0, .7f);
    }

    private Joint Vacuum()
    {
        Picture nozzle = Picture("vacuum", new(-20, -18, 62, 18), brush =>
        {
            brush.Tube("M-10 6 L34 -2", 0x6A7AA8, 7);
            brush.Solid("M32 -12 L52 -14 L54 12 L34 8Z", 0x58C8F0, 2.4f, .8f);
        });
        return Joint.Group(
            new Joint(nozzle, Stance.Origin),
            Effects.Group(10, i => Lights.Dot(0xE0E8FF, time =>
            {
                float way = Loop(time, .7f, i / 10f);
                // Dots begin 56 units in front of the nozzle's mouth at x = 54 and close in on it:
                // at way .5 they are at 82 with half the spread.
                return Stance.Sized(54 + (1 - way) * 56, (Scatter.Of(i) - .5f) * 70 * (1 - way), 3.4f * (1 - way * .5f), 0, Swell(way));
            })));
    }
}
