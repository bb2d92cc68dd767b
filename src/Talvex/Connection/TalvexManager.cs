/*
 * Keeps one link to the backend alive for the services in its list. Initialise checks the
 * configuration, builds the request manager, constructs the services and then starts them, but
 * sends no greeting. Connect does the handshake, applies a new address if one is given, and sets
 * IsReady, whose change is announced through ReadyStateChanged. From then on OnFrame watches the
 * network, drops the ready state when it goes offline and calls Connect again after a wait.
 * Initialise has to run before Connect, because without a checked configuration Connect only logs
 * an error.
 */
using BrakmorTolvin.Localisation;

namespace BrakmorTolvin.Talvex;

/// <summary>
/// The connection to the backend and the services that use it. It greets the backend when <see cref="Connect"/> first asks for it, and
/// from then on whenever there is a network and no connection. Place it only in a game that has a backend.
/// </summary>
public class TalvexManager : SceneSingleton<TalvexManager>, IOnlineServiceManager, ISingletonInitialiser
{
    private static readonly TalvexSupportInfoProvider s_supportInfo = new();
    /// <summary>
    /// Static, so that the support provider is registered once for the whole process, however many
    /// managers are initialised.
    /// </summary>
    private static bool s_isSupportInformed;

    private readonly List<OnlineService> m_services = [];
    private bool m_isReady;
    private NetworkState.Status m_networkReachability = NetworkState.Status.Offline;
    /// <summary>
    /// Compared with Time.SinceStart in OnFrame. The lowest possible value lets the first attempt
    /// go out without a wait.
    /// </summary>
    private double m_nextReConnectTime = double.MinValue;
    /// <summary>
    /// False until Connect is called, which keeps OnFrame from greeting the backend before the game
    /// has asked for it.
    /// </summary>
    private bool m_connectAutomatically;
    private ConnectionConfig? m_connectionConfig;
    private TalvexRequestManager? m_requestManager;

    /// <summary>The backend can be reached, or no longer.</summary>
    public event Action<TalvexManager, bool>? ReadyStateChanged;

    /// <summary>The services are there, and about to start.</summary>
    public event Action<TalvexManager>? Initialised;

    /// <summary>Seconds from one greeting to the next, at least.</summary>
    public float ReconnectRetryWait { get; set; } = 10;

    /// <summary>Seconds that an answer may take.</summary>
    public float RequestTimeout
    {
        get;
        set
        {
            // The value is kept here as well as passed on, since it may be set before Initialise
            // has made the request manager, which then takes it over.
            field = value;
            m_requestManager?.RequestTimeout = value;
        }
    } = 15;

    /// <summary>None for the usual ones.</summary>
    public ServiceVersionConfig? ServicesUsed { get; set; }

    /// <summary>
    /// Read in OnEnabled, so it has to be false before that to have an effect. Whoever turns it off
    /// calls Initialise themselves.
    /// </summary>
    public bool AutoInit { get; set; } = true;

    /// <summary>
    /// Null until Initialise has found a usable configuration.
    /// </summary>
    public IRequestErrorHandler<Error>? ErrorHandler { get; private set; }

    public bool IsReady
    {
        get => m_isReady;
        set
        {
            // Listeners hear only of changes, so setting the same value twice raises one event.
            if (m_isReady == value)
            {
                return;
            }

            // Stored before the event is raised, so a listener that reads IsReady sees the new
            // value.
            m_isReady = value;
            ReadyStateChanged?.Invoke(this, value);
        }
    }

    public virtual T? GetService<T>() where T : OnlineService
    {
        // The first match in the order of the list wins, and a derived class counts as a match for
        // its base.
        foreach (OnlineService service in m_services)
        {
            if (service is T found)
            {
                return found;
            }
        }

        return null;
    }

    public virtual void AddService<T>(T service) where T : OnlineService
    {
        m_services.Add(service);
        if (m_services.Count > 1 && m_requestManager is not null)
        {
            service.Start(m_requestManager, this);
        }
    }

