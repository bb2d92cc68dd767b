using System.Globalization;

namespace BrakmorTolvin.Core;

/// <summary>The order of keys in a compacted journal: the invariant culture's, in which no two keys are equal.</summary>
internal sealed class KeyOrder : IComparer<string>
{
    public static readonly KeyOrder Instance = new();

    public int Compare(string? x, string? y) =>
        CultureInfo.InvariantCulture.CompareInfo.Compare(x, y) is var order and not 0
            ? order
            : string.CompareOrdinal(x, y);
}
