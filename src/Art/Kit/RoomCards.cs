namespace BrakmorTolvin.Art;

/// <summary>What a room's card has beyond a plain one: metal trim and a medallion.</summary>
public static class RoomCards
{
    public static Plate Card { get; } = Panels.Card(Theme.Cream, throwsShadow: true);

    /// <summary>Lies on the whole card.</summary>
    public static Plate Trim(Metal metal)
    {
        uint colour = Theme.MetalColour(metal);
        return Plate.Of($"cardtrim.{metal}", 26, Plate.None, (brush, width, height) =>
        {
            Shape edge = Block(3.2f, 3.2f, width - 6.4f, height - 11, 17);
            brush.Line(edge, Dark(colour, .3f), 5);
            brush.Line(edge, colour, 3.4f);
            brush.Line($"M20 3 H{width - 20}", White, 1.2f, .7f);
        });
    }

    /// <summary>Holds the room's icon; 0, 0 is its middle.</summary>
    public static Picture Medallion(Metal metal) => Recipes.Picture($"medallion.{metal}", new(-44, -44, 44, 50), brush =>
    {
        uint colour = Theme.MetalColour(metal);
        brush.Shadow(Circle(0, 0, 37), 4, 4, .4f);
        brush.Solid(Circle(0, 0, 37), colour, 2.8f, .95f, .5f, 4);
        brush.Fade(Circle(0, 0, 29), -29, 29, 0x5A4390, 0x34225A);
        brush.Line(Circle(0, 0, 29), Dark(colour, .6f), 2);
    });
}
