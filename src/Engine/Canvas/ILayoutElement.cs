namespace BrakmorTolvin.Engine;

/// <summary>A direction of layout, and the index of its coordinate.</summary>
public enum Axis
{
    Horizontal,
    Vertical,
}

/// <summary>
/// A component that tells how large its object wants to be. A negative size is not set; of several elements on one object those
/// of the highest priority that set a size count, and the largest among them.
/// </summary>
public interface ILayoutElement
{
    float MinWidth => -1;

    float PreferredWidth => -1;

    /// <summary>The share of room that is left over.</summary>
    float FlexibleWidth => -1;

    float MinHeight => -1;

    /// <summary>Asked for when the width already stands.</summary>
    float PreferredHeight => -1;

    float FlexibleHeight => -1;

    int LayoutPriority => 0;

    /// <summary>Called before the widths are read, children first.</summary>
    void CalculateLayoutInputHorizontal() { }

    void CalculateLayoutInputVertical() { }
}

/// <summary>
/// A component that sets rectangles during a layout: its own or, as an <see cref="ILayoutGroup"/>, those of its children.
/// </summary>
public interface ILayoutController
{
    void SetLayoutHorizontal();

    void SetLayoutVertical();
}

/// <summary>A controller that arranges its children.</summary>
public interface ILayoutGroup : ILayoutController;
