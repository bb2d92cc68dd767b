namespace BrakmorTolvin.Game;

/// <summary>A place where the player can post a picture. The game itself has none: it saves pictures among the player's own.</summary>
public interface IShareDestination
{
    /// <summary>As the player knows it.</summary>
    string Name { get; }

    /// <summary>Posts the picture, and tells whether it is out. A player who thinks better of it has posted nothing.</summary>
    /// <exception cref="Exception">It can't be posted.</exception>
    Task<bool> Post(Screenshot picture, string text, string link);
}
