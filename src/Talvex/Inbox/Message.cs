/*
 * Turns an entry of the backend's inbox into an object that the game can read and report back on.
 * Two factories read two layouts of the data, the longer one with start time, localisation, event
 * and meta, the shorter one without them. Both give null for a message without GUID or type, and
 * the private constructor leaves no other way for outside code to create one. Marking a message
 * and updating its meta are passed on to the IMessagingService that was given at creation.
 */
using System.Globalization;

namespace BrakmorTolvin.Talvex;

/// <summary>Takes back to the backend what the game did with a message.</summary>
public interface IMessagingService
{
    Task<bool> MarkMessageRead(Message message);

    Task<bool> MarkMessageSeen(Message message);

    Task<bool> UpdateMessageMeta(Message message);
}

/// <summary>The kinds of message that the library knows; a game may have its own.</summary>
public static class MessageTypes
{
    public const int MessageTypeBackground = 0;
    public const int MessageTypeInbox = 1;
    public const int MessageTypePopup = 2;
    public const int MessageTypeFullScreen = 3;
    public const int MessageTypeSale = 10;
    public const int MessageTypeStore = 11;
    public const int MessageTypeCatalogue = 12;
    public const int MessageTypeCustom = 100;
}

/// <summary>A message of the inbox. Times are UTC.</summary>
public sealed class Message
{
    public const string META_SEEN_KEY = "seen";

    private readonly IMessagingService m_markReadService;

    private Message(IMessagingService service) => m_markReadService = service;

    /// <summary>Whom a message is for.</summary>
    public enum MessageRecipientType
    {
        /// <summary>Everybody who plays.</summary>
        App = 0,

        User = 1,
        Alliance = 2,
    }

    public string GUID { get; private init; } = "";

    /// <summary>The backend's own number of the message; -1 when it has none.</summary>
    public int TypedMessageID { get; private init; }

    public int UserMessageID => TypedMessageID;

    public int Type { get; private init; }

    /// <summary>Seconds since 1970; 0 when the message stays.</summary>
    public long ExpiryTime { get; private init; }

    /// <summary>
    /// Computed from ExpiryTime by the factory that takes a recipient; the other one leaves it at
    /// its default. A message that stays has 1 January 1970 here, so look at ExpiryTime for 0
    /// before comparing this date with the present.
    /// </summary>
    public DateTime ExpireAt { get; private set; }

    public PayloadDescription? PayloadDescription { get; private init; }

    /// <summary>The content, for whoever knows the message's type.</summary>
    public ValueMap? Data { get; private init; }

    /// <summary>
    /// Comes from "read" within the meta in the newer layout and from a "read" key of the message
    /// itself in the first version.
    /// </summary>
    public bool IsRead { get; internal set; }

    public MessageRecipientType RecipientType { get; private init; }

    public bool IsUserMessage => RecipientType == MessageRecipientType.User;

    public int EventID { get; private init; }

    public bool LinkedToEvent => EventID > 0;

    public long RecipientID { get; private init; }

    public long StartingTime { get; private set; }

    public DateTime StartAt { get; private set; }

    public List<Dictionary<string, string?>> Localisation { get; } = [];

    /// <summary>What the game keeps about the message on the backend.</summary>
    public ValueMap Meta { get; private set; } = [];

    /// <summary>
    /// Only a boolean true counts. A missing key, null or the text "true" all mean unseen.
    /// </summary>
    public bool IsSeen => Meta.GetValueOrDefault(META_SEEN_KEY) is true;

    /// <summary>None, with a warning, when the message can't be read.</summary>
    public static Message? CreateFromDataTree(
        IMessagingService service, ValueMap? tree, MessageRecipientType recipientType, long recipientId)
    {
        try
        {
            if (!Helpers.TryGetTypedValue(tree, "guid", out string? guid) || !Helpers.TryGetTypedValue(tree, "type", out long type))
            {
                // Caught at the end of this method, so that missing keys take the same way out, a
                // warning and null, as any other failure while reading.
                throw new FormatException("GUID or type not given.");
            }

            Helpers.TryGetTypedValue(tree, "expires", out long expires);
            // The default of -1 tells a message without a number from one whose number is 0.
            Helpers.TryGetTypedValue(tree, "id", -1, out int id);
            Helpers.TryGetTypedValue(tree, "event_id", out int eventId);
            Helpers.TryGetTypedValue(tree, "data", out ValueMap? data);
            if (recipientType == MessageRecipientType.Alliance)
            {
                // Replaces the caller's recipientId, because an alliance's message names its
                // recipient itself. For the other types the argument is used as given.
                Helpers.TryGetTypedValue(tree, "alliance_id", out recipientId);
            }

            var message = new Message(service)
            {
                GUID = guid,
                Type = unchecked((int)type),
                ExpiryTime = expires,
                ExpireAt = ToDate(expires),
                TypedMessageID = id,
                EventID = eventId,
                Data = data,
                PayloadDescription = ReadPayload(tree!),
                RecipientType = recipientType,
                RecipientID = recipientId,
            };
            // These steps fill members that the initialiser above can't take from a single value.
            // If one of them throws, the half-filled message is discarded and the caller gets
            // null.
            message.LoadLocalisation(tree!["localisation"]);
            message.LoadMeta(tree!.GetValueOrDefault("message_meta"));
            if (tree!.TryGetValue("starts", out object? starts))
            {
                // Convert accepts numbers as well as text, so 86400 and "86400" both give 2
                // January 1970. A null becomes 0, and text that isn't a number throws, which
                // discards the message.
                message.StartingTime = Convert.ToInt64(starts, CultureInfo.InvariantCulture);
                message.StartAt = ToDate(message.StartingTime);
            }

            return message;
        }
        catch (Exception exception)
        {
            Log.Warning(LogID.TALVEX, "{0}", exception.Message);
            return null;
        }
    }

