namespace BrakmorTolvin.Engine;

/// <summary>Which of its wished lengths a rectangle gets.</summary>
public enum FitMode
{
    Unconstrained,
    MinSize,
    PreferredSize,
}

/// <summary>Makes its object as large as the object's own layout elements ask for.</summary>
public sealed class ContentSizeFitter : Component, ILayoutController
{
    public FitMode Horizontal { get; set => Change(ref field, value); }

    public FitMode Vertical { get; set => Change(ref field, value); }

    public void SetLayoutHorizontal() => Object.Rect?.SetLength(Axis.Horizontal, LengthOf(Object.Rect, Axis.Horizontal));

    public void SetLayoutVertical() => Object.Rect?.SetLength(Axis.Vertical, LengthOf(Object.Rect, Axis.Vertical));

    /// <summary>The length that a rectangle has once its own fitter, if any, has done its work.</summary>
    internal static float LengthOf(CanvasRect rect, Axis axis)
    {
        ContentSizeFitter? fitter = rect.Get<ContentSizeFitter>();
        FitMode mode = fitter is not { Enabled: true } ? FitMode.Unconstrained : axis == Axis.Horizontal ? fitter.Horizontal
            : fitter.Vertical;
        return mode switch
        {
            FitMode.MinSize => LayoutSize.Of(rect.Object, axis).Min,
            FitMode.PreferredSize => LayoutSize.Of(rect.Object, axis).Preferred,
            _ => rect.Size[(int)axis],
        };
    }

    protected internal override void OnEnabled() => Layout.Mark(Object.Rect);

    private void Change(ref FitMode field, FitMode value)
    {
        if (field != value)
        {
            field = value;
            Layout.Mark(Object.Rect);
        }
    }
}
