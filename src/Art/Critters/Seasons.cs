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
                brush.Tube("M-10 -16 Q-12 -30 -22 -34 M10 -16 Q12 -30 22 -34", 0xFFD23F, 4.4f, 3.4f);
                brush.Solid("M-21 4 C-23 -27 23 -27 21 4Z", 0xF0344A, 2.6f, .8f);
                brush.Eye(-8, -10, 5.6f, .3f);
                brush.Eye(8, -10, 5.6f, .3f);
                brush.Solid("M-24 -2 Q0 -9 24 -2 L20 8 L12 3 L6 8 L0 3 L-6 8 L-12 3 L-20 8Z", 0xFFD23F, 2.2f, .8f);
                break;
            case Season.JulyFourth:
                brush.Solid(Oval(0, 1, 30, 8), 0xF8C85A, 2.4f, .8f);
                brush.Solid("M-17 -1 C-18 -28 18 -28 17 -1 Q0 6 -17 -1Z", 0xFFD872, 2.4f, .8f);
                brush.Line("M-16 -4 Q0 3 16 -4", 0xFF6A7A, 6);
                brush.Solid(Block(-15, -16, 14, 10, 4), 0x2A1A4A, 1.6f, 1.2f);
                brush.Solid(Block(2, -16, 14, 10, 4), 0x2A1A4A, 1.6f, 1.2f);
                break;
        }
    }
}
