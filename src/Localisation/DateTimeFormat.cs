namespace BrakmorTolvin.Localisation;

/// <summary>
/// How a language writes dates ({0} day, {1} month, {2} year) and times ({0} hour, {1} minute, {2} am or pm).
/// Months come as twelve names joined by "|"; a language without names shows the month's number, and one without
/// <see cref="AM"/> uses the 24-hour clock.
/// </summary>
public readonly record struct DateTimeFormat
{
    public DateTimeFormat(string dateFormat, string timeFormat, string? longMonths = null, string? shortMonths = null,
        string? AM = null, string? PM = null)
    {
        DateFormat = dateFormat;
        TimeFormat = timeFormat;
        LongMonths = longMonths?.Split('|');
        ShortMonths = shortMonths?.Split('|') ?? LongMonths;
        this.AM = AM;
        this.PM = PM;
    }

    public string DateFormat { get; }

    public string[]? LongMonths { get; }

    public string[]? ShortMonths { get; }

    public string TimeFormat { get; }

    public string? AM { get; }

    public string? PM { get; }

    public bool Is24Hour => AM is null;

    public bool UseMonthNames => LongMonths is not null;
}
