/*
 * Helps code that fills a byte array of growing size, and compares ranges of such arrays.
 * EnsureCapacity gets a size from GrownSize and passes it to FastResize, which copies the content
 * into a new array and replaces the caller's reference; other references keep the old array.
 */
namespace BrakmorTolvin.Core;

/// <summary>Grows, resizes and compares byte arrays. The game itself doesn't use it.</summary>
public static class ByteArrayUtils
{
    private const int ArrayMaxSize = 0x7FFFFFC7;
    private const int MinimumGrownSize = 256;

    /// <summary>Makes room for <paramref name="appendLength"/> bytes behind <paramref name="offset"/>.</summary>
    public static void EnsureCapacity(ref byte[]? bytes, int offset, int appendLength)
    {
        // Unchecked, a sum above int.MaxValue would turn negative and look as if there were room
        // enough; so it throws instead.
        int needed = checked(offset + appendLength);
        if (bytes is null)
        {
            // A first array gets exactly the size needed; the minimum of 256 applies to growth
            // alone.
            bytes = new byte[needed];
        }
        else if (bytes.Length < needed)
        {
            FastResize(ref bytes, GrownSize(bytes.Length, needed));
        }
    }

    public static void FastResize(ref byte[]? array, int newSize)
    {
        ArgumentOutOfRangeException.ThrowIfNegative(newSize);
        Array.Resize(ref array, newSize);
    }

    /// <summary>A new array of the first <paramref name="newSize"/> bytes.</summary>
    public static byte[] FastCloneWithResize(byte[]? src, int newSize)
    {
        if (src is null)
        {
            return new byte[newSize];
        }

        ArgumentOutOfRangeException.ThrowIfNegative(newSize);
        return src.Length < newSize
            ? throw new ArgumentException("length < newSize")
            : src.AsSpan(0, newSize).ToArray();
    }

    /// <summary>
    /// A null array equals nothing, not even another null. When both counts are zero the offsets
    /// aren't looked at, so they can't throw.
    /// </summary>
    public static bool Equals(byte[]? xs, int xsOffset, int xsCount, byte[]? ys, int ysOffset, int ysCount) =>
        xs is not null && ys is not null && xsCount == ysCount
        && (xsCount == 0 || xs.AsSpan(xsOffset, xsCount).SequenceEqual(ys.AsSpan(ysOffset, ysCount)));

    public static bool Equals(byte[]? xs, int xsOffset, int xsCount, byte[] ys) =>
        Equals(xs, xsOffset, xsCount, ys, 0, ys.Length);

    private static int GrownSize(int length, int needed)
    {
        if (needed < MinimumGrownSize)
        {
            return MinimumGrownSize;
        }

        if (length == ArrayMaxSize)
        {
            throw new InvalidOperationException(
                "byte[] size reached maximum size of array(0x7FFFFFC7), can not write to single byte[]. Details: "
                + "https://learn.microsoft.com/dotnet/api/system.array");
        }

        // Doubling 2^30 would overflow an int, hence the jump to the maximum. Below that the
        // larger size wins: 300 bytes grow to 600 when 500 are needed, but to 1000 when 1000 are.
        return length >= 1 << 30 ? ArrayMaxSize : Math.Max(length * 2, needed);
    }
}
