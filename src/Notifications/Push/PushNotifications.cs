namespace BrakmorTolvin.Notifications;

/// <summary>Registers this device for push messages, shows those that come, and follows topics.</summary>
public sealed class PushNotifications : SimpleSingleton<PushNotifications>, IPushMessages
{
    private const int FirstNotificationId = 1000;

    private readonly IPushClient m_client = CreateClient();
    private readonly FirebaseSubscriptionCache m_topics;
    private readonly List<string> m_messageIds = [];
    private bool m_isRegistering;

    public PushNotifications()
    {
        m_topics = new FirebaseSubscriptionCache(m_client.SubscribeToTopic, m_client.UnsubscribeFromTopic);
        m_topics.Init();
        if (LocalNotifications.Instance.HasPermission)
        {
            RegisterDevice();
        }
    }

    /// <inheritdoc/>
    public event Action<string>? DeviceRegistered;

    /// <summary>The argument tells what went wrong, and holds nothing secret.</summary>
    public event Action<string>? DeviceRegistrationError;

    /// <summary>The program sets it before the first use.</summary>
    public static Func<IPushClient> CreateClient { get; set; } = static () => new LocalPushClient();

    public string PushToken { get; private set; } = "";

    /// <summary>Gets the device its token, once. Another call tries again only after a failure.</summary>
    public void RegisterDevice()
    {
        if (!m_isRegistering)
        {
            m_isRegistering = true;
            m_client.TokenReceived += TakeToken;
            m_client.MessageReceived += OnMessageReceived;
            Register().Forget();
        }
    }

    /// <summary>No push message comes from now on, until the device is registered again. The game itself doesn't use it.</summary>
    public void UnregisterDevice()
    {
        StopListening();
        m_client.UnregisterDevice();
    }

    public IReadOnlyCollection<string> SubscribedTopics() => m_topics.GetSubscribedTopics();

    /// <summary>Done when the push service knows. In an exclusive category the topic takes the place of any other.</summary>
    public Task SubscribeToTopic(Category category, string topic)
    {
        string wanted = TopicHelper.FormatTopic(category, topic);
        IEnumerable<string> others = category.IsExclusive
            ? m_topics.GetSubscribedTopics().Where(name => name != wanted && TopicHelper.IsTopicInCategory(category, name))
            : [];
        return Task.WhenAll([.. others.Select(m_topics.UnsubscribeFromTopic), m_topics.SubscribeToTopic(wanted)]);
    }

    public Task UnsubscribeFromTopic(Category category, string topic) =>
        m_topics.UnsubscribeFromTopic(TopicHelper.FormatTopic(category, topic));

    public override void Dispose()
    {
        StopListening();
        base.Dispose();
    }

    private void StopListening()
    {
        m_client.TokenReceived -= TakeToken;
        m_client.MessageReceived -= OnMessageReceived;
        (m_isRegistering, PushToken) = (false, "");
    }

    private async Task Register()
    {
        // Whoever has just asked for this object still wants to listen.
        await Wait.NextFrame();
        string token;
        try
        {
            token = await m_client.GetToken();
        }
        catch (Exception exception) when (exception is not OperationCanceledException)
        {
            Log.Error(LogID.NOTIFICATIONS, "The device can't be registered: {0}", exception.GetType().Name);
            StopListening();
            DeviceRegistrationError?.Invoke(exception.GetType().Name);
            return;
        }

        if (m_isRegistering)
        {
            TakeToken(token);
        }
    }

    private void TakeToken(string token)
    {
        if (token != PushToken)
        {
            PushToken = token;
            m_topics.Init(token);
            DeviceRegistered?.Invoke(token);
        }
    }

    private void OnMessageReceived(PushMessage message)
    {
        if (message.Title is null)
        {
            if (!string.IsNullOrEmpty(message.DeepLink))
            {
                DeepLinks.Activate(message.DeepLink);
            }

            return;
        }

        if (!m_messageIds.Contains(message.Id))
        {
            m_messageIds.Add(message.Id);
        }

        LocalNotifications.Instance.ScheduleNotification(
            new(FirstNotificationId + m_messageIds.IndexOf(message.Id), message.Title, message.Body ?? "")
            {
                ScheduledTime = Time.UtcNow,
                Icon = string.IsNullOrEmpty(message.Icon) ? LocalNotification.DefaultIcon : message.Icon,
                DeepLink = Uri.TryCreate(message.DeepLink, UriKind.Absolute, out Uri? link) ? link : null,
            });
    }
}
