using System.Numerics;
using BrakmorTolvin.Engine;

namespace BrakmorTolvin.UI;

/// <summary>A sliced picture that tells the layout its least size and lets the pointer through where it is see-through.</summary>
public abstract class AImageSliced : NineSlice, IHitFilter, ILayoutElement
{
    /// <summary>The least alpha that can be touched; 0 for the whole rectangle.</summary>
    public float AlphaHitTestMinimumThreshold { get; set; }

    public float MinWidth => 0;

    public float MinHeight => 0;

    public virtual float PreferredWidth => Picture is null ? 0 : Border.Left + Border.Right;

    public virtual float PreferredHeight => Picture is null ? 0 : Border.Top + Border.Bottom;

    /// <summary>Not whether the object lies below the point, but whether it has something there.</summary>
    public bool LetsThrough(Vector2 point)
    {
        if (AlphaHitTestMinimumThreshold <= 0 || Picture is null)
        {
            return true;
        }

        Box area = Area;
        Vector2 place = Object.ToLocal(point) - new Vector2(area.Left, area.Top);
        if (AlphaHitTestMinimumThreshold > 1 || !IsShown(place / area.Size))
        {
            return false;
        }

        Box used = FitBorders(area.Size);
        Box bounds = Picture.Bounds;
        var inPicture = new Vector2(
            ToPicture(place.X, area.Width, (used.Left, used.Right), bounds.Width, (Border.Left, Border.Right)),
            ToPicture(place.Y, area.Height, (used.Top, used.Bottom), bounds.Height, (Border.Top, Border.Bottom)));
        return PictureAlpha.Read(Picture, inPicture) >= AlphaHitTestMinimumThreshold;
    }

    /// <summary>Whether the image draws anything at a place, given as shares of its width and height.</summary>
    protected virtual bool IsShown(Vector2 share) => true;

    private static float ToPicture(
        float place, float length, (float Start, float End) used, float pictureLength, (float Start, float End) border)
    {
        if (place <= used.Start)
        {
            return used.Start > 0 ? place * border.Start / used.Start : 0;
        }

        if (place >= length - used.End)
        {
            return pictureLength - (used.End > 0 ? (length - place) * border.End / used.End : 0);
        }

        return border.Start + (place - used.Start) / (length - used.Start - used.End) * (pictureLength - border.Start - border.End);
    }
}
