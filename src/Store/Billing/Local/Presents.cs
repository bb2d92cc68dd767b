using System.Globalization;

namespace BrakmorTolvin.Store;

/// <summary>
/// Says when there is a present again. Each comes together by itself, so that taking one never delays another, and waits until it is
/// taken. The catalogue names the days; what has none is always there. They belong to the colony: whoever goes on with it on another
/// machine finds there what is left.
/// </summary>
public sealed class Presents
{
    private const double SecondsPerDay = 86400;

    /// <summary>Who plays every evening finds the present of the day also a little earlier than yesterday.</summary>
    private const double SecondsEarly = 4 * 3600;

    private const string BeginningKey = "Since";

    private readonly Dictionary<string, double> m_taken = [];

    public Presents() => Load(null);

    private static double Now => (Time.UtcNow - DateTime.UnixEpoch).TotalSeconds;

    /// <summary>0 for what isn't a present that comes again.</summary>
    public static double SecondsBetween(StoreProduct? product) =>
        double.TryParse(product?.Properties.GetValueOrDefault("Days"), CultureInfo.InvariantCulture, out double days)
            ? Math.Max(days * SecondsPerDay - SecondsEarly, 0)
            : 0;

    public double SecondsUntil(StoreProduct? product)
    {
        double wait = SecondsBetween(product);
        return wait > 0 ? Math.Max(m_taken.GetValueOrDefault(product!.Identifier, m_taken[BeginningKey]) + wait - Now, 0) : 0;
    }

    public void Take(StoreProduct? product)
    {
        if (SecondsBetween(product) > 0)
        {
            m_taken[product!.Identifier] = Now;
        }
    }

    public ValueMap Save() => m_taken.ToDictionary(static moment => moment.Key, static object? (moment) => moment.Value);

    /// <summary>For a new player things were put aside since a day ago: something small is there at once.</summary>
    public void Load(ValueMap? saved)
    {
        m_taken.Clear();
        m_taken[BeginningKey] = Now - SecondsPerDay;
        foreach ((string key, object? moment) in saved ?? [])
        {
            if (moment is double or long or int)
            {
                m_taken[key] = Math.Min(Convert.ToDouble(moment, CultureInfo.InvariantCulture), Now);
            }
        }
    }
}
