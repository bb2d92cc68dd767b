namespace BrakmorTolvin.Art;

/// <summary>The drawings of all oddballs.</summary>
public static class Oddballs
{
    private static readonly Dictionary<string, OddballArt> s_byResource;

    static Oddballs() => s_byResource = All.ToDictionary(art => art.Resource);

    /// <summary>In the order of the game's table.</summary>
    public static IReadOnlyList<OddballArt> All { get; } =
    [
    ];

    /// <summary>Somebody without a drawing waits in a parcel.</summary>
    public static OddballArt Get(string resource) => s_byResource.GetValueOrDefault(resource, Mystery.Parcel);
}
