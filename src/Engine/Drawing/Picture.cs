using System.Diagnostics.CodeAnalysis;
using SkiaSharp;

namespace BrakmorTolvin.Engine;

/// <summary>
/// A drawing that can be painted sharp at any size. It is baked into an atlas page when it is first needed, on a worker thread,
/// so <paramref name="paint"/> may use nothing but its own arguments. Pictures with one name are the same drawing.
/// </summary>
public sealed class Picture(string name, Box bounds, Action<SKCanvas> paint)
{
    public string Name { get; } = name;

    /// <summary>The painted area in design units, around the drawing's own origin.</summary>
    public Box Bounds { get; } = bounds;

    public Action<SKCanvas> Paint { get; } = paint;

    /// <summary>Adds light to what is behind it instead of covering it.</summary>
    public bool IsLight { get; init; }

    /// <summary>Above 1 for drawings that are shown larger than life.</summary>
    public float Sharpness { get; init; } = 1;

    /// <summary>Drawings of one group lie side by side in the atlas and are freed together.</summary>
    public string Page { get; init; } = "";

    /// <summary>
    /// The picture's place in the atlas and the area that it fills, for who draws it by hand. False while it is being painted.
    /// </summary>
    public bool TryGetRegion([NotNullWhen(true)] out Region? region, out Box area)
    {
        BakedPicture? baked = Atlas.Find(this);
        region = baked?.Region;
        area = baked?.Area ?? default;
        return region is not null;
    }

    /// <summary>Paints it in the middle of a square, as large as fits.</summary>
    public void PaintInto(SKCanvas canvas, int size)
    {
        float scale = size / MathF.Max(Bounds.Width, Bounds.Height);
        canvas.Translate(size / 2f, size / 2f);
        canvas.Scale(scale);
        canvas.Translate(-Bounds.Centre.X, -Bounds.Centre.Y);
        Paint(canvas);
    }

    internal BakedPicture? Baked { get; set; }
}
