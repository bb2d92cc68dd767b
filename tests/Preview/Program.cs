using System.Diagnostics;
using System.Globalization;
using BrakmorTolvin.Desktop;
using BrakmorTolvin.Engine;
using BrakmorTolvin.Localisation;
using BrakmorTolvin.Preview;
using BrakmorTolvin.Rules;

const string Usage = "dotnet run --project tests/Preview -- SCENE OUT.png [--size 720x1280] [--time 3.3[,4.5 ...]] [--language english[,german ...]]";

CultureInfo.DefaultThreadCurrentCulture = CultureInfo.InvariantCulture;
if (args.Length < 2)
{
    Console.Error.WriteLine(Usage);
    return 2;
}

if (OperatingSystem.IsLinux() && Environment.GetEnvironmentVariable("DISPLAY") is null or "")
{
    using var self = Process.Start("xvfb-run", ["-a", "-s", "-screen 0 4000x4000x24", Environment.ProcessPath!, .. args]);
    self.WaitForExit();
    return self.ExitCode;
}

int[] size = [.. Find("--size", "720x1280").Split('x').Select(int.Parse)];
string[] languages = Find("--language", "").Split(',', StringSplitOptions.RemoveEmptyEntries);
double[] moments = [.. Find("--time", "3.3").Split(',').Select(double.Parse)];

var clock = new StepClock();
Time.Clock = clock;
using var window = new GameWindow(size[0], size[1]);
MainLoop.Start();
Composer.Compose();
TutorialManager.IsGuiding = false;
Scenes.Register("Visuals", VisualsScene.Compose);
Scenes.Register("Text", TextScene.Compose);
Scenes.Register("Gallery", GalleryScene.Compose);
Scenes.Register("Widgets", WidgetsScene.Compose);
Scenes.Register("Grids", GridsScene.Compose);
PopupsScene.Register();
ScreensScene.Register();
OddballScenes.Register();
TutorialsScene.Register();
ConsentScene.Register();
BrakmorScene.Register();
#if DEBUG
DebugMenuScene.Register();
#endif
FilmsScene.Register();
LifeScene.Register();
MomentsScene.Register();
Scenes.Load(args[0]);

var frame = TimeSpan.FromSeconds(1 / 60.0);
double passed = 0;
List<Screenshot> pictures = [];
foreach (double moment in moments)
{
    Run(moment);
    if (languages.Length == 0)
    {
        Take();
    }

    foreach (string language in languages)
    {
        LocalisationManager.Instance.ChangeLanguage(language).Forget();
        Run(passed + .5);
        Take();
        SqueezedTexts.Report(language);
    }
}

File.WriteAllBytes(args[1], pictures.Count == 1 ? pictures[0].ToPng() : FilmRow.Draw(pictures));
return 0;

void Run(double until)
{
    for (; passed < until; passed += frame.TotalSeconds)
    {
        clock.Advance(frame);
        MainLoop.RunFrame();
        MainLoop.EndFrame();

        // Work on other threads, such as loading, goes by the real clock.
        Thread.Sleep(1);
    }
}

void Take()
{
    Atlas.PaintsAtOnce = true;
    Graphics.DrawFrame();
    while (Atlas.Waiting > 0)
    {
        // Something was asked for earlier, and is being painted elsewhere.
        Thread.Sleep(5);
        Graphics.DrawFrame();
    }

    pictures.Add(new Screenshot(size[0], size[1], Graphics.Device.Read(null)));
}

string Find(string option, string otherwise) => Array.IndexOf(args, option) is >= 0 and var index ? args[index + 1] : otherwise;
