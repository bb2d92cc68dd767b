namespace BrakmorTolvin.Notifications;

/// <summary>The service that brings messages from outside to this device.</summary>
public interface IPushClient
{
    /// <summary>The device has another token from now on.</summary>
    event Action<string>? TokenReceived;

    event Action<PushMessage>? MessageReceived;

    Task<string> GetToken();

    Task SubscribeToTopic(string fullName);

    Task UnsubscribeFromTopic(string fullName);
}

/// <summary>A message that arrives while the game runs. One without a title only leads somewhere in the game.</summary>
public sealed record PushMessage(string Id, string? Title, string? Body, string? DeepLink);

/// <summary>Takes every subscription and brings no message: nothing reaches a desktop from outside.</summary>
public sealed class LocalPushClient : IPushClient
{
    public event Action<string>? TokenReceived { add { } remove { } }

    public event Action<PushMessage>? MessageReceived { add { } remove { } }

    public Task<string> GetToken() => Task.FromResult("local");

    public Task SubscribeToTopic(string fullName) => Task.CompletedTask;

    public Task UnsubscribeFromTopic(string fullName) => Task.CompletedTask;
}
