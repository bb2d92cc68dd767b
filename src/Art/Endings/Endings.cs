/*
 * Creates the films once and shares them in a fixed order, so a Mascot set on one stays until it
 * is replaced.
 */
namespace BrakmorTolvin.Art;

/// <summary>All films.</summary>
public static class Endings
{
    public static IReadOnlyList<Ending> All { get; } =
    [
        new MeteorShower(),
        new GreatWave(),
        new Saucers(),
        new Volcano(),
        new RobotMarch(),
        new Locusts(),
        new GiantRaccoon(),
        new Zombies(),
        new SecondSun(),
        new BlackHole(),
        new LastFireworks(),
        new ChristmasDelivery(),
    ];
}
