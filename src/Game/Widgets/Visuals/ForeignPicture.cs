using SkiaSharp;

namespace BrakmorTolvin.Game;

/// <summary>Reads picture files that come from outside the game. One that is too large, or is none, gives nothing.</summary>
internal static class ForeignPicture
{
    private const int MostPixels = 2048;

    public static Task<SKImage?> Read(byte[] file) => Task.Run(() => Decode(file));

    /// <summary>Covers the rectangle around a sprite with a picture of any size, or shows none.</summary>
    public static void Spread(Sprite sprite, Picture? picture)
    {
        sprite.Picture = picture;
        if (picture is not null)
        {
            sprite.Object.Scale = sprite.Object.Parent!.Rect!.Size / picture.Bounds.Size;
        }
    }

    private static SKImage? Decode(byte[] file)
    {
        using var codec = SKCodec.Create(new MemoryStream(file));
        return codec is null || codec.Info.Width > MostPixels || codec.Info.Height > MostPixels ? null : SKImage.FromEncodedData(file);
    }
}
