namespace BrakmorTolvin.Core;

/// <summary>The places of the libraries' own components in the wake order; ordinary components stand at 0.</summary>
public static class ExecutionOrder
{
    public const int Min = -32000;
    public const int LogInitializer = -31999;
    public const int Singleton = -31998;
    /// <summary>Grids fill themselves when those who own the data have run.</summary>
    public const int ScrollGrid = 10;
    public const int Max = 32000;
}
