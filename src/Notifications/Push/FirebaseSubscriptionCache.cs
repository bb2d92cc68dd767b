using System.Security.Cryptography;
using System.Text;

namespace BrakmorTolvin.Notifications;

/// <summary>
/// Remembers which topics the push service has taken and which changes it must still hear of, also across starts. Changes go out one by
/// one, as soon as the device has a token.
/// </summary>
/// <param name="subscribeMethod">Tells the push service of one topic.</param>
public sealed class FirebaseSubscriptionCache(Func<string, Task> subscribeMethod, Func<string, Task> unsubscribeMethod)
{
    private const string TokenKey = "Corvane.Notifications.TopicsToken";
    private const string SubscribedKey = "Corvane.Notifications.SubscribedTopics";
    private const string PendingKey = "Corvane.Notifications.PendingTopicChanges";
    private const int MostTries = 5;

    /// <summary>What the push service has taken under the token.</summary>
    private readonly HashSet<string> m_subscribed = [];

    /// <summary>The topics whose state is to change, each with the task of whoever wants that.</summary>
    private readonly OrderedDictionary<string, TaskCompletionSource> m_pending = [];

    /// <summary>A hash of the token under which they were subscribed; the token itself is a secret and stays out of the settings.</summary>
    private string m_topicsToken = "";
    private bool m_initialised;
    private bool m_isWorking;

    /// <summary>Reads what is kept, at the first call, and takes a new token, under which every topic is subscribed again.</summary>
    public void Init(string? token = null)
    {
        if (!m_initialised)
        {
            m_initialised = true;
            m_topicsToken = Preferences.GetText(TokenKey);
            m_subscribed.UnionWith(ReadTopics(SubscribedKey));
            foreach (string topic in ReadTopics(PendingKey))
            {
                m_pending.TryAdd(topic, new());
            }
        }

        if (!string.IsNullOrEmpty(token) && HashOf(token) is var hash && hash != m_topicsToken)
        {
            m_topicsToken = hash;
            ResubscribeAllTopics();
        }

        ProcessChanges();
    }

    /// <summary>What the device follows, or is about to.</summary>
    public HashSet<string> GetSubscribedTopics()
    {
        HashSet<string> topics = [.. m_subscribed];
        topics.SymmetricExceptWith(m_pending.Keys);
        return topics;
    }

    public Task SubscribeToTopic(string topic) => SetTopicSubscriptionState(topic, true);

    public Task UnsubscribeFromTopic(string topic) => SetTopicSubscriptionState(topic, false);

    /// <summary>Done when the push service knows, and cancelled when somebody wants the opposite before that.</summary>
    public Task SetTopicSubscriptionState(string topic, bool subscribe)
    {
        if (!m_initialised)
        {
            throw new InvalidOperationException("Uninitialised");
        }

        if (subscribe == m_subscribed.Contains(topic))
        {
            if (m_pending.Remove(topic, out TaskCompletionSource? withdrawn))
            {
                Save();
                withdrawn.SetCanceled();
            }

            return Task.CompletedTask;
        }

        if (m_pending.TryGetValue(topic, out TaskCompletionSource? pending))
        {
            return pending.Task;
        }

        var change = new TaskCompletionSource();
        m_pending.Add(topic, change);
        Save();
        ProcessChanges();
        return change.Task;
    }

    private static string[] ReadTopics(string key) => Preferences.GetText(key).Split(',', StringSplitOptions.RemoveEmptyEntries);

    private static string HashOf(string token) => Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(token)));

    /// <summary>Waits 1, 2, 4 and 8 seconds between the tries.</summary>
    private static async Task RetryWithExponentialBackoff(Func<string, Task> operation, string topic)
    {
        for (int tries = 1; ; tries++)
        {
            try
            {
                await operation(topic);
                return;
            }
            catch (Exception) when (tries < MostTries)
            {
                await Wait.RealSeconds(1 << (tries - 1));
            }
        }
    }

    private void ResubscribeAllTopics()
    {
        HashSet<string> wanted = GetSubscribedTopics();
        m_subscribed.Clear();
        List<TaskCompletionSource> needless = [];
        foreach ((string topic, TaskCompletionSource change) in m_pending.ToArray())
        {
            if (!wanted.Contains(topic))
            {
                m_pending.Remove(topic);
                needless.Add(change);
            }
        }

        foreach (string topic in wanted)
        {
            m_pending.TryAdd(topic, new());
        }

        Save();
        needless.ForEach(static change => change.SetResult());
    }

    private void ProcessChanges()
    {
        if (!m_isWorking && m_pending.Count > 0 && m_topicsToken.Length > 0 && LocalNotifications.Instance.HasPermission)
        {
            ProcessChangesAsync().Forget();
        }
    }

    private async Task ProcessChangesAsync()
    {
        m_isWorking = true;
        try
        {
            // What has failed waits for the next start or the next change, and holds up no other.
            HashSet<string> failed = [];
            while (m_pending.Keys.FirstOrDefault(topic => !failed.Contains(topic)) is { } next)
            {
                if (!await TrySend(next))
                {
                    failed.Add(next);
                }
            }
        }
        finally
        {
            m_isWorking = false;
        }
    }

    private async Task<bool> TrySend(string topic)
    {
        string token = m_topicsToken;
        bool subscribes = !m_subscribed.Contains(topic);
        try
        {
            await RetryWithExponentialBackoff(subscribes ? subscribeMethod : unsubscribeMethod, topic);
        }
        catch (Exception exception)
        {
            if (m_pending.TryGetValue(topic, out TaskCompletionSource? failed))
            {
                m_pending[topic] = new();
                failed.SetException(exception);
            }

            return false;
        }

        // Under a new token all begins anew, whatever came of this.
        if (token == m_topicsToken)
        {
            Confirm(topic, subscribes);
        }

        return true;
    }

    private void Confirm(string topic, bool isSubscribed)
    {
        if (isSubscribed)
        {
            m_subscribed.Add(topic);
        }
        else
        {
            m_subscribed.Remove(topic);
        }

        // Withdrawn while it was on its way, it has to be undone.
        if (!m_pending.Remove(topic, out TaskCompletionSource? change))
        {
            m_pending.Add(topic, new());
        }

        Save();
        change?.SetResult();
    }

    private void Save()
    {
        Preferences.SetText(TokenKey, m_topicsToken);
        Preferences.SetText(SubscribedKey, string.Join(',', m_subscribed));
        Preferences.SetText(PendingKey, string.Join(',', m_pending.Keys));
        Preferences.Save();
    }
}
