/*
 * Collects named films and draws one as a contact sheet of its moments. A film holds a function
 * that composes the figure, so nothing is composed until Draw runs. Draw then bakes the figure
 * once into a stage, prints what that cost, and paints the same root for each moment with its
 * start shifted back. The moments are tuned to the times set in the sheets' ComposeFilm methods
 * and in the endings, so the two must change together.
 */
using BrakmorTolvin.Art;
using BrakmorTolvin.Engine;
using SkiaSharp;

namespace BrakmorTolvin.Preview;

/// <summary>Shows what happens in time: eight moments of a figure in two rows.</summary>
public static class FilmStrips
{
    private const int Columns = 4;
    private const float Gap = 8;

    /// <summary>
    /// Area is in the figure's own units, and Scale turns them into pixels.
    /// </summary>
    public sealed record Film(Func<Joint> Compose, double[] Moments, Box Area, float Scale);

    /// <summary>
    /// Built once from the three properties below. ToDictionary throws on a repeated key, so names
    /// must differ across endings, incidents and critters.
    /// </summary>
    public static IReadOnlyDictionary<string, Film> All { get; } = EndingFilms.Concat(IncidentFilms).Concat(CritterFilms).ToDictionary();

    /// <summary>
    /// IncidentSheets.ComposeFilm puts the blow at 2 and the end at 3, so 2.05 and 3.15 show the
    /// moments just after each.
    /// </summary>
    private static IEnumerable<KeyValuePair<string, Film>> IncidentFilms =>
        Incidents.All.Select(incident => KeyValuePair.Create($"film.{incident.Name}", new Film(
        () => IncidentSheets.ComposeFilm(incident), [.1, .4, 1.5, 2.05, 2.2, 3.15, 3.35, 3.9], new(0, 0, 690, 280), .6f)));

    private static IEnumerable<KeyValuePair<string, Film>> CritterFilms =>
    [
        .. Critters.All.Concat(Critters.Visitors).Select(critter => KeyValuePair.Create($"film.{critter.Name}", new Film(
            () => CritterSheets.ComposeFilm(critter), [.2, .4, 1.06, 2.06, 2.2, 2.4, 2.6, 2.8], new(0, 0, 300, 250), 1))),
        KeyValuePair.Create("film.drone", new Film(
            () => new(null, new Stance(180, 180), new VideoDrone().Exploding()), [.05, .15, .3, .5, .7, 1, 1.3, 1.6], new(0, 0, 360, 360),
                .8f)),
    ];

    /// <summary>
    /// The wide film starts one page further left and is two pages wide. Half the scale keeps its
    /// frames as wide as the normal ones: 2 * .25 = .5.
    /// </summary>
    private static IEnumerable<KeyValuePair<string, Film>> EndingFilms => Endings.All.SelectMany(ending => new[]
    {
        KeyValuePair.Create($"film.{ending.Name}",
            new Film(() => ending.Figure(), MomentsOf(ending), new(0, 0, Theme.Page.Width, Theme.Page.Height), .5f)),
        KeyValuePair.Create($"film.{ending.Name}{WorldSheets.WideSuffix}", new Film(
            () => ending.Figure(1), MomentsOf(ending), new(-Theme.Page.Width, 0, Theme.Page.Width * 2, Theme.Page.Height), .25f)),
    });

    private static double[] MomentsOf(Ending ending) =>
        [ending.Alarm - .5, ending.Alarm + .8, ending.Impact - 1.2, ending.Impact - .3, ending.Impact + .02, ending.Impact + .55,
            ending.Impact + 1.4, ending.Silence + .5];

    public static SKImage Draw(string name, Film film)
    {
        Joint root = film.Compose();
        var stage = new Stage(film.Scale, 0);
        stage.Bake(root);
        // Pixels cover an area, so the scale is divided out twice: at .5, one megapixel counts as
        // four.
        Console.WriteLine($"{name}: {Count(root)} pieces of {stage.PictureCount} pictures, {stage.Pixels / film.Scale / film.Scale / 1e6:0.0} megapixels");
        Console.WriteLine("  paint at the edge: " + string.Join(", ", stage.Cut));
        float width = film.Area.Width * film.Scale + Gap;
        float height = film.Area.Height * film.Scale + Gap;
        // Rounds up, so eight moments need two rows and nine need three.
        int rows = (film.Moments.Length + Columns - 1) / Columns;
        using var page = SKSurface.Create(new SKImageInfo((int)(width * Columns), (int)(height * rows)));
        page.Canvas.Clear(Colours.Skia(Theme.Plum));
        for (int i = 0; i < film.Moments.Length; i++)
        {
            page.Canvas.Save();
            page.Canvas.Translate(i % Columns * width, i / Columns * height);
            // The clip is set before the shift by the area's corner, so it spans the frame from
            // its own zero. Save and Restore keep one frame's transforms out of the next.
            page.Canvas.Scale(film.Scale);
            page.Canvas.ClipRect(new SKRect(0, 0, film.Area.Width, film.Area.Height));
            page.Canvas.Translate(-film.Area.Left, -film.Area.Top);
            // A negative start moves the figure's beginning into the past, so it appears as it is
            // at that moment.
            stage.Draw(page.Canvas, root.StartingAt(-film.Moments[i]));
            page.Canvas.Restore();
        }
        return page.Snapshot();
    }

    private static int Count(Joint joint) => joint.Children.Sum(Count) + 1;
}