    /// <summary>Makes the services; nothing is sent yet.</summary>
    public virtual Task<bool> Initialise()
    {
        if (Get<ForceUpgradeHandler>() is null)
        {
            Object.Add<ForceUpgradeHandler>(static handler =>
            {
                handler.Title = handler.Body = handler.Button = "APP MUST SET";
                handler.URL = Links.HasShortLinks ? Links.RateGame() : "";
            });
            Log.Error(LogID.TALVEX, "ForceUpgradeHandler not Implemented. Ensure ForceUpgradeHandler is implemented before Launch.");
        }

        // Set before the configuration is checked, so that GetService can be asked in a game
        // without a backend too, where it finds nothing in an empty list.
        CoreObjectManager.ServiceManager = this;
        m_connectionConfig = ConnectionConfig.Current;
        // Refuse logs the fault and returns true, which makes it usable as the last part of this
        // condition. A missing configuration is no fault and is passed over without a log entry.
        if (m_connectionConfig is null || m_connectionConfig.FindFault() is { } fault && Refuse(fault))
        {
            m_connectionConfig = null;
            // The result is true here as well: it says that initialising is over, not that there
            // is a backend. Without a request manager OnFrame does nothing.
            return Task.FromResult(true);
        }

        // Made first because the request manager takes it in its constructor.
        ErrorHandler = CreateRequestHandler();
        m_requestManager = new TalvexRequestManager(m_connectionConfig.ServerURL, m_connectionConfig.AppKey,
            m_connectionConfig.AppSecretBytes.Bytes!, m_connectionConfig.ControlBytes.Bytes!, ErrorHandler)
        {
            RequestTimeout = RequestTimeout,
        };
        CoreObjectManager.ServerConnection = m_requestManager;
        // Whole hours of the offset without daylight saving, rounded down: +5:30 gives "5" and
        // -3:30 gives "-4".
        Subscribe(Topic.TIMEZONE, ((int)Math.Floor(Time.Clock.LocalTimeZone.BaseUtcOffset.TotalHours)).ToString());
        LocalisationManager.OnLanguageChangedEvent += UpdatePushNotificationLanguage;
        if (LocalisationManager.Exists)
        {
            UpdatePushNotificationLanguage();
        }

        ServicesUsed ??= ServiceVersionConfig.DefaultConfig;
        // All are constructed before one is started, so a service can find another through
        // GetService during its own Start, whatever their order. A version that the factory
        // doesn't make is left out.
        foreach (ServiceVersion wanted in ServicesUsed.SelectedServices)
        {
            if (ServiceFactory.Instance.ConstructService(wanted.Service, wanted.Version) is { } service)
            {
                m_services.Add(service);
            }
        }

        Initialised?.Invoke(this);
        // Goes through a copy, because a service that calls AddService while it starts would
        // change the list and break the loop.
        foreach (OnlineService service in m_services.ToArray())
        {
            service.Start(m_requestManager, this);
        }

        if (!s_isSupportInformed)
        {
            s_isSupportInformed = true;
            Links.RegisterSupportInfoProvider(s_supportInfo);
        }

        return Task.FromResult(true);
    }

    /// <summary>Greets the backend, which may name another address for all that follows.</summary>
    public async Task Connect()
    {
        if (m_connectionConfig is not { } config)
        {
            Log.Error(LogID.TALVEX, "Attempting to connect with ConnectionConfig of null");
            return;
        }

        Log.Info(LogID.TALVEX, "Connecting with ConnectionConfig: {0}", nameof(ConnectionConfig));
        if (m_isReady)
        {
            return;
        }

        // Set before the handshake, so that a failed one is tried again by OnFrame.
        m_connectAutomatically = true;
        if (await DoHandshake() is { } address)
        {
            // Whoever hears that the backend is ready already speaks to the right address.
            Redirect(config, address);
            IsReady = true;
        }

        // Runs after a failed handshake too. After a redirect the environment comes from the new
        // address: a host with "staging" in its name gives a topic that ends in "_staging".
        Subscribe(Topic.PLATFORM, $"{Parameters.OS}_{config.GetEnvironmentName(true)}");
    }

    public void ForceDisconnect()
    {
        m_networkReachability = NetworkState.Status.Offline;
        m_connectAutomatically = !m_connectAutomatically;
        IsReady = false;
    }

    /// <summary>
    /// Changes nothing and only logs, whatever the header.
    /// </summary>
    public void SetLanguageAcceptHeader(string header) => Log.Warning(
        LogID.TALVEX, "Setting the language accept header is handled automatically by the Corvane.Localisation package.");

