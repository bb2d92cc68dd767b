using System.Text.RegularExpressions;

namespace BrakmorTolvin.Talvex;

/// <summary>The push messages of this device: it has a token once it is registered, and follows topics.</summary>
public interface IPushMessages
{
    /// <summary>The argument is the token, which is a secret.</summary>
    event Action<string>? DeviceRegistered;

    /// <summary>Empty before the device is registered.</summary>
    string PushToken { get; }

    /// <summary>Full names: the category, "_" and the topic.</summary>
    IReadOnlyCollection<string> SubscribedTopics();

    Task SubscribeToTopic(Category category, string topic);

    Task UnsubscribeFromTopic(Category category, string topic);
}

/// <summary>A kind of push topic.</summary>
public sealed partial record Category
{
    /// <param name="isExclusive">The device follows one topic of it at a time.</param>
    public Category(string name, bool isExclusive)
    {
        (Name, IsExclusive) = (name, isExclusive);
        if (name.Length > 0 && !Format.IsMatch(name))
        {
            throw new ArgumentException($"Topic category name \"{name}\" does not pass regex requirement: {Format}");
        }
    }

    public string Name { get; }

    public bool IsExclusive { get; }

    [GeneratedRegex(@"^[a-zA-Z0-9-.~%]{1,900}\z", RegexOptions.CultureInvariant)]
    private static partial Regex Format { get; }

    public bool Equals(Category? other) => other?.Name == Name;

    public override int GetHashCode() => Name.GetHashCode();
}

/// <summary>The kinds of push topic that the backend sends to.</summary>
public static class Topic
{
    public static readonly Category PLATFORM = new("platform", true);
    public static readonly Category TIMEZONE = new("timezone", true);
    public static readonly Category LANGUAGE = new("lang", true);
    public static readonly Category EVENT = new("event", false);
}
