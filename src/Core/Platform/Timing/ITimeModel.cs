namespace BrakmorTolvin.Core;

/// <summary>Something that ends at a certain time. Stamps are seconds since 1970. The game itself doesn't use it.</summary>
public interface ITimeModel
{
    long FinishTimestamp { get; }

    long RemainingSeconds { get; }

    bool IsComplete { get; }
}
