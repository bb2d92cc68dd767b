using System.Numerics;
using BrakmorTolvin.Engine;

namespace BrakmorTolvin.UI;

/// <summary>Takes pictures of the stage that it is the top of.</summary>
public sealed class PortraitCamera : Component
{
    /// <summary>The part of the stage that fills a picture.</summary>
    public Box View { get; set; } = new(-100, -100, 100, 100);

    public void Render(Texture target)
    {
        Placement before = Object.Placement;
        Vector2 scale = new Vector2(target.Width, target.Height) / View.Size;
        Object.Placement = new Placement(-new Vector2(View.Left, View.Top) * scale, 0, scale);
        Graphics.DrawInto(target, Object);
        Object.Placement = before;
    }
}
