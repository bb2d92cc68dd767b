/*
 * Lays out the thieves and their presents on one still sheet, and composes a short film of a
 * single critter for FilmStrips. Both place finished figures through stances. The sheet reads its
 * presents and seasons from enums and lists by index, while the film chains its phases by shared
 * times.
 */
using BrakmorTolvin.Art;
using BrakmorTolvin.Engine;

namespace BrakmorTolvin.Preview;

/// <summary>Everybody who steals presents, with every present, in every season, and how they end.</summary>
internal static class CritterSheets
{
    /// <summary>
    /// Read at season - 1 for the season values 1 to 4, so the order must follow the numbers of the
    /// Season enum.
    /// </summary>
    private static readonly Gift[] s_seasonal = [Gift.Snowflakes, Gift.Sweets, Gift.Envelopes, Gift.IceLollies];

    public static Joint Compose()
    {
        Burrow world = new();
        Gift[] gifts = Enum.GetValues<Gift>();
        VideoDrone drone = new();
        return Joint.Group(
        [
            new Joint(null, new Stance(0, 470), world.Header()),
            Put(Critters.All[1].Walking(Gift.Cash), 170, 250),
            Put(drone.Walking(), 520, 250),
            Put(Critters.All[0].Walking(Gift.Gold), 190, 450),
            Put(Critters.All[2].Walking(Gift.Mutants), 560, 450, -1),
            Put(Critters.Visitors[0].Walking(), 370, 450),
            .. gifts.Select((gift, i) => Put(Gifts.Figure(gift), 70 + i * 80, 590, 1.4f)),
            .. gifts.Select((gift, i) => Put(Gifts.Burst(gift, i == 2).StartingAt(3), 480 + i * 50, 590)),
            .. Enumerable.Range(1, 4).SelectMany(season => Critters.All.Select((critter, i) =>
                Put(critter.Walking(s_seasonal[season - 1], (Season)season), 100 + i * 240, 560 + season * 150))),
            Put(Critters.Visitors[0].Walking(null, Season.Halloween), 250, 1270),
            Put(Critters.Visitors[1].Walking(), 450, 1270),
            Put(Critters.Visitors[1].Walking(null, Season.Christmas), 600, 1270),
        ]);
    }

    /// <summary>Walks, is hit and dies with its present's content in the air.</summary>
    public static Joint ComposeFilm(Critter critter)
    {
        // The critter walks until the end, then dying and the burst start together. Critter.Hit
        // gets time - hit, which is negative before the blow: at .4 it receives -.6.
        const double hit = 1;
        const double end = 2;
        return new(null, new Stance(150, 160),
            new Joint(null, time => Critter.Hit(time - hit), critter.Walking(Gift.Gold)).Between(0, end),
            critter.Dying().StartingAt(end),
            new Joint(null, new Stance(0, -40), Gifts.Burst(Gift.Gold).StartingAt(end)));
    }

    /// <summary>
    /// A negative size mirrors the joint: -1 gives a width scale of -1 and a height scale of 1, so
    /// it is not turned upside down.
    /// </summary>
    private static Joint Put(Joint joint, float x, float y, float size = 1) => new(null, new Stance(x, y, 0, size, MathF.Abs(size)), joint);
}
