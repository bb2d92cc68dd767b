namespace BrakmorTolvin.Rules;

/// <summary>A message of the backend that invites the special visitor.</summary>
/// <param name="FrequencyTimer">Hours from one visit to the next; none to leave it as it is.</param>
public sealed record VisitorInvitation(string GUID, DateTime StartAt, DateTime ExpireAt, double? FrequencyTimer);

/// <summary>Lets the special visitor in when the backend says so. As long as it says nothing, the game's own visitors may come.</summary>
public sealed class SpecialEnemyMessageHandler : SingletonInstance<SpecialEnemyMessageHandler>
{
    private const double MostMinutes = 60 * 24 * 365;

    /// <summary>The manager is handed this very list, so whoever arrives later is invited as well.</summary>
    private readonly List<PresentTemplate> _downloadedSpecialEnemies = [];

    private string _messageGuid = "";

    /// <summary>The game has a figure of this name for visitors. Nobody comes without one.</summary>
    public Func<string, bool> IsKnown { get; set; } = static _ => true;

    /// <summary>Takes the visitors of a download: a JSON list of them. A bad one stays out; when none is left, the old ones stay.</summary>
    public void ProcessAssetBundle(string? bundle)
    {
        if (string.IsNullOrEmpty(bundle))
        {
            return;
        }

        List<PresentTemplate> templates = [];
        try
        {
            foreach (object? entry in JSON.Deserialise(bundle) as List<object?> ?? [])
            {
                if (entry is ValueMap map && VisitorData.Read(map) is var visitor && IsKnown(visitor.Figure))
                {
                    templates.Add(CreateTemplate(visitor));
                }
            }
        }
        catch (Exception exception)
        {
            Log.Error(GameLog.WORLD, "The visitors from elsewhere can't be used: {0}", exception.Message);
            return;
        }

        if (templates.Count > 0)
        {
            _downloadedSpecialEnemies.Clear();
            _downloadedSpecialEnemies.AddRange(templates);
        }
    }

    /// <summary>Acts on the oldest of the unread invitations. Without any, nobody comes.</summary>
    /// <param name="serverTime">The backend's clock, which the invitations follow.</param>
    public void HandleSpecialEnemyMessages(IReadOnlyList<VisitorInvitation>? messages, DateTime serverTime)
    {
        FairieManager manager = FairieManager.Instance;
        if (messages is not { Count: > 0 })
        {
            manager.SetSpecialPresent([]);
            return;
        }

        VisitorInvitation message = messages.MinBy(static message => message.StartAt)!;
        if (serverTime >= message.ExpireAt || _messageGuid == message.GUID)
        {
            return;
        }

        _messageGuid = message.GUID;
        manager.SetSpecialPresent(_downloadedSpecialEnemies);
        if (message.FrequencyTimer is { } hours && double.IsFinite(hours))
        {
            manager.SpecialEnemyParams.SpecialEnemySpawnFrequency = Math.Clamp(hours * 60, 1, MostMinutes);
        }
    }

    protected override void OnStarted() =>
        FairieManager.Instance.SetSpecialPresent([.. PackedVisitors.All.Select(CreateTemplate)]);

    private static PresentTemplate CreateTemplate(VisitorData visitor) => new(visitor.Figure, visitor);
}
