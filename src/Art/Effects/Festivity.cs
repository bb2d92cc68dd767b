namespace BrakmorTolvin.Art;

/// <summary>What flies about when there is something to celebrate. It happens once, from time 0 on.</summary>
public static class Festivity
{
    private const float ShardSize = 94;

    private static readonly string[] s_shards =
    [
        "M-52 -30 L10 -54 L46 12 L-18 40Z",
        "M-30 -46 L54 -20 L8 50Z",
        "M-54 6 L-12 -40 L50 -32 L30 24 L-24 44Z",
    ];

    /// <summary>A card bursts: its pieces begin side by side and fly apart.</summary>
    public static Joint BurstingCard(Box card, uint colour)
    {
        Picture[] shards = [.. s_shards.Select((outline, look) => Shard($"festivity.shard{look}.{colour:x}", outline, colour))];
        int columns = (int)MathF.Round(card.Width / ShardSize);
        int rows = (int)MathF.Round(card.Height / ShardSize);
        return Effects.Group(columns * rows, i =>
        {
            float across = (i % columns + .5f) / columns - .5f;
            float down = (i / columns + .5f) / rows - .5f;
            float turn = Scatter.Between(i + 7, 120, 420) * (i % 2 * 2 - 1);
            float push = Scatter.Between(i, 900, 1500);
            float lift = Scatter.Between(i * 3, 500, 900);
            return new Joint(shards[i % shards.Length], time =>
            {
                float age = MathF.Max(0, (float)time);
                float size = 1 - Ramp(age, .35f, 1);
                return Stance.Sized(
                    card.Left + (across + .5f) * card.Width + across * push * age,
                    card.Top + (down + .5f) * card.Height + (down * push - lift) * age + 1500 * age * age,
                    size, turn * age);
            });
        });
    }

    /// <summary>Paper snips shot up from x, y, which spread and flutter down. A positive lean sends them to the right.</summary>
    public static Joint Cannon(float x, float y, float lean, int count) => Effects.Group(count, snip =>
    {
        // Two cannons that face each other are no mirror images.
        int i = lean > 0 ? snip : snip + count;
        float across = lean + Scatter.Between(i * 3 + 1, -170, 170);
        float height = Scatter.Between(i * 5 + 2, 500, 1120);
        float start = Scatter.Of(i * 7) * .3f;
        float fall = Scatter.Between(i + 5, 130, 260);
        return Effects.Snip(i, time =>
        {
            float age = MathF.Max(0, (float)time - start);
            float rise = Rush(age, 0, .8f);
            float spread = 1 - (1 - rise) * (1 - rise);
            float sinking = MathF.Max(0, age - .6f);
            return new(
                x + across * spread + Wave(age, 2.4f, 22 * rise, i),
                y - height * spread + fall * sinking,
                (i * 47 + age * 160) % 360, 1.5f, 1.5f * (.35f + .65f * MathF.Abs(Wave(age, 5, 1, i))), age > 0 ? 1 : 0);
        });
    });

    /// <summary>Coins that jump out of x, y and fall out of sight.</summary>
    public static Joint Coins(float x, float y, int count)
    {
        Picture coin = Icons.Picture(Icon.Coin, 54);
        return Effects.Group(count, i =>
        {
            float across = ((i + .5f) / count - .5f) * 1100;
            float lift = Scatter.Between(i * 3 + 2, 900, 1500);
            return new Joint(coin, time =>
            {
                float age = MathF.Max(0, (float)time);
                float height = lift * age - 1900 * age * age;
                return new(x + across * age, y - height, across * age * .4f, MathF.Cos(age * 9 + i), 1, age > 0 ? 1 : 0);
            });
        });
    }

    private static Picture Shard(string name, string outline, uint colour) => Recipes.Picture(name, new(-62, -62, 62, 66), brush =>
    {
        brush.At(4, 7, () => brush.Flat(outline, Dark(colour, .45f)));
        brush.Solid(outline, colour, 3, .3f, .3f);
    }, 1.2f);
}
