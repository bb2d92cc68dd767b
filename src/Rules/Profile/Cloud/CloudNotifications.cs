namespace BrakmorTolvin.Rules;

/// <summary>Passes on that a host's cloud has another value under a key than before. The game itself doesn't use it.</summary>
public static class CloudNotifications
{
    public static event Action<string>? OnKeyValueChangedEvent;

    public static void OnKeyValueChanged(string key)
    {
        Log.Info(GameLog.SAVE_DATA, "[CloudSave] CloudNotifications OnKeyValueChanged key: {0}", key);
        OnKeyValueChangedEvent?.Invoke(key);
    }
}
