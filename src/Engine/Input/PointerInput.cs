using System.Numerics;

namespace BrakmorTolvin.Engine;

/// <summary>
/// What the mouse or the finger does at one moment: its place in window pixels, main button, and wheel steps (up is positive).
/// </summary>
public readonly record struct PointerInput(Vector2 Position, bool IsDown = false, Vector2 Wheel = default);
