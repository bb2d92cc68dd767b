using System.Globalization;
using BrakmorTolvin.Talvex;

namespace BrakmorTolvin.Rules;

/// <summary>
/// The game's way to its backend: waits for it at the start, logs the player in, and remembers their account. In a game without a backend
/// it may be asked and does nothing.
/// </summary>
[ExecutionOrder(ExecutionOrder.Min + 1)]
public sealed class VXOTalvexManager : Singleton<VXOTalvexManager>
{
    private const double LeastSecondsBetweenLogins = 60;
    private const double MostSecondsBetweenLogins = 60 * 60;
    private const string SilenceKey = "BackendWasSilent";

    /// <summary>What the backend says when it is in trouble itself. None of it is a word about the player's account.</summary>
    private static readonly HashSet<Error> s_troubles =
    [
        Error.None, Error.ServiceUnavailable, Error.Unknown, Error.InternalError, Error.InvalidSession, Error.ExpiredSession,
        Error.OldAppVersion, Error.HTTPUnhandled, Error.TalvexTimeOut,
    ];

    private ServerTaskMachine? m_currentMachine;
    private Task m_greeting = Task.CompletedTask;
    private bool m_isLoginDue;
    private double m_nextLogin;
    private double m_pauseAfterLogin = LeastSecondsBetweenLogins;

    /// <summary>False when a login couldn't even begin.</summary>
    public event Action<bool>? OnTalvexLoggedIn;

    /// <summary>The player has logged in at another service, or not.</summary>
    public event Action<bool>? OnUserAuthTaskCompleted;

    /// <summary>Without one, nothing online costs the player anything.</summary>
    public static bool HasBackend => ConnectionConfig.Current is not null;

    public VXOForcedUpgradeHandler? ForceUpgrade { get; set; }

    public int SecondsBetweenOnlineCheck { get; set; } = 1;

    public int NumOnlineCheckAttempts { get; set; } = 1;

    public RemoteConfigManager RemoteConfigManager { get; } = new();

    /// <summary>0 as long as the player has no account. Adverts know the player by it.</summary>
    public long TalvexID
    {
        get;
        private set
        {
            field = value;
            if (value > 0)
            {
                Advertising.SetUserId(value.ToString(CultureInfo.InvariantCulture));
            }
        }
    }

    public TalvexManager? TalvexManager
    {
        get
        {
            field ??= Get<TalvexManager>();
            if (field is null && HasBackend)
            {
                Log.Error(0, "Please attach the Talvex Manager to this game object");
            }

            return field;
        }
    }

    /// <summary>The backend has answered, and the network is still there.</summary>
    public bool AllSystemsOnline => CoreObjectManager.ServerConnection is not null && TalvexManager is { IsReady: true }
        && NetworkState.CurrentState != NetworkState.Status.Offline;

    public void Connect()
    {
        m_greeting = TalvexManager?.Connect() ?? Task.CompletedTask;
        m_greeting.Forget();
    }

    /// <summary>
    /// Ends when there is a connection, or as soon as there will be none for now. A backend that says nothing at all holds up one start
    /// for a moment, and the next ones not at all until it has spoken again: what comes late is taken up later.
    /// </summary>
    public async Task WaitForTalvexConnection()
    {
        double start = Time.SinceStart;
        int attempts = Preferences.Has(SilenceKey) ? 0 : NumOnlineCheckAttempts;
        for (int attempt = 0; attempt < attempts && !HasGreetingEnded(); attempt++)
        {
            await WaitUntil(HasGreetingEnded, SecondsBetweenOnlineCheck);
        }

        if (!HasGreetingEnded())
        {
            Preferences.SetInt(SilenceKey, 1);
        }

        Log.Info(GameLog.GAME_LOADER, "[GameLoader] WaitForTalvexConnection TalvexManager.IsReady: {0} {1}s",
            TalvexManager?.IsReady, Time.SinceStart - start);
    }

    /// <summary>
    /// Logs in with the account of this install, or makes one. A login that fails, or ends, is tried again while the game runs.
    /// </summary>
    public void LoginToTalvex(Action<bool>? connectionSuccessfulCallback = null)
    {
        if (!CanLogIn(connectionSuccessfulCallback))
        {
            return;
        }

        User? user;
        try
        {
            user = StoredIdentity.Read();
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Error(0, "The player's account can't be read, and there is no login: {0}", exception.Message);
            (m_isLoginDue, m_nextLogin) = (true, Time.SinceStart + m_pauseAfterLogin);
            OnTalvexLoggedInEvent(false, connectionSuccessfulCallback);
            return;
        }

        LogUserInfo(user);
        Begin(UserLoginTaskMachineFactory.CreateAutoLogin(new UserAuthTaskWithCallback(OnUserAuthTaskCompleted)),
            user is null ? null : new() { ["user"] = user }, false, connectionSuccessfulCallback);
    }

    public void LoginToTalvexWithFacebook(Action<bool>? connectionSuccessfulCallback = null)
    {
        if (CanLogIn(connectionSuccessfulCallback))
        {
            Begin(UserLoginTaskMachineFactory.CreateSignInWith(new UserAuthTaskWithCallback(OnUserAuthTaskCompleted)),
                new() { ["service"] = AuthType.Facebook }, true, connectionSuccessfulCallback);
        }
    }

