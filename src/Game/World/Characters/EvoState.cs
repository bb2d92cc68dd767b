using BrakmorTolvin.Art;

namespace BrakmorTolvin.Game;

/// <summary>What the ends of the world have made of somebody.</summary>
public enum EvoState
{
    Normal,
    GasMask,
    Glow,
    GreenSkin,
    Antenna,
    Nose,
    Arms,
}

internal static class EvoStateExtensions
{
    /// <summary>The same person after the change. From green skin on nobody gets the old colour back.</summary>
    public static FolkLook Evolve(this FolkLook look, EvoState state) => state switch
    {
        EvoState.GasMask => look with { Mask = true },
        EvoState.Glow => look with { Glows = true },
        EvoState.GreenSkin => look with { Skin = FolkLook.MutantSkin },
        EvoState.Antenna => look with { Skin = FolkLook.MutantSkin, Antennae = true, Hat = Hat.None },
        EvoState.Nose => look with { Skin = FolkLook.MutantSkin, SecondNose = true, Mask = false },
        EvoState.Arms => look with { Skin = FolkLook.MutantSkin, ExtraArms = true },
        _ => look,
    };
}
