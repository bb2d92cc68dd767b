/*
 * Guards the rules that baking relies on: a name stands for one drawing, a drawing isn't empty,
 * and it fits an atlas page. The theories compose a figure or a world's surroundings and pass it
 * to CheckPictures, which gathers the pictures with PicturesOf and compares the pixels that Bake
 * returns. Further tests check the atlas page that pictures are assigned to, and that the player's
 * language doesn't change a drawing.
 */
using System.Globalization;
using BrakmorTolvin.Engine;
using SkiaSharp;

namespace BrakmorTolvin.Art.Tests;

public class PictureTests
{
    /// <summary>
    /// Stage throws above the same size, but lets stretched plates through; here they are held to
    /// it as well.
    /// </summary>
    private const float LargestPicture = 1000;

    private static readonly Burrow s_burrow = new();

    /// <summary>
    /// Hands out just the keys, so a figure is composed inside its own test case. It must stay a
    /// computed property: as an initialised one it would run before s_figures is set.
    /// </summary>
    public static TheoryData<string> Figures => [.. s_figures.Keys];

    /// <summary>
    /// Many entries walk an enum or a list, so a new hat, face, icon or room is covered without a
    /// change here. Pictures are compared within one entry, so two drawings that could clash must
    /// be in the same one.
    /// </summary>
    private static readonly Dictionary<string, Func<Joint>> s_figures = new()
    {
        ["loading"] = () => LoadingScenery.Figure(1),
        ["raccoon"] = () => Joint.Group(
        [
            .. Enum.GetValues<ArmPose>().Select(arm => Raccoon.Figure(new() { LeftArm = arm, RightArm = arm })),
            .. Enum.GetValues<Face>().Select(face => Raccoon.Portrait(face)),
        ]),
        ["folk"] = () => Joint.Group([.. Enum.GetValues<Hat>().Select(hat =>
            Folk.Figure(new(0xFFC42B) { Hat = hat }, FolkGesture.Idle()))]),
        ["stages"] = () => Joint.Group([.. RaccoonStage.All.Select(stage => Raccoon.Figure(RaccoonPose.Triumph with { Stage = stage }))]),
        ["endings"] = () => Joint.Group([.. Endings.All.Select(ending => ending.Figure())]),
        ["incidents"] = () => Joint.Group([.. Incidents.All.SelectMany(incident => new[]
        {
            incident.Trouble(), incident.Ringleader(), incident.People(), incident.Spill(), incident.Farewell(),
                IncidentPieces.Badge(incident),
        })]),
        ["critters"] = () => Joint.Group([.. from critter in Critters.All.Concat(Critters.Visitors).Append(new VideoDrone())
                                             from season in Enum.GetValues<Season>()
                                             select Joint.Group(critter.Walking((Gift)season, season), critter.Dying())]),
        ["events"] = () => Joint.Group([.. Enum.GetValues<Season>().Select(season =>
            Joint.Group(new Joint(EventStages.Of(season), Stance.Origin), EventStages.Air(season), EventDecorations.OnHorizon(season),
                EventDecorations.Garland(season, Theme.Page.Width)))]),
        ["gifts"] = () => Joint.Group([.. Enum.GetValues<Gift>().Select(gift => Joint.Group(Gifts.Figure(gift), Gifts.Burst(gift)))]),
        ["oddballs"] = () => Joint.Group([.. Oddballs.All.Select(art =>
            Joint.Group(art.Figure, new Joint(art.Portrait, Stance.Origin), new Joint(art.Shadow, Stance.Origin)))]),
        ["brakmor"] = () => Joint.Group(BrakmorScenery.Figure(1), BrakmorScenery.Siren(true), BrakmorConsole.Pedestal(true),
            BrakmorConsole.Cap(), BrakmorConsole.Glass()),
        ["newworld"] = () => Joint.Group(NewWorld.Figure(1), NewWorld.Cast(RaccoonStage.After(12))),
        ["rooms"] = () => Joint.Group(
        [
            .. from room in Rooms.All
               from metal in Enum.GetValues<Metal>()
               select Joint.Group(new Joint(room.Box(s_burrow, metal), Stance.Origin), room.Living(s_burrow, metal),
                   RoomFrame.Figure(metal)),
            ClosedRoom.Figure(Rooms.All[3], s_burrow),
            ClosedRoom.Tape(),
        ]),
        ["planets"] = () => Joint.Group([.. Worlds.All.Select(static (_, world) => new Joint(Planets.Of(world, 252), Stance.Origin))]),
        ["icons"] = () => Joint.Group([.. Enum.GetValues<Icon>().Select(icon => new Joint(Icons.Picture(icon, 64), Stance.Origin))]),
    };

