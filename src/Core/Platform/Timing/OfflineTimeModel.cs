/*
 * Compares a fixed end, in whole seconds since 1970, with the current UTC time at each call, so
 * the remaining time needs no updating.
 */
using BrakmorTolvin.Engine;

namespace BrakmorTolvin.Core;

/// <summary>An end measured by the clock of this machine.</summary>
public readonly struct OfflineTimeModel(long secondsSinceEpoch) : ITimeModel, IComparable<ITimeModel>, IComparable<OfflineTimeModel>
{
    private readonly long m_finishTime = secondsSinceEpoch;

    public long FinishTimestamp => m_finishTime;

    public long RemainingSeconds => GetRemainingSeconds();

    public bool IsComplete => GetRemainingSeconds() == 0;

    public static implicit operator OfflineTimeModel(long secondsSinceEpoch) => new(secondsSinceEpoch);

    /// <summary>
    /// Never negative: an end of 100 gives 1 at 99.9 seconds, since the clock is cut to 99, and 0
    /// from 100 on.
    /// </summary>
    public long GetRemainingSeconds() => Math.Max(0, m_finishTime - Time.UtcNow.ToEpochTimestamp());

    public int CompareTo(ITimeModel? other) => other is null ? 1 : m_finishTime.CompareTo(other.FinishTimestamp);

    public int CompareTo(OfflineTimeModel other) => m_finishTime.CompareTo(other.m_finishTime);
}