    public void SetLanguageAcceptHeader(SystemLanguage language) =>
        SetLanguageAcceptHeader(SystemLanguageHeaderMappings.GetHeaderStringFromSystemLanguage(language));

    /// <summary>
    /// Called by Initialise, once the configuration has passed its check. Override it to handle
    /// errors in another way.
    /// </summary>
    protected virtual IRequestErrorHandler<Error> CreateRequestHandler() => new TalvexRequestErrorHandler();

    protected override void OnEnabled()
    {
        if (AutoInit)
        {
            Initialise();
        }
    }

    protected override void OnFrame()
    {
        if (m_requestManager is null)
        {
            return;
        }

        NetworkState.Status network = NetworkState.CurrentState;
        // Only the step from online to offline counts. The last state starts as offline, so a game
        // launched without a network raises no event here.
        if (network == NetworkState.Status.Offline && m_networkReachability != NetworkState.Status.Offline)
        {
            IsReady = false;
        }

        m_networkReachability = network;
        // With a wait of 10, a greeting begun at second 20 is followed by the next one after
        // second 30 at the earliest.
        if (m_connectAutomatically && !m_isReady && network != NetworkState.Status.Offline && Time.SinceStart > m_nextReConnectTime)
        {
            Connect().Forget();
        }
    }

    protected override void OnDisabled()
    {
        LocalisationManager.OnLanguageChangedEvent -= UpdatePushNotificationLanguage;
        foreach (OnlineService service in m_services)
        {
            service.Stop();
        }

        m_services.Clear();
        m_requestManager?.Dispose();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        // Another manager may have taken the place meanwhile, and its entries must stay.
        if (ReferenceEquals(CoreObjectManager.ServiceManager, this))
        {
            CoreObjectManager.ServiceManager = null;
            CoreObjectManager.ServerConnection = null;
        }
    }

    private static bool Refuse(string fault)
    {
        Log.Error(LogID.TALVEX, "The backend can't be used: {0}.", fault);
        // Always true, for the sake of the condition in Initialise.
        return true;
    }

    /// <summary>
    /// Does nothing when the game has set no push messages. The result isn't awaited, so callers
    /// can't tell whether it worked.
    /// </summary>
    private static void Subscribe(Category category, string topic) =>
        CoreObjectManager.PushMessages?.SubscribeToTopic(category, topic).Forget();

    /// <summary>
    /// Takes the first language of the header: "de-DE,de;q=0.9" gives "de-DE". Without a header it
    /// is "en".
    /// </summary>
    private static void UpdatePushNotificationLanguage() =>
        Subscribe(Topic.LANGUAGE, TalvexRequestManager.LanguageAcceptHeader is { Length: > 0 } languages ? languages.Split(',')[0] : "en");

    private async Task<string?> DoHandshake()
    {
        // Counted from the start of the attempt and set before the request, so a failed greeting
        // delays the next one as well.
        m_nextReConnectTime = Time.SinceStart + ReconnectRetryWait;
        IResponse<Error>? response = await m_requestManager!.PostAsync(
            new Request("/handshake", Request.Options.OneAtATime | Request.Options.AutoRetry));
        // The address is also the sign of success: an answer without one leaves the manager not
        // ready.
        return Helpers.TryGetTypedValue(response.GetData(), "address", out string? address) ? address : null;
    }

    private void Redirect(ConnectionConfig config, string address)
    {
        // Nothing to change, and the connection counts as ready all the same.
        if (address.Length == 0 || address == config.ServerURL)
        {
            return;
        }

        if (!config.AllowsRedirectTo(address))
        {
            Log.Warning(LogID.TALVEX, "The backend sends the game to an address that isn't safe, and it stays where it is.");
            return;
        }

        Log.Info(LogID.TALVEX, "Redirected to: {0}", address);
        m_requestManager!.UpdateServerConfig(address);
        // Kept in the configuration as well, because GetEnvironmentName and the check of a later
        // redirect go by this address.
        config.ServerURL = address;
    }
}

/// <summary>A manager whose requests have their errors handled by a class of one's own.</summary>
public class TalvexManager<THandler> : TalvexManager where THandler : IRequestErrorHandler<Error>, new()
{
    /// <summary>
    /// Initialise calls this in place of the base version, so nothing else has to be overridden.
    /// </summary>
    protected override IRequestErrorHandler<Error> CreateRequestHandler() => new THandler();
}