    /// <summary>
    /// Worlds go by their index, and a new one in Worlds.All gets its own case.
    /// </summary>
    public static TheoryData<int> WorldNumbers => [.. Enumerable.Range(0, Worlds.All.Count)];

    /// <summary>The atlas bakes a name once, so two drawings that share one would replace each other.</summary>
    [Theory]
    [MemberData(nameof(Figures))]
    public void Pictures_of_one_name_are_one_drawing_that_fits_the_atlas(string figure) => CheckPictures(s_figures[figure]());

    /// <summary>
    /// Puts all surroundings into one group, with five rows of ground, light, walker, growth and
    /// fringe, so that a name used twice in different rows is found too.
    /// </summary>
    [Theory]
    [MemberData(nameof(WorldNumbers))]
    public void A_worlds_pictures_are_unique_and_lie_on_its_own_page(int number)
    {
        Scenery world = Worlds.All[number];
        var surroundings = Joint.Group(
        [
            world.Header(1), world.Depth(), world.Foundation(1), world.Air(1),
            .. Enumerable.Range(0, 5).Select(row =>
                Joint.Group(world.Ground(row, 1), world.RoomLight(row), world.Walker(row), world.Growth(row), world.Fringe(row))),
        ]);
        CheckPictures(surroundings);
        // Lights and particles that every world shares have no dot in their names.
        Assert.All(PicturesOf(surroundings).Where(picture => picture.Name.Contains('.')), picture =>
            Assert.Equal(world.Name, picture.Page));
    }

    /// <summary>
    /// Distinct drops pictures that compare equal, so what remains under one name are separate
    /// objects, which must bake to the same bytes.
    /// </summary>
    private static void CheckPictures(Joint figure)
    {
        foreach (IGrouping<string, Picture> sameName in PicturesOf(figure).Distinct().GroupBy(picture => picture.Name))
        {
            Picture first = sameName.First();
            // Baked once and reused for both the empty check and the comparisons.
            byte[] pixels = Bake(first);
            Assert.InRange(first.Bounds.Width, 1, LargestPicture);
            Assert.InRange(first.Bounds.Height, 1, LargestPicture);
            // A drawing that leaves no paint within its bounds has nothing but zero bytes.
            Assert.True(pixels.AsSpan().ContainsAnyExcept((byte)0), $"{first.Name} is empty");
            // Compares up to three others with the first, which bounds the baking for names that
            // occur often.
            Assert.All(sameName.Skip(1).Take(3), other => Assert.Equal(pixels, Bake(other)));
        }
    }

    [Fact]
    public void Loading_picture_has_an_atlas_page_of_its_own() =>
        Assert.All(PicturesOf(LoadingScenery.Figure(1)), picture => Assert.Equal("loading", picture.Page));

    /// <summary>
    /// German writes 1.5 as 1,5, which would spoil a number that a drawing formats or parses by the
    /// current culture. The same picture is painted under both cultures and must give equal bytes.
    /// </summary>
    [Fact]
    public void Decimal_commas_of_the_players_language_leave_drawings_alone()
    {
        Picture room = new Greenhouse().Box(s_burrow, Metal.Gold);
        byte[] expected = Bake(room);
        CultureInfo before = CultureInfo.CurrentCulture;
        CultureInfo.CurrentCulture = new CultureInfo("de-DE");
        try
        {
            Assert.Equal(expected, Bake(room));
        }
        finally
        {
            // Restored even when the assertion fails, so that later tests on this thread don't run
            // in German.
            CultureInfo.CurrentCulture = before;
        }
    }

    /// <summary>
    /// Walks the whole tree, children before the joint's own picture. A picture placed several
    /// times is returned as often.
    /// </summary>
    private static IEnumerable<Picture> PicturesOf(Joint joint) =>
        joint.Children.SelectMany(PicturesOf).Concat(joint.Picture is { } picture ? [picture] : []);

    /// <summary>
    /// One pixel per unit, with sharpness left out, because the bytes are compared with each other
    /// and not with a game image. A width of 10.2 gives 11 pixels. The bounds' top left is moved to
    /// 0, 0, as drawings may reach into negative coordinates.
    /// </summary>
    private static byte[] Bake(Picture picture)
    {
        using var bitmap = new SKBitmap((int)MathF.Ceiling(picture.Bounds.Width), (int)MathF.Ceiling(picture.Bounds.Height));
        using var canvas = new SKCanvas(bitmap);
        canvas.Translate(-picture.Bounds.Left, -picture.Bounds.Top);
        picture.Paint(canvas);
        canvas.Flush();
        // Bytes is a copy, so it outlives the bitmap that is disposed here.
        return bitmap.Bytes;
    }
}
