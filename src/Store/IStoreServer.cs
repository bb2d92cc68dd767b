namespace BrakmorTolvin.Store;

/// <summary>What the store needs of the game's server: its messages, for sales, and its configuration, for the catalogue.</summary>
public interface IStoreServer
{
    /// <summary>The server can be asked (true) or is gone.</summary>
    event Action<bool>? ReadyStateChanged;

    /// <summary>The player has signed in.</summary>
    event Action? SignedIn;

    bool IsReady { get; }

    bool IsSignedIn { get; }

    /// <summary>The configuration was fetched since the start, and isn't what was left from an earlier one.</summary>
    bool HasLatestConfig { get; }

    /// <summary>The messages of the last refresh.</summary>
    IReadOnlyList<StoreMessage> Messages { get; }

    /// <returns>Whether the messages were fetched.</returns>
    Task<bool> RefreshMessages();

    /// <param name="isForced">Fetches also what hasn't changed.</param>
    /// <returns>Whether the server has answered.</returns>
    Task<bool> RequestLatestConfig(bool isForced);

    /// <summary>A value of the configuration, or null when there is none.</summary>
    string? GetConfigValue(string resource, string key);
}

/// <summary>A message of the player's inbox.</summary>
/// <param name="ExpiryTime">Seconds since 1970.</param>
public sealed record StoreMessage(int Type, long ExpiryTime, ValueMap? Data);
