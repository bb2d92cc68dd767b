/*
 * Checks the credits popup with small tables of its own, and the real credits file against the
 * list of packages. Show stores a table as a resource, composes the popup, opens it and returns
 * its controller, and Lines reads back the labels it has made. The resource is shared, so Dispose
 * unloads it before the base class cleans up.
 */
using System.Text.RegularExpressions;
using BrakmorTolvin.UI;

namespace BrakmorTolvin.Game.Tests;

public sealed partial class CreditsTests : ScreenTest
{
    public override void Dispose()
    {
        Resources.Unload<string>("Credits");
        base.Dispose();
    }

    [Fact]
    public void Every_kind_of_line_is_shown_once()
    {
        Credits credits = Show("Text\tType\n\nPeople\tHeader\r\nDoc\\nRummage\tCopyright\nNo type\n\tSpace\nGone\tInvalid\nx\\ny\tEntry\n");
        string[] expected = ["People", "Doc\nRummage", "x\\ny"];
        Assert.Equal(expected, Lines(credits));
        // Loading again must replace the lines, not add them a second time.
        credits.Reload();
        Assert.Equal(expected, Lines(credits));
    }

    [Fact]
    public void Rolls_round_and_round_and_leaves_time_to_read_the_end()
    {
        Credits credits = Show("Text\tType\n" + string.Concat(Enumerable.Repeat("Line\tHeader\n", 60)));
        ScrollView scroll = credits.Get<ScrollView>()!;
        // Position 1 is the top and 0 the end. Starting just above the end, the text first rolls
        // on, still rests at 0 after a second, and is back at the top two seconds later.
        scroll.VerticalNormalizedPosition = .001f;
        float before = scroll.VerticalNormalizedPosition;
        RunFrame(.01);
        Assert.True(scroll.VerticalNormalizedPosition < before);
        RunFrame(1);
        Assert.Equal(0, scroll.VerticalNormalizedPosition, 1e-3f);
        RunFrame(2);
        Assert.Equal(1, scroll.VerticalNormalizedPosition, 1e-3f);
    }

    /// <summary>Whoever adds a package thanks its makers as well.</summary>
    [Fact]
    public void Every_package_is_named()
    {
        string text = File.ReadAllText(Find("assets/Credits.txt"));
        foreach (Match package in PackageName().Matches(File.ReadAllText(Find("Directory.Packages.props"))))
        {
            Assert.Contains(package.Groups[1].Value, text);
        }
    }

    /// <summary>
    /// Captures the package name without the endings of its side packages, so
    /// xunit.runner.visualstudio gives xunit and one mention covers the whole family.
    /// </summary>
    [GeneratedRegex("PackageVersion Include=\"(.+?)(?:\\.NativeAssets.*|\\.runner.*|\\.assert)?\"")]
    private static partial Regex PackageName();

    /// <summary>
    /// Climbs from the folder of the test binaries until the file is found. If no folder has it,
    /// the climb ends in null and Path.Combine throws, which fails the test.
    /// </summary>
    private static string Find(string file)
    {
        string? folder = AppContext.BaseDirectory;
        while (folder is not null && !File.Exists(Path.Combine(folder, file)))
        {
            folder = Path.GetDirectoryName(folder);
        }

        return Path.Combine(folder!, file);
    }

    private static IEnumerable<string> Lines(Credits credits) =>
        credits.Get<ScrollView>()!.Content!.Object.GetAllBelow<Label>().Select(static label => label.Text);

    private Credits Show(string table)
    {
        // The table has to be in place before the popup is composed and opened, as its lines are
        // made from it.
        Resources.Put("Credits", table);
        using (Composition.Begin())
        {
            CreditsLayout.Compose(Layer);
        }

        RunFrame();
        PopupManager.Instance.Get(PopupNames.Credits)!.OpenPopup();
        RunFrame(.5);
        return Layer.GetBelow<Credits>()!;
    }
}
