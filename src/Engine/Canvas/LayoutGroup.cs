using System.Numerics;

namespace BrakmorTolvin.Engine;

/// <summary>The base of components that arrange the children of their object and ask for the room that these need.</summary>
public abstract class LayoutGroup : Component, ILayoutElement, ILayoutGroup
{
    [NotStored]
    private LayoutSize m_width;

    [NotStored]
    private LayoutSize m_height;

    public Padding Padding { get; set => Change(ref field, value); }

    /// <summary>Where the children go when there is room left: 0, 0 is the top left corner and 1, 1 the bottom right one.</summary>
    public Vector2 Alignment { get; set => Change(ref field, value); }

    float ILayoutElement.MinWidth => m_width.Min;

    float ILayoutElement.PreferredWidth => m_width.Preferred;

    float ILayoutElement.FlexibleWidth => m_width.Flexible;

    float ILayoutElement.MinHeight => m_height.Min;

    float ILayoutElement.PreferredHeight => m_height.Preferred;

    float ILayoutElement.FlexibleHeight => m_height.Flexible;

    /// <summary>The children that take part.</summary>
    [field: NotStored]
    protected List<CanvasRect> Children { get; } = [];

    public void CalculateLayoutInputHorizontal()
    {
        Children.Clear();
        for (int index = 0; index < Object.Children.Count; index++)
        {
            SceneObject child = Object.Children[index];
            if (child is { Active: true, Rect: { } rect } && child.Get<LayoutElement>() is not { Enabled: true, IgnoresLayout: true })
            {
                Children.Add(rect);
            }
        }

        m_width = Measure(Axis.Horizontal);
    }

    public void CalculateLayoutInputVertical() => m_height = Measure(Axis.Vertical);

    public void SetLayoutHorizontal() => Arrange(Axis.Horizontal);

    public void SetLayoutVertical() => Arrange(Axis.Vertical);

    protected internal override void OnEnabled() => Layout.Mark(Object.Rect);

    protected internal override void OnDisabled() => Layout.Mark(Object.Rect);

    /// <summary>How much room the children need with padding.</summary>
    protected abstract LayoutSize Measure(Axis axis);

    protected abstract void Arrange(Axis axis);

    /// <summary>Where the children begin when they need a certain length without padding.</summary>
    protected float StartOf(Axis axis, float needed)
    {
        float room = Object.Rect!.Size[(int)axis] - Padding.Sum(axis);
        return Padding.Before(axis) + (room - needed) * Alignment[(int)axis];
    }

    protected static void Place(CanvasRect child, Axis axis, float start, float length) =>
        child.InsetFromEdge(axis == Axis.Horizontal ? Edge.Left : Edge.Top, start, length);

    protected void Change<T>(ref T field, T value)
    {
        if (!EqualityComparer<T>.Default.Equals(field, value))
        {
            field = value;
            Layout.Mark(Object.Rect);
        }
    }
}
