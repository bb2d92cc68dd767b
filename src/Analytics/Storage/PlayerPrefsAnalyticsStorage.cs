/*
 * Maps the values of AAnalyticsStorage to Preferences, where int and float have calls of their own
 * and the rest is text.
 */
using System.Globalization;

namespace BrakmorTolvin.Telemetry;

/// <summary>Keeps the values among this machine's settings, which know no double: those stand there as text.</summary>
public sealed class PlayerPrefsAnalyticsStorage : AAnalyticsStorage
{
    /// <summary>
    /// The Has test comes before the parsing so that a missing double gives the default; text that
    /// is there but is no number gives 0.
    /// </summary>
    protected override IConvertible LoadValue(string key, IConvertible defaultValue) => defaultValue switch
    {
        int number => Preferences.GetInt(key, number),
        float number => Preferences.GetFloat(key, number),
        double number when !Preferences.Has(key) => number,
        double => double.TryParse(Preferences.GetText(key), CultureInfo.InvariantCulture, out double stored) ? stored : 0.0,
        _ => Preferences.GetText(key),
    };

    protected override void StoreValue(string key, IConvertible value)
    {
        switch (value)
        {
            case int number:
                Preferences.SetInt(key, number);
                break;
            case float number:
                Preferences.SetFloat(key, number);
                break;
            // Doubles and strings end here. The invariant culture writes 1.5 with a point on any
            // machine, as LoadValue expects.
            default:
                Preferences.SetText(key, value.ToString(CultureInfo.InvariantCulture));
                break;
        }
    }

    protected override void Save() => Preferences.Save();
}
