using System.Numerics;

namespace BrakmorTolvin.Engine;

/// <summary>What the proportions are kept by.</summary>
public enum AspectMode
{
    WidthControlsHeight,
    HeightControlsWidth,

    /// <summary>As large as fits into the parent.</summary>
    FitInParent,

    /// <summary>As small as covers the parent.</summary>
    EnvelopeParent,
}

/// <summary>Keeps the proportions of its object's rectangle. The game itself doesn't use it.</summary>
public sealed class AspectRatioFitter : Component, IRectListener
{
    public AspectMode Mode { get; set => Change(ref field, value); }

    /// <summary>Width by height.</summary>
    public float AspectRatio { get; set => Change(ref field, value); } = 1;

    public void OnRectChanged()
    {
        if (Object.Rect is not { } rect || AspectRatio <= 0)
        {
            return;
        }

        switch (Mode)
        {
            case AspectMode.WidthControlsHeight:
                rect.SetHeight(rect.Width / AspectRatio);
                break;
            case AspectMode.HeightControlsWidth:
                rect.SetWidth(rect.Height * AspectRatio);
                break;
            default:
                FitToParent(rect);
                break;
        }
    }

    protected internal override void OnEnabled() => OnRectChanged();

    private void FitToParent(CanvasRect rect)
    {
        // Anchored to all sides, the rectangle changes with its parent, which brings the fitter back here.
        Vector2 parent = Object.Parent?.Rect?.Size ?? default;
        bool byHeight = parent.X > parent.Y * AspectRatio == (Mode == AspectMode.FitInParent);
        Vector2 size = byHeight ? new Vector2(parent.Y * AspectRatio, parent.Y) : new Vector2(parent.X, parent.X / AspectRatio);
        Vector2 margin = (size - parent) / 2;
        rect.Stretch(-margin.X, -margin.Y, -margin.X, -margin.Y);
    }

    private void Change<T>(ref T field, T value)
    {
        if (!EqualityComparer<T>.Default.Equals(field, value))
        {
            field = value;
            if (IsActiveAndEnabled)
            {
                OnRectChanged();
            }
        }
    }
}
