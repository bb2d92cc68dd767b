/*
 * Lets a giant raccoon rise behind the hill and strike it with a fist at Impact. The paws change
 * layers on the way: they belong to Behind, then to People while they grip, then to Behind again,
 * with Grip and Release as the borders. Each Paws call follows the same path in film time, so the
 * change causes no jump. Mascot is read while the joints are built, so it must be set before
 * Figure is called.
 */
namespace BrakmorTolvin.Art;

/// <summary>The doctor's own growth serum works. Two paws take hold of the horizon, a face rises, and a fist comes down.</summary>
public sealed class GiantRaccoon : Ending
{
    /// <summary>The paws come up behind the hills, grip the ground before them, and let go again.</summary>
    private const float Grip = .75f;

    private const float Release = 3.1f;

    public override string Name => "raccoon";

    protected override (uint Top, uint Middle, uint Low) Sky => (0x3A2A90, 0x9A4AA8, 0xFFA878);
    protected override float Blow => 40;

    /// <summary>
    /// The faces share one moving parent, so they swap in place. The shocked one comes .2 seconds
    /// after Impact, while the flash is fading.
    /// </summary>
    protected override Joint Behind(int neighbours) => Joint.Group(
        new Joint(null, new Stance(360, 560), Effects.Rays(900, 0xFFE0A0, .6f)),
        new Joint(null, time => new(360, 1720 - Ramp(time, .8f, 2.8f) * 640 + Wave(time, 24, 5) * Swell(Rush(time, .6f, 2.9f))),
            Giant(Face.Sly).Between(0, 3),
            Giant(Face.Grin).Between(3, Impact + .2f),
            Giant(Face.Shocked).Between(Impact + .2f, double.MaxValue)),
        Paws().Between(0, Grip),
        Paws().Between(Release, double.MaxValue));

    protected override Joint People() => Joint.Group(Paws().Between(Grip, Release), base.People());

    /// <summary>
    /// The fist waits at y = -180 from 3.7 to 4 seconds, then drops to 860. Cubing holds it back:
    /// after half the time it has covered an eighth of the way. The sleeve, 48 units stretched 20
    /// times, runs from -1436 to -476 and so overlaps the top of the arm at -480.
    /// </summary>
    protected override Joint Front(int neighbours) => Joint.Group(
        new Joint(Fist(), time =>
            new(400, -420 + Ramp(time, 3.3f, 3.7f) * 240 + MathF.Pow(Rush(time, 4, Impact), 3) * 1040 - Ramp(time, Impact + 1.2f,
            Impact + 2) * 1300), new Joint(Sleeve(), new Stance(0, -1436, 0, 1, 20))).Between(3.3f, double.MaxValue),
        Blasts.Explosion(400, Ground, 2.2f, 0xE8C8A0, 0xA88A98).StartingAt(Impact));

    private Joint Paws()
    {
        const float Hidden = 960;
        const float OverTheHills = 700;
        const float OnTheGround = 795;
        return new(null, Way, Large(Raccoon.PawsOnEdge(Mascot), 2.1f));

        static Stance Way(double time)
        {
            // The paws climb from 960 to 700 by .75 and drop to 795 by .87. At Release down is 0
            // again, so they change layers at 700, then sink to 960 by 3.5.
            float up = Ramp(time, .3f, Grip) - Ramp(time, Release, Release + .4f);
            float down = Rush(time, Grip, Grip + .12f) - Ramp(time, Release - .2f, Release);
            return new(360, float.Lerp(Hidden, OverTheHills, up) + (OnTheGround - OverTheHills) * down);
        }
    }

    private Joint Giant(Face face) => Large(Raccoon.Figure(new() { Face = face, HeadTurn = 0, Stage = Mascot }), 2.3f);

    /// <summary>The rest of the arm, up to the sky.</summary>
    private static Picture Sleeve() => Recipes.Picture("raccoon.sleeve", new(-78, 0, 78, 48), brush => PaintSleeve(brush, -4, 52));

    private static void PaintSleeve(Brush brush, float top, float bottom)
    {
        brush.Across(Quad(-72, top, 72, top, 72, bottom, -72, bottom), -72, 72, White, 0xC8C8E8);
        brush.Line($"M-72 {top} V{bottom} M72 {top} V{bottom}", Dark(Raccoon.Coat, .62f), 5);
    }

    private static Picture Fist() => Recipes.Picture("raccoon.fist", new(-130, -480, 130, 40), brush =>
    {
        PaintSleeve(brush, -484, -160);
        brush.Solid(Block(-88, -196, 176, 52, 20), 0xE3E7F7, 5, .5f, .4f);
        brush.Solid("M-98 -150 C-124 -60 -110 20 -60 24 H70 C116 20 122 -70 96 -150Z", Raccoon.DarkFur, 5, .6f, .4f, 9);
        brush.Line("M-52 18 V-44 M-4 20 V-48 M44 18 V-44", Dark(Raccoon.DarkFur, .6f), 6);
        brush.Solid("M96 -120 C128 -96 118 -40 76 -46 C48 -52 60 -96 96 -120Z", Raccoon.DarkFur, 4.4f, .6f);
    });
}
