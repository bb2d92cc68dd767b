/*
 * Reads the string tables, the manifest and the list of source files straight from the source
 * tree, found by the path that the compiler recorded for this file, so the tests need that tree
 * where it was built.
 */
using System.Runtime.CompilerServices;

namespace BrakmorTolvin.Localisation.Tests;

/// <summary>The files of texts that come with the game, and the code that asks for them.</summary>
internal static class TextFiles
{
    /// <summary>
    /// Must stay above the properties: static initialisers run from top to bottom, and those below
    /// use this path.
    /// </summary>
    private static readonly string s_root = Path.GetFullPath(Path.Combine(Path.GetDirectoryName(ThisFile())!, "../.."));

    public static LocalisationBaseManifest Manifest { get; } = LocalisationBaseManifest.Parse(ReadFile("BaseLocalisationManifest"));

    public static IReadOnlyList<StringTableEntry> English { get; } = Read("english");

    /// <summary>
    /// A lazy query: each enumeration walks the folders again.
    /// </summary>
    public static IEnumerable<string> Code { get; } = Directory.EnumerateFiles(Path.Combine(s_root, "src"), "*.cs",
        SearchOption.AllDirectories)
        .Where(static path => !path.Contains($"{Path.DirectorySeparatorChar}obj{Path.DirectorySeparatorChar}"));

    public static IReadOnlyList<StringTableEntry> Read(string language) => StringTableData.Parse(ReadFile(language)).Strings;

    private static string ReadFile(string name) => File.ReadAllText(Path.Combine(s_root, "assets", "strings", name + ".txt"));

    private static string ThisFile([CallerFilePath] string path = "") => path;
}
