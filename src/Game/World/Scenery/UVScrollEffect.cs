namespace BrakmorTolvin.Game;

/// <summary>
/// Lets a picture run to the left for ever without leaving its place, like a belt or a row of clouds. Its edges have to fit together. The
/// game itself doesn't use it.
/// </summary>
public sealed class UVScrollEffect : Component, IVisual
{
    public Picture? Picture { get; set; }

    /// <summary>Widths a second.</summary>
    public float scrollSpeed { get; set; } = .5f;

    public void Draw(DrawList list)
    {
        if (Picture is null || !Picture.TryGetRegion(out Region? region, out Box area))
        {
            return;
        }

        double way = Time.Now * scrollSpeed;
        float passed = (float)(way - Math.Floor(way));
        float seam = area.Right - area.Width * passed;
        list.Add(region, new Box(area.Left, area.Top, seam, area.Bottom), new Box(passed, 0, 1, 1), Object.World, Colour.White);
        list.Add(region, new Box(seam, area.Top, area.Right, area.Bottom), new Box(0, 0, passed, 1), Object.World, Colour.White);
    }
}
