/*
 * Draws a cinema as a fixed wall and furniture, plus a Life list in which the film comes first and
 * the audience after it. The wall holds just the dark frame of the screen, from 168 to 462; the
 * picture inside it comes from CinemaFilm, whose coordinates have to fit that frame. Viewer builds
 * one head and seat per colour in s_viewers, so the length of that array sets the size of the
 * audience.
 */
namespace BrakmorTolvin.Art;

using static Theme.Room;

/// <summary>A monster film for helmets seen from behind, and popcorn that jumps.</summary>
public sealed class Cinema : RoomArt
{
    private const uint Velvet = 0xF0414E;
    private const uint Popcorn = 0xFFF6DC;
    private static readonly uint[] s_viewers = [0xFFC42B, 0x5CC24A, 0xB07BF0, 0x4FA8F0];

    public override string Name => "cinema";
    public override Icon Icon => Icon.Film;
    protected override uint Wall => 0x8A2A68;
    protected override uint Floor => 0x8A3A58;
    protected override SKPoint TrophySpot => new(584, 152);

    protected override void PaintWall(Brush brush, Scenery world, Metal metal)
    {
        RoomBox.FillWall(brush, 0xA83070, 0x6A2060);
        for (int i = 0; i < 18; i++)
        {
            brush.Fade(Block(WallLeft + i * 30, WallTop, 16, 100, 8), WallTop, WallBottom, 0xC83A78, 0x8A2A60);
        }
        brush.Solid(Block(168, 30, 294, 90, 6), 0x3A1A48, 2.6f);
    }

    protected override void PaintFurniture(Brush brush)
    {
        brush.At(152, 0, () => PaintCurtain(brush));
        // One drawing serves both sides. It spans -14 to 34, so the left curtain covers 138 to 186
        // and the mirrored one 444 to 492, each overlapping an edge of the screen.
        brush.At(478, 0, () => PaintCurtain(brush), mirrored: true);
        brush.Solid("M140 18 H490 V30 Q470 44 450 30 Q430 44 410 30 Q390 44 370 30 Q350 44 330 30 Q310 44 290 30 Q270 44 250 30 Q230 44 210 30 Q190 44 170 30 Q152 44 140 30Z", Velvet, 2.2f, .8f);
        PaintPopcornCart(brush);
    }

    private static void PaintCurtain(Brush brush)
    {
        brush.Solid("M-14 22 H34 Q30 66 8 82 Q18 100 20 124 H-14Z", Velvet, 2.4f, .8f);
        brush.Line("M-4 26 V120 M8 26 Q8 60 0 78 M20 26 Q18 60 4 76", 0x8A1A38, 2.6f, .6f);
        brush.Solid(Block(-14, 78, 24, 7, 3), Honey, 1.8f);
    }

    private static void PaintPopcornCart(Brush brush) => brush.At(60, 0, () =>
    {
        brush.Solid("M-6 62 Q32 34 70 62Z", Velvet, 2.2f);
        brush.Solid(Block(0, 62, 64, 42), 0xBFF0FF, 2.2f);
        // Fills two rows of eight: the remainder gives the column and the whole quotient the row.
        // For i = 11 that is column 3, row 1, so x = 8 + 21 = 29 and y = 98 - 7 = 91.
        for (int i = 0; i < 16; i++)
        {
            brush.Solid(Circle(8 + i % 8 * 7, 98 - i / 8 * 7, 5), i % 3 == 0 ? 0xFFD95A : Popcorn, 1.2f);
        }
        brush.Solid(Block(-4, 104, 72, 46, 5), Velvet, 2.4f);
        for (int i = 0; i < 4; i++)
        {
            brush.Flat(Block(2 + i * 17, 107, 8, 40, 0), 0xFFF4E4);
        }
        brush.Solid(Circle(12, 154, 9), Honey);
        brush.Solid(Circle(52, 154, 9), Honey);
    });

