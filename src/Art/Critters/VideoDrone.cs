/*
 * Builds a hovering drone with a screen, and the blast that ends it. Moving hangs everything on
 * one swaying joint, so rotors, load and hat drift as one. Exploding shows the drone through
 * Walking for a moment, then leaves the scene to the explosion and seven flying strips of film.
 */
namespace BrakmorTolvin.Art;

/// <summary>A little flying cinema that pays for being watched. 0, 0 is its middle.</summary>
public sealed class VideoDrone : Critter
{
    public override string Name => "char_present_drone";
    /// <summary>
    /// Measured from the middle of the drone, not from feet, so it reaches about as far down as up.
    /// </summary>
    public override Box Body => new(-84, -48, 84, 50);

    protected override Stance HatPlace => Stance.Sized(0, -32, 1.1f);

    protected override Joint Moving(Joint? load, Joint hat)
    {
        Picture rotor = Picture("drone.rotor", new(-36, -8, 36, 8), brush =>
        {
            brush.Flat(Oval(0, 0, 32, 5), White, .55f);
            brush.Solid(Block(-30, -2, 60, 4, 2), 0x8AA0E0, 1.4f);
        });
        Picture body = Picture("drone.body", new(-72, -44, 72, 54), PaintBody);
        // The rotors seem to spin because their width is squeezed, but not below .3, so they stay
        // visible. A present stands on its own 0, 0 and its picture is 50 high, so at 92 its top
        // begins at 42, just under the drone. The hat needs no offset, since HatPlace counts from
        // the same middle.
        return new(null, time => new(0, Wave(time, 2, 6), Wave(time, 1.3f, 3)),
            Lights.Glow(0, 0, 96, 0x8FE8FF, .35f),
            new Joint(rotor, time => new(-62, -36, 0, .3f + .7f * MathF.Abs(Wave(time, 29)))),
            new Joint(rotor, time => new(62, -36, 0, .3f + .7f * MathF.Abs(Wave(time, 29, 1, 1)))),
            new Joint(body, Stance.Origin),
            Lights.Glow(42, -20, 14, 14, 0xFF3A4A, time => .5f + Wave(time, 8, .5f)),
            new Joint(null, new Stance(0, 92), load ?? Joint.Group()),
            hat);
    }

    /// <summary>After the video: 1.8 seconds of fire, film and smoke.</summary>
    public Joint Exploding()
    {
        Picture film = Picture("drone.film", new(-26, -14, 26, 14), brush =>
        {
            brush.Solid(Block(-23, -10, 46, 20, 3), 0x3A2A58, 2.2f);
            for (int i = 0; i < 3; i++)
            {
                brush.Flat(Block(-19 + i * 14, -5, 10, 10, 2), 0xFFE890);
            }
        });
        // The drone stays for the first .12 seconds, so that the explosion has begun when it
        // vanishes.
        return Joint.Group(
            Walking().Between(0, .12),
            Blasts.Explosion(0, 0, 1.3f),
            Effects.Group(7, i => new Joint(film, time =>
            {
                // The strips spread evenly from -186 to 186, and the middle one goes straight up
                // and down. Height follows 3f² - 2.6f: -.55 at half the flight and .4 at the end,
                // so they land below their start. Size 0 at the end removes them, and odd and even
                // strips spin in opposite directions.
                float flight = Rush(time, 0, 1.3f);
                float across = (i - 3) * 62;
                return Stance.Sized(across * flight, (flight * flight * 3 - flight * 2.6f) * Scatter.Between(i, 70, 130), time < 0
                    || flight == 1 ? 0 : 1, flight * Scatter.Between(i, 260, 620) * (i % 2 * 2 - 1));
            })));
    }

    private static void PaintBody(Brush brush)
    {
        // The arms come first so that the body hides their inner ends; the outer ends lie just
        // under the rotors.
        brush.Tube("M-40 -6 L-62 -22 V-34 M40 -6 L62 -22 V-34", Steel, 6);
        brush.Solid(Block(-48, -32, 96, 66, 22), 0x5A8FF0, 2.8f, 1);
        brush.Solid(Block(-36, -22, 72, 44, 12), Theme.DeepPlum, 2.2f);
        brush.Radial(Block(-32, -18, 64, 36, 9), 0, 0, 44, [Skia(0xFF6BB0), Skia(0x5A3FC0)], null);
        brush.Solid("M-9 -13 Q-9 -17 -5 -15 L14 -2 Q17 0 14 2 L-5 15 Q-9 17 -9 13Z", White, 2.2f, .4f);
        brush.Solid(Circle(0, 38, 10), 0x3A3468, 2.4f);
        brush.Solid(Circle(0, 39, 5.4f), 0x58E8F8, 1.6f, 1);
        brush.Line("M-28 34 L-36 46 H-22 M28 34 L36 46 H22", Outline, 4);
        // The lamp has to stay at the place of the red glow in Moving.
        brush.Solid(Circle(42, -20, 4), 0xFF3A4A, 1.6f);
    }
}
