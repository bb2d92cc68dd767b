using System.Numerics;

namespace BrakmorTolvin.UI;

/// <summary>Where a text stands in its rectangle.</summary>
public enum TextAnchor
{
    UpperLeft,
    UpperCentre,
    UpperRight,
    MiddleLeft,
    MiddleCentre,
    MiddleRight,
    LowerLeft,
    LowerCentre,
    LowerRight,
}

/// <summary>What becomes of a line that is too long.</summary>
public enum HorizontalWrapMode
{
    Wrap,
    Overflow,
    Clip,
    Ellipsis,
}

/// <summary>What becomes of lines below the rectangle's end.</summary>
public enum VerticalWrapMode
{
    Truncate,
    Overflow,
}

internal static class TextAnchors
{
    /// <summary>The share of the free room that lies left of and above the text.</summary>
    public static Vector2 Share(this TextAnchor anchor) => new((int)anchor % 3 * 0.5f, (int)anchor / 3 * 0.5f);
}
