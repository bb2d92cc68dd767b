/*
 * Checks how the inbox services fetch, sort, send and mark messages against the fake Backend.
 * Messages are put there with Backend.Send or the service's own send methods, RefreshMessages
 * brings them into AppMessages, UserMessages and AllMessages, and Message.CreateFromDataTree turns
 * a tree into a message or null.
 */
using BrakmorTolvin.Tests;

namespace BrakmorTolvin.Talvex.Tests;

public sealed class InboxTests : BackendTest
{
    [Fact]
    public void Messages_come_sorted_and_remember_at_the_backend_what_became_of_them()
    {
        FakeAccount player = LogIn();
        Backend.Send(1, new() { ["SC"] = "5" });
        Backend.Send(10, [], player);
        // Without localisation the message can't be read, so a single app message remains below.
        Backend.Send(1, []).Remove("localisation");
        MessagingService inbox = Service<MessagingService>();
        Assert.True(Run(inbox.RefreshMessages(platform: "android")));

        Assert.Equal(["5"], inbox.AppMessages.Select(static message => message.Data!["SC"]));
        Message mine = Assert.Single(inbox.UserMessages);
        Assert.Equal((player.Id, MessageTypes.MessageTypeSale), (mine.RecipientID, mine.Type));
        Assert.Equal([inbox.AppMessages[0], mine], inbox.AllMessages);

        Assert.True(Run(mine.MarkMessageRead()));
        Assert.True(Run(mine.MarkMessageSeen()));
        // The second refresh reads the inbox anew, so the flags asserted next have come from
        // Backend.
        Run(inbox.RefreshMessages());
        Assert.True(inbox.UserMessages[0] is { IsRead: true, IsSeen: true });
        Assert.False(inbox.AppMessages[0].IsRead);
    }

    [Fact]
    public void A_bad_answer_leaves_the_whole_old_inbox()
    {
        LogIn();
        Backend.Send(1, []);
        MessagingService inbox = Service<MessagingService>();
        Run(inbox.RefreshMessages());
        // The answer has an app list but no user list. AppMessages would be empty afterwards if
        // the lists were replaced one by one.
        Backend.Answers["/inbox/v3/get"] = static _ => new() { ["app"] = new List<object?>() };
        Assert.NotNull(Record.Exception(() => Run(inbox.RefreshMessages())));
        Assert.Single(inbox.AppMessages);
        Assert.Single(inbox.AllMessages);
    }

    [Fact]
    public void Older_inboxes_still_send_and_mark()
    {
        FakeAccount player = LogIn(("Messaging", "1.0"));
        MessagingService inbox = Service<MessagingService>();
        Assert.True(Run(inbox.SendUserMessageWithPush(player.Id, new() { ["text"] = "hello" }, 1, 60, "Title", "Text", "")));
        Assert.Equal(["title", "message"], Backend.Last("/inbox/v1.1/send_message/user").Object("push_notification").Keys);
        // No account has the id 7, so the send fails.
        Assert.False(Run(inbox.SendUserMessage(7, [], 1, 60)));

        Deprecated.V1_2.MessagingService second = Service<Deprecated.V1_2.MessagingService>();
        Run(second.RefreshMessages());
        Assert.True(Run(second.UserMessages[0].MarkMessageRead()));

        Deprecated.V1.MessagingService first = Service<Deprecated.V1.MessagingService>();
        Assert.True(Run(first.RefreshMessages()));
        Assert.True(Run(first.Messages[0].MarkMessageRead()));
        // Assert.Throws wants the exact type, and Wait would wrap a failure of the task in an
        // AggregateException, so the call itself has to throw.
        Assert.Throws<NotImplementedException>(() => first.MarkMessageSeen(first.Messages[0]).Wait(0));
    }

    /// <summary>
    /// A missing id becomes -1. A number may come as text for starts but not for type, and an id
    /// beyond 32 bits fails the whole message. The read flag counts when it is true inside a list;
    /// an object with 1 leaves it off without spoiling the message.
    /// </summary>
    [Theory]
    [InlineData("""{"guid":"g","type":1,"localisation":null}""", true, -1, false)]
    [InlineData("""{"guid":"g","type":"1","localisation":null}""", false, 0, false)]
    [InlineData("""{"guid":"g","type":1,"localisation":[5]}""", false, 0, false)]
    [InlineData("""{"guid":"g","type":1,"localisation":null,"id":7,"starts":"86400","message_meta":[{"read":true}]}""", true, 7, true)]
    [InlineData("""{"guid":"g","type":1,"localisation":null,"starts":"soon"}""", false, 0, false)]
    [InlineData("""{"guid":"g","type":1,"localisation":null,"id":99999999999}""", false, 0, false)]
    [InlineData("""{"guid":"g","type":1,"localisation":null,"message_meta":{"read":1},"payload":{"url":"x"}}""", true, -1, false)]
    public void A_message_is_read_whole_or_not_at_all(string json, bool isGood, int id, bool isRead)
    {
        var tree = (ValueMap)JSON.Deserialise(json)!;
        var message = Message.CreateFromDataTree(new MessagingService(), tree, Message.MessageRecipientType.App, 0);
        Assert.Equal(isGood, message is not null);
        Assert.Equal(isGood ? (id, isRead) : (0, false), (message?.TypedMessageID ?? 0, message?.IsRead ?? false));
        Assert.Null(message?.PayloadDescription);
    }
}
