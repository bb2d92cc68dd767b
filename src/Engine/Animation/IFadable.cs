namespace BrakmorTolvin.Engine;

/// <summary>A component that can be made see-through, alone or with all that hangs below it.</summary>
public interface IFadable
{
    /// <summary>From 0, invisible, to 1.</summary>
    float Alpha { get; set; }
}
