namespace BrakmorTolvin.Art;

/// <summary>What oddballs are collected on: metal frames, and in them a look at their home.</summary>
public static class CollectorCards
{
    /// <summary>The part of a room that fits: from below the ceiling to the front of the floor.</summary>
    private const float RoomTop = 22;
    private const float RoomBottom = 172;

    /// <summary>An open frame; its metal tells how rare the oddball is.</summary>
    public static Plate Frame(uint rim, float thickness, float radius) =>
        Plate.Of($"collector.{rim:x}.{thickness}", radius + 6, Plate.Shadow, (brush, width, height) =>
    {
        Shape outer = Block(0, 0, width, height, radius);
        Shape inner = Block(thickness, thickness, width - thickness * 2, height - thickness * 2, radius - thickness * .75f);
        brush.Solid(outer.Without(inner), rim, 2.8f, .9f, .35f, thickness * .4f);
        brush.Line(inner, Dark(rim, .55f), 2.2f);
    });

    /// <summary>The middle of a room, for a card of this size.</summary>
    public static Picture Home(int environment, int room, float width, float height)
    {
        Picture box = Rooms.All[room].Box(Worlds.All[environment], Metal.Bronze);
        return new Picture($"collector.{box.Name}.{width}", new(0, 0, width, height), canvas =>
        {
            float scale = height / (RoomBottom - RoomTop);
            canvas.Save();
            canvas.ClipRect(new SKRect(0, 0, width, height));
            canvas.Translate(width / 2, 0);
            canvas.Scale(scale);
            canvas.Translate(-Theme.Room.Width / 2, -RoomTop);
            box.Paint(canvas);
            canvas.Restore();
        });
    }

    /// <summary>Where somebody lives who wasn't met yet.</summary>
    public static Picture Unknown(float width, float height) =>
        Recipes.Picture($"collector.unknown.{width}", new(0, 0, width, height), brush =>
    {
        brush.Fade(Block(-2, -2, width + 4, height + 4, 0), 0, height, 0x9A86B4, 0xCFC0D6);
        brush.Flat($"M0 {height * .84f} Q{width / 2} {height * .74f} {width} {height * .84f} V{height + 2} H0Z", 0x8A78A8, .5f);
    });
}
