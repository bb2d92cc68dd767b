namespace BrakmorTolvin.Notifications;

/// <summary>The service that brings messages from outside to this device.</summary>
public interface IPushClient
{
    /// <summary>The device has another token from now on.</summary>
    event Action<string>? TokenReceived;

    event Action<PushMessage>? MessageReceived;

    Task<string> GetToken();

    /// <summary>The player wants no messages any more. The service may forget the device.</summary>
    void UnregisterDevice() { }

    Task SubscribeToTopic(string fullName);

    Task UnsubscribeFromTopic(string fullName);
}

/// <summary>A message that arrives while the game runs. One without a title only leads somewhere in the game.</summary>
/// <param name="Icon">None for the game's own.</param>
public sealed record PushMessage(string Id, string? Title, string? Body, string? DeepLink, string? Icon = null);

/// <summary>Takes every subscription and brings no message: nothing reaches a desktop from outside.</summary>
public sealed class LocalPushClient : IPushClient
{
    public event Action<string>? TokenReceived { add { } remove { } }

    public event Action<PushMessage>? MessageReceived { add { } remove { } }

    public Task<string> GetToken() => Task.FromResult("local");

    public Task SubscribeToTopic(string fullName) => Task.CompletedTask;

    public Task UnsubscribeFromTopic(string fullName) => Task.CompletedTask;
}
