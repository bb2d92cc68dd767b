/*
 * Lists the drawn characters and finds one by its resource id. The static constructor turns All
 * into the dictionary s_byResource, and Get looks there. An unknown id gets Mystery.Parcel instead
 * of an exception, and since the parcel is not in All, a walk through the list does not meet it.
 */
namespace BrakmorTolvin.Art;

/// <summary>The drawings of all oddballs.</summary>
public static class Oddballs
{
    /// <summary>
    /// Filled in the constructor, because an initialiser up here would run before the one of All
    /// and find null.
    /// </summary>
    private static readonly Dictionary<string, OddballArt> s_byResource;

    /// <summary>
    /// Runs after the initialiser of All. Two entries with the same Resource make ToDictionary
    /// throw, and then the type cannot be used at all.
    /// </summary>
    static Oddballs() => s_byResource = All.ToDictionary(art => art.Resource);

    /// <summary>In the order of the game's table.</summary>
    public static IReadOnlyList<OddballArt> All { get; } =
    [
        Vegetables.CountCarrot, Kitchen.SirToast, Washday.CaptainSock, Bugs.DiscoSnail, Eccentrics.GranTurbo,
        Beasts.DJMole, Eccentrics.ProfMould, Kitchen.BarrelBert, Kitchen.TinWhistler, Bugs.GlowGwen,

        Vegetables.KelpKevin, SeaFolk.ChefCrab, Weather.MisterDrip, Fish.PixelPuffer, SeaFolk.MuscleMussel,
        SeaFolk.OperaSquid, SeaFolk.DoctorPlankton, Fish.BubbleBarb, Workshop.AnchorAndy, Fish.VoltaEel,

        Vegetables.PrinceParsnip, Kitchen.ChillPhil, Washday.MittenTwins, Weather.SnowballSid, Beasts.YetiBetty,
        Beasts.WandaWalrus, Weather.IcicleIke, Kitchen.HotToddy, Workshop.SledgeBot, Beasts.AuroraBore,

        Vegetables.FreeHugs, Birds.HalfEgg, Washday.SpeedySally, Eccentrics.YesNo, Bugs.TwigTony,
        Birds.OliveOwl, Birds.PigeonBoss, Birds.NectarNed, Birds.WoodyWrench, Bugs.FireflyFay,

        Vegetables.ChilliChad, Furnace.BaronBarbecue, Washday.IronIrene, Eccentrics.TaxGoblin, Workshop.AnvilAnna,
        Furnace.LadyLava, Furnace.DragonDot, Beasts.SootySue, Workshop.NutAndBolt, Furnace.MagmaMike,

        Vegetables.BeanstalkBob, Sky.AuntieMatter, Weather.NimbusNora, Weather.KiteKate, Eccentrics.Boots,
        Sky.StarletStella, Sky.CometCarl, Kitchen.MilkyWayne, Sky.SatelliteSam, Sky.SunnySaul,
    ];

    /// <summary>Somebody without a drawing waits in a parcel.</summary>
    public static OddballArt Get(string resource) => s_byResource.GetValueOrDefault(resource, Mystery.Parcel);
}
