namespace BrakmorTolvin.Game;

/// <summary>A piece of music and how it is played.</summary>
/// <param name="Sample">The name of its score.</param>
public sealed record AudioEvent(string Sample)
{
    public float Volume { get; init; } = 1;

    /// <summary>A factor on the volume by seconds; without it the music sets in at once.</summary>
    public Curve? FadeIn { get; init; }

    /// <summary>The same for the end, from 1 down.</summary>
    public Curve? FadeOut { get; init; }

    public bool Loop { get; init; }
}
