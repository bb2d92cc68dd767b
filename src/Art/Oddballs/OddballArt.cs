namespace BrakmorTolvin.Art;

/// <summary>
/// A collectible character. It stands on 0, 0, is about 100 units high and looks at the player.
/// </summary>
public sealed class OddballArt
{
    /// <summary>Where the portraits lie.</summary>
    public static readonly Box Bounds = new(-76, -136, 76, 16);

    private readonly Lazy<Joint> m_standing;
    private readonly Lazy<Joint> m_figure;
    private readonly Lazy<Joint> m_greeting;

    /// <param name="compose">Gives the character's pieces from back to front. At the time 0 they stand as in the portrait.</param>
    internal OddballArt(string resource, Manner manner, Func<OddballPieces, IReadOnlyList<Joint>> compose)
    {
        Resource = resource;
        m_standing = new(() => Joint.Group(compose(new OddballPieces(resource))));
        m_figure = new(() => Joint.Group(OnFloor(), m_standing.Value));
        m_greeting = new(() => Joint.Group(OnFloor(), manner.Figure(m_standing.Value)));
        Portrait = new($"oddball.{resource}.portrait", Bounds, canvas => PaintStanding(canvas, m_standing.Value));
        Shadow = new($"oddball.{resource}.shadow", Bounds, PaintShadow);
    }

    /// <summary>The id in the table of oddballs.</summary>
    public string Resource { get; }

    /// <summary>Alive, with its shadow on the floor.</summary>
    public Joint Figure => m_figure.Value;

    /// <summary>The figure from the moment when it lands, at the time 0: says hello for one and a half seconds and then lives on.</summary>
    public Joint Greeting => m_greeting.Value;

    /// <summary>One picture without a floor, for cards and coins.</summary>
    public Picture Portrait { get; }

    /// <summary>The dark outline of somebody who is not found yet.</summary>
    public Picture Shadow { get; }

    private static Joint OnFloor() => Lights.Shadow(0, 1, 38, 8, .6f);

    private void PaintShadow(SKCanvas canvas)
    {
        using var flat = SKColorFilter.CreateBlendMode(Skia(0x3A2458), SKBlendMode.SrcIn);
        using var layer = new SKPaint { ColorFilter = flat };
        canvas.SaveLayer(layer);
        PaintStanding(canvas, m_standing.Value, false);
        canvas.Restore();
    }

    private static void PaintStanding(SKCanvas canvas, Joint joint, bool withEffects = true)
    {
        Stance place = joint.At(0);
        canvas.Save();
        canvas.Translate(place.X, place.Y);
        canvas.RotateDegrees(place.Turn);
        canvas.Scale(place.ScaleX, place.ScaleY);
        if (joint.Picture is { } picture && place.Alpha > 0 && (withEffects || (!picture.IsLight && place.Alpha == 1)))
        {
            using var tint = SKColorFilter.CreateBlendMode(Skia(joint.Tint), SKBlendMode.Modulate);
            using var layer = new SKPaint
            {
                Color = Skia(White, place.Alpha),
                ColorFilter = joint.Tint == White ? null : tint,
                BlendMode = picture.IsLight ? SKBlendMode.Screen : SKBlendMode.SrcOver,
            };
            canvas.SaveLayer(layer);
            picture.Paint(canvas);
            canvas.Restore();
        }
        foreach (Joint child in joint.Children)
        {
            PaintStanding(canvas, child, withEffects);
        }
        canvas.Restore();
    }
}
