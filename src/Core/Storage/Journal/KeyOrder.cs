using System.Globalization;

namespace BrakmorTolvin.Core;

/// <summary>The order of keys in a compacted journal: the invariant culture's, but no two keys are equal.</summary>
internal static class KeyOrder
{
    public static int Compare(string x, string y) =>
        CultureInfo.InvariantCulture.CompareInfo.Compare(x, y) is var order and not 0
            ? order
            : string.CompareOrdinal(x, y);
}
