/*
 * Puts the shop's scenery, the gold packs and the dog on one page. The wall is listed first
 * because later pieces paint over it.
 */
using BrakmorTolvin.Art;
using BrakmorTolvin.Engine;

namespace BrakmorTolvin.Preview;

/// <summary>The shop, what gold is sold in, and the dog.</summary>
internal static class ShopSheet
{
    public static Joint Compose()
    {
        // Names that GoldPacks.Of is asked for, three to a row: pack 4 lands at x 350, y 740.
        string[] packs = ["XSmall", "Small", "Medium", "Large", "XLarge", "FirstOffer"];
        return Joint.Group(
        [
            new Joint(ShopScenery.Wall, Stance.Origin),
            ShopScenery.Lamps,
            new Joint(ShopScenery.Counter, new Stance(0, 300)),
            .. Enumerable.Range(0, 5).Select(static i => new Joint(ShopScenery.AwningStripes, new Stance(i * 160, 0))),
            .. packs.Select(static (pack, i) => new Joint(GoldPacks.Of(pack), new Stance(120 + i % 3 * 230, 560 + i / 3 * 180))),
            Put(Dog.Idle, 120, 860, 1),
            Put(Dog.Running, 300, 860, 1),
            Put(Dog.Leaping, 480, 860, 1),
            Put(Kennel.Waiting, 620, 860, 1),
            Put(Dog.Idle, 200, 1200, 2.6f),
            Put(Dog.Running, 530, 1200, 2.6f),
        ]);
    }

    /// <summary>
    /// Two of the dog's poses appear twice, at size 1 and at 2.6, to compare them small and large.
    /// </summary>
    private static Joint Put(Joint joint, float x, float y, float size) => new(null, Stance.Sized(x, y, size), joint);
}
