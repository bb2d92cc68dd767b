namespace BrakmorTolvin.Engine;

/// <summary>Shows the first part of a picture, such as the filled part of a bar: from the left, or from the bottom up.</summary>
public sealed class CroppedSprite : Component, IVisual, IColoured
{
    private float m_amount = 1;

    /// <summary>The full bar.</summary>
    public Picture? Picture { get; set; }

    public Colour Colour { get; set; } = Colour.White;

    public bool IsVertical { get; set; }

    /// <summary>The visible share, from 0 to 1.</summary>
    public float Amount
    {
        get => m_amount;
        set => m_amount = float.IsNaN(value) ? 0 : Math.Clamp(value, 0, 1);
    }

    public void Draw(DrawList list)
    {
        if (Picture is null || m_amount == 0 || !list.IsVisible(Picture.Bounds, Object.World) || Atlas.Find(Picture) is not { } baked)
        {
            return;
        }

        Box bounds = Picture.Bounds;
        Box painted = baked.Area;
        Box shown = m_amount == 1 ? painted
            : IsVertical ? painted with { Top = bounds.Bottom - bounds.Height * m_amount }
            : painted with { Right = bounds.Left + bounds.Width * m_amount };
        var share = new Box(
            0, (shown.Top - painted.Top) / painted.Height, (shown.Right - painted.Left) / painted.Width, 1);
        list.AddQuad(baked.Region!, shown, baked.Region!.Uv.Part(share), DrawList.Snap(Object.World, baked.Scale), Colour);
    }
}
