using System.Numerics;

namespace BrakmorTolvin.Engine;

/// <summary>Shows a picture at its object's place.</summary>
public sealed class Sprite : Component, IVisual, IFadable, IColoured
{
    public Picture? Picture { get; set; }

    public Colour Colour { get; set; } = Colour.White;

    public float Alpha { get; set; } = 1;

    /// <summary>Mirrors left and right.</summary>
    public bool FlipX { get; set; }

    /// <summary>From the object's origin to that of the drawing.</summary>
    public Vector2 Offset { get; set; }

    public void Draw(DrawList list)
    {
        if (Picture is null || Alpha <= 0)
        {
            return;
        }

        Matrix3x2 world = Object.World;
        if (Offset != Vector2.Zero)
        {
            world.Translation = Vector2.Transform(Offset, world);
        }

        if (FlipX)
        {
            world.M11 = -world.M11;
            world.M12 = -world.M12;
        }

        list.Add(Picture, world, Alpha < 1 ? Colour.WithAlpha(Colour.Alpha / 255f * Alpha) : Colour);
    }
}
