using SkiaSharp;

namespace BrakmorTolvin.Engine;

/// <summary>A letter of a font, with its measures in shares of the type size and its images in the atlas.</summary>
public sealed class Glyph
{
    private readonly List<GlyphImages> m_images = [];

    /// <param name="outline">In units of <see cref="FontFace.Em"/>, around the start of the baseline.</param>
    /// <param name="weight">How much of a text's thickening this letter takes, from 0 to 1.</param>
    internal Glyph(SKPath? outline, float advance, float weight = 0, float boldness = 0)
    {
        Advance = advance;
        Outline = outline;
        Weight = weight;
        Boldness = boldness;
        if (outline is not null)
        {
            SKRect bounds = outline.Bounds;
            Ink = new Box(bounds.Left, bounds.Top, bounds.Right, bounds.Bottom).Scaled(1 / FontFace.Em);
        }
    }

    public float Advance { get; }

    /// <summary>The drawn part, around the pen's place on the baseline.</summary>
    public Box Ink { get; }

    public bool IsBlank => Outline is null;

    internal SKPath? Outline { get; }

    internal float Weight { get; }

    /// <summary>Width of a stroke that stands in for a bolder cut.</summary>
    internal float Boldness { get; }

    /// <summary>The letter's images for one size in pixels.</summary>
    /// <param name="thickening">Width of a round stroke that fattens the letter, as a share of its size.</param>
    /// <param name="rim">Width in pixels of a border around it, which becomes part of the image.</param>
    public GlyphImages ImagesFor(float size, float thickening, float rim)
    {
        float stroke = size * (thickening * Weight + Boldness) + rim * 2;
        foreach (GlyphImages known in m_images)
        {
            if (known.Size == size && known.Stroke == stroke)
            {
                return known;
            }
        }

        var images = new GlyphImages(this, size, stroke);
        if (m_images.Count == 0)
        {
            GlyphCache.Note(this);
        }

        m_images.Add(images);
        return images;
    }

    internal void ForgetImages()
    {
        ForgetImages(null);
        m_images.Clear();
    }

    /// <param name="page">Only the images there; null for all.</param>
    internal void ForgetImages(AtlasPage? page)
    {
        foreach (GlyphImages images in m_images)
        {
            images.Free(page);
        }
    }
}
