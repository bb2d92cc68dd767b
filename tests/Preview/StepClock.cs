namespace BrakmorTolvin.Preview;

/// <summary>A clock that only moves when told, so that a picture of second 3.3 is always the same.</summary>
internal sealed class StepClock : TimeProvider
{
    private TimeSpan m_passed;

    public override long TimestampFrequency => TimeSpan.TicksPerSecond;

    public override long GetTimestamp() => m_passed.Ticks;

    public override DateTimeOffset GetUtcNow() => new DateTimeOffset(2030, 5, 1, 12, 0, 0, TimeSpan.Zero) + m_passed;

    public void Advance(TimeSpan by) => m_passed += by;
}
