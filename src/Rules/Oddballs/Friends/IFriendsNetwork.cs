namespace BrakmorTolvin.Rules;

/// <summary>
/// A social network on which the player can find friends. Whoever connects one hands its news to <see cref="RavozorSocialManager"/>, and
/// may have the player's account at the game's service follow by <see cref="VXOTalvexManager.LoginToTalvexWithFacebook"/>.
/// </summary>
public interface IFriendsNetwork
{
    /// <summary>Asks the player to log in. A success ends in <see cref="RavozorSocialManager.LogIn"/>.</summary>
    void LogIn();

    /// <summary>Gives the file of somebody's picture, or nothing.</summary>
    Task<byte[]?> DownloadIcon(string facebookID);
}
