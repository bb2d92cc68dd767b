namespace BrakmorTolvin.Game;

/// <summary>The game's own music. Events may bring more.</summary>
internal static class MusicList
{
    private const float Volume = .19f;

    private static readonly Curve s_fadeIn = [(0, 0), (.8f, 1)];
    private static readonly Curve s_fadeOut = [(0, 1), (1.2f, 0)];

    /// <summary>The main album has a track for each environment, in their order.</summary>
    public static readonly IReadOnlyList<(MusicAlbumType Album, MusicTrackType[] Tracks)> Albums =
    [
        (MusicAlbumType.Main,
            [MusicTrackType.Main0, MusicTrackType.Main1, MusicTrackType.Main2, MusicTrackType.Main3, MusicTrackType.Main4,
                MusicTrackType.Main5]),
        (MusicAlbumType.SpaceNoFriends, [MusicTrackType.SpaceBaseNoFriends, MusicTrackType.SpaceBaseNoFriendsInstrumental]),
        (MusicAlbumType.SpaceFriends, [MusicTrackType.SpaceBaseHaveFriends, MusicTrackType.SpaceBaseHaveFriendsInstrumental]),
    ];

    /// <summary>What plays for a screen or an incident, over and over.</summary>
    public static readonly IReadOnlyList<(MusicTrackType Type, string Sample)> Loops =
    [
        (MusicTrackType.Button, "Button"),
        (MusicTrackType.Wheel, "Wheel"),
        (MusicTrackType.Elves, "XMasElvesSong"),
        (MusicTrackType.Spider, "SpiderIncident"),
        (MusicTrackType.Fire, "FireIncident"),
        (MusicTrackType.Jungle, "JungleIncident"),
        (MusicTrackType.Zombies, "ZombieIncident"),
        (MusicTrackType.Fireworks, "FireWorksIncident"),
    ];

    /// <summary>What follows on a big moment, once.</summary>
    public static readonly IReadOnlyList<MusicTrackType> Codas = [MusicTrackType.ButtonPost, MusicTrackType.WheelPost];

    public static AudioEvent Track(string sample, bool isLoop = false) =>
        new(sample) { Volume = Volume, FadeIn = s_fadeIn, FadeOut = s_fadeOut, Loop = isLoop };
}
