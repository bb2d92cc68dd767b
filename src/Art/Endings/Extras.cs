/*
 * Places the cast on the hill and plays each person's part from film time. A part is a chain of
 * figures, such as standing, running and flying, and each begins at the moment the one before it
 * ends, so nobody is missing or seen twice. Crowd and Hunted differ in persons 5 and 2, who are
 * thrown in one and flee in the other. The number who picks the look but also sets footing and
 * rhythm, so changing it changes the motion as well.
 */
namespace BrakmorTolvin.Art;

/// <summary>The people of a film. They stand about until the alarm; then some flee, some are hit, and one goes on waving.</summary>
internal static class Extras
{
    private const float Size = 1.08f;

    /// <summary>From the blow until somebody who was thrown is on the ground again.</summary>
    private const float FlightSeconds = 1.73f;

    /// <summary>
    /// Indexed by who, so the order matters: Crowd and Hunted use 0 to 6 as fixed numbers.
    /// </summary>
    private static readonly FolkLook[] s_cast =
    [
        new(0xFFC42B) { Hat = Hat.HardHat },
        new(0x4FA8F0),
        new(0xF25F4C) { Skin = FolkLook.MutantSkin, Antennae = true, SecondNose = true },
        new(0x5CC24A) { Hat = Hat.Straw },
        new(0xB07BF0) { Hat = Hat.Headphones },
        new(0xF4F2FF) { Hat = Hat.Chef, Skin = 0xC98A5E },
        new(0xFFC42B) { Mask = true },
    ];

    public static Joint Crowd(Ending film) => Joint.Group(
        Runners(film),
        Thrown(5, 300, film),
        Thrown(2, 560, film),
        Waving(6, 388, film));

    /// <summary>For what hunts people instead of hitting them.</summary>
    public static Joint Hunted(Ending film) => Joint.Group(
        Runners(film),
        Fleeing(5, 300, -1, film),
        Fleeing(2, 560, 1, film),
        Waving(6, 388, film));

    private static Joint Runners(Ending film) => Joint.Group(
        Fleeing(0, 96, -1, film),
        Fleeing(1, 210, 1, film),
        Fleeing(3, 470, -1, film),
        Fleeing(4, 640, 1, film));

    /// <summary>Starts with fright and runs off the page; side is 1 for the right.</summary>
    public static Joint Fleeing(int who, float x, int side, Ending film)
    {
        // Fright begins up to half a second after the alarm. The hop takes .35 seconds and the run
        // waits .45, so Max below holds the person on the spot until then.
        float start = film.Alarm + Scatter.Of(who * 3) * .5f;
        float speed = Scatter.Between(who + 5, 190, 250);
        Joint running = new(null, time =>
        {
            float way = MathF.Max(0, (float)time - start - .45f) * speed;
            return new(x + side * way, Foot(who) - Hop(time, start) - Trot(time, start + .45f, who), 0, side * Size, Size);
        }, Actor(who, Mood.Scared, FolkGesture.Panic(who)));
        return Joint.Group(Standing(who, x, side).Between(0, start), running.Between(start, film.Duration));
    }

    /// <summary>Runs to and fro until the blow carries him away.</summary>
    public static Joint Thrown(int who, float x, Ending film)
    {
        float start = film.Alarm + .2f;
        float side = x < Theme.Page.Width / 2 ? -1 : 1;
        Joint running = new(null, time =>
        {
            // Starting at who makes the two sines cancel at first, so the run sets off from x. The
            // cosine is the slope of the sine: when it is negative he runs left and is mirrored.
            float way = (float)(time - start) * 3.2f + who;
            return new(x + (MathF.Sin(way) - MathF.Sin(who)) * 46, Foot(who) - Trot(time, start, who), 0, MathF.Cos(way) < 0 ? -Size
                : Size, Size);
        }, Actor(who, Mood.Scared, FolkGesture.Panic(who)));
        Joint flying = new(null, time =>
        {
            float flight = (float)time - film.Impact;
            // The height 900t - 520t * t is back at zero when t = 900 / 520 = 1.73, which is
            // FlightSeconds, after a peak of about 389 units. Changing either number means
            // changing that constant.
            return Stance.Sized(x + side * flight * 190, Foot(who) - flight * 900 + flight * flight * 520, Size, side * flight * 520);
        }, Actor(who, Mood.Scared, FolkGesture.Panic(who)));
        return Joint.Group(Standing(who, x, 1).Between(0, start), running.Between(start, film.Impact),
            flying.Between(film.Impact, film.Impact + FlightSeconds),
            new Joint(null, new Stance(x + side * FlightSeconds * 190, Foot(who)),
                Blasts.Poof(.8f).StartingAt(film.Impact + FlightSeconds)));
    }

    /// <summary>Has seen worlds end before. Only soot is new.</summary>
    public static Joint Waving(int who, float x, Ending film)
    {
        var greeting = new FolkGesture(_ => -20, time => 128 + Wave(time, 9, 18), who);
        FolkLook sooty = s_cast[who] with { Suit = 0x7A6A88, Skin = 0xA88A88, Mask = false, Mood = Mood.Calm };
        return new(null, Stance.Sized(x, Foot(who), Size),
            Folk.Figure(s_cast[who] with { Mask = false, Mood = Mood.Cheering }, greeting).Between(0, film.Impact),
            Joint.Group(Folk.Figure(sooty, FolkGesture.Idle()), Effects.Steam(0, -88, 4, 0xB8A8C8, .7f, 60)).Between(film.Impact,
                double.MaxValue));
    }

    public static Joint Standing(int who, float x, int side) =>
        new(null, new Stance(x, Foot(who), 0, side * Size, Size), Actor(who, Mood.Calm, FolkGesture.Idle(who)));

    public static Joint Actor(int who, Mood mood, FolkGesture gesture) => Folk.Figure(s_cast[who] with { Mood = mood }, gesture);

    /// <summary>
    /// There are three rows, at 872, 885 and 898; person 5 stands in the last.
    /// </summary>
    private static float Foot(int who) => Ending.Ground + who % 3 * 13;

    private static float Hop(double time, float start) => Swell(Rush(time, start, start + .35f)) * 34;

    /// <summary>
    /// The absolute value turns a swing into steps, so feet do not sink below their row.
    /// </summary>
    private static float Trot(double time, float start, int who) => time < start ? 0 : MathF.Abs(Wave(time, 16, 7, who));
}
