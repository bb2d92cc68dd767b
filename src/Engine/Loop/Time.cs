namespace BrakmorTolvin.Engine;

/// <summary>The time of the running frame, and the one clock from which the whole game reads dates.</summary>
public static class Time
{
    /// <summary>Seconds between two fixed steps.</summary>
    public const float FixedDelta = 0.02f;

    /// <summary>The machine's own clock, for measuring and for logs; tests put theirs here. What it shows as date may be wrong.</summary>
    public static TimeProvider Clock
    {
        get;
        set
        {
            field = value;
            Judge = new ClockJudge(value);
        }
    } = TimeProvider.System;

    public static ClockJudge Judge { get; private set; } = new(TimeProvider.System);

    /// <summary>How fast game time runs; 0 stops everything that is measured in it.</summary>
    public static float Scale { get; set; } = 1;

    /// <summary>Game seconds since the last frame.</summary>
    public static float Delta { get; private set; }

    /// <summary>Real seconds since the last frame.</summary>
    public static float UnscaledDelta { get; private set; }

    /// <summary>Game seconds since the start.</summary>
    public static double Now { get; private set; }

    /// <summary>Real seconds since the start, as of this frame.</summary>
    public static double UnscaledNow { get; private set; }

    /// <summary>Real seconds since the start, as of this very moment.</summary>
    public static double SinceStart => Clock.GetElapsedTime(s_start).TotalSeconds;

    public static int FrameCount { get; private set; }

    /// <inheritdoc cref="ClockJudge.Now"/>
    public static DateTime UtcNow => Judge.Now;

    /// <inheritdoc cref="ClockJudge.Date"/>
    public static DateTime UtcDate => Judge.Date;

    /// <summary>The same in the player's own time.</summary>
    public static DateTime LocalNow => TimeZoneInfo.ConvertTimeFromUtc(UtcDate, Clock.LocalTimeZone);

    private static long s_start = TimeProvider.System.GetTimestamp();

    internal static void Start()
    {
        s_start = Clock.GetTimestamp();
        Judge = new ClockJudge(Clock);
        Scale = 1;
        Now = 0;
        UnscaledNow = 0;
        FrameCount = 0;
    }

    internal static void Advance(float seconds)
    {
        FrameCount++;
        UnscaledDelta = seconds;
        UnscaledNow += seconds;
        Delta = seconds * Scale;
        Now += Delta;
    }
}
