namespace BrakmorTolvin.Engine;

/// <summary>Everything that one frame shows, as quads in drawing order.</summary>
public sealed class DrawList;
