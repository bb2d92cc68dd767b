namespace BrakmorTolvin.Art;

/// <summary>
/// A short advert in which the raccoon praises something of the colony that nobody needs. Origin is the middle of the page.
/// </summary>
/// <param name="Product">The text that names it.</param>
/// <param name="Slogan">The text that gives it away.</param>
/// <param name="Draw">Draws it with the raccoon as he looks by now.</param>
public sealed record HouseFilm(string Product, string Slogan, uint Colour, Func<RaccoonStage, Joint> Draw)
{
    public const float Seconds = 9;

    /// <summary>When the product has landed, and when its weak side comes out.</summary>
    private const float Landing = .8f;
    private const float Truth = 4.2f;

    private static readonly uint[] s_suits = [0xFFC42B, 0x5CC24A, 0x4FA8F0, 0xF0617A];

    public static IReadOnlyList<HouseFilm> All { get; } =
    [
        new("Game2_Games", "Loading_Text_Fun_05", 0xE8703A, Compose(
            Large(Icon.Cup, Effects.Steam(0, -70, 7, 0xB8F07A, .8f, 130)),
            new() { Face = Face.Shocked, LeftArm = ArmPose.OnHip, RightArm = ArmPose.PointSide },
            Lights.Glow(150, -60, 240, 0x9FE35C, .5f))),
        new("Game3_Games", "Loading_Text_Fun_04", 0x3F8FE0, Compose(
            Large(Icon.Shirt, Joint.Group()),
            RaccoonPose.Scheming,
            Effects.Group(16, static i => Lights.Bubble(time => Rise(time, i))))),
        new("Hud_Brakmor", "Loading_Text_Fun_01", 0xA83A78, Compose(
            new Joint(null, Stance.Sized(0, 20, 1.5f), RedButton.Figure()),
            RaccoonPose.Triumph,
            Blasts.Explosion(150, -80, 2.2f).StartingAt(Truth))),
        new("Game9_Games", "Loading_Text_Fun_10", 0x3AA89A, Compose(
            new Joint(null, Stance.Sized(0, 110, 2.6f), Robots.Giant(0, 0)),
            RaccoonPose.Greeting,
            Effects.Sparkles(new(20, -260, 300, 60), 14))),
    ];

    private static Func<RaccoonStage, Joint> Compose(Joint product, RaccoonPose later, Joint surprise) => stage => Joint.Group(
        Effects.Rays(1100, White, .8f),
        Lights.Glow(150, -60, 300, 0xFFF4C0, .8f),
        new Joint(null, static time => Stance.Sized(150, -60 - Fall(time), 1 + Wave(time, 5, .03f), Wave(time, 2.4f, 4)), product),
        surprise,
        new Joint(null, Stance.Sized(-146, 250, 1.55f),
            Raccoon.Figure(RaccoonPose.Lecture with { TailLeft = true, Stage = stage }).Between(double.MinValue, Truth),
            Raccoon.Figure(later with { TailLeft = true, Stage = stage }).Between(Truth, double.MaxValue)),
        Effects.Group(s_suits.Length, Customer));

    /// <summary>An icon as a product, with an outline as fine as the raccoon's.</summary>
    private static Joint Large(Icon icon, Joint around)
    {
        Picture picture = Recipes.Picture($"film.{icon}", new(-155, -155, 155, 155), brush =>
            Icons.PaintAt(new Brush(brush.Canvas) { OutlineShare = .45f }, icon, 0, 0, 3.9f));
        return Joint.Group(new Joint(picture, Stance.Origin), around);
    }

    /// <summary>They come running, and then they hop.</summary>
    private static Joint Customer(int index)
    {
        var look = new FolkLook(s_suits[index]) { Mood = Mood.Cheering };
        float start = 1.6f + index * .35f;
        return new(null, time =>
        {
            float arrival = Ramp(time, start, start + 1.1f);
            float hop = MathF.Abs(Wave(time, 6, 22, index));
            return Stance.Sized(420 - arrival * (400 - index * 88), 262 - hop, 1.15f);
        }, new Joint(null, new Stance(0, 0, 0, -1), Folk.Figure(look, FolkGesture.Cheer(index))));
    }

    /// <summary>The product drops in and bounces once.</summary>
    private static float Fall(double time)
    {
        float drop = 1 - Rush(time, 0, Landing);
        return drop > 0 ? drop * drop * 800 : Swell(Rush(time, Landing, Landing + .3f)) * 46;
    }

    private static Stance Rise(double time, int index)
    {
        float way = Loop(time, Scatter.Between(index, 3, 6), Scatter.Of(index + 40));
        return Stance.Sized(Scatter.Between(index * 3, -330, 330) + Wave(time, 2, 12, index), 300 - way * 760,
            Scatter.Between(index, 1, 3), 0, Swell(way));
    }
}
