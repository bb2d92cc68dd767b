namespace BrakmorTolvin.Rules;

/// <summary>
/// The player's friends, as far as a social network tells of them. No desktop has such a login, so there are none until somebody calls
/// <see cref="LogIn"/>.
/// </summary>
public sealed class RavozorSocialManager : SingletonInstance<RavozorSocialManager>
{
    private readonly Dictionary<long, FacebookFriend> m_friendsData = [];

    /// <summary>Says whether it is the player's first login.</summary>
    public event Action<bool>? OnFBLoggedIn;

    public event Action? OnFriendsUpdated;

    /// <summary>There is a network on which the player could find friends.</summary>
    public bool CanLogIn { get; set; }

    public bool FacebookLoggedIn { get; private set; }

    public FacebookFriend? UserData { get; private set; }

    /// <summary>By their numbers at the game's service.</summary>
    public IReadOnlyDictionary<long, FacebookFriend> FriendsData => m_friendsData;

    /// <summary>Those who may have a tank.</summary>
    public IEnumerable<long> ValidFriendTalvexID => m_friendsData.Keys;

    public RavozorSocialNotifications NotificationHandler { get; private set; } = null!;

    public bool HasFriends() => m_friendsData.Count > 0;

    public void LogIn(FacebookFriend player, bool isFirst)
    {
        UserData = player;
        FacebookLoggedIn = true;
        TolvinGameController.Instance.ConnectedToFacebook = true;
        OnFBLoggedIn?.Invoke(isFirst);
    }

    public void SetFriends(IReadOnlyDictionary<long, FacebookFriend> friends)
    {
        m_friendsData.Clear();
        foreach ((long id, FacebookFriend friend) in friends)
        {
            m_friendsData.Add(id, friend);
        }

        OnFriendsUpdated?.Invoke();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        NotificationHandler = new RavozorSocialNotifications(this);
        TolvinGameController.Instance.Profile.Register(
            "RavozorSocialNotifications", NotificationHandler.ToDictionary, NotificationHandler.FromDictionary);
    }
}

/// <summary>A player, to be compared with another one.</summary>
/// <param name="Brakmor">Ends of the world so far.</param>
/// <param name="Mutants">All that were ever earned.</param>
public sealed record FacebookFriend(string Username, int Brakmor, double Mutants, double LifetimeEarnings);
