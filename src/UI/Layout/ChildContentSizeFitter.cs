/*
 * Sizes rectangles by their content, going by the first child or by another element on the same
 * object. ChildContentSizeFitter resizes its own rectangle around the child, while
 * ChildContentSizeLayoutElement only reports the padded size and afterwards fits the child into
 * the rectangle it has been given. Both get the child's wish from Measure, where null means that
 * nothing is to be changed on that axis. MaxSizeLayoutElement touches no rectangle and only caps a
 * preferred size.
 */
using BrakmorTolvin.Engine;

namespace BrakmorTolvin.UI;

/// <summary>Makes a rectangle as large as its first child wants to be, with padding around it. The game itself doesn't use it.</summary>
public sealed class ChildContentSizeFitter : Component, ILayoutGroup
{
    public Padding Padding { get; set => Change(ref field, value); }

    public FitMode HorizontalFit { get; set => Change(ref field, value); }

    public FitMode VerticalFit { get; set => Change(ref field, value); }

    public void SetLayoutHorizontal() => Fit(HorizontalFit, Axis.Horizontal, Edge.Left, Padding.Left, Padding.Right);

    public void SetLayoutVertical() => Fit(VerticalFit, Axis.Vertical, Edge.Top, Padding.Top, Padding.Bottom);

    /// <summary>What the first child asks for; null when it is to be left alone.</summary>
    internal static float? Measure(SceneObject parent, FitMode mode, Axis axis) =>
        mode == FitMode.Unconstrained || parent.Children is not [{ Rect: not null } child, ..] ? null
        : mode == FitMode.MinSize ? LayoutSize.Of(child, axis).Min
        : LayoutSize.Of(child, axis).Preferred;

    protected override void OnEnabled() => Layout.Mark(Object.Rect);

    protected override void OnDisabled() => Layout.Mark(Object.Rect);

    private void Fit(FitMode mode, Axis axis, Edge edge, float before, float after)
    {
        // With a child that wants 100 and paddings of 8 and 12, the child is placed 8 from the
        // edge with a length of 100, and this rectangle becomes 120 long.
        if (Measure(Object, mode, axis) is { } length)
        {
            Object.Children[0].Rect!.InsetFromEdge(edge, before, length);
            Object.Rect!.SetLength(axis, length + before + after);
        }
    }

    private void Change<T>(ref T field, T value)
    {
        // Marks the layout even when the value is the same, and copes with there being no object.
        field = value;
        Layout.Mark(Object?.Rect);
    }
}

/// <summary>Tells the layout above how large the first child wants to be with padding, and lets that fill the rectangle.</summary>
public sealed class ChildContentSizeLayoutElement : Component, ILayoutElement, ILayoutGroup
{
    public Padding Padding { get; set; }

    public FitMode HorizontalFit { get; set; }

    public FitMode VerticalFit { get; set; }

    [field: NotStored]
    public float PreferredWidth { get; private set; }

    [field: NotStored]
    public float PreferredHeight { get; private set; }

    public int LayoutPriority => 1;

    public void CalculateLayoutInputHorizontal()
    {
        if (ChildContentSizeFitter.Measure(Object, HorizontalFit, Axis.Horizontal) is { } width)
        {
            PreferredWidth = width + Padding.Left + Padding.Right;
        }
    }

    public void CalculateLayoutInputVertical()
    {
        if (ChildContentSizeFitter.Measure(Object, VerticalFit, Axis.Vertical) is { } height)
        {
            PreferredHeight = height + Padding.Top + Padding.Bottom;
        }
    }

    /// <summary>
    /// Starts from the width that the rectangle has now, not from the measured one: 200 with
    /// paddings of 10 and 20 leaves the child 170. The fit mode only decides whether the child is
    /// touched at all.
    /// </summary>
    public void SetLayoutHorizontal() =>
        Fill(HorizontalFit, Edge.Left, Padding.Left, Object.Rect!.Width - Padding.Left - Padding.Right);

    public void SetLayoutVertical() =>
        Fill(VerticalFit, Edge.Top, Padding.Top, Object.Rect!.Height - Padding.Top - Padding.Bottom);

    protected override void OnEnabled() => Layout.Mark(Object.Rect);

    private void Fill(FitMode mode, Edge edge, float inset, float length)
    {
        if (mode != FitMode.Unconstrained && Object.Children is [{ Rect: { } child }, ..])
        {
            child.InsetFromEdge(edge, inset, length);
        }
    }
}

/// <summary>Keeps another layout element of the same object from asking for more than a limit.</summary>
public sealed class MaxSizeLayoutElement : LayoutElement
{
    /// <summary>
    /// Looked up once, at creation; while it is null, the limits have no effect.
    /// </summary>
    private ILayoutElement? m_mainLayoutElement;

    /// <summary>Limits count when they are above 0.</summary>
    public float MaxWidth { get; set; } = -1;

    public float MaxHeight { get; set; } = -1;

    public override float PreferredWidth
    {
        get => Limit(base.PreferredWidth, MaxWidth, m_mainLayoutElement?.PreferredWidth);
        set => base.PreferredWidth = value;
    }

    public override float PreferredHeight
    {
        get => Limit(base.PreferredHeight, MaxHeight, m_mainLayoutElement?.PreferredHeight);
        set => base.PreferredHeight = value;
    }

    protected override void OnCreated() =>
        m_mainLayoutElement ??= Object.Components.OfType<ILayoutElement>().FirstOrDefault(element => element != this);

    /// <summary>
    /// With a limit of 300 and an own size of 50, a wish of 400 gives 300 and one of 200 gives 200.
    /// Without a limit or another element, the own size is returned as it is.
    /// </summary>
    private static float Limit(float own, float limit, float? wanted) =>
        limit > 0 && wanted is { } length ? MathF.Min(limit, MathF.Max(own, length)) : own;
}
