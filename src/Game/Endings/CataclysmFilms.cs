using BrakmorTolvin.Art;

namespace BrakmorTolvin.Game;

/// <summary>What is seen and heard of each way for the world to end.</summary>
internal static class CataclysmFilms
{
    private static readonly Dictionary<string, (Ending Film, TolvinSound Sound)> s_films = new (Ending Film, TolvinSound Sound)[]
    {
        (new MeteorShower(), TolvinSound.meteor),
        (new GreatWave(), TolvinSound.tsunami),
        (new Saucers(), TolvinSound.ufo),
        (new Volcano(), TolvinSound.volcano),
        (new RobotMarch(), TolvinSound.robotCataclysm),
        (new Locusts(), TolvinSound.locusts),
        (new GiantRaccoon(), TolvinSound.mascotBrakmor),
        (new Zombies(), TolvinSound.zombies),
        (new SecondSun(), TolvinSound.nuke),
        (new BlackHole(), TolvinSound.ufo),
        (new LastFireworks(), TolvinSound.fireworksBrakmor),
        (new ChristmasDelivery(), TolvinSound.xmasBrakmor),
    }.ToDictionary(static entry => entry.Film.Name);

    /// <exception cref="KeyNotFoundException">The game's own database names a film that isn't here.</exception>
    public static CataclysmFilm Create(BrakmorData data) => new(data, s_films[data.ID].Film, s_films[data.ID].Sound);
}
