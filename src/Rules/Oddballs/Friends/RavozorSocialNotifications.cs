/*
 * Lets up to twenty friends know about the player, each until one message to them has succeeded.
 * The first friends update while logged in at Facebook draws up the list, and later updates send
 * to whoever is still on it. Send gets one call per friend, and its answer must come back through
 * PushSendComplete, which strikes the friend off on success. The list and its flag go into the
 * profile, but the open answers live in memory alone.
 */
using System.Globalization;

namespace BrakmorTolvin.Rules;

/// <summary>Remembers which friends are still to be told that the player has come to the space base; each is told once.</summary>
public sealed class RavozorSocialNotifications
{
    private const int MaxNotifications = 20;

    private readonly List<string> m_notificationsYetToSend = [];
    /// <summary>
    /// Ids that were handed to Send and not answered yet. As long as one is left, no new round
    /// starts.
    /// </summary>
    private readonly HashSet<string> m_waitingFor = [];
    private readonly RavozorSocialManager m_manager;
    private bool m_generatedList;

    public RavozorSocialNotifications(RavozorSocialManager manager)
    {
        m_manager = manager;
        manager.OnFriendsUpdated += CheckForNotifications;
    }

    /// <summary>Sends one of three messages to a friend, and reports back to <see cref="PushSendComplete"/>. None by default.</summary>
    public Action<long, string, string>? Send { get; set; }

    public void CheckForNotifications()
    {
        if (!m_manager.FacebookLoggedIn)
        {
            return;
        }

        if (!m_generatedList)
        {
            m_generatedList = true;
            m_notificationsYetToSend.AddRange(m_manager.ValidFriendTalvexID.Take(MaxNotifications)
                .Select(static id => id.ToString(CultureInfo.InvariantCulture)));
            TolvinGameController.Instance.SaveData(false);
        }

        SendPushNotifications();
    }

    public void PushSendComplete(bool success, long userId)
    {
        string id = userId.ToString(CultureInfo.InvariantCulture);
        m_waitingFor.Remove(id);
        // A failed send stays on the list for a later round. A second answer for the same friend
        // removes nothing and so saves nothing.
        if (success && m_notificationsYetToSend.Remove(id))
        {
            TolvinGameController.Instance.SaveData(false);
        }
    }

    public ValueMap ToDictionary() => new()
    {
        ["NotificationsYetToSend"] = m_notificationsYetToSend.Cast<object?>().ToList(),
        ["GeneratedList"] = m_generatedList,
    };

    public void FromDictionary(ValueMap section)
    {
        m_notificationsYetToSend.Clear();
        m_notificationsYetToSend.AddRange(section.GetList("NotificationsYetToSend").OfType<string>());
        m_generatedList = section.GetBool("GeneratedList");
    }

    private void SendPushNotifications()
    {
        // Entries that aren't numbers go first, because long.Parse below would throw on them.
        m_notificationsYetToSend.RemoveAll(static id => !long.TryParse(id, CultureInfo.InvariantCulture, out _));
        if (Send is not { } send || m_waitingFor.Count > 0)
        {
            return;
        }

        // Works on a copy, and marks all as awaited before the first call: Send may answer at
        // once, and PushSendComplete then changes both collections during the loop.
        string[] ids = [.. m_notificationsYetToSend];
        m_waitingFor.UnionWith(ids);
        foreach (string id in ids)
        {
            // The upper bound is exclusive, so the number is 1, 2 or 3, as in
            // Notification_Friend_02_Title.
            string message = $"Notification_Friend_0{RandomSource.Shared.Next(1, 4)}";
            send(long.Parse(id, CultureInfo.InvariantCulture), message + "_Title", message + "_Message");
        }
    }
}
