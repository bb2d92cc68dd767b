using System.Numerics;
using BrakmorTolvin.Engine;

namespace BrakmorTolvin.UI;

/// <summary>
/// Where one soft mask lies and which part of a texture it shows. Four-vectors hold left, top, right and bottom, in the mask's own
/// coordinates or in shares of the texture.
/// </summary>
internal sealed class SingleMaskParameters
{
    /// <summary>Both axes together tell a piece of a sliced picture by four bits.</summary>
    public const int MAX_VARIANTS = 16;

    public Vector4 MaskRect { get; private set; }

    /// <summary>Within the borders.</summary>
    public Vector4 MaskBorder { get; private set; }

    public Vector4 MaskRectUV { get; private set; }

    public Vector4 MaskBorderUV { get; private set; }

    /// <summary>How often the middle of a tiled picture is repeated.</summary>
    public Vector2 TileRepeat { get; private set; }

    /// <summary>From window pixels to the mask's coordinates.</summary>
    public Matrix3x2 WorldToMask { get; private set; }

    public Texture? ActiveTexture { get; private set; }

    public SoftMask.BorderMode Mode { get; private set; }

    public bool IsInverted { get; private set; }

    /// <summary>For each piece the part of the texture, the place with its size, and the repetitions.</summary>
    public Vector4[] Uu1Uu2 { get; } = new Vector4[MAX_VARIANTS];

    public Vector4[] Aa1W { get; } = new Vector4[MAX_VARIANTS];

    public Vector4[] Repeat { get; } = new Vector4[MAX_VARIANTS];

    public void Calculate(SoftMask mask)
    {
        CanvasRect? rect = mask.MaskTransform;
        WorldToMask = rect is not null && Matrix3x2.Invert(rect.Object.World, out Matrix3x2 inverse) ? inverse : default;
        Box box = rect?.Box ?? default;
        IsInverted = mask.InvertMask;
        Mode = SoftMask.BorderMode.Simple;
        MaskRect = ToVector(box);
        if (mask.Texture is not null)
        {
            (ActiveTexture, MaskRectUV) = (mask.Texture, ToVector(mask.TextureUVRect));
        }
        else if (mask.Sprite is { } sprite && sprite.TryGetRegion(out Region? region, out Box painted))
        {
            CalculateSpriteBased(mask, sprite, region, painted, box);
        }
        else if (SolidBox.TryFind(out Region? white, out Box uv))
        {
            (ActiveTexture, MaskRectUV) = (white.Texture, ToVector(uv));
        }
    }

    private void CalculateSpriteBased(SoftMask mask, Picture sprite, Region region, Box painted, Box box)
    {
        // What is painted has whole texels and so is a little larger than the picture.
        Box bounds = sprite.Bounds;
        ActiveTexture = region.Texture;
        Box uv = Share(bounds);
        MaskRectUV = ToVector(uv);
        Mode = mask.SpriteBorderMode;
        if (Mode == SoftMask.BorderMode.Simple)
        {
            MaskRect = ToVector(mask.PreserveAspect ? FitInto(box, bounds.Size) : box);
            return;
        }

        Box border = mask.SpriteBorder;
        float across = Shrink(box.Width, border.Left + border.Right);
        float down = Shrink(box.Height, border.Top + border.Bottom);
        Box middle = new(box.Left + border.Left * across, box.Top + border.Top * down,
            box.Right - border.Right * across, box.Bottom - border.Bottom * down);
        Box ownMiddle = new(bounds.Left + border.Left, bounds.Top + border.Top, bounds.Right - border.Right, bounds.Bottom - border.Bottom);
        MaskBorder = ToVector(middle);
        MaskBorderUV = ToVector(Share(ownMiddle));
        TileRepeat = middle.Size / Vector2.Max(ownMiddle.Size, Vector2.One);
        CalculateSlicedAndTiledBorders();

        Box Share(in Box part) => region.Uv.Part(new Box(
            (part.Left - painted.Left) / painted.Width, (part.Top - painted.Top) / painted.Height,
            (part.Right - painted.Left) / painted.Width, (part.Bottom - painted.Top) / painted.Height));

        static float Shrink(float room, float wanted) => wanted > room && wanted > 0 ? room / wanted : 1;
    }

    /// <summary>For each axis two bits tell whether a place is past the first and past the second border.</summary>
    private void CalculateSlicedAndTiledBorders()
    {
        bool isTiled = Mode == SoftMask.BorderMode.Tiled;
        for (int index = 0; index < MAX_VARIANTS; index++)
        {
            (float startX, float endX, float fromX, float toX) = Piece(index & 1, index >> 2 & 1, MaskRect.X, MaskBorder.X, MaskBorder.Z,
                MaskRect.Z, MaskRectUV.X, MaskBorderUV.X, MaskBorderUV.Z, MaskRectUV.Z);
            (float startY, float endY, float fromY, float toY) = Piece(index >> 1 & 1, index >> 3, MaskRect.Y, MaskBorder.Y, MaskBorder.W,
                MaskRect.W, MaskRectUV.Y, MaskBorderUV.Y, MaskBorderUV.W, MaskRectUV.W);
            var size = new Vector2(endX - startX, endY - startY);
            Uu1Uu2[index] = new Vector4(fromX, fromY, toX, toY);
            Aa1W[index] = new Vector4(startX, startY, size.X == 0 ? 1 : size.X, size.Y == 0 ? 1 : size.Y);
            bool isMiddleX = (index & 5) == 1;
            bool isMiddleY = (index & 10) == 2;
            Repeat[index] = new Vector4(isTiled && isMiddleX ? TileRepeat.X : 0, isTiled && isMiddleY ? TileRepeat.Y : 0, 0, 0);
        }
    }

    private static (float Start, float End, float From, float To) Piece(int isPastFirst, int isPastSecond,
        float start, float first, float second, float end, float uvStart, float uvFirst, float uvSecond, float uvEnd) =>
        (isPastFirst, isPastSecond) switch
        {
            (0, 0) => (start, first, uvStart, uvFirst),
            (1, 0) => (first, second, uvFirst, uvSecond),
            (1, 1) => (second, end, uvSecond, uvEnd),
            _ => default,
        };

    private static Box FitInto(in Box box, Vector2 size)
    {
        size *= MathF.Min(box.Width / size.X, box.Height / size.Y);
        return Box.Of(box.Centre - size / 2, size);
    }

    private static Vector4 ToVector(in Box box) => new(box.Left, box.Top, box.Right, box.Bottom);
}
