namespace BrakmorTolvin.Engine;

/// <summary>Knows which letters have images in the atlas, and when these are out of date.</summary>
public static class GlyphCache
{
    private static readonly List<Glyph> s_glyphs = [];

    /// <summary>Pixels per design unit that letters are painted for. It follows the window once that has come to rest.</summary>
    public static float Scale => Atlas.Scale;

    /// <summary>Rises when all images were dropped: whoever holds one asks for it anew.</summary>
    public static int Version { get; private set; }

    internal static void Note(Glyph glyph) => s_glyphs.Add(glyph);

    /// <summary>Has every text ask for its images anew.</summary>
    internal static void Renew() => Version++;

    /// <summary>Drops the images on one page.</summary>
    internal static void Forget(AtlasPage page)
    {
        foreach (Glyph glyph in s_glyphs)
        {
            glyph.ForgetImages(page);
        }

        Renew();
    }

    internal static void Clear()
    {
        foreach (Glyph glyph in s_glyphs)
        {
            glyph.ForgetImages();
        }

        s_glyphs.Clear();
        Renew();
    }
}