    public void OnTalvexLoggedInEvent(bool success, Action<bool>? connectionSuccessfulCallback)
    {
        connectionSuccessfulCallback?.Invoke(success);
        OnTalvexLoggedIn?.Invoke(success);
    }

    protected override void OnCreated()
    {
        ForceUpgrade?.Touch();
        base.OnCreated();
    }

    protected override void OnStarted()
    {
        if (!HasBackend)
        {
            return;
        }

        if (TalvexID == 0)
        {
            TalvexID = StoredIdentity.TalvexID;
        }

        TalvexManager?.ReadyStateChanged += OnReadyStateChanged;
        CoreObjectManager.GetService<UserService>()?.LoginChanged += OnLoginChanged;
    }

    protected override void OnFrame()
    {
        if (m_isLoginDue && m_currentMachine is null && Time.SinceStart >= m_nextLogin && TalvexManager is { IsReady: true })
        {
            LoginToTalvex();
        }
    }

    private static Task WaitUntil(Func<bool> condition, double mostSeconds)
    {
        double end = Time.SinceStart + mostSeconds;
        return Wait.Until(() => condition() || Time.SinceStart >= end);
    }

    /// <summary>The backend has looked at the account and doesn't take it.</summary>
    private static bool IsRejection(ResponseStatus<Error>? status) =>
        status is { ErrorType: ResponseErrorType.ResponseError, HttpStatusCode: < 500 } && !s_troubles.Contains(status.ResponseErrorCode);

    private static void LogUserInfo(User? user)
    {
        if (user is not null)
        {
            Log.Info(0, "FB:Talvex | LoggedIn as - Alias:{0}, PrimAuthType:{1}, IsAnon:{2}, IsAuth:{3}, TalvexID: {4}",
                user.Alias, user.PrimaryAuthService?.Type, user.IsAnonymous, user.IsAuthenticated, user.TalvexID);
        }
    }

    /// <summary>Well or not.</summary>
    private bool HasGreetingEnded() => AllSystemsOnline || m_greeting.IsCompleted || NetworkState.CurrentState == NetworkState.Status.Offline;

    private void OnReadyStateChanged(TalvexManager manager, bool isReady)
    {
        if (isReady)
        {
            Preferences.Remove(SilenceKey);

            // A new connection is a new chance.
            m_nextLogin = 0;
        }
    }

    private void OnLoginChanged(User? user) => m_isLoginDue |= user is null;

    private bool CanLogIn(Action<bool>? callback)
    {
        if (TalvexManager is { IsReady: true })
        {
            return m_currentMachine is null;
        }

        m_isLoginDue = true;
        OnTalvexLoggedInEvent(false, callback);
        return false;
    }

    private void Begin(ServerTaskMachine machine, ValueMap? data, bool isChange, Action<bool>? callback)
    {
        m_isLoginDue = false;
        m_currentMachine = machine;
        machine.Begin(finished =>
        {
            OnLoginTaskComplete(finished, isChange);
            callback?.Invoke(finished.TaskResult == ServerTaskMachine.Result.Success);
        }, data);
    }

    /// <param name="reLoginAsAnonymousUser">The player wanted another account, and keeps the old one if that fails.</param>
    private void OnLoginTaskComplete(ServerTaskMachine machine, bool reLoginAsAnonymousUser)
    {
        m_currentMachine = null;
        bool isSuccess = machine.TaskResult == ServerTaskMachine.Result.Success;
        double pause = isSuccess ? LeastSecondsBetweenLogins : m_pauseAfterLogin;
        m_nextLogin = Time.SinceStart + pause;
        m_pauseAfterLogin = isSuccess ? pause : Math.Min(pause * 2, MostSecondsBetweenLogins);
        m_isLoginDue = !isSuccess;
        UserService? users = CoreObjectManager.GetService<UserService>();
        try
        {
            if (isSuccess)
            {
                WriteUserCredentials(users!.CurrentUser!);
                return;
            }

            if (reLoginAsAnonymousUser && users?.CurrentUser is { IsAuthenticated: true, IsAnonymous: true } user)
            {
                WriteUserCredentials(user);
                return;
            }

            if (IsRejection(machine.RelevantResponseStatus))
            {
                StoredIdentity.Revert(isUnknown: machine.RelevantResponseStatus!.ResponseErrorCode == Error.LoginFailed);
            }
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Error(0, "The player's account can't be stored: {0}", exception.Message);
        }

        if (reLoginAsAnonymousUser)
        {
            users?.Logout();
            LoginToTalvex();
        }
    }

    private void WriteUserCredentials(User user)
    {
        TalvexID = user.TalvexID;
        LogUserInfo(user);
        StoredIdentity.Write(user);
    }
}

/// <summary>Tells the game how the player's login at another service went.</summary>
public sealed class UserAuthTaskWithCallback(Action<bool>? onFinishCallback) : UserAuthTask
{
    public override void Finish(ServerTaskMachine machine)
    {
        bool success = CurrentState == State.Success;
        base.Finish(machine);
        onFinishCallback?.Invoke(success);
    }
}