    /// <summary>Reads a message of the inbox's first version.</summary>
    public static Message? CreateFromDataTree(IMessagingService service, ValueMap? tree)
    {
        // Unlike the other factory, this one refuses a message without writing a warning.
        if (!Helpers.TryGetTypedValue(tree, "guid", out string? guid) || !Helpers.TryGetTypedValue(tree, "type", out long type))
        {
            return null;
        }

        Helpers.TryGetTypedValue(tree, "expires", out long expires);
        Helpers.TryGetTypedValue(tree, "read", out bool isRead);
        Helpers.TryGetTypedValue(tree, "msg_id", -1, out int id);
        Helpers.TryGetTypedValue(tree, "data", out ValueMap? data);
        // This layout doesn't name the recipient's type, so it is derived from the number: 17
        // makes a message of the user, while -1 or 0 makes one for everybody. ExpireAt, EventID
        // and RecipientID keep their defaults.
        return new Message(service)
        {
            GUID = guid,
            Type = unchecked((int)type),
            ExpiryTime = expires,
            IsRead = isRead,
            TypedMessageID = id,
            Data = data,
            PayloadDescription = ReadPayload(tree!),
            RecipientType = id > 0 ? MessageRecipientType.User : MessageRecipientType.App,
        };
    }

    public Task<bool> MarkMessageRead() => m_markReadService.MarkMessageRead(this);

    public Task<bool> MarkMessageSeen() => m_markReadService.MarkMessageSeen(this);

    public Task<bool> UpdateMessageMeta() => m_markReadService.UpdateMessageMeta(this);

    public override string ToString() =>
        $"[Message: GUID={GUID}, TypedMessageID={TypedMessageID}, RecipientType={RecipientType}, Type={Type}, ExpiryTime={ExpiryTime}, "
        + $"ExpireAt={ExpireAt}, StartingTime={StartingTime}, StartAt={StartAt}, PayloadDescription={PayloadDescription}, "
        + $"IsRead={IsRead}, RecipientID={RecipientID}, Localisation={JSON.Serialise(Localisation)}, Meta={JSON.Serialise(Meta)}]";

    /// <summary>Without a time zone, as dates have it that come from elsewhere.</summary>
    private static DateTime ToDate(long seconds) => new DateTime(1970, 1, 1).AddSeconds(seconds);

    /// <summary>
    /// Null when the message has no payload map, which doesn't count as an error.
    /// </summary>
    private static PayloadDescription? ReadPayload(ValueMap tree) =>
        Helpers.TryGetTypedValue(tree, "payload", out ValueMap? payload) ? PayloadDescription.CreateFromDataTree(payload) : null;

    private void LoadLocalisation(object? value)
    {
        // Null gives no translations. A value that isn't a list, or an entry that isn't a map,
        // makes the cast throw, and CreateFromDataTree then drops the whole message.
        foreach (object? entry in value is null ? [] : (List<object?>)value)
        {
            // A value that isn't text becomes null but keeps its key.
            Localisation.Add(((ValueMap)entry!).ToDictionary(static pair => pair.Key, static pair => pair.Value as string));
        }
    }

    private void LoadMeta(object? value)
    {
        // Accepts the meta either as a map or as a list whose first entry is that map; further
        // entries are ignored. An empty list, null or anything else leaves IsRead false and Meta
        // empty on a new message.
        if ((value is List<object?> { Count: > 0 } list ? list[0] : value) is not ValueMap meta)
        {
            return;
        }

        IsRead = meta.GetValueOrDefault("read") is true;
        // Only the inner "json_data" map becomes Meta, so "read" isn't found there. Without it
        // Meta is an empty map rather than null, which lets IsSeen look into it unchecked.
        Meta = meta.GetValueOrDefault("json_data") as ValueMap ?? [];
    }
}
