using System.Numerics;

namespace BrakmorTolvin.Game;

/// <summary>Keeps its object at the same size in pixels, however large the canvas above is shown.</summary>
public sealed class InverseScaleTransform : Component
{
    public CanvasRect? Canvas { get; set; }

    public void UpdateScale()
    {
        if (Canvas is not null)
        {
            Vector2 scale = Canvas.Object.Scale;
            Object.Scale = new Vector2(scale.X == 0 ? 0 : 1 / scale.X, scale.Y == 0 ? 0 : 1 / scale.Y);
        }
    }

    protected override void OnEnabled()
    {
        // The canvas has heard of a new window size first, because it is older.
        Screen.Resized += UpdateScale;
        UpdateScale();
    }

    protected override void OnDisabled() => Screen.Resized -= UpdateScale;
}
