namespace BrakmorTolvin.Art;

/// <summary>The colours of one world.</summary>
public sealed record WorldPalette
{
    public required uint SkyTop { get; init; }
    public required uint SkyMiddle { get; init; }
    public required uint SkyLow { get; init; }
    public required uint GroundTop { get; init; }
    public required uint GroundDeep { get; init; }

    /// <summary>The board with the world's name.</summary>
    public required uint Sign { get; init; }

    /// <summary>What the floors of its rooms are tinted with.</summary>
    public required uint Floor { get; init; }

    /// <summary>Rims of the rooms' portholes.</summary>
    public required uint Trim { get; init; }
}
