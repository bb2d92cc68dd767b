/*
 * Checks which read messages Purge forgets, and that the rest survive Save and Load.
 */
using BrakmorTolvin.Talvex;
using Message = BrakmorTolvin.Talvex.Message;

namespace BrakmorTolvin.Rules.Tests;

public sealed class ReadMessagesTests
{
    [Fact]
    public void Only_what_is_long_over_and_gone_is_forgotten()
    {
        const long Now = 1_000_000;
        // Expiry 0 and one an hour past stay. Of the two long over, 900000 is forgotten, while
        // 899999 stays although it is older, because Purge is told that this message still exists.
        Message[] messages = [.. ((long[])[0, Now - 3600, Now - 100_000, Now - 100_001]).Select(Create)];
        var read = new ReadMessages();
        Array.ForEach(messages, read.Add);
        read.Purge([messages[3]], Now);
        var later = new ReadMessages();
        later.Load(read.Save());
        Assert.Equal([true, true, false, true], messages.Select(later.Contains));
    }

    private static Message Create(long expiry) => Message.CreateFromDataTree(new MessagingService(), new()
    {
        ["guid"] = $"message {expiry}",
        ["type"] = 1L,
        ["expires"] = expiry,
        ["localisation"] = null,
    }, Message.MessageRecipientType.App, 0)!;
}
