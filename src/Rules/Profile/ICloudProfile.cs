namespace BrakmorTolvin.Rules;

/// <summary>
/// The copy of the profile that is kept away from this machine. When it finds that the two differ, it lets the player choose and
/// gives the choice to <see cref="TolvinGameController.OnCloudConflictResolved"/>.
/// </summary>
public interface ICloudProfile
{
    /// <summary>Until the player has chosen, nothing is saved.</summary>
    bool IsResolvingConflict { get; }

    /// <summary>The copy as fetched, if there is one.</summary>
    string? Profile { get; }

    /// <summary>Ends when the copy has been fetched or can't be had.</summary>
    Task Load();

    void Save(string profile, ProfileStats stats);
}

/// <summary>The figures by which the better of two profiles is found.</summary>
/// <param name="LifetimeMutants">Investors ever received.</param>
/// <param name="CurrentHumans">Investors that the next end of the world would pay.</param>
public sealed record ProfileStats(
    double LifetimeEarnings, double LifetimeMutants, double CurrentHumans, double CurrentSessionCash, int LifetimeResets,
        int SaveableActions);
