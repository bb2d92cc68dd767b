namespace BrakmorTolvin.Engine;

/// <summary>Where a picture stands in the atlas, and for which size it was painted.</summary>
internal sealed class BakedPicture(Picture picture)
{
    public Picture Picture { get; } = picture;

    /// <summary>Null until the picture is painted for the first time.</summary>
    public Region? Region { get; set; }

    /// <summary>The region's extent in design units, whole texels on all sides.</summary>
    public Box Area { get; set; }

    /// <summary>The part of the area, and of the region, that isn't empty: all that has to be drawn.</summary>
    public Box Filled { get; set; }

    public Box FilledUv { get; set; }

    /// <summary>How far the lower edge of what is drawn lies to the right of the upper one, in widths of the filled part.</summary>
    public float Lean { get; set; }

    /// <summary>Texels per design unit.</summary>
    public float Scale { get; set; }

    /// <summary>When it was last drawn. What was painted ahead waits for its moment.</summary>
    public double LastSeen { get; set; } = double.MaxValue;

    /// <summary>It had to make room, and comes back when it is needed.</summary>
    public bool IsForgotten { get; set; }

    public bool IsQueued { get; set; }

    public bool IsFreed { get; set; }

    public bool HasFailed { get; set; }
}
