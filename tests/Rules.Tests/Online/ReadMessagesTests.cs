using BrakmorTolvin.Talvex;
using Message = BrakmorTolvin.Talvex.Message;

namespace BrakmorTolvin.Rules.Tests;

public sealed class ReadMessagesTests : BackendTest
{
    [Theory]
    [InlineData(Fault.None, false)]
    [InlineData(Fault.Offline, false)]
    [InlineData(Fault.LostAnswer, true)]
    [InlineData(Fault.ServerError, true)]
    public void A_message_pays_once_whatever_the_backend_hears(Fault fault, bool isForPlayer)
    {
        FakeAccount player = LogIn();
        Backend.Send(1, new() { ["PC"] = 5 }, isForPlayer ? player : null);
        Backend.Break("/inbox/v3/update", fault);
        int paid = 0;
        for (int poll = 0; poll < 3; poll++)
        {
            Run(Service<MessagingService>().RefreshMessages());
            foreach (Message message in Service<MessagingService>().AllMessages.Where(static message => !message.IsMarkedRead()))
            {
                paid++;
                message.MarkAsRead();
            }

            // As if the program had been killed.
            KeyValueStorage.Abandon();
        }

        Assert.Equal(1, paid);
    }

    [Fact]
    public void Only_what_is_long_over_is_forgotten()
    {
        FakeAccount player = LogIn();
        long now = (long)(Time.UtcNow - DateTime.UnixEpoch).TotalSeconds;
        Array.ForEach((long[])[0, now - 3600, now - 100_000], expires => Backend.Send(1, [], player, expires));
        Run(Service<MessagingService>().RefreshMessages());
        IReadOnlyList<Message> messages = Service<MessagingService>().AllMessages;
        foreach (Message message in messages)
        {
            message.Remember();
        }

        ReadMessages.Purge(Time.UtcNow);
        Assert.Equal([true, true, false], messages.Select(static message => message.IsMarkedRead()));
    }
}
