/*
 * Lets zombies dig themselves out of the ground while their giant boss climbs up behind the hill
 * and topples onto it at Impact. Zombie plays three overlapping parts: an arm, a puff of earth and
 * the figure that then walks. Boss moves one enlarged figure by time alone. Both use Folk.Figure
 * with their own look and gesture, and the index varies suit, mood, hat and rhythm.
 */
namespace BrakmorTolvin.Art;

/// <summary>The former staff comes back, out of the ground and out of step. Their boss has kept growing.</summary>
public sealed class Zombies : Ending
{
    private static readonly uint[] s_suits = [0x6A7A8A, 0x8A6A5A, 0x5A7A6A, 0x7A6A9A];

    private const float MoonX = 400;
    private const float MoonY = 330;

    public override string Name => "zombies";

    protected override (uint Top, uint Middle, uint Low) Sky => (0x101038, 0x2A4A6A, 0x7AB08A);
    protected override uint Flash => 0xC8FF9A;
    protected override uint Scorched => 0x7A9A8A;
    protected override float Blow => 30;

    protected override Joint People() => Extras.Hunted(this);

    protected override Joint Behind(int neighbours) => Joint.Group(
        Lights.Glow(MoonX, MoonY, 520, 0xD8FFD0, .6f),
        new Joint(null, new Stance(MoonX, MoonY), Large(new Joint(Moon(), Stance.Origin), 2.7f)),
        HauntedWeek.Bats(new Box(-100, 120, 820, 520), 9, 1.3f),
        Boss());

    /// <summary>
    /// The first nine stand 80 apart, from 44 to 684. With one neighbour, i / 9 % 2 * 2 - 1 sends
    /// the next nine a page to the right and the last nine a page to the left.
    /// </summary>
    protected override Joint Front(int neighbours) => Joint.Group(
        Effects.Group(9 + neighbours * 18, i => Zombie(i, 44 + i % 9 * 80 + (i / 9 % 2 * 2 - 1) * (i >= 9 ? 720 : 0))),
        Effects.Steam(360, 900, 10, 0x9AD0A8, .35f, 60));

    /// <summary>Climbs up behind the hill, a heave at a time, and falls upon it.</summary>
    private Joint Boss()
    {
        const float Size = 5.4f;
        var look = new FolkLook(0x5A6A8A) { Skin = 0x8FC07A, Hat = Hat.Crown };
        var reach = new FolkGesture(static time => -70 + Wave(time, 2.1f, 9), static time => -58 + Wave(time, 1.8f, 9, 2));
        return new(null, time =>
        {
            float heaves = Rush(time, 1, Impact - .9f) * 3;
            // Three heaves, each a rest, a pull and a rest. At heaves 1.1 the ramp is still 0, so
            // up is 1/3 and y about 1267. At 3 the fraction is 0 and up is exactly 1.
            float up = (MathF.Floor(heaves) + Ramp(heaves - MathF.Floor(heaves), .2f, .85f)) / 3;
            // Starts after the climb has ended at Impact - .9, so there is a short pause at the
            // top. The square makes the fall start slowly.
            float fall = Rush(time, Impact - .45f, Impact);
            return new(400, 1440 - up * 520 + fall * fall * 30, Wave(time, 2.1f, 3) - fall * fall * 9, -1, 1);
        }, Large(Folk.Figure(look, reach), Size));
    }

    /// <summary>An arm comes first, then the rest; all come closer.</summary>
    private Joint Zombie(int i, float x)
    {
        float start = .9f + Scatter.Of(i * 5) * 1.6f;
        // Zombies left of 360 face and walk right, the others left, so they all make for the
        // middle.
        float side = x < 360 ? 1 : -1;
        var look = new FolkLook(s_suits[i % 4]) { Skin = 0x8FC07A, Mood = i % 3 == 0 ? Mood.Scared : Mood.Calm, Hat = i % 4 == 1
            ? Hat.HardHat : Hat.None };
        var shamble = new FolkGesture(time => -62 + Wave(time, 2.4f, 8, i), time => -66 + Wave(time, 2, 10, i), i) { Stride = time =>
            Wave(time, 3, 14, i) };
        return Joint.Group(
            new Joint(null, time =>
            {
                // The body starts while the arm is still up, until start + 1, and the poof at
                // start + .7 hides the change.
                float rise = Ramp(time, start + .7f, start + 1.6f);
                // Brings them nearer from just before Impact until Silence: size goes from 1.05 to
                // 1.45, and the feet move 34 down.
                float closer = Ramp(time, Impact - .5f, Silence);
                float size = 1.05f + closer * .4f;
                // The maximum keeps a zombie in place until it has fully risen at start + 1.6.
                // rise scales the height alone, so the figure grows out of the ground at full
                // width.
                return new(x + MathF.Max(0, (float)time - start - 1.6f) * side * 14, Ground + 12 + closer * 34 + i % 2 * 14,
                    Wave(time, 2.4f, 6, i), side * size, size * rise);
            }, Folk.Figure(look, shamble)).Between(start + .7f, double.MaxValue),
            new Joint(Arm(), time => new(x, Ground + 14, Wave(time, 6, 16, i), 1, Ramp(time, start, start + .4f))).Between(start,
                start + 1),
            new Joint(null, new Stance(x, Ground + 10), Blasts.Poof(.5f, 0x8A6A50).StartingAt(start + .7f)));
    }

    private static Picture Arm() => Recipes.Picture("zombie.arm", new(-26, -68, 26, 12), brush =>
    {
        brush.Solid(Block(-7, -40, 14, 46, 6), 0x8FC07A, 2.6f);
        // Four fingers, 26 degrees apart, fan out from the wrist at 0, -38.
        foreach (float turn in (ReadOnlySpan<float>)[-34, -8, 18, 44])
        {
            brush.At(0, -38, () => brush.Solid(Block(-3.4f, -22, 7, 20, 3.4f), 0x8FC07A, 2.2f), 1, turn);
        }
        // Painted after the fingers, so that the palm covers their roots.
        brush.Solid(Oval(0, -38, 10, 8), 0x8FC07A, 0);
        brush.Solid("M-13 6 L-11 -14 L-4 -8 L2 -15 L8 -8 L12 -14 L13 6Z", 0x6A7A8A, 2.2f);
    }, 1.3f);

    private static Picture Moon() => Recipes.Picture("zombie.moon", new(-84, -84, 84, 84), brush =>
    {
        // Drawn around 0, 0, so that the enlarged moon stays centred in its glow at MoonX, MoonY.
        brush.Solid(Circle(0, 0, 78), 0xF0FFD8, 0, .7f, .5f, 10);
        brush.Flat(Oval(-28, -24, 16, 13), 0xC0D8A8, .8f);
        brush.Flat(Oval(30, 12, 20, 16), 0xC0D8A8, .8f);
        brush.Flat(Oval(-16, 38, 11, 9), 0xC0D8A8, .8f);
    });
}
