/*
 * Turns the covered margins of the window into anchors, so that a rectangle keeps clear of them,
 * and lets chosen children reach back out. ScreenSafeAreaChecker supplies the margins as shares of
 * the window and calls Refresh on both components when they change. TitleSafeArea.GetPaddedBounds
 * widens them by centring and custom paddings, and InverseTitleSafeArea asks the same method, so
 * that it undoes just what was added. Both subscribe when enabled and must unsubscribe when
 * disabled, because the checker is static and would otherwise go on holding them.
 */
using System.Numerics;
using BrakmorTolvin.Core;
using BrakmorTolvin.Engine;

namespace BrakmorTolvin.UI;

/// <summary>Keeps its rectangle within the part of the window that nothing covers. The game itself doesn't use it.</summary>
public sealed class TitleSafeArea : Component
{
    private readonly Dictionary<string, CustomPadding> m_customPaddings = [];

    /// <summary>Axes along which both margins are as wide as the wider one.</summary>
    [Flags]
    public enum EdgeCentrePadding
    {
        None = 0,
        Horizontal = 1,
        Vertical = 2,
    }

    /// <summary>What a padding is given in.</summary>
    public enum CustomPaddingUnit
    {
        /// <summary>Units of the canvas.</summary>
        Pixel,
        DpOrPoint,
        Inches,
    }

    /// <summary>
    /// Setting it moves nothing by itself; the next Refresh reads it.
    /// </summary>
    public EdgeCentrePadding CentrePadding { get; set; }

    [field: NotStored]
    public bool HaveSafeArea { get; private set; }

    public void AddCustomPadding(string key, CustomPadding customPadding)
    {
        // Throws if the key is already there, so a padding has to be removed before it can be
        // replaced.
        m_customPaddings.Add(key, customPadding);
        Refresh();
    }

    public void RemoveCustomPadding(string key)
    {
        // An unknown key is ignored.
        m_customPaddings.Remove(key);
        Refresh();
    }

    public Edges GetPaddedBounds()
    {
        Edges edges = ScreenSafeAreaChecker.SafeAreaRatio;
        // Centring comes before the custom paddings, so those are not mirrored. Margins of 0.05
        // left and 0 right both become 0.05, and a left padding worth 0.01 then gives 0.06 and
        // 0.05.
        if (CentrePadding.HasFlag(EdgeCentrePadding.Horizontal))
        {
            float widest = MathF.Max(edges.LeftOffset, edges.RightOffset);
            edges = edges with { LeftOffset = widest, RightOffset = widest };
        }

        if (CentrePadding.HasFlag(EdgeCentrePadding.Vertical))
        {
            float widest = MathF.Max(edges.TopOffset, edges.BottomOffset);
            edges = edges with { TopOffset = widest, BottomOffset = widest };
        }

        foreach (CustomPadding padding in m_customPaddings.Values)
        {
            // Window pixels for one unit of this padding. Dividing by the window's size makes a
            // share of it: half an inch at 96 DPI is 48 pixels, or 0.025 of a width of 1920.
            float pixels = padding.PaddingUnit switch
            {
                CustomPaddingUnit.Inches => ScreenUtils.DPI,
                CustomPaddingUnit.DpOrPoint => ScreenUtils.DPI / ScreenUtils.DensityIndependentPixel,
                _ => Screen.Scale,
            };
            (float across, float down) = (pixels / Screen.Size.X, pixels / Screen.Size.Y);
            edges += new Edges(padding.Left * across, padding.Right * across, padding.Top * down, padding.Bottom * down);
        }

        return edges;
    }

    public void Refresh()
    {
        Edges edges = GetPaddedBounds();
        // Custom paddings count too, so this can be true in a window that nothing covers.
        HaveSafeArea = edges != default;
        CanvasRect rect = Object.Rect!.Stretch();
        rect.AnchorMin = new Vector2(edges.LeftOffset, edges.TopOffset);
        // Right and bottom margins are measured from the far edges, so a right margin of 0.1 puts
        // the anchor at 0.9.
        rect.AnchorMax = new Vector2(1 - edges.RightOffset, 1 - edges.BottomOffset);
    }

