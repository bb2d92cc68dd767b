namespace BrakmorTolvin.Engine;

/// <summary>The time of the running frame, and the one clock from which the whole game reads dates.</summary>
public static class Time
{
    /// <summary>Seconds between two fixed steps.</summary>
    public const float FixedDelta = 0.02f;

    /// <summary>The source of dates and real time; tests put their own here.</summary>
    public static TimeProvider Clock { get; set; } = TimeProvider.System;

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

    public static DateTime UtcNow => Clock.GetUtcNow().UtcDateTime;

    public static DateTime LocalNow => Clock.GetLocalNow().DateTime;

    private static long s_start = TimeProvider.System.GetTimestamp();

    internal static void Start()
    {
        s_start = Clock.GetTimestamp();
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