    /// <summary>A stand with the poster of tonight's film.</summary>
    protected override void PaintSpare(Brush brush) => brush.At(582, 0, () =>
    {
        // The stand is centred on 582 and TrophySpot on 584, so poster and trophy claim the same
        // patch of floor.
        brush.Line("M-12 150 L-6 134 M12 150 L6 134", 0x7A4A10, 4);
        brush.Solid(Block(-19, 84, 38, 54, 5), Honey, 2.2f);
        brush.Fade(Block(-14, 89, 28, 44, 2), 89, 133, 0x3A2A90, 0xF0708A);
        brush.Solid("M-9 133 C-12 108 12 108 9 133Z", 0x5CC24A, 1.6f);
        brush.Eye(-3, 119, 2.6f);
        brush.Eye(4, 119, 2.6f);
        brush.Flat(Star(0, 98, 6, 2.8f), 0xFFF4B0);
    });

    protected override IReadOnlyList<Joint> Life(Scenery world) =>
    [
        CinemaFilm.Figure(),
        Crew.Worker(world, 158, 164, 0xF25F4C, -1, time => -50 + Wave(time, 3, 8), _ => 15, Hat.Chef, null, .88f),
        Effects.Group(12, i => Lights.Dot(Popcorn, time =>
        {
            // The float division spreads the twelve grains evenly over the loop, i = 3 starting a
            // quarter of the way in; a whole-number division would give 0 for them all and they
            // would jump as one. Height is scattered with i + 3 so that it isn't tied to the
            // grain's x.
            float jump = Loop(time, 1.1f, i / 12f);
            return Stance.Sized(70 + Scatter.Of(i) * 44, 92 - Swell(jump) * (14 + Scatter.Of(i + 3) * 12), 2.8f);
        })),
        Effects.Group(s_viewers.Length, Viewer),
        Crew.Worker(world, 520, 168, 0x4FA8F0, -1, -52, 15, held: Bucket()),
    ];

    /// <summary>A helmet over the back of a seat.</summary>
    private static Joint Viewer(int i)
    {
        uint colour = s_viewers[i];
        // The name carries i because the colour differs from viewer to viewer; the seat looks the
        // same for all four and has one name.
        Picture head = Recipes.Picture($"viewer.{i}", new(-30, -30, 30, 26), brush =>
        {
            brush.Solid(Oval(0, 0, 21, 19), colour, 2.2f);
            brush.Twice(() => brush.Solid(Block(17, -6, 8, 14), Dark(colour, .35f)));
            brush.Line("M0 -18 V16", Dark(colour, .3f), 2.4f);
            brush.Line("M-12 -12 Q-4 -18 6 -16", White, 3, .5f);
        }, 1.4f);
        Picture seat = Recipes.Picture("cinemaseat", new(-36, -14, 36, 32), brush =>
        {
            // The block runs down to y 48, past the picture's lower bound of 32, so its rounded
            // lower corners lie outside the box.
            brush.Solid(Block(-28, -8, 56, 56, 12), 0xD82A48, 2.4f, .8f);
            brush.Line("M-14 4 V40 M0 4 V40 M14 4 V40", 0x8A1A38, 2, .5f);
            brush.Twice(() => brush.Solid(Block(24, 14, 10, 30), Honey));
        }, 1.4f);
        // Seats stand 66 apart, at 226, 292, 358 and 424. The head is listed before the seat so
        // that the backrest comes in front of it. Abs lets the head bob only upwards from -19, so
        // it does not sink into the seat, and the offsets made from i keep the viewers out of
        // step.
        return new(null, new Stance(226 + i * 66, 150),
            new Joint(head, time => new(0, -19 - MathF.Abs(Wave(time, 5, 3, i * 1.4f)), Wave(time, 2.4f, 5, i))),
            new Joint(seat, Stance.Origin));
    }

    private static Joint Bucket() => new(Recipes.Picture("popcornbucket", new(-16, -20, 16, 16), brush =>
    {
        for (int i = 0; i < 5; i++)
        {
            brush.Solid(Circle(-8 + i * 4, -8 - i % 2 * 4, 5), Popcorn, 1.4f);
        }
        brush.Solid("M-11 -6 H11 L8 12 H-8Z", Velvet);
        brush.Line("M-4 -4 L-3 10 M4 -4 L3 10", White, 3);
    }, 1.4f), Stance.Origin);
}
