using System.Numerics;
using BrakmorTolvin.Core;
using BrakmorTolvin.Engine;

namespace BrakmorTolvin.UI;

/// <summary>
/// Gives everything on a canvas the same size on every display. On a small one all of it shrinks, so that the shorter side always has room
/// for a certain length. It sits beside the canvas and replaces the way in which that fits the window. The game itself doesn't use it.
/// </summary>
public sealed class DPICanvasScaler : Component
{
    /// <summary>What one unit of the canvas is.</summary>
    public enum Unit
    {
        Centimeters,
        Millimeters,
        Inches,
        Points,
        Picas,
    }

    public Unit PhysicalUnit { get; set; } = Unit.Points;

    /// <summary>For displays that don't tell theirs.</summary>
    public float FallbackScreenDPI { get; set; } = 96;

    /// <summary>The least length of the window's shorter side, in units.</summary>
    public float MinPhysicalLength { get; set; } = 60;

    /// <summary>Window pixels for one unit.</summary>
    public float ScaleFactor
    {
        get
        {
            float perInch = PhysicalUnit switch
            {
                Unit.Centimeters => 2.54f,
                Unit.Millimeters => 25.4f,
                Unit.Points => 72,
                Unit.Picas => 6,
                _ => 1,
            };
            float dpi = ScreenUtils.DPI > 0 ? ScreenUtils.DPI : FallbackScreenDPI;
            float length = perInch * MathF.Min(Screen.Size.X, Screen.Size.Y) / dpi;
            return dpi * MathF.Min(1, length / MinPhysicalLength) / perInch;
        }
    }

    protected override void OnEnabled()
    {
        Screen.Resized += HandleConstantPhysicalSize;
        HandleConstantPhysicalSize();
    }

    protected override void OnDisabled() => Screen.Resized -= HandleConstantPhysicalSize;

    private void HandleConstantPhysicalSize()
    {
        float scale = ScaleFactor;
        Object.Scale = new Vector2(scale);
        Object.Rect!.SizeDelta = Screen.Size / scale;
    }
}

/// <summary>Sets how far a finger or a mouse may slip in a click.</summary>
public sealed class DPIDragThreshold : Component
{
    public float DragThresholdInInches { get; set; } = 0.125f;

    protected override void OnEnabled() => Pointer.DragThresholdInInches = DragThresholdInInches;
}
