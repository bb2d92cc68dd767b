using System.Globalization;

namespace BrakmorTolvin.Store;

/// <summary>
/// Says when there is a present again. Each comes together by itself, so that taking one never delays another, and waits until it is
/// taken. The catalogue names the days; what has none is always there.
/// </summary>
/// <param name="save">Where the moments are kept. Whoever takes a present saves it together with that.</param>
public sealed class Presents(KeyValueSave save)
{
    private const double SecondsPerDay = 86400;

    /// <summary>Who plays every evening finds the present of the day also a little earlier than yesterday.</summary>
    private const double SecondsEarly = 4 * 3600;

    private const string BeginningKey = "PresentsSince";

    private static double Now => (Time.UtcNow - DateTime.UnixEpoch).TotalSeconds;

    private KVSDictionary Taken => save.GetDictionary("PresentsTaken", true)!;

    /// <summary>0 for what isn't a present that comes again.</summary>
    public static double SecondsBetween(StoreProduct? product) =>
        double.TryParse(product?.Properties.GetValueOrDefault("Days"), CultureInfo.InvariantCulture, out double days)
            ? Math.Max(days * SecondsPerDay - SecondsEarly, 0)
            : 0;

    /// <summary>Begins to put things aside for a new player, and did so a day ago: something small is there at once.</summary>
    public void Begin()
    {
        if (!save.ContainsKey(BeginningKey))
        {
            save.SetDouble(BeginningKey, Now - SecondsPerDay);
        }
    }

    public double SecondsUntil(StoreProduct? product)
    {
        double wait = SecondsBetween(product);
        if (wait <= 0)
        {
            return 0;
        }

        double since = Taken.ContainsKey(product!.Identifier)
            ? Taken.GetDouble(product.Identifier)
            : Math.Min(save.GetDouble(BeginningKey), Now);
        return Math.Max(since + wait - Now, 0);
    }

    /// <returns>Takes that back.</returns>
    public Action Take(StoreProduct? product)
    {
        if (SecondsBetween(product) <= 0)
        {
            return static () => { };
        }

        string key = product!.Identifier;
        double? before = Taken.ContainsKey(key) ? Taken.GetDouble(key) : null;
        Taken.SetDouble(key, Now);
        return () =>
        {
            if (before is { } moment)
            {
                Taken.SetDouble(key, moment);
            }
            else
            {
                Taken.RemoveKey(key);
            }
        };
    }
}
