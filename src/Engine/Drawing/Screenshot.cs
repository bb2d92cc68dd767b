/*
 * Reads the finished frame back from the graphics device and cuts, turns, encodes or shows it.
 * Crop and Turn leave their source as it is and return a new screenshot, so they can be chained
 * before ToPng, ToJpeg or ToPicture. All of them count on four bytes per pixel and no gaps between
 * rows.
 */
using System.Runtime.InteropServices;
using SkiaSharp;

namespace BrakmorTolvin.Engine;

/// <summary>What the window shows, as RGBA rows from the top.</summary>
public sealed record Screenshot(int Width, int Height, byte[] Pixels)
{
    /// <summary>Takes the picture of the running frame once it is finished.</summary>
    public static async Task<Screenshot> Take()
    {
        await Wait.EndOfFrame();
        return new Screenshot((int)Screen.Size.X, (int)Screen.Size.Y, Graphics.Device.Read(null));
    }

    public Screenshot Crop(in Box box)
    {
        // What lies outside the image is cut off first, so the row copies below stay within
        // Pixels.
        Box inside = box.Rounded().Intersect(new Box(0, 0, Width, Height));
        if (inside.IsEmpty)
        {
            return new Screenshot(0, 0, []);
        }

        int width = (int)inside.Width;
        int height = (int)inside.Height;
        byte[] pixels = new byte[width * height * 4];
        for (int y = 0; y < height; y++)
        {
            // In an image 10 wide, a crop from left 2 and top 3 starts at byte (3 * 10 + 2) * 4 =
            // 128.
            Pixels.AsSpan((((int)inside.Top + y) * Width + (int)inside.Left) * 4, width * 4).CopyTo(pixels.AsSpan(y * width * 4));
        }

        return new Screenshot(width, height, pixels);
    }

    /// <summary>The same, turned by a quarter against the clock.</summary>
    public Screenshot Turn()
    {
        byte[] pixels = new byte[Pixels.Length];
        ReadOnlySpan<int> from = MemoryMarshal.Cast<byte, int>(Pixels);
        Span<int> to = MemoryMarshal.Cast<byte, int>(pixels.AsSpan());
        for (int row = 0; row < Width; row++)
        {
            for (int column = 0; column < Height; column++)
            {
                // The right column becomes the top row: of an image 3 wide and 2 high, the first
                // new row takes pixels 2 and 5.
                to[row * Height + column] = from[column * Width + Width - 1 - row];
            }
        }

        return new Screenshot(Height, Width, pixels);
    }

    /// <summary>The same to be shown in a scene, as wide as wanted.</summary>
    /// <param name="name">Another one for each screenshot.</param>
    public Picture ToPicture(string name, float width) => new(name, new Box(0, 0, width, width * Height / Math.Max(Width, 1)), canvas =>
    {
        // Runs only when the picture is painted, so Pixels must not change before then.
        using var image = SKImage.FromPixelCopy(new SKImageInfo(Width, Height, SKColorType.Rgba8888, SKAlphaType.Opaque), Pixels);
        var area = new SKRect(0, 0, width, width * Height / Math.Max(Width, 1));
        canvas.DrawImage(image, area, new SKSamplingOptions(SKCubicResampler.Mitchell));
    })
    { Page = name };

    public byte[] ToPng() => Encode(SKEncodedImageFormat.Png, 100);

    public byte[] ToJpeg(int quality = 90) => Encode(SKEncodedImageFormat.Jpeg, quality);

    private byte[] Encode(SKEncodedImageFormat format, int quality)
    {
        using var image = SKImage.FromPixelCopy(new SKImageInfo(Width, Height, SKColorType.Rgba8888, SKAlphaType.Opaque), Pixels);
        using SKData data = image.Encode(format, quality);
        return data.ToArray();
    }
}
