namespace BrakmorTolvin.Game;

/// <content>Which music the game calls for: that of the screen, the place, the incident there, or the running event.</content>
public sealed partial class MusicManager
{
    private MusicAlbumType m_spaceAlbumType = MusicAlbumType.SpaceNoFriends;
    private bool m_isUsingSpaceMusicOverride;
    private EventData? m_activeEvent;
    private (GameMainState World, int Environment) m_place;

    private static int ShownEnvironment =>
        TolvinUIController.Exists && TolvinUIController.Instance.arrowSelector is { } selector ? selector.ScrollingContent.CurrentIndex : 0;

    private static bool IsWorldEnding =>
        TolvinGameController.Instance.State == GameState.Brakmor && TutorialManager.Instance.IsComplete(TutorialType.BrakmorIntro);

    /// <summary>The player listens to other music on this machine.</summary>
    public bool IsPausedForDeviceMusic { get; private set; }

    public void PauseMusicForDeviceMusic(bool pause)
    {
        IsPausedForDeviceMusic = pause;
        AudioSettings.Apply();
    }

    /// <summary>Plays the music of the place where the player is.</summary>
    public void PlayMusicMainTheme(bool resumeTrack = true)
    {
        if (TolvinGameController.Instance.MainState == GameMainState.SpaceBase)
        {
            PlayMusicAlbum(m_spaceAlbumType, resumeTrack);
        }
        else if (!PlayIncidentMusic())
        {
            // An event may name music that the game doesn't have.
            bool hasOwn = m_activeEvent?.MusicData is { } music && m_albums[music.MusicAlbumType].CurrentTrack is not null;
            PlayMusicAlbum(hasOwn ? m_activeEvent!.MusicData!.MusicAlbumType : MusicAlbumType.Main, resumeTrack);
        }
    }

    /// <summary>Plays the music of the incident that the player sees, if there is one.</summary>
    public bool PlayIncidentMusic()
    {
        TolvinGameController controller = TolvinGameController.Instance;
        if (controller.State is GameState.Wheel or GameState.Brakmor || controller.MainState == GameMainState.SpaceBase
            || IncidentsManager.Instance.GetActiveIncidentForLocation(ShownEnvironment, -1) is not { } incident
            || IncidentKinds.Library.GetResource(incident.IncidentId).Sounds.BackgroundMusic is not { } score
            || m_all.Find(track => track.Event.Sample == score) is not { } music)
        {
            return false;
        }

        PlayMusic(music.TrackType, true, false);
        return true;
    }

    /// <summary>Chooses the space base's music, unless the player has done so.</summary>
    public void SetSpaceBaseAlbum(bool hasFriends)
    {
        if (!m_isUsingSpaceMusicOverride)
        {
            m_spaceAlbumType = hasFriends ? MusicAlbumType.SpaceFriends : MusicAlbumType.SpaceNoFriends;
        }
    }

    /// <summary>The radio on the space base.</summary>
    public void ToggleSpaceBaseAlbum()
    {
        m_spaceAlbumType = m_spaceAlbumType == MusicAlbumType.SpaceFriends ? MusicAlbumType.SpaceNoFriends : MusicAlbumType.SpaceFriends;
        m_isUsingSpaceMusicOverride = true;
        PlayMusicMainTheme();
    }

    protected override void OnStarted()
    {
        AudioSettings.Apply();
        TolvinGameController.Instance.StateChanged += PickMusic;
        IncidentsManager.Instance.OnIncidentStateChanged += _ => FollowPlace();
        IncidentsManager.Instance.OnIncidentsDestroyed += FollowPlace;
        AdvertisingManager.Instance.OnVideoPlaying += SetMute;
    }

    protected override void OnFrame()
    {
        if (m_bank is null)
        {
            return;
        }

        (GameMainState, int) place = (TolvinGameController.Instance.MainState, ShownEnvironment);
        bool hasTravelled = m_place != place;
        if (hasTravelled)
        {
            m_place = place;
            m_albums[MusicAlbumType.Main].TurnTo(ShownEnvironment);
        }

        if (FollowEvent() || hasTravelled)
        {
            FollowPlace();
        }

        for (int index = 0; index < m_all.Count; index++)
        {
            m_all[index].Update();
        }
    }

    /// <summary>An event's music begins and ends on the worlds, not on the space base.</summary>
    private bool FollowEvent()
    {
        EventData? active = EventModeManager.Instance.ActiveEvent;
        if (active == m_activeEvent || active is { MusicData: null } || TolvinGameController.Instance.MainState != GameMainState.Earth)
        {
            return false;
        }

        m_activeEvent = active;
        if (active?.MusicData is { } music && !m_albums.ContainsKey(music.MusicAlbumType))
        {
            AddAlbum(music.MusicAlbumType, music.MusicTrackBindings);
        }

        return true;
    }

    /// <summary>A screen with music of its own isn't disturbed, nor its silence.</summary>
    private void FollowPlace()
    {
        if (TolvinGameController.Instance.State is not (GameState.Wheel or GameState.Brakmor))
        {
            PickMusic();
        }
    }

    private void PickMusic()
    {
        if (m_bank is null)
        {
            return;
        }

        if (TolvinGameController.Instance.State == GameState.Wheel)
        {
            PlayMusic(MusicTrackType.Wheel, true, false);
        }
        else if (IsWorldEnding)
        {
            PlayMusic(MusicTrackType.Button, true, false);
        }
        else
        {
            PlayMusicMainTheme();
        }
    }

    private static void SetMute(bool isMuted)
    {
        if (isMuted)
        {
            SoundGroup.Music.IsMuted = true;
        }
        else
        {
            AudioSettings.Apply();
        }
    }
}
