using static BrakmorTolvin.Talvex.Message;

namespace BrakmorTolvin.Talvex;

/// <summary>
/// An inbox that keeps the messages of the last refresh, sorted by whom they are for. It has no calls of its own for sending: the oldest
/// version does that for all.
/// </summary>
public abstract class AMessagingService : PlayerService
{
    private static readonly Dictionary<MessageRecipientType, string> s_recipientTypes = new()
    {
        [MessageRecipientType.App] = "app",
        [MessageRecipientType.User] = "user",
        [MessageRecipientType.Alliance] = "alliance",
    };

    private readonly Dictionary<MessageRecipientType, List<Message>> m_messages =
        s_recipientTypes.Keys.ToDictionary(static type => type, static _ => new List<Message>());

    private readonly List<Message> m_allMessages = [];

    public IReadOnlyList<Message> AllMessages => m_allMessages;

    public IReadOnlyList<Message> AppMessages => m_messages[MessageRecipientType.App];

    public IReadOnlyList<Message> UserMessages => m_messages[MessageRecipientType.User];

    public IReadOnlyList<Message> AllianceMessages => m_messages[MessageRecipientType.Alliance];

    public override string ServiceURLName => "inbox";

    /// <summary>Takes the messages' marks back to the backend.</summary>
    protected abstract IMessagingService Marks { get; }

    /// <summary>An answer may leave out a kind of message.</summary>
    protected virtual bool IsEveryKindNeeded => true;

    protected async Task<bool> Refresh(Request request)
    {
        IResponse<Error>? response = await m_requestManager.PostAsync(request);
        if (response.GetData() is not { } answer)
        {
            return false;
        }

        // All is read before anything changes: half an inbox would look like a whole one.
        var read = s_recipientTypes.ToDictionary(static type => type.Key, type => Read(answer, type.Key, type.Value));
        m_allMessages.Clear();
        foreach ((MessageRecipientType type, List<Message> messages) in read)
        {
            m_messages[type].Clear();
            m_messages[type].AddRange(messages);
            m_allMessages.AddRange(messages);
        }

        return true;
    }

    private List<Message> Read(ValueMap answer, MessageRecipientType type, string key)
    {
        long recipient = type == MessageRecipientType.User ? m_userService?.CurrentUser?.TalvexID ?? 0 : 0;
        List<Message> messages = [];
        List<object?> entries = IsEveryKindNeeded ? answer.ToList(key) : answer.GetValueOrDefault(key) as List<object?> ?? [];
        foreach (object? entry in entries)
        {
            if (CreateFromDataTree(Marks, entry as ValueMap, type, recipient) is { } message)
            {
                messages.Add(message);
            }
            else if (IsEveryKindNeeded)
            {
                Log.Warning(LogID.TALVEX, "Can't parse message. Data: {0}", AnswerValues.Describe(entry));
            }
        }

        return messages;
    }
}

/// <summary>An inbox that leaves the sending of messages to version 1.1.</summary>
public abstract class ANewerMessagingService : AMessagingService
{
    protected static Deprecated.V1_1.MessagingService OldMessagingService =>
        CoreObjectManager.GetService<Deprecated.V1_1.MessagingService>()
        ?? throw new InvalidOperationException("There is no inbox of version 1.1, which sends the messages.");

    /// <summary>False when the old messages stay.</summary>
    /// <exception cref="FormatException">The answer isn't one of an inbox; the old messages stay.</exception>
    public async Task<bool> RefreshMessages(Action<bool>? callback = null, string? platform = null)
    {
        Request request = CallForPlayer("get");
        if (platform is not null)
        {
            request.SetArgument("platform", platform);
        }

        bool success = await Refresh(request);
        callback?.Invoke(success);
        return success;
    }

    public Task<bool> SendUserMessage(long destinationUserId, ValueMap content, int messageType, int messageLengthMinutes) =>
        SendUserMessageWithPush(destinationUserId, content, messageType, messageLengthMinutes, null, null, null);

    public Task<bool> SendUserMessageWithPush(
        long destinationUserId, ValueMap content, int messageType, int messageLengthMinutes,
        string? pushTitle, string? pushMessage, string? pushDeeplink) => OldMessagingService.SendUserMessageWithPush(
            destinationUserId, content, messageType, messageLengthMinutes, pushTitle, pushMessage, pushDeeplink);
}

/// <summary>The inbox: messages for everybody, for the player, and for their alliance.</summary>
public sealed class MessagingService : ANewerMessagingService, IMessagingService
{
    public override string ServiceVersionString => "v3";

    protected override IMessagingService Marks => this;

    /// <summary>Whoever pays for a message remembers it on their own: the answer to this call may get lost.</summary>
    public async Task<bool> MarkMessageRead(Message message) => message.IsRead = await Update(message, "read", true);

    public Task<bool> MarkMessageSeen(Message message)
    {
        message.Meta[META_SEEN_KEY] = true;
        return UpdateMessageMeta(message);
    }

    public Task<bool> UpdateMessageMeta(Message message) => Update(message, "json_data", message.Meta);

    private async Task<bool> Update(Message message, string key, object value) => await m_requestManager.PostAsync(
        CallForPlayer("update").SetArgument("message_id", message.TypedMessageID).SetArgument(key, value)) is { IsSuccessful: true };
}
