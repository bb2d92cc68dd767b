namespace BrakmorTolvin.Art;

/// <summary>How the survivors of one world look. They change a little more in every further world.</summary>
public sealed record People
{
    private static readonly uint[] s_skins = [0xF6C49A, 0xC98A5E, 0xFFD9B8, 0x9A6240];
    private static readonly uint[] s_mutantSkins = [FolkLook.MutantSkin, 0x6FD88A, 0xC0E04A];

    /// <summary>Share of them that has mutated, 0 to 1.</summary>
    public float Mutants { get; init; }

    /// <summary>Decides who has mutated. It is chosen so that each room has both old and new faces.</summary>
    public int Fate { get; init; }

    /// <summary>Share of them that wears a breathing mask, 0 to 1.</summary>
    public float Masks { get; init; }

    /// <summary>What those wear who need no hat for their work.</summary>
    public Hat Hat { get; init; }

    public bool Antennae { get; init; }
    public bool SecondNose { get; init; }
    public bool ExtraArms { get; init; }
    public bool Glow { get; init; }

    /// <param name="hat">The hat for the work, or none.</param>
    /// <param name="seat">The same number gives the same person.</param>
    public FolkLook Member(uint suit, Hat hat, int seat)
    {
        float luck = Scatter.Of(seat * 3 + Fate);
        bool mutant = luck < Mutants;
        bool antennae = mutant && Antennae && hat == Hat.None;
        bool wearsLocalHat = hat == Hat.None && !antennae && Scatter.Of(seat + 17) < .7f;
        return new(suit)
        {
            Skin = mutant ? s_mutantSkins[seat % s_mutantSkins.Length] : s_skins[seat % s_skins.Length],
            Hat = wearsLocalHat ? Hat : hat,
            Mask = luck > 1 - Masks,
            Antennae = antennae,
            SecondNose = mutant && SecondNose,
            ExtraArms = mutant && ExtraArms,
            Glows = mutant && Glow,
        };
    }
}
