namespace BrakmorTolvin.Art;

/// <summary>Irregularity that is the same in every run: the n-th stone always lies in the same place.</summary>
public static class Scatter
{
    /// <summary>A fixed number from 0 to 1 for each index.</summary>
    public static float Of(int index)
    {
        uint hash = (uint)index * 2654435761u;
        hash ^= hash >> 15;
        hash *= 2246822519u;
        hash ^= hash >> 13;
        return (hash & 0xFFFF) / 65535f;
    }

    public static float Between(int index, float from, float to) => from + Of(index) * (to - from);
}
