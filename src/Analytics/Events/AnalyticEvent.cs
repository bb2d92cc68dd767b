namespace BrakmorTolvin.Telemetry;

/// <summary>
/// Something that happened in the game, with a few values. What names a player, a device or a payment is never taken in:
/// see <see cref="PrivateAttributes"/>.
/// </summary>
/// <param name="includeCommonSegmentation">Adds how much and how long the game has been played, when the event is sent.</param>
public sealed class AnalyticEvent(string name, bool includeCommonSegmentation)
{
    private readonly OrderedDictionary<string, IConvertible> m_attributes = [];

    public string Name { get; } = name;

    public bool IncludeCommonSegmentation { get; set; } = includeCommonSegmentation;

    public IReadOnlyDictionary<string, IConvertible> Attributes => m_attributes;

    public AnalyticEvent AddString(string name, string? value) => string.IsNullOrEmpty(value)
        ? Ignore("{0} value was null - Ignoring", name)
        : Set(name, value);

    public AnalyticEvent AddInt(string name, int value) => Set(name, value);

    public AnalyticEvent AddFloat(string name, float value) => Set(name, value);

    public AnalyticEvent AddDouble(string name, double value) => Set(name, value);

    public AnalyticEvent Add<T>(string name, T? value) where T : IConvertible =>
        value is null or "" ? Ignore("{0} value was null", name) : Set(name, value);

    public void Send() => Analytics.Send(this);

    private AnalyticEvent Set(string name, IConvertible value)
    {
        if (!PrivateAttributes.Contains(name))
        {
            m_attributes[name] = value;
        }

        return this;
    }

    private AnalyticEvent Ignore(string reason, string name)
    {
        Log.Error(LogID.ANALYTICS, reason, name);
        return this;
    }
}
