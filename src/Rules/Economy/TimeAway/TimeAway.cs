namespace BrakmorTolvin.Rules;

/// <summary>A time in which the game didn't run, and what it earned.</summary>
public readonly record struct TimeAway(double Seconds, double Earnings);
