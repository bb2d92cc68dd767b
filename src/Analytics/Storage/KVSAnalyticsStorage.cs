/*
 * Passes the values of AAnalyticsStorage on to DefaultSave and picks the typed call by the value's
 * runtime type. When loading, the default's type decides, as nothing else tells which kind is
 * wanted.
 */
namespace BrakmorTolvin.Telemetry;

/// <summary>Keeps the values in the libraries' own save.</summary>
public sealed class KVSAnalyticsStorage : AAnalyticsStorage
{
    protected override IConvertible LoadValue(string key, IConvertible defaultValue) => defaultValue switch
    {
        int number => DefaultSave.Instance.GetInt(key, number),
        float number => DefaultSave.Instance.GetFloat(key, number),
        double number => DefaultSave.Instance.GetDouble(key, number),
        _ => DefaultSave.Instance.GetString(key) ?? defaultValue,
    };

    protected override void StoreValue(string key, IConvertible value)
    {
        // The setters of AAnalyticsStorage bring only int, float, double and string. A value of
        // another kind would match no case and not be stored.
        switch (value)
        {
            case int number:
                DefaultSave.Instance.SetInt(key, number);
                break;
            case float number:
                DefaultSave.Instance.SetFloat(key, number);
                break;
            case double number:
                DefaultSave.Instance.SetDouble(key, number);
                break;
            case string text:
                DefaultSave.Instance.SetString(key, text);
                break;
        }
    }

    protected override void Save() => DefaultSave.Instance.Save();
}
