/*
 * Paints the raccoon icon at several sizes, encodes each as PNG and packs the results into one
 * icon file for each system. The Windows file needs a directory with offsets before its pictures,
 * while the macOS file is a block made of blocks.
 */
using System.Buffers.Binary;
using BrakmorTolvin.Art;
using BrakmorTolvin.Engine;
using SkiaSharp;

namespace BrakmorTolvin.Preview;

/// <summary>Draws the program's icon into the files that Windows and macOS want.</summary>
internal static class IconFiles
{
    /// <summary>What macOS calls the sizes that it knows.</summary>
    private static readonly (string Name, int Size)[] s_appleSizes =
        [("icp4", 16), ("icp5", 32), ("ic07", 128), ("ic08", 256), ("ic09", 512)];

    /// <summary>
    /// Sizes are written as single bytes, so 256 is the largest that the directory can express.
    /// </summary>
    private static readonly int[] s_windowsSizes = [16, 20, 24, 32, 40, 48, 64, 256];

    /// <summary>
    /// The folder must exist already; files of the same name in it are overwritten.
    /// </summary>
    public static void Write(string folder)
    {
        File.WriteAllBytes(Path.Combine(folder, "BrakmorTolvin.ico"), MakeIco());
        File.WriteAllBytes(Path.Combine(folder, "BrakmorTolvin.icns"), MakeIcns());
    }

    /// <summary>A list of where each picture lies, then the pictures.</summary>
    private static byte[] MakeIco()
    {
        byte[][] pictures = [.. s_windowsSizes.Select(Draw)];
        using var stream = new MemoryStream();
        using var file = new BinaryWriter(stream);
        file.Write([0, 0, 1, 0, (byte)pictures.Length, 0]);
        // Pictures begin after the header of 6 bytes and 16 bytes for each entry: with eight
        // pictures, at 134.
        int start = 6 + 16 * pictures.Length;
        foreach ((int size, byte[] picture) in s_windowsSizes.Zip(pictures))
        {
            // 256 is written as 0; one plane of 32 bits.
            file.Write([(byte)size, (byte)size, 0, 0, 1, 0, 32, 0]);
            // BinaryWriter puts the low byte first, as the ICO format expects.
            file.Write(picture.Length);
            file.Write(start);
            start += picture.Length;
        }

        // Must keep the order of the directory, since the offsets were summed in that order.
        Array.ForEach(pictures, file.Write);
        return stream.ToArray();
    }

    private static byte[] MakeIcns()
    {
        byte[] content = [.. s_appleSizes.SelectMany(static entry => MakeBlock(entry.Name, Draw(entry.Size)))];
        return MakeBlock("icns", content);
    }

    private static byte[] MakeBlock(string name, byte[] content)
    {
        byte[] length = new byte[4];
        // The length counts the name and itself, so 100 bytes of content give 108. It is written
        // high byte first, and the 8 holds for names of four letters.
        BinaryPrimitives.WriteInt32BigEndian(length, content.Length + 8);
        return [.. name.Select(static letter => (byte)letter), .. length, .. content];
    }

    private static byte[] Draw(int size)
    {
        using var surface = SKSurface.Create(new SKImageInfo(size, size));
        Raccoon.Icon.PaintInto(surface.Canvas, size);
        using SKImage image = surface.Snapshot();
        using SKData png = image.Encode(SKEncodedImageFormat.Png, 100);
        return png.ToArray();
    }
}
