/*
 * Sends small stones down to the horizon, then one big meteor that falls from Alarm to Impact.
 * Front chains its end: at Impact the meteor goes, and explosion and crater appear at the same
 * TargetX, with steam .5 later. Each small stone carries its own fall and burst, timed from its
 * index.
 */
namespace BrakmorTolvin.Art;

/// <summary>Small stones first, then the big one, which has a face.</summary>
public sealed class MeteorShower : Ending
{
    private const float TargetX = 372;

    public override string Name => "meteors";

    protected override (uint Top, uint Middle, uint Low) Sky => (0x2A1150, 0xB0346A, 0xFFA04A);

    protected override Joint Air(int neighbours) => Screens.Embers(neighbours);

    /// <summary>
    /// With one neighbour there are 24 stones, and i % 3 - 1 deals them out over three pages, eight
    /// to each.
    /// </summary>
    protected override Joint Behind(int neighbours) => Joint.Group(
        Effects.Group(12 + neighbours * 12, i => Stone(i, Scatter.Between(i, -200, 800) + (i % 3 - 1) * neighbours * 720)));

    protected override Joint Front(int neighbours) => Joint.Group(
        new Joint(null, time =>
        {
            float fall = Rush(time, Alarm, Impact);
            // The square makes the meteor speed up: at fall .5 it has covered a quarter of the way
            // and is at 619.5, 30 with size .775.
            float height = fall * fall;
            return Stance.Sized(TargetX + 330 * (1 - height), -240 + height * 1080, .4f + height * 1.5f, Wave(time, 9, 4));
        }, Meteors.Big()).Between(Alarm, Impact),
        Blasts.Explosion(TargetX, Ground, 2.6f).StartingAt(Impact),
        new Joint(Meteors.Crater, new Stance(TargetX, Ground + 14)).Between(Impact, double.MaxValue),
        Effects.Steam(TargetX, Ground, 9, 0x6A4468, .8f, 260).Between(Impact + .5f, double.MaxValue));

    /// <summary>Falls to the horizon and bursts there.</summary>
    private Joint Stone(int i, float x)
    {
        // Starts lie .32 apart, from .2 to 3.72, and repeat after twelve stones.
        float start = .2f + i % 12 * .32f;
        float end = start + 1;
        float target = 770 - Scatter.Of(i + 3) * 30;
        float size = Scatter.Between(i + 7, .35f, .8f);
        return Joint.Group(
            new Joint(null, time =>
            {
                float fall = Rush(time, start, end);
                // The fall ends exactly at x, target, where the poof starts at the same moment.
                return Stance.Sized(x + 300 * (1 - fall), target - 800 * (1 - fall), size);
            }, Meteors.Small()).Between(start, end),
            new Joint(null, new Stance(x, target), Blasts.Poof(size * 1.7f, 0xFF9A4A).StartingAt(end)));
    }
}
