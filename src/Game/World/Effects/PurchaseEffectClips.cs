/*
 * Defines two animators for purchase effects and the clips they play. RoomPurchaseEffect starts
 * them by the trigger Tap, and the clips answer through events that it listens to by name. Parts
 * are addressed by path, so the names here must match the objects that PurchaseEffects creates.
 */
namespace BrakmorTolvin.Game;

/// <summary>The movements of purchase effects, with the moments at which the panel changes.</summary>
internal static class PurchaseEffectClips
{
    public const string Setup = "setup";
    public const string Tap = "tap";
    public const string UpgradeRarity = "upgrade_rarity";
    public const int SmallStars = 8;
    public const int LargeStars = 14;

    /// <summary>
    /// The layers run side by side. The tap's event at .14 s may trigger the second layer, whose
    /// finish then comes about 1.14 s after the tap. The tap's own finish at .5 s comes earlier and
    /// only clears IsUpgrade; the later one returns the effect to the pool.
    /// </summary>
    public static readonly AnimatorDefinition Upgrade = new(Once(Tap, MakeTap()), Once(UpgradeRarity, MakeUpgradeRarity()));

    /// <summary>
    /// The second layer has nothing but Setup, because Reset plays Setup on both layers.
    /// </summary>
    public static readonly AnimatorDefinition Unlock = new(Once(Tap, MakeUnlock()), new AnimatorLayer([new(Setup)], []));

    private static AnimatorLayer Once(string name, Clip clip) => new(
        [new(Setup), new(name, clip)],
        [new(name, Trigger: name), new(Setup, From: name, AtEnd: true)]);

    private static Clip MakeTap() => new Clip(Tap, .5f)
        .Alpha("Gleam", [(0, 0), (.08f, .9f), (.35f, 0)])
        .Burst("Small", SmallStars, 70, 0, .45f)
        .Event(.14f, "OnUpgradeEvent")
        .Event(.5f, "OnFinishEvent");

    private static Clip MakeUpgradeRarity() => new Clip(UpgradeRarity, 1)
        .Alpha("Flash", [(0, 0), (.22f, 1, Ease.In), (.9f, 0, Ease.Out)])
        .Burst("Large", LargeStars, 330, .2f, .95f)
        .Event(.24f, "OnRarityChangeEvent")
        .Event(1, "OnFinishEvent");

    private static Clip MakeUnlock() => new Clip(Tap, 1)
        .Alpha("Flash", [(0, .9f), (.5f, 0, Ease.Out)])
        .Y("Tape", [(0, 0), (.1f, -12, Ease.Out), (.7f, 260, Ease.In)])
        .Angle("Tape", [(0, 0), (.7f, 9)])
        .Alpha("Tape", [(0, 1), (.4f, 1), (.7f, 0)])
        .Burst("Large", LargeStars, 300, 0, .9f)
        .Event(1, "OnDestroyEvent");

    /// <summary>Stars that fly apart and go out. They are children of the part, named by their numbers.</summary>
    private static Clip Burst(this Clip clip, string part, int count, float reach, float start, float end)
    {
        for (int index = 0; index < count; index++)
        {
            string star = $"{part}/{index}";
            (float sine, float cosine) = MathF.SinCos((index + .5f) * MathF.Tau / count);
            // Odd stars go only .7 of the way, 49 instead of 70, which makes two rings.
            float way = reach * (index % 2 == 0 ? 1 : .7f);
            clip.X(star, [(start, 0), (end, cosine * way, Ease.Out)])
                .Y(star, [(start, 0), (end, sine * way * .5f, Ease.Out)])
                .Scale(star, [(0, 0), (start, 0), (start + .08f, 1.2f), (end, 0, Ease.In)]);
        }

        return clip;
    }
}
