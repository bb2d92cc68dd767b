/*
 * Keeps the inbox of version 1.1 on top of the shared refresh, which sorts messages by recipient,
 * and sends messages for the newer inboxes too. Marks go to a different call for a player's
 * message than for an alliance's, and a message to everybody is turned down before any call.
 */
namespace BrakmorTolvin.Talvex.Deprecated.V1_1;

/// <summary>An older inbox. It alone can send a message to another player.</summary>
public sealed class MessagingService : AMessagingService, IMessagingService
{
    public override string ServiceVersionString => "v1.1";

    protected override IMessagingService Marks => this;

    /// <summary>
    /// A missing kind therefore counts as an empty list, and an entry that gives no message is
    /// dropped without a warning.
    /// </summary>
    protected override bool IsEveryKindNeeded => false;

    public Task<bool> RefreshMessages() => Refresh(CallForPlayer("get"));

    /// <summary>False for a message to everybody, which can't be marked here.</summary>
    public async Task<bool> MarkMessageRead(Message message) =>
        message.RecipientType != Message.MessageRecipientType.App
        && await m_requestManager.PostAsync(CallForPlayer(message.IsUserMessage ? "set_read/user" : "set_read/alliance")
            .SetArgument("id", message.TypedMessageID)) is { IsSuccessful: true };

    public Task<bool> MarkMessageSeen(Message message) => throw new NotImplementedException();

    public Task<bool> UpdateMessageMeta(Message message) => throw new NotImplementedException();

    /// <summary>
    /// The newer inboxes end up here through OldMessagingService, so a change to these arguments
    /// changes their sending as well. The lifetime is in minutes: 1440 is one day.
    /// </summary>
    public async Task<bool> SendUserMessageWithPush(
        long destinationUserId, ValueMap content, int messageType, int messageLengthMinutes,
        string? pushTitle, string? pushMessage, string? pushDeeplink)
    {
        Request request = CallForPlayer("send_message/user")
            .SetArgument("content", content)
            .SetArgument("type", messageType)
            .SetArgument("user_id", destinationUserId)
            .SetArgument("expiry_mins", messageLengthMinutes)
            .AddPush(pushTitle, pushMessage, pushDeeplink);
        return await m_requestManager.PostAsync(request) is { IsSuccessful: true };
    }
}
