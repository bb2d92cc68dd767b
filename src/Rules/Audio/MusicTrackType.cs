namespace BrakmorTolvin.Rules;

/// <summary>The tracks of music. Incidents and events name them, so their numbers and names are fixed.</summary>
public enum MusicTrackType
{
    None = -1,
    Main0 = 0,
    Main1 = 1,
    Main2 = 2,
    Button = 3,
    ButtonPost = 4,
    Wheel = 5,
    WheelPost = 6,
    SpaceBaseNoFriends = 7,
    SpaceBaseNoFriendsInstrumental = 8,
    SpaceBaseHaveFriends = 9,
    SpaceBaseHaveFriendsInstrumental = 10,
    XMasTheme0 = 11,
    XMasTheme1 = 12,
    XMasTheme2 = 13,
    Elves = 14,
    Spider = 15,
    Fire = 16,
    Jungle = 17,
    Zombies = 18,
    Fireworks = 19,
    Main3 = 20,
    Main4 = 21,
    Main5 = 22,
    HalloweenTheme0 = 5000,
    HalloweenTheme1 = 5001,
    HalloweenTheme2 = 5002,
}
