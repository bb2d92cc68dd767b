/*
 * Fills a mesh with the quads of one text, back to front: the dropped border, the plain border,
 * the letters and then the pictures. Paint stores its arguments in static fields that the other
 * methods read, so one call has to finish before the next begins. Each letter goes through
 * PaintCrisp when the text stands upright at the glyph cache's scale, and through PaintTurned
 * otherwise.
 */
using System.Numerics;
using BrakmorTolvin.Engine;

namespace BrakmorTolvin.UI;

/// <summary>Turns a laid-out text into quads: first the border of all letters, then the letters themselves.</summary>
internal static class TextPainter
{
    private static SubmeshVertexHelper s_mesh = null!;
    private static Matrix3x2 s_world;
    private static Vector4 s_tint;
    /// <summary>
    /// Limits the letters only; PaintImages goes through the text's whole list of pictures.
    /// </summary>
    private static Range s_letters;
    private static bool s_isCrisp;

    /// <summary>False when a picture is still being painted: then the text has to be drawn anew in the next frame.</summary>
    public static bool Paint(SubmeshVertexHelper mesh, SmartTextGenerator text, in LetterLook look, in Matrix3x2 world, in Vector4 tint,
        Range letters)
    {
        (s_mesh, s_world, s_tint, s_letters) = (mesh, world, tint, letters);
        float scale = GlyphCache.Scale;
        // Glyph images are made for GlyphCache.Scale, so they match the pixels one to one only
        // without rotation or skew and at that same scale.
        s_isCrisp = world.M12 == 0 && world.M21 == 0 && MathF.Abs(world.M11 - scale) < 0.001f && MathF.Abs(world.M22 - scale) < 0.001f;
        mesh.Clear();
        if (look.RimWidth > 0)
        {
            if (look.Drop > 0)
            {
                PaintLetters(text, look, look.RimWidth, look.Drop);
            }

            PaintLetters(text, look, look.RimWidth, 0);
        }

        PaintLetters(text, look, 0, 0);
        return PaintImages(text);
    }

    private static void PaintLetters(SmartTextGenerator text, in LetterLook look, float rim, float drop)
    {
        float scale = GlyphCache.Scale;
        Colour colour = default;
        uint packed = 0;
        foreach (ref readonly SmartTextGenerator.PlacedGlyph letter in text.Glyphs.Used[s_letters])
        {
            // Both alphas run to 255, so dividing by 255 twice gives a share from 0 to 1: a full
            // rim around a letter with alpha 128 gets about 0.5. The border thus fades with its
            // letter.
            Colour wanted = rim > 0 ? look.Rim.WithAlpha(look.Rim.Alpha * letter.Color.Alpha / (255f * 255f)) : letter.Color;
            // Neighbouring letters often share a colour, so it is packed again only when it
            // changes.
            if (wanted != colour)
            {
                colour = wanted;
                packed = DrawVertex.Pack(colour, s_tint);
            }

            GlyphImages images = letter.Glyph.ImagesFor(letter.Size * scale, look.Thickening, rim * scale);
            if (s_isCrisp)
            {
                PaintCrisp(images, Vector2.Transform(letter.Pen, s_world) + new Vector2(0, MathF.Round(drop * scale)), packed,
                    letter.CharIndex);
            }
            else
            {
                PaintTurned(images, letter.Pen + new Vector2(0, drop), packed, letter.CharIndex);
            }
        }
    }

    /// <summary>Texels meet pixels, so the letter stands at a whole pixel and its image makes up for the rest.</summary>
    private static void PaintCrisp(GlyphImages images, Vector2 pen, uint colour, int charIndex)
    {
        // Counts quarter pixels: 10.3 gives 41, which is pixel 10 and image 1. The mask and the
        // shift also work left of zero, where -1 gives pixel -1 and image 3. The shift by 2 fits
        // only four phases.
        int quarters = (int)MathF.Round(pen.X * GlyphImages.Phases);
        ref readonly GlyphImage image = ref images.At(quarters & (GlyphImages.Phases - 1));
        float left = (quarters >> 2) + image.Left;
        // There are no phases for the height, so the baseline goes to the nearest whole pixel.
        float top = MathF.Round(pen.Y) + image.Top;
        s_mesh.AddVertexQuad(image.Region, new Box(left, top, left + image.Region.Width, top + image.Region.Height), colour, charIndex);
    }

    private static void PaintTurned(GlyphImages images, Vector2 pen, uint colour, int charIndex)
    {
        ref readonly GlyphImage image = ref images.At(0);
        var box = new Box(image.Left, image.Top, image.Left + image.Region.Width, image.Top + image.Region.Height);
        // The image is measured in pixels, so it is first scaled back to design units and set at
        // the pen; the world matrix then brings the corners to the window.
        s_mesh.AddVertexQuad(image.Region, box.Scaled(1 / GlyphCache.Scale).Moved(pen), s_world, colour, charIndex);
    }

    private static bool PaintImages(SmartTextGenerator text)
    {
        bool isComplete = true;
        for (int index = 0; index < text.Images.Count; index++)
        {
            SmartTextGenerator.ImageRect image = text.Images[index];
            if (!image.Image.TryGetRegion(out Region? region, out Box area))
            {
                // The other pictures are still painted, and the result tells the caller to try
                // again.
                isComplete = false;
                continue;
            }

            // The painted area has whole texels, so it is a little larger than the picture's bounds.
            Box bounds = image.Image.Bounds;
            // The width alone sets the scale, which keeps the picture's proportions. With bounds
            // 40 wide in a box of 20 it is 0.5, so an area that begins 1 before the bounds begins
            // 0.5 before the box.
            float scale = image.Box.Width / bounds.Width;
            Box box = area.Moved(new Vector2(-bounds.Left, -bounds.Top)).Scaled(scale).Moved(new Vector2(image.Box.Left, image.Box.Top));
            s_mesh.AddVertexQuad(region, box, s_world, DrawVertex.Pack(image.InheritColour ? image.ImageColour : Colour.White, s_tint),
                image.CharIndex);
        }

        return isComplete;
    }
}
