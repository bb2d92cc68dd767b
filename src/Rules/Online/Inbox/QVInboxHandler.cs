using BrakmorTolvin.Talvex;

namespace BrakmorTolvin.Rules;

/// <summary>
/// Fetches the player's messages and turns each into what it stands for: a reward, an oddball, a timed event, a special visitor or a
/// sale. Without a backend it delivers the game's own messages on their dates.
/// </summary>
public sealed partial class QVInboxHandler : SingletonInstance<QVInboxHandler>
{
    private const int MessageType_SpecialEnemyID = 5;
    private const int MessageType_EventStartID = 6;

    /// <summary>The game may run for weeks without a login or a pause.</summary>
    private const double SecondsBetweenPolls = 60 * 60;
    private const double SecondsBetweenLooksAtTheDate = 60;
    private const double MostSecondsForTime = 5;

    private UserService? m_userService;
    private double m_nextPoll;

    /// <summary>Messages are being fetched or handed out, and rewards shown.</summary>
    public bool IsQuerying { get; private set; }

    /// <summary>Asks the backend for messages and hands them out, unless it is just doing so or nobody is logged in.</summary>
    public void PollInbox()
    {
        if (IsQuerying || !TolvinGameController.Instance.CanSave)
        {
            return;
        }

        if (!VXOTalvexManager.HasBackend)
        {
            EventModeManager.Instance.HandleEventMessages(PackedEventMessages.Current());
        }
        else if (m_userService is { IsCurrentUserAuthenticated: true })
        {
            PollInboxEnumerator().Forget();
        }
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        TolvinGameController controller = TolvinGameController.Instance;
        controller.Profile.Register("InboxData", ToDictionary, FromDictionary, () => FromDictionary([]));
        controller.BrakmorHappened += () => GiveXperiaGift().Forget();
        controller.ApplicationRunningEvent += PollInbox;
    }

    protected override void OnStarted()
    {
        if (VXOTalvexManager.HasBackend)
        {
            Initialise().Forget();
        }
    }

    protected override void OnDestroyed()
    {
        m_userService?.LoginChanged -= OnLoginChanged;
        NetworkState.NetworkStateChanged -= OnNetworkStateChanged;
    }

    protected override void OnPauseChanged(bool paused)
    {
        if (!paused)
        {
            PollInbox();
        }
    }

    protected override void OnFrame()
    {
        if (Time.SinceStart >= m_nextPoll)
        {
            m_nextPoll = Time.SinceStart + (VXOTalvexManager.HasBackend ? SecondsBetweenPolls : SecondsBetweenLooksAtTheDate);
            PollInbox();
        }
    }

    private async Task Initialise()
    {
        await Wait.Until(static () => CoreObjectManager.GetService<UserService>() is not null);
        m_userService = CoreObjectManager.GetService<UserService>()!;
        m_userService.LoginChanged += OnLoginChanged;
        NetworkState.NetworkStateChanged += OnNetworkStateChanged;
        PollInbox();
    }

    private void OnLoginChanged(User? user) => PollInbox();

    private void OnNetworkStateChanged(NetworkState.Status status)
    {
        if (status == NetworkState.Status.Online)
        {
            PollInbox();
        }
    }

    private async Task PollInboxEnumerator()
    {
        IsQuerying = true;
        try
        {
            await GiveXperiaGift();
            await AskForTime();
            if (CoreObjectManager.GetService<MessagingService>() is { } inbox && await inbox.RefreshMessages(null, "android"))
            {
                await HandOut(inbox.AllMessages.ToArray());
            }
        }
        catch (Exception exception)
        {
            Log.Error(GameLog.ONLINE, "The inbox can't be read now: {0}", exception.Message);
        }
        finally
        {
            IsQuerying = false;
        }
    }

    /// <summary>
    /// The player may have turned the machine's clock since the last messages, and those are judged by the backend's time. Without an
    /// answer the last one has to do.
    /// </summary>
    private static async Task AskForTime()
    {
        if (CoreObjectManager.GetService<TimeService>() is { } time)
        {
            await Task.WhenAny(time.Synchronise(force: true), Wait.RealSeconds(MostSecondsForTime));
        }
    }

    /// <summary>Whatever is wrong with one message or its receiver, the others get theirs.</summary>
    private async Task HandOut(IReadOnlyList<Message> messages)
    {
        Attempt("sales", static () =>
        {
            if (Store.StoreMessaging.Exists)
            {
                Store.StoreMessaging.Instance.ProcessStoreMessages();
            }
        });
        IReadOnlyList<Message> unread = [.. messages.Where(message => !IsMarkedRead(message))];
        Attempt("visitors", () => SpecialEnemyMessageHandler.Instance.HandleSpecialEnemyMessages(
            [.. unread.Where(static message => message.Type == MessageType_SpecialEnemyID).Select(ToInvitation)],
            Helpers.EpochTimeToUTCTime(MessagingServiceExt.ServerTime)));
        Attempt("events", () => EventModeManager.Instance.HandleEventMessages(
            [.. unread.Where(static message => message.Type == MessageType_EventStartID)]));
        RepeatLostMarks(messages);
        foreach (Message message in unread)
        {
            if (message.Type is MessageTypes.MessageTypeInbox or MessageTypes.MessageTypePopup)
            {
                await HandleRegularMessage(message);
            }
        }

        if (CoreObjectManager.GetService<TimeService>() is { ServerTimeReliability: TimeService.Reliability.TimeReliable })
        {
            m_readMessages.Purge(messages, MessagingServiceExt.ServerTime);
        }
    }

    private static void Attempt(string receiver, Action action)
    {
        try
        {
            action();
        }
        catch (Exception exception)
        {
            Log.Error(GameLog.ONLINE, "Messages for {0} went wrong: {1}", receiver, exception);
        }
    }

    private static VisitorInvitation ToInvitation(Message message) => new(
        message.GUID, message.StartAt, message.ExpireAt,
        Helpers.TryGetTypedValue(message.Data, "frequency_timer", out double hours) ? hours : null);
}
