/*
 * Hands the base class a fixed list of endings. The number of worlds that must end first never
 * falls along the ordinary entries, from 0 for the first four to 7 for the black hole.
 */
using BrakmorTolvin.Art;

namespace BrakmorTolvin.Game;

/// <summary>All ways for the world to end, the mildest first.</summary>
public sealed class BrakmorDatabase() : Database<BrakmorData>(nameof(BrakmorDatabase),
[
    Entry(new MeteorShower(), TolvinSound.meteor),
    Entry(new GreatWave(), TolvinSound.tsunami),
    Entry(new Saucers(), TolvinSound.ufo),
    Entry(new Volcano(), TolvinSound.volcano),
    Entry(new RobotMarch(), TolvinSound.robotCataclysm, 1),
    Entry(new Locusts(), TolvinSound.locusts, 2),
    Entry(new GiantRaccoon(), TolvinSound.mascotBrakmor, 3),
    Entry(new Zombies(), TolvinSound.zombies, 4),
    Entry(new SecondSun(), TolvinSound.nuke, 5),
    Entry(new BlackHole(), TolvinSound.ufo, 7),
    new() { ID = "fireworks", Film = new LastFireworks(), Sound = TolvinSound.fireworksBrakmor, IsEventOnly = true },
    new() { ID = "christmas", Film = new ChristmasDelivery(), Sound = TolvinSound.xmasBrakmor, IsEventOnly = true },
])
{
    // The ID is the film's name, so renaming a film renames its entry. Event endings are written
    // out because this sets no IsEventOnly.
    private static BrakmorData Entry(Ending film, TolvinSound sound, int resets = 0) =>
        new() { ID = film.Name, Film = film, Sound = sound, MinNumResetsRequired = resets };
}
