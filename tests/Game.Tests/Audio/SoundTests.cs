/*
 * Checks the sound effects: which action is heard as what, how SoundManager shares its sources,
 * and how loops, videos and the player's settings silence them. The tests start sounds through
 * TolvinSound or SoundManager and read from HeardGame the names of the effects still sounding,
 * separated by spaces.
 */
namespace BrakmorTolvin.Game.Tests;

public sealed class SoundTests : IDisposable
{
    private readonly HeardGame m_heard = new();

    private static SoundManager Sounds => SoundManager.Instance;

    public void Dispose() => m_heard.Dispose();

    [Fact]
    public void Purchases_are_heard()
    {
        m_heard.Game.Buy(0);
        Assert.Equal("selection", m_heard.Effects);
        // The pause lets the first sound end, so that the next look finds the new one alone.
        m_heard.Game.Play(2);
        m_heard.Game.BuyUpgrade("Profit100");
        Assert.Equal("buyUpgrade", m_heard.Effects);
        m_heard.Game.Play(2);
        CurrencyGeneratorList next = m_heard.Game.Rooms.GeneratorLists[1];
        m_heard.Game.Give(next.Price);
        Assert.True(next.Purchase());
        Assert.Equal("buyCasino", m_heard.Effects);
    }

    [Fact]
    public void Sources_are_shared_and_added_only_when_all_are_busy()
    {
        SoundSource first = Play(TolvinSound.close);
        SoundSource second = Play(TolvinSound.close);
        Assert.NotSame(first, second);
        // With overridePrevious the sound takes over the first source although it is busy, and
        // moves it to the showcase group.
        Assert.Same(first, Sounds.PlaySoundType(TolvinSound.close, 1, isShowcase: true, overridePrevious: true));
        Assert.Same(SoundGroup.ShowcaseEffects, first.Group);
        // After 1.5 seconds both sources are free, and the search hands out the first one again.
        m_heard.Game.Play(1.5);
        Assert.Same(first, Play(TolvinSound.toggle));
    }

    [Fact]
    public void Many_equal_sounds_at_once_take_the_place_of_the_oldest()
    {
        SoundSource alarm = Play(TolvinSound.alarm);
        alarm.IsLoop = true;
        SoundSource first = Play(TolvinSound.close);
        m_heard.Game.Play(.25);
        for (int click = 0; click < 3; click++)
        {
            TolvinSound.close.Play();
        }

        // One early click and three later ones make four. The fifth takes the source of the
        // oldest, which is a quarter second ahead of the others.
        Assert.Same(first, Play(TolvinSound.close));
        for (int click = 0; click < 60; click++)
        {
            TolvinSound.close.Play();
            TolvinSound.alarm.Play();
        }

        // The loop is older than the rest but is never taken over. It sounds beside four single
        // alarms, which makes five, while close stays at four.
        Assert.True(alarm.IsPlaying && alarm.IsLoop);
        Assert.Equal((4, 5), (Count("close"), Count("alarm")));
        int Count(string name) => m_heard.Effects.Split(' ').Count(heard => heard == name);
    }

    [Fact]
    public void A_loop_plays_until_it_is_stopped()
    {
        TolvinSound.alarm.Play(isLoop: true);
        m_heard.Game.Play(10);
        Assert.Equal("alarm", m_heard.Effects);
        TolvinSound.alarm.Stop();
        Assert.Equal("", m_heard.Effects);
    }

    [Fact]
    public void A_video_has_the_speakers_to_itself()
    {
        AdvertisingManager.Adverts = new FakeAdverts();
        TolvinSound.alarm.Play(isLoop: true);
        // The running loop is cut off and the music muted as soon as the video starts. The music
        // is back once the video is over.
        Task<bool> video = AdvertisingManager.Instance.ShowVideo();
        Assert.Equal(("", true), (m_heard.Effects, SoundGroup.Music.IsMuted));
        m_heard.Game.Play(8);
        Assert.True(video.IsCompleted);
        Assert.False(SoundGroup.Music.IsMuted);
    }

    [Fact]
    public void The_player_switches_each_off_at_once_and_for_good()
    {
        TolvinSound.alarm.Play(isLoop: true);
        AudioSettings.Toggle(AudioSelection.Sound);
        AudioSettings.Toggle(AudioSelection.Music);
        Assert.True(SoundGroup.Effects.IsMuted && SoundGroup.ShowcaseEffects.IsMuted && SoundGroup.Music.IsMuted);
        Assert.False(TolvinSound.close.Play().IsRunning);

        // The settings outlive a restart, so both groups must still be muted in the new session.
        m_heard.Game.Restart();
        Assert.True(SoundGroup.Effects.IsMuted && SoundGroup.Music.IsMuted);
        AudioSettings.Toggle(AudioSelection.Sound);
        Assert.True(TolvinSound.close.Play().IsRunning);
    }

    private static SoundSource Play(TolvinSound sound) => Sounds.PlaySoundType(sound, .1f)!;
}
