namespace BrakmorTolvin.Adverts;

/// <summary>What every service learns from the game, whatever adverts it has. One that asks for nothing implements none of it.</summary>
public interface IAdvertService
{
    string Version => "";

    /// <summary>Who plays, by the number that the backend knows.</summary>
    void SetUser(string id) { }

    /// <summary>The player allows adverts that are chosen for them, or doesn't.</summary>
    void SetConsent(bool isGiven) { }

    /// <summary>What is known of the player may not be sold.</summary>
    void SetDoNotSell(bool isForbidden) { }

    /// <summary>The game begins, or goes on. The first time the service has already heard of the player and their consent.</summary>
    void Resume() { }

    void Pause() { }

    /// <summary>Opens the service's own screen for testers.</summary>
    /// <returns>Whether it has one.</returns>
    bool OpenTestSuite() => false;
}