    protected override void OnEnabled()
    {
        ScreenSafeAreaChecker.AddListener(Refresh);
        // The listener is only called on a change, so the margins that hold already have to be
        // applied here.
        Refresh();
    }

    protected override void OnDisabled()
    {
        ScreenSafeAreaChecker.RemoveListener(Refresh);
        Object.Rect!.Stretch();
    }

    protected override void OnPauseChanged(bool paused)
    {
        if (!paused)
        {
            Refresh();
        }
    }

    /// <summary>Margins in shares of the window's width and height.</summary>
    public readonly record struct Edges(float LeftOffset, float RightOffset, float TopOffset, float BottomOffset)
    {
        private const float Tolerance = 1e-6f;

        public static Edges operator +(in Edges one, in Edges other) => new(one.LeftOffset + other.LeftOffset,
            one.RightOffset + other.RightOffset, one.TopOffset + other.TopOffset, one.BottomOffset + other.BottomOffset);

        /// <summary>
        /// Lets the checker overlook rounding errors, which would otherwise call every listener for
        /// nothing. The record's own == stays exact.
        /// </summary>
        public bool IsEqual(in Edges other) =>
            MathF.Abs(LeftOffset - other.LeftOffset) < Tolerance && MathF.Abs(RightOffset - other.RightOffset) < Tolerance
            && MathF.Abs(TopOffset - other.TopOffset) < Tolerance && MathF.Abs(BottomOffset - other.BottomOffset) < Tolerance;
    }

    /// <summary>Room that is kept free besides.</summary>
    public readonly record struct CustomPadding(
        float Left, float Right, float Top, float Bottom, CustomPaddingUnit PaddingUnit = CustomPaddingUnit.Pixel);
}

/// <summary>Within a <see cref="TitleSafeArea"/>, reaches out to the window's edges again, as backgrounds do.</summary>
public sealed class InverseTitleSafeArea : Component, IRectListener
{
    /// <summary>
    /// Set while Refresh changes the rectangle, since that change can come back through
    /// OnRectChanged and would start Refresh again without end.
    /// </summary>
    [NotStored]
    private bool m_resizingTransform;

    /// <summary>The edges that are reached.</summary>
    [Flags]
    public enum Edge
    {
        Left = 1,
        Top = 2,
        Right = 4,
        Bottom = 8,
        All = 15,
    }

    public Edge Edges { get; set; } = Edge.All;

    public void Refresh()
    {
        if (m_resizingTransform || Object.GetAbove<TitleSafeArea>() is not { } area
            || Object.GetAbove<Canvas>()?.Object.Rect is not { } canvas)
        {
            return;
        }

        TitleSafeArea.Edges edges = area.GetPaddedBounds();
        m_resizingTransform = true;
        // Negative insets push an edge outwards past the parent. The shares are multiplied by the
        // canvas size to get its units: 0.05 on a canvas 1000 wide moves the left edge out by 50.
        // Edges that are not chosen stay at the parent's.
        Object.Rect!.Stretch(
            Edges.HasFlag(Edge.Left) ? -edges.LeftOffset * canvas.Width : 0, Edges.HasFlag(Edge.Top) ? -edges.TopOffset * canvas.Height : 0,
            Edges.HasFlag(Edge.Right) ? -edges.RightOffset * canvas.Width : 0,
            Edges.HasFlag(Edge.Bottom) ? -edges.BottomOffset * canvas.Height : 0);
        m_resizingTransform = false;
    }

    public void OnRectChanged() => Refresh();

    protected override void OnEnabled()
    {
        ScreenSafeAreaChecker.AddListener(Refresh);
        Refresh();
    }

    protected override void OnDisabled() => ScreenSafeAreaChecker.RemoveListener(Refresh);
}
