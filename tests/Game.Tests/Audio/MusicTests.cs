/*
 * Checks which track the game plays for its screen, world, fire, event and radio, and how one
 * track gives way to the next. Each test changes the state or asks MusicManager directly, lets
 * game time pass, and then reads the names of the sounding tracks from HeardGame. The time
 * matters: a change crossfades, so a look taken too early finds two names. The managers are
 * reached through static instances, while the game behind them is made and disposed with each
 * test.
 */
namespace BrakmorTolvin.Game.Tests;

public sealed class MusicTests : IDisposable
{
    private readonly HeardGame m_heard = new();

    private static MusicManager Music => MusicManager.Instance;

    public void Dispose() => m_heard.Dispose();

    /// <summary>
    /// A fire changes the track on the main screen of Earth, but not in the space base and not
    /// while the wheel or the button screen is shown.
    /// </summary>
    [Theory]
    [InlineData(GameState.Main, GameMainState.Earth, false, "Main0")]
    [InlineData(GameState.Settings, GameMainState.SpaceBase, false, "SpaceBaseNoFriends")]
    [InlineData(GameState.Main, GameMainState.Earth, true, "FireIncident")]
    [InlineData(GameState.Main, GameMainState.SpaceBase, true, "SpaceBaseNoFriends")]
    [InlineData(GameState.Wheel, GameMainState.Earth, true, "Wheel")]
    [InlineData(GameState.Brakmor, GameMainState.Earth, true, "Button")]
    public void The_situation_decides(GameState screen, GameMainState world, bool burns, string track)
    {
        if (burns)
        {
            StartFire();
        }

        (m_heard.Controller.MainState, m_heard.Controller.State) = (world, screen);
        // Three seconds outlast the crossfade, so a single name is left to compare.
        m_heard.Game.Play(3);
        Assert.Equal(track, m_heard.Music);
    }

    [Fact]
    public void A_screen_brings_its_music_along_and_may_follow_another()
    {
        SceneObject layer;
        using (Composition.Begin())
        {
            layer = ScreenLayers.Compose();
            // Each popup gets a toggle and a trigger that carries its GameState, so opening the
            // popup is enough to change the music. No test code sets the state here.
            foreach (GameState screen in (GameState[])[GameState.Wheel, GameState.Brakmor])
            {
                layer.Popup(screen.ToString());
                SceneObject item = layer.AddRect("Launcher");
                QVToggle toggle = item.Add<QVToggle>();
                item.Add<GameStateTrigger>(trigger => trigger.State = screen);
                item.Add<PopupLauncher>(launcher => (launcher.PopupName, launcher.Button) = (screen.ToString(), toggle));
            }
        }

        m_heard.Game.Play(1);
        Popup wheel = PopupManager.Instance.Get("Wheel")!;
        Popup button = PopupManager.Instance.Get("Brakmor")!;
        Assert.Equal("Wheel", After(wheel.OpenPopup));
        // The button screen opens before the wheel closes. The late closing must not bring back
        // the main theme while another screen is still open.
        Assert.Equal("Button", After(() =>
        {
            button.OpenPopup();
            wheel.ClosePopup();
        }));
        Assert.Equal("Main0", After(button.ClosePopup));

        string After(Action change)
        {
            change();
            m_heard.Game.Play(3);
            return m_heard.Music;
        }
    }

    [Fact]
    public void Music_that_gives_way_fades_and_goes_on_later()
    {
        Assert.Equal("Main0", m_heard.Music);
        m_heard.Game.Play(3);
        m_heard.Controller.State = GameState.Wheel;
        m_heard.Game.Play(.5);
        // Half a second after the change both tracks still sound. Their order in the list does not
        // matter, so both orders pass.
        Assert.Contains(m_heard.Music, (string[])["Main0 Wheel", "Wheel Main0"]);
        m_heard.Game.Play(2);
        Assert.Equal("Wheel", m_heard.Music);

        m_heard.Controller.State = GameState.Main;
        m_heard.Game.RunFrame();
        // Main0 had played for 3 seconds and then faded for a while, so on its return it stands at
        // 5 or a little more. A track begun anew would stand near 0.
        Assert.InRange(TimeOf("Main0"), 5, 9);
    }

    [Fact]
    public void An_album_plays_round_and_round()
    {
        List<string> tracks = [];
        // Seven looks, each one track length apart, pass through the six tracks of the album and
        // meet the first again.
        for (int track = 0; track < 7; track++)
        {
            tracks.Add(m_heard.Music);
            m_heard.Game.Play(HeardGame.TrackLength);
        }

        Assert.Equal(["Main0", "Main1", "Main2", "Main3", "Main4", "Main5", "Main0"], tracks);
    }

    [Fact]
    public void The_latest_request_waits_for_a_track_that_has_to_end()
    {
        m_heard.Controller.State = GameState.Brakmor;
        // ButtonPost has to play to its end. The changes to Wheel and then Main come while it
        // sounds, and just the last of them is played afterwards: 2 seconds before the end
        // ButtonPost is still heard, 1 second after it Main0 is.
        Music.PlayMusic(MusicTrackType.ButtonPost, false, true);
        m_heard.Controller.State = GameState.Wheel;
        m_heard.Controller.State = GameState.Main;
        m_heard.Game.Play(HeardGame.TrackLength - 2);
        Assert.Equal("ButtonPost", m_heard.Music);
        m_heard.Game.Play(3);
        Assert.Equal("Main0", m_heard.Music);
    }

