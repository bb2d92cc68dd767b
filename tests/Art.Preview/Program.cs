/*
 * Writes film strips and sheets as PNG files into a folder and prints what each sheet cost. The
 * culture is made invariant first, so that numbers in the arguments read alike on any machine.
 * "icon" writes the icon files and ends there; otherwise matching films come first, then matching
 * sheets. A sheet is composed, baked by a Stage of its own, drawn and saved.
 */
using System.Diagnostics;
using System.Globalization;
using BrakmorTolvin.Art;
using BrakmorTolvin.Engine;
using BrakmorTolvin.Preview;
using SkiaSharp;

// Arguments: name of a sheet, "all" or "icon" (src/Desktop/Icon has what that makes), output folder, scale, seconds.
CultureInfo.DefaultThreadCurrentCulture = CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
string wanted = args.ElementAtOrDefault(0) ?? "all";
Lettering.Typeface = SKTypeface.FromFile(Fonts.FindFile("Quicksand-Bold.ttf"));
string folder = args.ElementAtOrDefault(1) ?? "out";
float scale = float.Parse(args.ElementAtOrDefault(2) ?? "1");
double time = double.Parse(args.ElementAtOrDefault(3) ?? "3.35");
Directory.CreateDirectory(folder);
if (wanted == "icon")
{
    IconFiles.Write(folder);
    return;
}

// "films" draws the film strips without any sheets, while "all" draws both.
foreach ((string? name, FilmStrips.Film? film) in FilmStrips.All.Where(entry => wanted == entry.Key || wanted is "all" or "films"))
{
    using SKImage strip = FilmStrips.Draw(name, film);
    Save(strip, name);
}

foreach ((string? name, Func<Joint>? compose) in Sheets.All)
{
    if (wanted != "all" && wanted != name)
    {
        continue;
    }
    // A new stage per sheet keeps the figures printed below to this sheet.
    var stage = new Stage(scale, time);
    Joint root = compose();
    var watch = Stopwatch.StartNew();
    // Drawing looks up baked images by name, so baking must come first.
    stage.Bake(root);
    double baking = watch.Elapsed.TotalMilliseconds;

    float width = name.EndsWith(WorldSheets.WideSuffix) ? WorldSheets.WideWidth : Theme.Page.Width;
    using var page = SKSurface.Create(new SKImageInfo((int)(width * scale), (int)(Theme.Page.Height * scale)));
    page.Canvas.Clear(Colours.Skia(Theme.Plum));
    page.Canvas.Scale(scale);
    stage.Draw(page.Canvas, root);
    using SKImage image = page.Snapshot();
    Save(image, name);

    Console.WriteLine($"{name}: {Count(root)} pieces of {stage.PictureCount} pictures, {stage.Pixels / 1e6:0.0} megapixels, baked in {baking:0} ms");
    Console.WriteLine("  slowest: " + string.Join(", ", stage.Slowest.Take(8).Select(slow => $"{slow.Name} {slow.Milliseconds:0}")));
    Console.WriteLine("  paint at the edge: " + string.Join(", ", stage.Cut));
}

// Counts placements, not drawings: a picture placed five times adds five, a bare group nothing.
static int Count(Joint joint) => joint.Children.Sum(Count) + (joint.Picture is null ? 0 : 1);

void Save(SKImage image, string name)
{
    using SKData png = image.Encode(SKEncodedImageFormat.Png, 90);
    File.WriteAllBytes(Path.Combine(folder, name + ".png"), png.ToArray());
}
