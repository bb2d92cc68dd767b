using System.Numerics;
using BrakmorTolvin.Art;

namespace BrakmorTolvin.Game;

/// <summary>Lets its object breathe, as a light around something important does.</summary>
public sealed class Pulse : Component
{
    private const float Speed = 4;

    /// <summary>The change of size at the most.</summary>
    public float Strength { get; set; } = .03f;

    protected override void OnFrame() => Object.Scale = new Vector2(1 + Timing.Wave(Time.Now, Speed, Strength));
}
