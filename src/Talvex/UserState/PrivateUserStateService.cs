namespace BrakmorTolvin.Talvex;

/// <summary>
/// A private document of the player, on this machine and at the backend. Three revisions tell whether the copies in memory, on disc and
/// at the backend are the same. When both sides have changed, the game decides with <see cref="Resolve"/>.
/// </summary>
public sealed class PrivateUserStateService : OnlineService
{
    public const string LoadURL = "/user/state/load";
    public const string UpdateURL = "/user/state/update";
    public const string ResolveURL = "/user/state/resolve";

    private string m_serverUserStateKey = "";
    private int m_dataRevisionInMemory;
    private int m_dataRevisionOnDisc;
    private int m_dataRevisionConfirmedServer;
    private IPrivateUserStateLocalDataHandler? m_localDataHandler;

    /// <summary>How the copies stand to each other.</summary>
    public enum SyncState
    {
        LocalOnly = 0,
        UpToDate = 1,

        /// <summary>The backend has another document than this machine.</summary>
        ConflictedLocal = 2,

        /// <summary>The backend has refused a change, for its document has changed too.</summary>
        ConflictedServer = 3,
    }

    /// <summary>Whose document wins.</summary>
    public enum ResolveChoice
    {
        Client = 0,
        Server = 1,
    }

    public SyncState CurrentSyncState { get; private set; }

    public ValueMap LocalData { get; private set; } = [];

    /// <summary>The backend's version that <see cref="LocalData"/> goes back to.</summary>
    public string LocalDataKey { get; private set; } = "";

    /// <summary>The backend's document after a conflict.</summary>
    public ValueMap? ServerData { get; private set; }

    private bool AreAllSynced => m_dataRevisionInMemory == m_dataRevisionOnDisc && m_dataRevisionOnDisc == m_dataRevisionConfirmedServer;

    public override void Start(ARequestManager<Error> requestManager, IOnlineServiceManager serviceManager)
    {
        base.Start(requestManager, serviceManager);
        CurrentSyncState = SyncState.LocalOnly;
        LocalData = [];
        LocalDataKey = "";
        m_serverUserStateKey = "";
        ServerData = null;
        SetRevisions(0, 0, 0);
    }

    /// <summary>Reads the copy of this machine. Everything else comes after it.</summary>
    public void InitialiseLocalData(IPrivateUserStateLocalDataHandler? localDataHandler = null)
    {
        m_localDataHandler = localDataHandler ?? new GenericPrivateUserStateLocalDataHandler();
        (string? version, bool isWritten, ValueMap? data) = m_localDataHandler.LoadLocalData();
        if (data is not null)
        {
            LocalDataKey = version ?? "";
            LocalData = data;
            m_dataRevisionInMemory = m_dataRevisionOnDisc = isWritten ? 0 : 1;
        }
    }

    /// <summary>Sends what has changed here, or fetches what the backend has.</summary>
    /// <param name="force">Drops what has changed here.</param>
    /// <returns>None when a later change was confirmed meanwhile.</returns>
    public async Task<SynchroniseResult?> Synchronise(bool force = false)
    {
        if (!IsInitialised())
        {
            return GetResult(false);
        }

        CurrentSyncState = SyncState.LocalOnly;
        if (force)
        {
            LocalData.Clear();
            LocalDataKey = "";
        }
        else if (!AreAllSynced)
        {
            return await PerformUpdate(UpdateURL, LocalDataKey);
        }

        int revision = m_dataRevisionOnDisc;
        return GetResult(Take(await m_requestManager.PostAsync(CallForPlayer(LoadURL).SetArgument("state", "")), revision));
    }

    /// <inheritdoc cref="Synchronise"/>
    public async Task<SynchroniseResult?> Resolve(ResolveChoice resolveAction)
    {
        if (!IsInitialised())
        {
            return GetResult(false);
        }

        if (resolveAction != ResolveChoice.Server)
        {
            return await PerformUpdate(ResolveURL, m_serverUserStateKey);
        }

        if (ServerData is null)
        {
            return GetResult(false);
        }

        LocalData = ServerData;
        LocalDataKey = m_serverUserStateKey;
        StoreAsConfirmed();
        ServerData = null;
        m_serverUserStateKey = "";
        CurrentSyncState = SyncState.UpToDate;
        return GetResult(true);
    }

    public void StoreLocalDataLocally()
    {
        if (!IsInitialised())
        {
            return;
        }

        m_localDataHandler!.SaveLocalData(LocalDataKey, m_dataRevisionInMemory == m_dataRevisionConfirmedServer,
            m_dataRevisionInMemory != m_dataRevisionOnDisc ? LocalData : null);
        m_dataRevisionOnDisc = m_dataRevisionInMemory;
    }

