namespace BrakmorTolvin.Engine;

/// <summary>The fonts of the game, which brings all of them along: a text looks and breaks the same on every machine.</summary>
public static class Fonts
{
    private static readonly string? s_folder = FindFolder();
    private static readonly Dictionary<HanStyle, Font> s_fonts = [];
    private static Font? s_main;

    /// <summary>The round, fat letters that everything is written in. Another language may bring another one.</summary>
    public static Font Main => s_main ??= FontFor(Han);

    /// <summary>Chinese, Japanese and Korean texts write some of the same characters in different ways.</summary>
    public static HanStyle Han
    {
        get;
        set
        {
            if (field != value)
            {
                field = value;
                s_main = null;
            }
        }
    }

    /// <summary>The path of a font file, or null when it is nowhere to be found.</summary>
    public static string? FindFile(string name) =>
        s_folder is not null && Path.Combine(s_folder, name) is var file && File.Exists(file) ? file : null;

    private static Font FontFor(HanStyle han)
    {
        if (!s_fonts.TryGetValue(han, out Font? font))
        {
            s_fonts.Add(han, font = Make(han));
        }

        return font;
    }

    private static Font Make(HanStyle han) => new(
        new FontPart("Quicksand-Bold.ttf", Weight: 1, Without: 'π'),
        new FontPart("Inter-SemiBold.otf", Weight: 1, Scale: 0.96f),
        new FontPart("NotoSansHebrew-Bold.ttf"),
        new FontPart("NotoSansArabic-Bold.ttf"),
        new FontPart("Loma-Bold.ttf", Weight: 0.5f),
        new FontPart("NotoSansDevanagari-Bold.ttf"),
        new FontPart("NotoSansCJK-Bold.ttc", Weight: 0.4f, Scale: 0.94f, Index: (int)han),
        new FontPart("DejaVuSans-Bold.ttf", Scale: 0.92f));

    /// <summary>With the published program's other assets. One that was only built finds the fonts where its sources are.</summary>
    private static string? FindFolder()
    {
        for (string? folder = Path.GetDirectoryName(Resources.Folder); folder is not null; folder = Path.GetDirectoryName(folder))
        {
            if (Path.Combine(folder, "assets", "fonts") is { } fonts && Directory.Exists(fonts))
            {
                return fonts;
            }
        }

        return null;
    }
}

/// <summary>The numbers are those of the fonts within the common file.</summary>
public enum HanStyle
{
    Japanese,
    Korean,
    SimplifiedChinese,
    TraditionalChinese,
}
