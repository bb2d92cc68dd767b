/*
 * Fills the sky with locusts that cross from right to left until shortly after Impact, then leaves
 * one overfed locust on the ground. Swarm serves the far and the near layer with different counts,
 * sizes and start times, and works out each flight from the insect's index and the time. Locust
 * and Full build the figures; the stances in Swarm and Front move them.
 */
namespace BrakmorTolvin.Art;

/// <summary>Very many, very hungry, and very sorry afterwards.</summary>
public sealed class Locusts : Ending
{
    public override string Name => "locusts";

    protected override (uint Top, uint Middle, uint Low) Sky => (0x3A7A9A, 0xA8C86A, 0xFFE89A);
    protected override uint Flash => 0x3A5A1E;
    protected override uint Scorched => 0xC88A6A;
    protected override float Blow => 10;

    protected override Joint People() => Extras.Hunted(this);

    /// <summary>
    /// The sizes end at .6, where those of the front swarm begin. The seed of 40 gives this swarm
    /// other scatter values than the front one gets with 0.
    /// </summary>
    protected override Joint Behind(int neighbours) => Swarm(34, neighbours, .35f, .6f, .4f, 40);

    protected override Joint Front(int neighbours) => Joint.Group(
        Swarm(90, neighbours, .6f, 2, 1.5f, 0),
        new Joint(null, time => Stance.Sized(250, Ground + 14 - MathF.Abs(Wave(time, 2.4f, 4)), 2.2f), Full()).Between(Impact,
            double.MaxValue));

    /// <summary>Crosses from the right, thickest at the impact.</summary>
    private Joint Swarm(int count, int neighbours, float smallest, float largest, float start, int seed) =>
        Effects.Group(count * (neighbours * 2 + 1), i =>
    {
        // The .6 held back lets the last ones get some way across before Impact. Impact has to lie
        // more than .6 after start, or the span turns negative.
        float begin = start + Scatter.Of(i * 3 + seed) * (Impact - start - .6f);
        float seconds = Scatter.Between(i + seed, 1.1f, 1.9f);
        float height = Scatter.Between(i * 7 + seed, 60, 900);
        // The nearest come last.
        float size = smallest + (begin - start) / (Impact - start) * (largest - smallest);
        // Without neighbours a flight runs from 840 to -120, with one from 1560 to -840, so that
        // insects enter and leave outside the visible pages. The time for a crossing doesn't grow
        // with the width, so they fly faster on a wide view.
        float width = 960 + neighbours * 1440;
        return new Joint(null, time =>
        {
            // Late ones stay in the light's way until it is over.
            float way = Loop(time - begin, seconds);
            bool flies = time > begin && time < Impact + .3f;
            // A size of 0 hides the insect outside its time. The index shifts both waves, so that
            // the swarm doesn't bob as one.
            return Stance.Sized(840 + neighbours * 720 - way * width, height + Wave(time, 5, 34, i), flies ? size : 0, Wave(time, 7, 9, i));
        }, Locust());
    });

    /// <summary>Flies to the left; about 70 long.</summary>
    private static Joint Locust()
    {
        // The head is on the left, the way Swarm moves it; another direction would need a mirrored
        // figure.
        Picture body = Recipes.Picture("locust.body", new(-48, -28, 50, 30), brush =>
        {
            brush.Line("M8 6 L26 -14 L40 16 M-6 8 L-10 20 M2 8 L0 21", 0x4A7A1E, 4.4f);
            brush.Solid("M-22 -8 C0 -16 30 -8 42 4 C20 14 -10 14 -22 8Z", 0x8FD03A, 2.6f, .8f);
            brush.Solid(Oval(-24, -2, 14, 13), 0xA8E04A, 2.6f, .8f);
            brush.Eye(-28, -6, 6, -.4f);
            brush.Line("M-24 -14 Q-34 -22 -42 -20", 0x4A7A1E, 2.6f);
            brush.Flat("M-36 3 Q-30 9 -22 6 Q-26 12 -32 10Z", 0x5A1A20);
        }, 1.3f);
        Picture wing = Recipes.Picture("locust.wing", new(-6, -42, 44, 6), brush =>
            brush.Solid("M0 0 C0 -30 28 -44 40 -34 C40 -16 20 0 0 0Z", 0xE8FFD0, 2.2f, .5f, .3f));
        // The wing hangs by its root at 0, -8 and beats through its height scale alone. It comes
        // before the body, which covers the root.
        return Joint.Group(new Joint(wing, time => new(0, -8, 0, 1, Wave(time, 44))), new Joint(body, Stance.Origin));
    }

    /// <summary>The last one, who can't fly any more.</summary>
    private static Joint Full()
    {
        Picture glutton = Recipes.Picture("locust.full", new(-40, -72, 40, 8), brush =>
        {
            // Arms and legs come first, so that the belly covers their inner ends.
            brush.Line("M-20 2 L-30 4 M20 2 L30 4 M-22 -20 L-34 -8 M22 -20 L34 -8", 0x4A7A1E, 5);
            brush.Solid(Oval(0, -18, 27, 21), 0x8FD03A, 3, .9f);
            brush.Flat(Oval(0, -14, 17, 13), 0xD8F09A, .8f);
            brush.Solid(Circle(0, -46, 15), 0xA8E04A, 2.8f, .8f);
            brush.Line("M-10 -48 q4 4 8 0 M2 -48 q4 4 8 0", Pupil, 2.4f);
            brush.Flat(Oval(0, -39, 3.4f, 3), 0x5A1A20);
            brush.Line("M-6 -59 Q-12 -70 -20 -66 M6 -59 Q12 -70 20 -66", 0x4A7A1E, 2.6f);
        }, 2);
        return Joint.Group(new Joint(glutton, Stance.Origin), Effects.Steam(2, -40, 3, 0xC8E89A, .9f, 40));
    }
}
