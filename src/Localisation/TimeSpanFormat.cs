namespace BrakmorTolvin.Localisation;

/// <summary>How a language writes each unit of a duration; {0} is the number.</summary>
public readonly record struct TimeSpanFormat(string Days, string Hours, string Minutes, string Seconds);
