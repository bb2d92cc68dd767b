namespace BrakmorTolvin.Game;

/// <summary>How people are spread over the states of evolution after a number of ends of the world.</summary>
/// <param name="shares">Of the states from <see cref="EvoState.GasMask"/> to <see cref="EvoState.Arms"/>, in any scale.</param>
public sealed class EvolutionProportion(int numResets, params float[] shares)
{
    public int NumResets { get; } = numResets;

    /// <summary>The same shares, together 1.</summary>
    public IReadOnlyList<float> Proportions { get; } = [.. shares.Select(share => share / shares.Sum())];
}
