namespace BrakmorTolvin.Art;

/// <summary>Makes the pieces of one oddball: few pictures, each as large as its paint, and the movements that many share.</summary>
internal sealed class OddballPieces(string resource)
{
    // Cards and the moment of meeting show them larger than life.
    private const float Sharpness = 1.3f;

    private readonly Dictionary<Action<Brush>, Picture> m_pictures = [];

    /// <summary>A piece with a movement of its own; without paint it only moves what it carries.</summary>
    public Joint Piece(Action<Brush>? paint, Func<double, Stance> motion, params IReadOnlyList<Joint> children) =>
        new(paint is null ? null : Painted(paint), motion, children);

    /// <summary>A piece that stays where it is.</summary>
    public Joint Piece(Action<Brush> paint, float x = 0, float y = 0, params IReadOnlyList<Joint> children) =>
        new(Painted(paint), new Stance(x, y), children);

    /// <summary>A body that breathes, with all that it carries.</summary>
    public Joint Body(Action<Brush> paint, params IReadOnlyList<Joint> carried) => Piece(paint, Breath, carried);

    /// <summary>Swings around the place where it is held.</summary>
    public Joint Held(Action<Brush> paint, float x, float y, float swing = 8, float pace = 3, params IReadOnlyList<Joint> carried) =>
        Piece(paint, time => new(x, y, Wave(time, pace, swing)), carried);

    /// <summary>Lids in the colour of the skin that close for a moment now and then. Takes the places of the eyes.</summary>
    public Joint Blink(float x, float y, float gap, float size, uint skin)
    {
        float start = Scatter.Between(resource.Length * 31 + resource[0] + resource[^1], 0, .9f);
        Picture lids = Painted(brush =>
        {
            Lid(brush, x - gap, y, size, skin);
            if (gap > 0)
            {
                Lid(brush, x + gap, y, size, skin);
            }
        });
        return new(lids, time => new(0, 0, Alpha: Loop(time, 4.3f, start) > .965f ? 1 : 0));
    }

    public static Stance Breath(double time)
    {
        float breath = Wave(time, 2.6f);
        return new(0, 0, 0, 1 + breath * .01f, 1 - breath * .016f);
    }

    private static void Lid(Brush brush, float x, float y, float size, uint skin)
    {
        brush.Solid(Oval(x, y, size + .6f, size * 1.1f + .6f), skin, 1.6f, .5f, .2f);
        brush.Line($"M{x - size * .8f} {y + size * .3f} Q{x} {y + size * .95f} {x + size * .8f} {y + size * .3f}", Outline, 2.2f);
    }

    /// <summary>What is painted alike is one picture: drops, paws, a pair of wings.</summary>
    private Picture Painted(Action<Brush> paint)
    {
        if (!m_pictures.TryGetValue(paint, out Picture? picture))
        {
            picture = Recipes.Fitted($"oddball.{resource}.{m_pictures.Count}", paint, Sharpness);
            m_pictures.Add(paint, picture);
        }
        return picture;
    }
}
