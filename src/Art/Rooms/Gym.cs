/*
 * Draws a gym in which people and equipment move together because they read the same functions of
 * time. Lift drives both the lifter's arms and the Barbell, and Hit drives both the boxer's arm
 * and the Bag; neither pair stores any state. The fixed parts, such as the treadmill, the rack and
 * the bag's hook, are painted separately and match the moving ones by coordinates alone.
 */
namespace BrakmorTolvin.Art;

using static Furniture;
using static Theme.Room;

/// <summary>Somebody runs, somebody lifts, and somebody is angry with a bag.</summary>
public sealed class Gym : RoomArt
{
    private static readonly uint[] s_weights = [0xFF5A6B, 0x3FB8F5, 0xFFB52E, 0xB77BFF];

    public override string Name => "gym";
    public override Icon Icon => Icon.Dumbbell;
    protected override uint Wall => 0x3FC8A8;
    protected override uint Floor => 0xF0A85A;
    protected override SKPoint TrophySpot => new(586, 158);

    protected override void PaintWall(Brush brush, Scenery world, Metal metal)
    {
        RoomBox.FillWall(brush, 0x7FE8C8, 0x3FBFA0);
        // Both bands climb 42 from left to right. The second begins 22 lower and the first is 20
        // thick, which leaves a gap of 2 between them.
        brush.Flat("M46 100 L584 58 V78 L46 120Z", 0xFFE14D);
        brush.Flat("M46 122 L584 80 V90 L46 132Z", 0xFF7A57);
        for (int i = 0; i < 12; i++)
        {
            brush.Line($"M{WallLeft + i * 49} {WallTop} V{WallBottom}", 0x1F7A68, 1.4f, .3f);
        }
    }

    protected override void PaintFurniture(Brush brush)
    {
        PaintMirror(brush);
        brush.Solid(Block(66, 33, 50, 36), 0xFFF0DC);
        Icons.PaintAt(brush, Icon.Dumbbell, 91, 51, .5f);
        PaintTreadmill(brush);
        PaintRack(brush);
        // The hook for the bag: it ends at y 24, and Bag turns around 472, 26.
        brush.Line("M472 10 V24", Outline, 5);
        PaintLamp(brush, 196, 27, 0xFF7A57);
        PaintLamp(brush, 420, 27, 0xFF7A57);
    }

    private static void PaintMirror(Brush brush)
    {
        // One shape serves as fill, clip and outline. The clip matters because the glints slant
        // down to y 98 and out to x 212, while the glass ends at 96 and begins at 222.
        Shape glass = Block(222, 38, 160, 58, 5);
        brush.Solid(Block(217, 33, 170, 68, 8), 0xF4F7FF, 2.4f);
        brush.Fade(glass, 38, 96, 0xD8F8FF, 0x9FE0F0);
        brush.Inside(glass, () => brush.Flat("M242 38 h22 l-30 60 h-22z M312 38 h40 l-30 60 h-40z", White, .5f));
        brush.Line(glass, 0x2A6A80, 1.8f);
    }

    private static void PaintTreadmill(Brush brush)
    {
        brush.Tube("M172 154 L186 96 H166", Steel, 6);
        brush.Solid(Block(166, 84, 32, 18, 5), 0x4A5A90, 2.2f);
        brush.Flat(Block(170, 88, 18, 9, 2), 0x7CFFB0);
        brush.Solid(Block(68, 152, 118, 14, 6), 0x5A6A98, 2.4f);
        brush.Solid(Block(74, 148, 98, 8), 0x2F3A60);
    }

    private static void PaintRack(Brush brush) => brush.At(200, 0, () =>
    {
        brush.Solid(Block(0, 122, 122, 7, 3), 0x5A6A98);
        brush.Solid(Block(0, 144, 122, 7, 3), 0x5A6A98);
        brush.Solid(Block(4, 106, 7, 50, 3), 0x6A7AA8);
        brush.Solid(Block(111, 106, 7, 50, 3), 0x6A7AA8);
        // The first three go on the upper shelf and the rest on the lower. The discs reach 7 below
        // y, so 116 and 138 put them on shelves at 122 and 144 with an overlap of 1. There are six
        // dumbbells but four colours, so numbers 4 and 5 take the first two again.
        for (int i = 0; i < 6; i++)
        {
            float x = 16 + i % 3 * 31;
            float y = i < 3 ? 116 : 138;
            uint colour = s_weights[i % 4];
            brush.Solid(Block(x + 5, y - 2, 14, 5, 2), Steel, 1.4f);
            brush.Solid(Block(x, y - 7, 8, 14, 3), colour, 1.6f);
            brush.Solid(Block(x + 16, y - 7, 8, 14, 3), colour, 1.6f);
        }
    });

