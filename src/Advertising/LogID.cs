/*
 * Creates the log categories of the adverts once and keeps their numbers, which callers pass to
 * the log, as IronSourceProvider.TryStart does with IRON_SOURCE.
 */
namespace BrakmorTolvin.Adverts;

/// <summary>The log categories of adverts.</summary>
[LogCategoryHolder]
internal static class LogID
{
    [LogCategory]
    public static readonly int ADVERTISING = ConsoleLog.CreateCategory("Advertising");

    [LogCategory]
    public static readonly int IRON_SOURCE = ConsoleLog.CreateCategory("IronSource");

    [LogCategory]
    public static readonly int CROSS_PROMO = ConsoleLog.CreateCategory("CrossPromo");
}
