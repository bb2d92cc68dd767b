namespace BrakmorTolvin.Rules;

/// <summary>The albums: the one of the worlds, those of the space base, and those of events.</summary>
public enum MusicAlbumType
{
    None,
    Main,
    SpaceFriends,
    SpaceNoFriends,
    Xmas,
    Halloween,
    LunarNewYear,
    Summer,
    Max,
}
