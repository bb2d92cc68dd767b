using SkiaSharp;

namespace BrakmorTolvin.Engine;

/// <summary>A drawing that can be painted sharp at any size; baked into an atlas page when it is first shown. Pictures with one name are the same drawing.</summary>
public sealed class Picture(string name, Box bounds, Action<SKCanvas> paint)
{
    public string Name { get; } = name;
    public Box Bounds { get; } = bounds;
    public Action<SKCanvas> Paint { get; } = paint;
    public bool IsLight { get; init; }
    public float Sharpness { get; init; } = 1;
    public string Page { get; init; } = "";
}

public readonly record struct Box(float Left, float Top, float Right, float Bottom)
{
    public float Width => Right - Left;
    public float Height => Bottom - Top;
}
