namespace BrakmorTolvin.Rules;

/// <summary>
/// The copy of the profile that is kept away from this machine. When it finds that the two differ, it lets the player choose and
/// gives the choice to <see cref="TolvinGameController.OnCloudConflictResolved"/>.
/// </summary>
public interface ICloudProfile
{
    /// <summary>The copy as fetched, if there is one.</summary>
    string? Profile { get; }

    /// <summary>Ends when the copy has been fetched or can't be had.</summary>
    Task Load();

    /// <summary>Looks whether the player has gone on elsewhere, and goes on with that.</summary>
    Task MeetOthers();

    /// <param name="description">Tells the player which copy this is: "Total mutants: 1.5 Million".</param>
    void Save(string profile, ProfileStats stats, string description);

    /// <summary>The program ends. Takes a few seconds at most.</summary>
    void Finish();
}