    /// <summary>A ball to sit on.</summary>
    protected override void PaintSpare(Brush brush)
    {
        // Takes the same floor as the trophy: the ball is centred on 584 and TrophySpot on 586.
        brush.Solid(Oval(584, 146, 19, 18), 0xFF7AB0, 2.2f, .9f);
        brush.Line("M568 138 Q584 130 600 138", White, 3, .6f);
    }

    /// <summary>
    /// The lifter's arms and the boxer's front arm subtract Lift and Hit, the very values that
    /// raise the bar and swing the bag.
    /// </summary>
    protected override IReadOnlyList<Joint> Life(Scenery world) =>
    [
        Effects.LampLight(196, 29, 0xFFF0B0),
        Effects.LampLight(420, 29, 0xFFF0B0),
        Runner(world),
        Crew.Worker(world, 382, 170, 0x4FA8F0, 1, time => -48 - Lift(time) * 12, time => -50 - Lift(time) * 12, size: 1),
        Barbell(),
        Bag(),
        Crew.Worker(world, 524, 170, 0xB07BF0, -1, time => -42 - Hit(time) * 20, _ => -40, Hat.Headband, Glove()),
    ];

    /// <summary>
    /// Negative time sends the belt's dots from 166 back to 78, against the way the runner faces.
    /// Only the runner is inside the hopping joint, so belt and sweat stay out of the hop; Abs
    /// keeps the feet from going below the belt.
    /// </summary>
    private static Joint Runner(Scenery world) => Joint.Group(
        Effects.Group(6, i => Lights.Dot(0x8A9AC8, time => Stance.Sized(78 + Loop(-time, .9f, i / 6f) * 88, 152, 1.5f))),
        new Joint(null, time => new(0, -MathF.Abs(Wave(time, 9, 5))),
            Crew.Worker(world, 122, 150, 0xF25F4C, 1, time => -30 + Wave(time, 9, 40), time => Wave(time, 9, 44), Hat.Headband, null, .9f)),
        Effects.Group(3, i => Lights.Dot(0x9FE8FF, time =>
        {
            // A drop trails 20 behind the runner, falls faster and faster because fall is squared,
            // and shrinks to nothing by the end.
            float fall = Loop(time, .7f, i / 3f);
            return Stance.Sized(94 - fall * 20, 82 + fall * fall * 24 - Scatter.Of(i) * 8, 2.4f * (1 - fall));
        })));

    private static float Lift(double time) => Wave(time, 2.2f);

    /// <summary>
    /// Max drops the negative half of the wave, which gives a pause between punches, and the cube
    /// sharpens the rest: a wave of .5 gives .125 and moves the arm by 2.5 degrees, a wave of 1
    /// moves it by 20.
    /// </summary>
    private static float Hit(double time) => MathF.Pow(MathF.Max(0, Wave(time, 4)), 3);

    private static Joint Barbell() => new(Recipes.Picture("barbell", new(-66, -26, 66, 26), brush =>
    {
        brush.Tube("M-58 0 H58", PaleSteel, 4.5f, 3.4f);
        // Only the right-hand plates are described here; Twice supplies the matching pair on the
        // left.
        brush.Twice(() =>
        {
            brush.Solid(Block(40, -22, 12, 44, 5), 0xFF5A6B, 2.2f, .9f);
            brush.Solid(Block(52, -15, 9, 30), 0xFFB52E, 2, .9f);
        });
    }, 1.4f), time => new(388, 131 - Lift(time) * 7, Wave(time, 4.4f, 2)));

    /// <summary>
    /// The picture's zero is near the top of the straps and the bag hangs from 20 to 102 below it,
    /// so a turn swings it like a pendulum. Hit adds the blow to a slower sway.
    /// </summary>
    private static Joint Bag() => new(Recipes.Picture("boxbag", new(-20, -12, 20, 106), brush =>
    {
        brush.Line("M-8 22 L0 -8 L8 22", Outline, 3);
        brush.Solid(Block(-17, 20, 34, 82, 13), 0xE8404E, 2.4f, .9f);
        brush.Line("M-16 42 H16 M-16 80 H16", 0xFFF0DC, 4, .9f);
    }, 1.4f), time => new(472, 26, Hit(time) * 11 + Wave(time, 4, 3, 2)));

    private static Joint Glove() => new(Recipes.Picture("glove", new(-19, -16, 16, 17), brush =>
    {
        brush.Solid(Oval(-2, 1, 14, 13), 0xFFB52E, 2, .9f);
        brush.Line("M-2 6 Q3 2 2 -3", 0x8A5010, 1.8f);
    }, 1.4f), new Stance(4, 0));
}
