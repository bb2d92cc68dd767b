namespace BrakmorTolvin.Engine;

/// <summary>
/// The fonts of the game and where their files lie: first in the folder "fonts" beside the program, then among those of the system.
/// </summary>
public static class Fonts
{
    private static readonly EnumerationOptions s_everywhere = new() { RecurseSubdirectories = true, IgnoreInaccessible = true };
    private static readonly Dictionary<HanStyle, Font> s_fonts = [];
    private static readonly Dictionary<string, string?> s_files = new(StringComparer.OrdinalIgnoreCase);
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
    public static string? FindFile(string name)
    {
        if (!s_files.TryGetValue(name, out string? path))
        {
            s_files.Add(name, path = Folders().Select(folder => Search(folder, name)).FirstOrDefault(static found => found is not null));
        }

        return path;
    }

    private static Font FontFor(HanStyle han)
    {
        if (!s_fonts.TryGetValue(han, out Font? font))
        {
            s_fonts.Add(han, font = Make(han));
        }

        return font;
    }

    // Desktop.csproj copies these files beside the published program, and tools/setup installs their packages.
    private static Font Make(HanStyle han) => new(
        new FontPart("Quicksand-Bold.ttf", Weight: 1, Without: 'π'),
        new FontPart("Inter-SemiBold.otf", Weight: 1, Scale: 0.96f),
        new FontPart("NotoSansHebrew-Bold.ttf"),
        new FontPart("NotoSansArabic-Bold.ttf"),
        new FontPart("Loma-Bold.ttf", Weight: 0.5f),
        new FontPart("NotoSansDevanagari-Bold.ttf"),
        new FontPart("NotoSansCJK-Bold.ttc", Weight: 0.4f, Scale: 0.94f, Index: (int)han),
        new FontPart("DejaVuSans-Bold.ttf", Scale: 0.92f));

    private static IEnumerable<string> Folders()
    {
        yield return Path.Combine(AppContext.BaseDirectory, "fonts");
        yield return Environment.GetFolderPath(Environment.SpecialFolder.Fonts);
        yield return Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData), "fonts");
        yield return "/usr/share/fonts";
        yield return "/usr/local/share/fonts";
        yield return "/Library/Fonts";
    }

    private static string? Search(string folder, string name) =>
        Directory.Exists(folder) ? Directory.EnumerateFiles(folder, name, s_everywhere).FirstOrDefault() : null;
}

/// <summary>The numbers are those of the fonts within the common file.</summary>
public enum HanStyle
{
    Japanese,
    Korean,
    SimplifiedChinese,
    TraditionalChinese,
}
