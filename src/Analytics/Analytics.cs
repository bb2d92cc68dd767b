namespace BrakmorTolvin.Telemetry;

/// <summary>
/// The way of all events: it adds what every event tells and hands them to each provider. Whatever fails in one of them is logged, and
/// the others go on.
/// <code>Analytics.Event("Room Opened", true).AddInt("Room", 3).Send();</code>
/// </summary>
public sealed class Analytics : Singleton<Analytics>
{
    private readonly List<ICommonSegmentationProvider> m_commonSegmentationProviders = [];

    /// <summary>The session has begun, paused, gone on or ended.</summary>
    public static event Action<AnalyticsSession.State>? SessionStateChanged;

    /// <summary>Set while the component is added.</summary>
    public List<AnalyticsProvider> Providers { get; set; } = [];

    /// <summary>Set while the component is added.</summary>
    public IAnalyticsStorage Storage { get; set; } = new KVSAnalyticsStorage();

    public AnalyticsSession Session { get; private set; } = null!;

    public PurchaseAnalytics PurchaseAnalytics { get; private set; } = null!;

    internal Dictionary<string, CTAHistory> CTAHistories { get; } = [];

    /// <summary>A new event, which is not sent yet.</summary>
    public static AnalyticEvent Event(string name, bool addCommonSegmentationParams) => new(name, addCommonSegmentationParams);

    public static void Send(AnalyticEvent analyticEvent)
    {
        if (analyticEvent.IncludeCommonSegmentation)
        {
            foreach (ICommonSegmentationProvider provider in Instance.m_commonSegmentationProviders)
            {
                Guard(provider, "attach segmentation", () => provider.AttachCommonSegmentationParams(analyticEvent));
            }
        }

        Instance.ForEachProvider("send an event", provider => provider.Send(analyticEvent));
    }

    public static void RegisterSegmentationProvider(ICommonSegmentationProvider provider) =>
        Instance.m_commonSegmentationProviders.Add(provider);

    public static void RemoveSegmentationProvider(ICommonSegmentationProvider provider)
    {
        if (Exists)
        {
            Instance.m_commonSegmentationProviders.Remove(provider);
        }
    }

    public static void ResumeSession()
    {
        Instance.Session.Resume();
        Instance.ForEachProvider("resume", static provider => provider.ResumeSession());
    }

    public static void PauseSession()
    {
        Instance.Session.Pause();
        Instance.ForEachProvider("pause", static provider => provider.PauseSession());
    }

    public static void SetUserID(string id) => Instance.ForEachProvider("take the user", provider => provider.SetUserID(id));

    /// <summary>The start of the game is over, and the session begins.</summary>
    /// <param name="overrideCohortDate">When the player first came, if that was before this game counted.</param>
    public void BootFlowComplete(DateTime? overrideCohortDate = null) => Session.Boot(overrideCohortDate);

    internal void ForEachProvider(string task, Action<AnalyticsProvider> action)
    {
        foreach (AnalyticsProvider provider in Providers)
        {
            Guard(provider, task, () => action(provider));
        }
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        Session = new AnalyticsSession(Storage);
        Session.OnSessionStateChange += static state => SessionStateChanged?.Invoke(state);
        PurchaseAnalytics = new PurchaseAnalytics(this);
        m_commonSegmentationProviders.AddRange([Session, PurchaseAnalytics]);
        ForEachProvider("initialise", static provider => provider.Initialise());
    }

    protected override void OnFocusChanged(bool focused)
    {
        if (focused)
        {
            ResumeSession();
        }
        else
        {
            PauseSession();
        }
    }

    protected override void OnQuitting() => PauseSession();

    protected override void OnDestroyed()
    {
        ForEachProvider("shut down", static provider => provider.Shutdown());
        SessionStateChanged = null;
        base.OnDestroyed();
    }

    /// <summary>The message of a failure may hold what was sent, so only its kind is told.</summary>
    private static void Guard(object provider, string task, Action action)
    {
        try
        {
            action();
        }
        catch (Exception exception)
        {
            Log.Error(LogID.ANALYTICS, "{0} failed to {1}: {2}", provider.GetType().Name, task, exception.GetType().Name);
        }
    }
}
