using Microsoft.Extensions.Time.Testing;

namespace BrakmorTolvin.Tests;

/// <summary>The clock of a <see cref="PlayedGame"/>.</summary>
public sealed class PlayedClock() : FakeTimeProvider(new DateTimeOffset(2030, 5, 1, 12, 0, 0, TimeSpan.Zero))
{
    private TimeSpan m_changes;

    public override long GetTimestamp() => base.GetTimestamp() - m_changes.Ticks;

    /// <summary>Changes the date alone. A machine that sleeps does no more on some systems: what measures frames stands still.</summary>
    public void ChangeDate(TimeSpan change)
    {
        m_changes += change;
        AdjustTime(GetUtcNow() + change);
    }
}
