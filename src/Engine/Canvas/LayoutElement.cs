namespace BrakmorTolvin.Engine;

/// <summary>Sets sizes for a layout by hand, over what the object's other elements ask for, or takes the object out of it.</summary>
public class LayoutElement : Component, ILayoutElement
{
    /// <summary>The group above leaves the object where it is.</summary>
    public bool IgnoresLayout { get; set => Change(ref field, value); }

    public float MinWidth { get; set => Change(ref field, value); } = -1;

    public virtual float PreferredWidth { get; set => Change(ref field, value); } = -1;

    public float FlexibleWidth { get; set => Change(ref field, value); } = -1;

    public float MinHeight { get; set => Change(ref field, value); } = -1;

    public virtual float PreferredHeight { get; set => Change(ref field, value); } = -1;

    public float FlexibleHeight { get; set => Change(ref field, value); } = -1;

    public int LayoutPriority { get; set => Change(ref field, value); } = 1;

    protected internal override void OnEnabled() => Layout.Mark(Object.Rect);

    protected internal override void OnDisabled() => Layout.Mark(Object.Rect);

    private void Change<T>(ref T field, T value)
    {
        if (!EqualityComparer<T>.Default.Equals(field, value))
        {
            field = value;
            Layout.Mark(Object.Rect);
        }
    }
}
