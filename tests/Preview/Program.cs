/*
 * Draws a scene into a PNG from the command line. With fewer than two arguments it prints the
 * usage and the scene names and returns 2. Otherwise it opens one window, makes a Showing for each
 * language, takes a picture at each moment, and writes a single picture as it is or several joined
 * by FilmRow.
 */
using System.Diagnostics;
using System.Globalization;
using BrakmorTolvin.Desktop;
using BrakmorTolvin.Game;
using BrakmorTolvin.Localisation;
using BrakmorTolvin.Preview;

const string Usage = """
    dotnet run --project tests/Preview -- SCENE OUT.png [--size 720x1280] [--time 3.3[,4.5 ...]] [--language english[,german ...]|all]

    Scenes:
    """;

// Makes "3.3" parse with a point whatever the system's language is.
CultureInfo.DefaultThreadCurrentCulture = CultureInfo.InvariantCulture;
if (args.Length < 2)
{
    PreviewScenes.Register();
    Console.Error.WriteLine(Usage + " " + string.Join(", ", Scenes.Names.Append(GameScenes.Bootstrap).Order(StringComparer.Ordinal)));
    return 2;
}

if (OperatingSystem.IsLinux() && Environment.GetEnvironmentVariable("DISPLAY") is null or "")
{
    // Without a display the program starts itself again under a virtual one with the same
    // arguments. The inner run finds DISPLAY set and goes on past this block.
    using var self = Process.Start("xvfb-run", ["-a", "-s", "-screen 0 4000x4000x24", Environment.ProcessPath!, .. args]);
    self.WaitForExit();
    return self.ExitCode;
}

int[] size = [.. Find("--size", "720x1280").Split('x').Select(int.Parse)];
double[] moments = [.. Find("--time", "3.3").Split(',').Select(double.Parse)];
using var window = new GameWindow(size[0], size[1]);
string chosen = Find("--language", "english");
List<Screenshot> pictures = [];
foreach (string language in chosen == "all" ? LocalisationManager.ValidLanguageDetails.Keys : chosen.Split(','))
{
    using var showing = new Showing(args[0], language);
    foreach (double moment in moments)
    {
        showing.Run(moment);
        pictures.Add(showing.TakePicture());
        SqueezedTexts.Report(language);
    }
}

File.WriteAllBytes(args[1], pictures.Count == 1 ? pictures[0].ToPng() : FilmRow.Draw(pictures));
return 0;

// Gives the argument after the option, or the fallback when the option is absent. An option must
// be followed by its value, as the index would otherwise run past the end.
string Find(string option, string otherwise) => Array.IndexOf(args, option) is >= 0 and var index ? args[index + 1] : otherwise;
