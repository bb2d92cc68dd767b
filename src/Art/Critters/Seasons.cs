namespace BrakmorTolvin.Art;

/// <summary>Hats for the critters of an event, about 40 wide. They sit on 0, 0.</summary>
public static class Seasons
{
    public static Joint Hat(Season season) => season == Season.None
        ? Joint.Group()
        : new Joint(Recipes.Picture($"season.{season}", new(-34, -48, 38, 14), brush => Paint(brush, season), 1.5f), Stance.Origin);

    private static void Paint(Brush brush, Season season)
    {
        switch (season)
        {
            case Season.Christmas:
                brush.Solid("M-18 2 C-16 -28 6 -42 30 -22 C20 -22 18 -12 18 2Z", 0xF0344A, 2.6f, .8f);
                brush.Solid(Circle(29, -19, 6.5f), White, 2.2f, .3f, .3f);
                brush.Solid(Block(-22, -4, 44, 11, 5.5f), White, 2.4f, .3f, .3f);
                break;
            case Season.Halloween:
                brush.Solid("M-3 -26 Q-4 -38 6 -40 L8 -34 Q3 -32 5 -25Z", 0x5CA23A, 2.2f);
                brush.Solid(Oval(-12, -11, 13, 15), 0xFF8A2E, 2.4f, .8f);
                brush.Solid(Oval(12, -11, 13, 15), 0xFF8A2E, 2.4f, .8f);
                brush.Solid(Oval(0, -11, 12, 16), 0xFF9A3A, 2.4f, .8f);
                brush.Flat("M-14 -14 l8 0 l-4 -8Z M14 -14 l-8 0 l4 -8Z M-14 -6 l5 4 l4 -4 l5 4 l5 -4 l4 4 l5 -4 l-5 9 h-18Z", 0x4A1A10);
                break;
            case Season.LunarNewYear:
                brush.Line("M-10 -18 L-20 -34 M-16 -27 L-27 -28 M10 -18 L20 -34 M16 -27 L27 -28", 0x8A4A0A, 7);
                brush.Line("M-10 -18 L-20 -34 M-16 -27 L-27 -28 M10 -18 L20 -34 M16 -27 L27 -28", 0xFFD23F, 3.6f);
                brush.Solid("M-22 4 C-24 -26 24 -26 22 4 L14 -2 L8 5 L0 -2 L-8 5 L-14 -2Z", 0xF0344A, 2.6f, .8f);
                brush.Solid(Circle(0, -12, 5.5f), 0xFFD23F, 2);
                break;
            case Season.JulyFourth:
                brush.Solid(Oval(0, 2, 26, 6.5f), 0x3A6AD8, 2.4f);
                brush.Solid("M-16 0 L-18 -36 H18 L16 0 Q0 6 -16 0Z", White, 2.6f, .4f, .3f);
                brush.Flat("M-10 -34 h7 l1 34 h-7Z M5 -34 h7 l-2 33 h-6Z", 0xF0344A);
                brush.Line("M-16 -5 Q0 1 16 -5", 0x3A6AD8, 8);
                brush.Flat(Star(0, -5, 4.4f, 2), White);
                break;
        }
    }
}
