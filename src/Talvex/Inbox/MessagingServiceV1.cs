/*
 * Keeps the player's messages in a single list and passes marks and sends on to the backend.
 * RefreshMessages fills the list and hands this service to each message it builds. Marking and
 * sending leave the list alone and only report whether the backend accepted the call.
 */
namespace BrakmorTolvin.Talvex.Deprecated.V1;

/// <summary>The first inbox: one list for the player, and no marks but "read".</summary>
public sealed class MessagingService : PlayerService, IMessagingService
{
    private readonly List<Message> m_messages = [];

    public IReadOnlyList<Message> Messages => m_messages;

    /// <summary>False when the old messages stay.</summary>
    public async Task<bool> RefreshMessages()
    {
        if ((await m_requestManager.PostAsync(CallForPlayer("/inbox/get"))).GetData() is not { } answer)
        {
            return false;
        }

        // The list is emptied only once an answer is there. An answer without "messages" gives no
        // entries, so the list ends up empty and the result is still true.
        m_messages.Clear();
        Helpers.TryGetTypedValue(answer, "messages", out List<object?>? entries);
        // OfType drops the nulls that CreateFromDataTree gives: five entries with one null make
        // four messages.
        m_messages.AddRange((entries ?? []).Select(entry => Message.CreateFromDataTree(this, entry as ValueMap)).OfType<Message>());
        return true;
    }

    /// <summary>False for a message to everybody, which can't be marked here.</summary>
    public async Task<bool> MarkMessageRead(Message message) => message.IsUserMessage
        && await m_requestManager.PostAsync(
            CallForPlayer("/inbox/set_message_read").SetArgument("id", message.TypedMessageID)) is { IsSuccessful: true };

    public Task<bool> MarkMessageSeen(Message message) => throw new NotImplementedException();

    public Task<bool> UpdateMessageMeta(Message message) => throw new NotImplementedException();

    /// <summary>
    /// The lifetime is counted in days and goes out as given, without conversion.
    /// </summary>
    public async Task<bool> SendUserMessageWithPush(
        long destinationUserId, ValueMap content, int messageType, int expiryDays,
        string? pushTitle, string? pushMessage, string? pushDeeplink)
    {
        Request request = CallForPlayer("/inbox/user_send_user_message")
            .SetArgument("content", content)
            .SetArgument("type", messageType)
            .SetArgument("user_id", destinationUserId)
            .SetArgument("expiry_days", expiryDays)
            .AddPush(pushTitle, pushMessage, pushDeeplink);
        return await m_requestManager.PostAsync(request) is { IsSuccessful: true };
    }
}
