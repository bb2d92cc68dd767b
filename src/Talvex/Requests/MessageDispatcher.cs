namespace BrakmorTolvin.Talvex;

/// <summary>Tells listeners of the members that answers carry beside what was asked for. The first listener of a name stays.</summary>
public sealed class MessageDispatcher : Singleton<MessageDispatcher>
{
    private readonly Dictionary<string, Action<object?>> m_handlers = [];

    public void AddMessageHandler(string message, Action<ValueMap> handler) => m_handlers.TryAdd(message, value =>
    {
        if (value is ValueMap map)
        {
            handler(map);
        }
    });

    public void AddMessageHandler(string message, Action<List<object?>> handler) => m_handlers.TryAdd(message, value =>
    {
        if (value is List<object?> list)
        {
            handler(list);
        }
    });

    public void AddMessageObjectHandler(string message, Action<object> handler) => m_handlers.TryAdd(message, value =>
    {
        if (value is not null)
        {
            handler(value);
        }
    });

    public void OnMessageReceived(ValueMap? responseData)
    {
        foreach ((string name, object? value) in responseData ?? [])
        {
            m_handlers.GetValueOrDefault(name)?.Invoke(value);
        }
    }
}