    [Fact]
    public void A_stopped_track_near_its_end_begins_anew()
    {
        // With 2.5 seconds left there is too little to go on with, so the next request starts the
        // track at 0 instead of where it stopped.
        m_heard.Game.Play(HeardGame.TrackLength - 2.5);
        Assert.Equal("Main0", m_heard.Music);
        Music.StopMusic(immediate: true);
        Assert.Equal("", m_heard.Music);
        m_heard.Game.Play(1);
        Music.PlayMusicMainTheme();
        m_heard.Game.RunFrame();
        Assert.InRange(TimeOf("Main0"), 0, 1);
    }

    [Fact]
    public void An_event_brings_its_album_also_with_tracks_that_are_known()
    {
        // The event starts while the space base is shown, whose own track stays. Its album is
        // heard after the move to Earth, and there the Elves track sounds as XMasElvesSong
        // although its binding says "other".
        m_heard.Controller.MainState = GameMainState.SpaceBase;
        EventModeManager.Instance.StartEvent(new EventData
        {
            ID = "Xmas",
            MusicData = new MusicData
            {
                ID = "Xmas",
                MusicAlbumType = MusicAlbumType.Xmas,
                MusicTrackBindings = [new(MusicTrackType.Elves, "other"), new(MusicTrackType.XMasTheme0, "XMasTheme0")],
            },
        }, "guid", long.MaxValue);
        m_heard.Game.Play(3);
        Assert.Equal("SpaceBaseNoFriends", m_heard.Music);
        m_heard.Controller.MainState = GameMainState.Earth;
        m_heard.Game.Play(3);
        Assert.Equal("XMasElvesSong", m_heard.Music);
        // An empty list of messages ends the running event, and the usual album returns.
        EventModeManager.Instance.HandleEventMessages([]);
        m_heard.Game.Play(3);
        Assert.Equal("Main0", m_heard.Music);
    }

    [Fact]
    public void An_event_without_a_track_to_play_leaves_the_usual_one()
    {
        MusicData music = new() { ID = "New", MusicAlbumType = MusicAlbumType.Halloween, MusicTrackBindings = [] };
        EventModeManager.Instance.StartEvent(new EventData { ID = "New", MusicData = music }, "guid", long.MaxValue);
        m_heard.Game.Play(3);
        Assert.Equal("Main0", m_heard.Music);
    }

    [Fact]
    public void The_radio_outweighs_friends()
    {
        m_heard.Controller.MainState = GameMainState.SpaceBase;
        // The first toggle chooses the album with friends, and the later word that there are none
        // does not undo it. The second toggle hands the choice back.
        Music.ToggleSpaceBaseAlbum();
        Music.SetSpaceBaseAlbum(hasFriends: false);
        Music.PlayMusicMainTheme();
        m_heard.Game.Play(3);
        Assert.Equal("SpaceBaseHaveFriends", m_heard.Music);
        Music.ToggleSpaceBaseAlbum();
        m_heard.Game.Play(3);
        Assert.Equal("SpaceBaseNoFriends", m_heard.Music);
    }

    [Fact]
    public void The_players_own_music_silences_the_games_until_it_ends()
    {
        Music.PauseMusicForDeviceMusic(true);
        // Switching the sound setting in between must not lift the mute that the player's own
        // music holds.
        AudioSettings.Toggle(AudioSelection.Sound);
        Assert.True(SoundGroup.Music.IsMuted);
        Music.PauseMusicForDeviceMusic(false);
        Assert.False(SoundGroup.Music.IsMuted);
    }

    [Fact]
    public void The_loudness_fades_in_decibels()
    {
        // Half the loudness is 20 * log10(0.5) = -6.02 decibels. Zero has no finite logarithm, so
        // silence is the floor of -80.
        Music.FadeMusic(.5f, 1);
        m_heard.Game.Play(1.5);
        Assert.Equal(-6.02, SoundGroup.Music.Decibels, .01);
        Music.FadeMusic(0, 1);
        m_heard.Game.Play(1.5);
        Assert.Equal(-80, SoundGroup.Music.Decibels);
    }

    [Fact]
    public void Who_wants_to_know_of_an_end_hears_it_fade_out()
    {
        // The clip lasts 4 seconds and its fade 1, so the fade is due at 3 seconds, which is where
        // twelve steps of a quarter second arrive. By then the track may be replaced:
        // MustPlayTillFinished is false again.
        AudioPlayingEvent track = new(new SceneObject("Track"), MusicTrackType.Main0, new AudioEvent("a") { FadeOut = [(0, 1), (1, 0)] },
            new SoundClip("a", new short[SoundMixer.Rate * 4]));
        AudioPlayingEvent? ending = null;
        track.AudioClipFadingOut += ended => ending = ended;
        track.Play(false, true);
        for (int frame = 0; frame < 12; frame++)
        {
            m_heard.Game.Play(.25);
            track.Update();
        }

        Assert.Equal((track, AudioPlayingEvent.PlayState.FadingOut, false), (ending, track.State, track.MustPlayTillFinished));
    }

    /// <summary>
    /// First throws when no source holds the track, so a missing track fails the test rather than
    /// giving a time of 0.
    /// </summary>
    private static float TimeOf(string track) => Music.Object.GetAllBelow<SoundSource>().First(source => source.Clip?.Name == track).Time;

    private void StartFire()
    {
        // A room is bought before the incident is made. The database holds the fire alone, so the
        // one incident drawn must be a fire.
        m_heard.Game.Buy(0);
        IncidentsManager.Instance.Database = new IncidentDatabase([new() { ID = "Incident_Fire" }]);
        IncidentsManager.Instance.InstantiateIncidents(1);
    }
}