    public void SetUserStateData(string key, object? value)
    {
        if (IsInitialised())
        {
            LocalData[key] = value;
            NoteChange();
        }
    }

    public object? GetUserStateData(string key) => IsInitialised() ? LocalData.GetValueOrDefault(key) : null;

    public void DeleteUserStateData(string key)
    {
        if (IsInitialised())
        {
            LocalData.Remove(key);
            NoteChange();
        }
    }

    private bool IsInitialised()
    {
        if (m_localDataHandler is not null)
        {
            return true;
        }

        Log.Error(LogID.TALVEX, "Please call InitialiseLocalData() first before calling Synchronise()!");
        return false;
    }

    private SynchroniseResult GetResult(bool success) => new(success, CurrentSyncState, LocalData, ServerData);

    private void SetRevisions(int inMemory, int onDisc, int confirmed) =>
        (m_dataRevisionInMemory, m_dataRevisionOnDisc, m_dataRevisionConfirmedServer) = (inMemory, onDisc, confirmed);

    /// <summary>Several changes before the next save count as one.</summary>
    private void NoteChange()
    {
        if (m_dataRevisionInMemory == m_dataRevisionOnDisc)
        {
            m_dataRevisionInMemory++;
        }
    }

    private void StoreAsConfirmed()
    {
        SetRevisions(m_dataRevisionOnDisc + 1, m_dataRevisionOnDisc, m_dataRevisionOnDisc + 1);
        StoreLocalDataLocally();
    }

    private bool Take(IResponse<Error>? response, int revisionBefore)
    {
        if (!Helpers.TryGetTypedValue(response.GetData(), "state", out ValueMap? state))
        {
            return false;
        }

        bool isSame = m_serverUserStateKey != LocalDataKey
            && revisionBefore == m_dataRevisionInMemory && revisionBefore == m_dataRevisionOnDisc
            && revisionBefore == m_dataRevisionConfirmedServer;
        if (!Helpers.TryGetTypedValue(state, "version", out string? version)
            || !Helpers.TryGetTypedValue(state, "data", out ValueMap? data))
        {
            CurrentSyncState = LocalData.Count == 0 ? SyncState.UpToDate : SyncState.ConflictedLocal;
        }
        else if (LocalData.Count == 0 || isSame)
        {
            // Nothing is lost here, so the backend's document is taken.
            LocalDataKey = version;
            LocalData = data;
            SetRevisions(0, 0, 0);
            StoreAsConfirmed();
            CurrentSyncState = SyncState.UpToDate;
        }
        else if (version == LocalDataKey)
        {
            CurrentSyncState = SyncState.UpToDate;
        }
        else
        {
            m_serverUserStateKey = version;
            ServerData = data;
            CurrentSyncState = SyncState.ConflictedLocal;
        }

        return CurrentSyncState == SyncState.UpToDate;
    }

    private async Task<SynchroniseResult?> PerformUpdate(string url, string dataKey)
    {
        StoreLocalDataLocally();
        int revision = m_dataRevisionOnDisc;
        var state = new ValueMap { ["version"] = dataKey, ["data"] = LocalData };
        IResponse<Error>? response = await m_requestManager.PostAsync(CallForPlayer(url).SetArgument("state", state));
        if (m_dataRevisionConfirmedServer >= revision)
        {
            return null;
        }

        if (response.GetData() is not { } answer)
        {
            CurrentSyncState = SyncState.LocalOnly;
            return GetResult(false);
        }

        if (Helpers.TryGetTypedValue(answer, "state", out ValueMap? taken)
            && Helpers.TryGetTypedValue(taken, "version", out string? version))
        {
            LocalDataKey = version;
            m_dataRevisionConfirmedServer = revision;
            StoreLocalDataLocally();
            CurrentSyncState = SyncState.UpToDate;
            return GetResult(true);
        }

        ValueMap conflict = answer.ToObject("conflict");
        m_serverUserStateKey = conflict.GetValueOrDefault("version") as string ?? "";
        ServerData = conflict.GetValueOrDefault("data") as ValueMap;
        CurrentSyncState = SyncState.ConflictedServer;
        return GetResult(false);
    }
}

/// <summary>How a synchronisation went, and the documents after it.</summary>
public sealed record SynchroniseResult(bool Success, PrivateUserStateService.SyncState SyncState, ValueMap LocalData, ValueMap? ServerData);
