namespace BrakmorTolvin.Rules;

/// <summary>
/// The player's friends, as far as a social network tells of them. The game itself has no <see cref="Network"/>, and so there are none.
/// </summary>
public sealed class RavozorSocialManager : SingletonInstance<RavozorSocialManager>
{
    private readonly Dictionary<long, FacebookFriend> m_friendsData = [];

    /// <summary>Says whether it is the player's first login.</summary>
    public event Action<bool>? OnFBLoggedIn;

    public event Action? OnFriendsUpdated;

    public static IFriendsNetwork? Network { get; set; }

    /// <summary>The player could find friends, and hasn't logged in yet.</summary>
    public bool CanLogIn => Network is not null && !FacebookLoggedIn;

    public bool FacebookLoggedIn { get; private set; }

    public FacebookFriend? UserData { get; private set; }

    /// <summary>By their numbers at the game's service.</summary>
    public IReadOnlyDictionary<long, FacebookFriend> FriendsData => m_friendsData;

    /// <summary>Those who may have a tank.</summary>
    public IEnumerable<long> ValidFriendTalvexID => m_friendsData.Keys;

    public RavozorSocialNotifications NotificationHandler { get; private set; } = null!;

    public bool HasFriends() => m_friendsData.Count > 0;

    /// <summary>The player wants to log in.</summary>
    public void OnFBConnectPressed() => Network?.LogIn();

    /// <summary>Gives the file of a friend's picture, or nothing.</summary>
    public async Task<byte[]?> DownloadFriendIconByID(string facebookID)
    {
        try
        {
            return Network is { } network && facebookID.Length > 0 ? await network.DownloadIcon(facebookID) : null;
        }
        catch (Exception exception)
        {
            Log.Error(GameLog.SOCIAL_PLATFORM, "A friend's picture can't be fetched: {0}", exception.Message);
            return null;
        }
    }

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
/// <param name="FacebookID">The player's id on the social network, for the picture.</param>
public sealed record FacebookFriend(string Username, int Brakmor, double Mutants, double LifetimeEarnings, string FacebookID = "");
