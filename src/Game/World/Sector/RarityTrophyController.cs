using static BrakmorTolvin.Rules.TolvinConstants;

namespace BrakmorTolvin.Game;

/// <summary>Shows a trophy for each rarity that all ten rooms of the environment have reached.</summary>
public sealed class RarityTrophyController : Component
{
    public SceneObject? silverTrophy { get; set; }

    public SceneObject? goldTrophy { get; set; }

    public SceneObject? platinumTrophy { get; set; }

    /// <summary>The mounds that the trophies stand on.</summary>
    public IReadOnlyList<Sprite> dirt { get; set; } = [];

    /// <summary>The colour of the ground in each environment.</summary>
    public IReadOnlyList<Colour> dirt_colors { get; set; } = [];

    public void SetupTrophies(int SectorIndex, int silverTrophiesNum, int goldTrophiesNum, int platinumTrophiesNum)
    {
        silverTrophy?.Active = silverTrophiesNum >= NumRooms;
        goldTrophy?.Active = goldTrophiesNum >= NumRooms;
        platinumTrophy?.Active = platinumTrophiesNum >= NumRooms;
        foreach (Sprite mound in dirt)
        {
            mound.Colour = dirt_colors[SectorIndex];
        }
    }
}
