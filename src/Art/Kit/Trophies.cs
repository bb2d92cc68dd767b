namespace BrakmorTolvin.Art;

/// <summary>A cup for an environment whose rooms have all reached a metal.</summary>
public static class Trophies
{
    /// <summary>White, to be tinted with the colour of the ground; the trophy's foot is at 0, 0.</summary>
    public static Picture Mound { get; } = Recipes.Picture("trophy.mound", new(-34, -14, 34, 12), brush =>
        brush.Solid("M-30 8 C-26 -8 -12 -11 0 -11 C12 -11 26 -8 30 8Z", White, 2.4f));

    /// <summary>0, 0 is the cup's middle.</summary>
    public static Picture Of(Metal metal, float size) =>
        Recipes.Picture($"trophy.{metal}.{size}", new(-size * .6f, -size * .6f, size * .6f, size * .6f), brush =>
    {
        using SKColorFilter gilding = Riches.Gilding(metal);
        using var layer = new SKPaint { ColorFilter = gilding };
        brush.Canvas.SaveLayer(layer);
        Icons.PaintAt(brush, Icon.Trophy, 0, 0, size / 64);
        brush.Canvas.Restore();
    });
}
