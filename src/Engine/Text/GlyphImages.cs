namespace BrakmorTolvin.Engine;

/// <summary>One letter painted for one size, at up to four places between two pixels.</summary>
public sealed class GlyphImages
{
    public const int Phases = 4;

    private readonly GlyphImage[] m_images = new GlyphImage[Phases];
    private readonly Glyph m_glyph;

    internal GlyphImages(Glyph glyph, float size, float stroke)
    {
        m_glyph = glyph;
        Size = size;
        Stroke = stroke;
    }

    internal float Size { get; }

    internal float Stroke { get; }

    /// <summary>The image for a pen that stands <paramref name="phase"/> quarters of a pixel right of a whole one.</summary>
    public ref readonly GlyphImage At(int phase)
    {
        ref GlyphImage image = ref m_images[phase];
        if (image.Region is null)
        {
            image = GlyphPainter.Paint(m_glyph.Outline!, Size, Stroke, phase);
        }

        return ref image;
    }

    /// <param name="page">Only the images there; null for all.</param>
    internal void Free(AtlasPage? page)
    {
        foreach (ref GlyphImage image in m_images.AsSpan())
        {
            if (page is null || image.Region?.Page == page)
            {
                Atlas.Free(image.Region);
                image = default;
            }
        }
    }
}

/// <summary>A letter in the atlas. Left and top lead, in pixels, from the pen's whole pixel to the region's corner.</summary>
public readonly record struct GlyphImage(Region Region, int Left, int Top);
