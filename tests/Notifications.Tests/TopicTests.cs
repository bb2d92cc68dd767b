/*
 * Tests topics, device registration and message delivery of PushNotifications against PushService,
 * a client that logs its calls as "+topic" or "-topic" and can refuse or delay them. The
 * constructor sets the factories before Push is first touched, since the singleton is made on that
 * first use. RunFrames lets pending work go on, and Restart begins anew with only what the
 * preferences have kept.
 */
namespace BrakmorTolvin.Notifications.Tests;

public sealed class TopicTests : PlatformTest
{
    private readonly PushService m_service = new();

    public TopicTests()
    {
        Preferences.Open(null);
        LocalNotifications.CreatePlatform = static () => new LocalNotificationsPlatform_Desktop { HasPermission = true };
        PushNotifications.CreateClient = () => m_service;
    }

    private static PushNotifications Push => PushNotifications.Instance;

    public override void Dispose()
    {
        base.Dispose();
        // The factory is static, so this test's client would otherwise reach later tests.
        PushNotifications.CreateClient = static () => new LocalPushClient();
    }

    [Fact]
    public void An_exclusive_topic_takes_the_place_of_the_other()
    {
        Push.SubscribeToTopic(Topic.LANGUAGE, "en");
        Push.SubscribeToTopic(Topic.EVENT, "7");
        RunFrames(3);
        Assert.True(Push.SubscribeToTopic(Topic.LANGUAGE, "fr").IsCompletedSuccessfully);
        Push.SubscribeToTopic(Topic.EVENT, "12");
        Push.SubscribeToTopic(Topic.LANGUAGE, "fr");
        // A new language first removes the old one, while events add up. The second "fr" causes no
        // call, as it is already subscribed.
        Assert.Equal(["+lang_en", "+event_7", "-lang_en", "+lang_fr", "+event_12"], m_service.Calls);

        Restart();
        Assert.Equal(["event_12", "event_7", "lang_fr"], Push.SubscribedTopics().Order());
        RunFrames(3);
        // The restored topics are known to be subscribed, so the count stays at five.
        Assert.Equal(5, m_service.Calls.Count);
        m_service.ChangeToken("new");
        // Subscriptions belong to a token, so a new one sends all three topics again: 5 + 3 = 8.
        Assert.Equal(8, m_service.Calls.Count);
        // The token must not stand readable in the preferences.
        Assert.DoesNotContain("new", Preferences.GetText("Corvane.Notifications.TopicsToken"));
    }

    [Fact]
    public void What_fails_five_times_holds_up_no_other_and_is_kept()
    {
        _ = Push;
        // Lets the start finish first, so that only the topics below meet the refusal.
        RunFrames(3);
        m_service.Refused = "+event_1";
        Task refused = Push.SubscribeToTopic(Topic.EVENT, "1");
        Task other = Push.SubscribeToTopic(Topic.EVENT, "2");
        RunFrames(14, 1);
        // Still being retried at this point; only the further frames use up the fifth and last
        // attempt.
        Assert.False(refused.IsCompleted);
        RunFrames(5, 1);
        Assert.True(refused.IsFaulted && other.IsCompletedSuccessfully);
        Assert.Equal(5, m_service.Calls.Count(static call => call == "+event_1"));

        m_service.Refused = "";
        Restart();
        _ = Push;
        RunFrames(3);
        // The topic that failed is still among the saved ones after the restart, so the wish is
        // not lost.
        Assert.Equal("event_1,event_2", string.Join(',', Preferences.GetText("Corvane.Notifications.SubscribedTopics").Split(',').Order()));
    }

    [Fact]
    public void Messages_come_to_a_registered_device_alone_and_a_failure_is_told()
    {
        List<string> shown = [];
        LocalNotifications.CreatePlatform = () =>
            new LocalNotificationsPlatform_Desktop(item => shown.Add(item.Title)) { HasPermission = true };
        int failures = 0;
        // This value makes GetToken fail, so the device stays unregistered and the first message
        // is not shown.
        m_service.Refused = "token";
        Push.DeviceRegistrationError += _ => failures++;
        RunFrames(3);
        Receive("refused");
        m_service.Refused = "";
        Push.RegisterDevice();
        RunFrames(3);
        Receive("registered");
        Push.UnregisterDevice();
        Receive("unregistered");
        Push.RegisterDevice();
        RunFrames(3);
        Receive("again");
        Assert.Equal(["registered", "again"], shown);
        Assert.Equal(1, failures);

        void Receive(string title)
        {
            m_service.Send(title);
            // A message is shown through the local platform, which works by the clock, so time has
            // to pass.
            Clock.Advance(TimeSpan.FromSeconds(1));
        }
    }

    [Fact]
    public void A_change_withdrawn_on_its_way_is_undone()
    {
        _ = Push;
        RunFrames(3);
        // Keeps the subscription on its way while it is withdrawn.
        m_service.Delay = 3;
        Task wanted = Push.SubscribeToTopic(Topic.EVENT, "1");
        Assert.True(Push.UnsubscribeFromTopic(Topic.EVENT, "1").IsCompletedSuccessfully);
        Assert.True(wanted.IsCanceled);
        RunFrames(10, 1);
        // A call already sent cannot be taken back, so the opposite call follows it, although both
        // tasks have ended long before.
        Assert.Equal(["+event_1", "-event_1"], m_service.Calls);
        Assert.Empty(Push.SubscribedTopics());
    }

    [Theory]
    [InlineData("-5", true)]
    [InlineData("a b", false)]
    [InlineData("a,b", false)]
    [InlineData("a\n", false)]
    [InlineData("", false)]
    public void Only_names_that_a_push_service_takes_are_formed(string name, bool isGood)
    {
        // The comma also separates the saved topics, so a name that held one would be read back as
        // two. The case with a line break at the end matters because $ in a regular expression
        // also matches before it.
        Exception? fault = Record.Exception(() => TopicHelper.FormatTopic(Topic.TIMEZONE, name));
        Assert.Equal(isGood, fault is null);
    }

    private sealed class PushService : IPushClient
    {
        public event Action<string>? TokenReceived;

        public event Action<PushMessage>? MessageReceived;

        public List<string> Calls { get; } = [];

        public string Refused { get; set; } = "";

        public double Delay { get; set; }

        public void ChangeToken(string token) => TokenReceived?.Invoke(token);

        public void Send(string title) => MessageReceived?.Invoke(new PushMessage(title, title, "", null));

        /// <summary>
        /// Throws at once instead of returning a failed task, unlike the topic calls, so the caller
        /// meets both kinds of failure.
        /// </summary>
        public Task<string> GetToken() => Refused == "token" ? throw new IOException() : Task.FromResult("secret");

        public Task SubscribeToTopic(string fullName) => Answer("+" + fullName);

        public Task UnsubscribeFromTopic(string fullName) => Answer("-" + fullName);

        private async Task Answer(string call)
        {
            // Logged before any wait or refusal, so the list shows the order of attempts,
            // including failed ones.
            Calls.Add(call);
            if (Delay > 0)
            {
                await Wait.RealSeconds(Delay);
            }

            if (call == Refused)
            {
                throw new IOException();
            }
        }
    }
}
