/*
 * Checks playback by pulling samples out of the mixer through FakeDevice and comparing them with
 * clips of known, mostly constant level. Sound moves on only as Hear asks for frames, except
 * without a working device, where RunFrame moves it. Sounds that are computed or read in the
 * background are awaited by polling with a time limit or a gate. The constructor opens the device
 * before the shared source is made, and the source plays in the Effects group unless told
 * otherwise.
 */
namespace BrakmorTolvin.Engine.Tests;

/// <summary>Listens to what the mixer gives to the device.</summary>
public sealed class SoundTests : EngineTest
{
    /// <summary>
    /// Counted in frames. The interleaved stereo output holds twice as many floats.
    /// </summary>
    private const int Block = 256;

    /// <summary>
    /// One second at 8192 / 32768 = 0.25.
    /// </summary>
    private static readonly SoundClip s_steady = new("steady", Constant(SoundMixer.Rate, 8192));
    /// <summary>
    /// 512 frames at 16384 / 32768 = 0.5.
    /// </summary>
    private static readonly SoundClip s_short = new("short", Constant(Block * 2, 16384));

    private readonly FakeDevice m_device = new();
    private readonly SoundSource m_source;

    public SoundTests()
    {
        Sound.Open(m_device);
        m_source = new SceneObject("speaker").Add<SoundSource>(source => source.Clip = s_steady);
    }

    [Fact]
    public void Volume_pan_mute_and_group_shape_what_is_heard()
    {
        m_source.IsLoop = true;
        m_source.Play();
        AssertHeard(0.25f, 0.25f);

        m_source.Pan = 0.5f;
        m_source.Volume = 0.5f;
        // Pan takes half from the left side only and volume half from both: 0.25 * 0.5 * 0.5 =
        // 0.0625 and 0.25 * 0.5 = 0.125.
        AssertHeard(0.0625f, 0.125f);

        // About -6.02 decibels halve the level. Silencing Music makes no difference, as the source
        // is not in that group.
        SoundGroup.Effects.Decibels = -6.0206f;
        SoundGroup.Music.Volume = 0;
        AssertHeard(0.03125f, 0.0625f);

        m_source.IsMuted = true;
        AssertHeard(0, 0);
        // A muted source goes on silently instead of stopping.
        Assert.True(m_source.IsPlaying);
    }

    [Fact]
    public void A_clip_ends_by_itself_and_a_loop_does_not()
    {
        m_source.Clip = s_short;
        Task end = m_source.PlayAsync();
        Voice loop = Sound.Play(s_short, SoundGroup.Music, isLoop: true);
        m_device.Hear(Block);
        Assert.True(m_source.IsPlaying);
        // Now 768 frames have passed: the clip of 512 is over, and the loop is 256 frames into its
        // second round.
        m_device.Hear(Block * 2);
        // The end of PlayAsync reaches the awaiting side through a frame.
        RunFrame();
        Assert.False(m_source.IsPlaying);
        Assert.True(end.IsCompleted);
        Assert.True(loop.IsRunning);
        Assert.Equal(0, loop.Time, 0.006f);
    }

    [Fact]
    public void Pitch_changes_how_fast_a_clip_passes()
    {
        m_source.Pitch = 2;
        m_source.Play();
        m_device.Hear(SoundMixer.Rate / 4);
        // A quarter of a second at double pitch passes half a second of the clip.
        Assert.Equal(0.5f, m_source.Time, 0.02f);
    }

    [Fact]
    public void Stopping_pausing_and_seeking_never_click()
    {
        m_source.IsLoop = true;
        m_source.Play();
        m_device.Hear(Block * 3);
        // The order matters: Resume needs the Pause before it, and Stop comes last so that silence
        // can be checked after the loop.
        foreach (Action change in new Action[] { m_source.Pause, m_source.Resume, () => m_source.Time = 0.5f, m_source.Stop })
        {
            change();
            float[] heard = m_device.Hear(Block * 4);
            // Skipping two compares each sample with the one before it on the same side.
            float steepest = heard.Skip(2).Zip(heard, static (next, before) => MathF.Abs(next - before)).Max();
            // A sudden cut would be a step of 0.25. At 0.002 per frame the change must be spread
            // over at least 125 frames.
            Assert.InRange(steepest, 0, 0.002f);
        }

        AssertHeard(0, 0);
    }

    [Fact]
    public void Time_set_on_a_silent_source_is_where_it_begins()
    {
        m_source.Time = 0.5f;
        m_source.Play();
        m_device.Hear(Block);
        // A time set before Play is kept as the starting point, and the small range above it is
        // the block just heard. Stop goes back to 0.
        Assert.InRange(m_source.Time, 0.5f, 0.51f);
        m_source.Stop();
        Assert.Equal(0, m_source.Time);
    }

    [Fact]
    public void Many_loud_sounds_fit_without_clipping_and_the_volume_comes_back()
    {
        Voice quiet = Sound.Play(s_steady, SoundGroup.Music, isLoop: true);
        m_device.Hear(Block * 2);
        for (int count = 0; count < 20; count++)
        {
            m_source.PlayOneShot(s_short);
        }

        float[] loud = m_device.Hear(Block * 4);
        // Twenty sounds at 0.5 and one at 0.25 add up to 10.25, so the mixer has to turn them down
        // to just below full level.
        Assert.InRange(loud.Max(), 0.9f, 0.98f);
        m_device.Hear(SoundMixer.Rate / 2);
        // With the short sounds over, the looping voice must be back at its own level, not at the
        // reduced one.
        AssertHeard(0.25f, 0.25f);
        Assert.True(quiet.IsRunning);
    }

    [Fact]
    public void Voices_are_used_again_and_old_handles_leave_them_alone()
    {
        Voice[] first = [.. Enumerable.Range(0, 200).Select(static _ => Sound.Play(s_short, SoundGroup.Effects))];
        // There are fewer voices than 200. The last call still returns a handle, which is just not
        // running.
        Assert.False(first[^1].IsRunning);
        m_device.Hear(Block * 3);
        Voice next = Sound.Play(s_steady, SoundGroup.Effects);
        // The first handle belongs to a sound that has ended, so it must not stop the new one,
        // even if that took over its voice.
        first[0].Stop();
        Assert.True(next.IsRunning);
    }

    [Fact]
    public void A_hidden_game_is_silent_and_goes_on_where_it_was()
    {
        m_source.Play();
        MainLoop.SetHidden(true);
        // Two seconds are asked for, though the clip lasts one. It can only be heard later because
        // it stood still while hidden.
        m_device.Hear(SoundMixer.Rate * 2);
        AssertHeard(0, 0);
        MainLoop.SetHidden(false);
        AssertHeard(0.25f, 0.25f);
    }

    [Fact]
    public void Without_a_device_sounds_run_their_course()
    {
        Sound.Open(new FakeDevice { IsBroken = true });
        m_source.Play();
        RunFrame(0.5);
        // With no working device the frames' time moves the source: 0.5, then 1.1 seconds, which
        // is past the end of the clip.
        Assert.Equal(0.5f, m_source.Time, 0.001f);
        RunFrame(0.6);
        Assert.False(m_source.IsPlaying);
    }

    [Fact]
    public void A_computed_clip_plays_once_it_is_ready_and_a_failed_one_is_silence()
    {
        using var gate = new ManualResetEventSlim();
        var computed = new SoundClip("computed", 1, () =>
        {
            // Holds the computation back until the test has seen that the voice is silent and its
            // time stays at 0.
            gate.Wait();
            return Constant(SoundMixer.Rate, 8192);
        });
        Voice voice = Sound.Play(computed, SoundGroup.Effects);
        AssertHeard(0, 0);
        Assert.Equal(0, voice.Time);
        gate.Set();
        SpinWait.SpinUntil(() => computed.Prepare().IsCompleted);
        AssertHeard(0.25f, 0.25f);

        var failed = new SoundClip("failed", 1, static () => throw new InvalidOperationException());
        SpinWait.SpinUntil(() => failed.Prepare().IsCompleted);
        Assert.Single(Errors);
        // The failure is reported once, and playing the clip still gives a running voice.
        Assert.True(Sound.Play(failed, SoundGroup.Effects).IsRunning);
    }

    [Fact]
    public void A_long_clip_is_read_while_it_plays_and_loops_without_a_gap()
    {
        // Two and a half pages, so the loop begins again in the middle of a page.
        const int Frames = SoundClip.PageFrames * 5 / 2;
        int pagesRead = 0;
        var clip = SoundClip.Stream("long", (double)Frames / SoundMixer.Rate, () => (page, samples) =>
        {
            for (int index = 0; index < samples.Length; index++)
            {
                // The level rises slowly with the position in the whole clip, so a missing,
                // repeated or misplaced page would show as a jump.
                samples[index] = (short)((page * SoundClip.PageFrames + index) / 4);
            }

            Volatile.Write(ref pagesRead, pagesRead + 1);
        });
        Sound.Play(clip, SoundGroup.Music, isLoop: true);
        // The voice is silent until its first page is there, so this waits for the ramp to be
        // heard.
        Assert.True(SpinWait.SpinUntil(() => m_device.Hear(Block).Max() > 0.1f, TimeSpan.FromSeconds(10)));

        float[] heard = [];
        // Slightly more than one full round, so the way from end to start is passed exactly once
        // wherever listening began.
        for (int count = 0; count < Frames / Block + 1; count++)
        {
            float[] next = m_device.Hear(Block);
            heard = [.. heard, .. next.Where(static (_, index) => index % 2 == 0)];
            // The test listens faster than real time. It waits until the page after the current
            // one is read, or it would outrun the reading and hear gaps.
            int pagesNeeded = count * Block / SoundClip.PageFrames + 2;
            Assert.True(SpinWait.SpinUntil(() => Volatile.Read(ref pagesRead) >= pagesNeeded, TimeSpan.FromSeconds(10)));
        }

        float[] steps = [.. heard.Skip(1).Zip(heard, static (next, before) => MathF.Abs(next - before))];
        // The one large step is the fall from the top of the ramp back to zero.
        Assert.Single(steps, static step => step > 0.02f);
        Assert.Equal(Frames / 4f / 32768, heard.Max(), 0.001f);
    }

    [Fact]
    public void A_long_clip_ends_by_itself()
    {
        var clip = SoundClip.Stream("long", 1, static () => static (_, samples) => samples.Fill(8192));
        Voice voice = Sound.Play(clip, SoundGroup.Music);
        Assert.True(SpinWait.SpinUntil(() => m_device.Hear(Block).Max() > 0.2f, TimeSpan.FromSeconds(10)));
        // Silence alone could also be a page that is not there yet, so the voice is asked too.
        Assert.True(SpinWait.SpinUntil(() => m_device.Hear(Block).Max() == 0 && !voice.IsRunning, TimeSpan.FromSeconds(10)));
    }

    [Fact]
    public void A_group_fades_in_real_time()
    {
        Time.Scale = 0;
        SoundGroup.Music.FadeTo(0, 1);
        RunFrame(0.5);
        Assert.Equal(0.5f, SoundGroup.Music.Volume, 0.001f);
        Assert.Equal(-6.02f, SoundGroup.Music.Decibels, 0.01f);
        RunFrame(0.5);
        // Half the volume is about -6.02 decibels. Zero has no finite value in decibels and reads
        // as -80.
        Assert.Equal(-80, SoundGroup.Music.Decibels);
    }

    [Fact]
    public void Mixing_and_playing_allocate_nothing()
    {
        // Made outside of Play, so the buffer is not counted.
        float[] output = new float[Block * 2];
        Garbage.AssertNone(Play);

        void Play()
        {
            m_source.Play();
            m_source.PlayOneShot(s_short);
            m_device.Mixer!.Mix(output);
        }
    }

    private static short[] Constant(int frames, short value) => [.. Enumerable.Repeat(value, frames)];

    /// <summary>Waits until all changes have passed the mixer, then compares the last sample of each side.</summary>
    private void AssertHeard(float left, float right)
    {
        // 1024 frames leave time for ramps to finish. The last two floats are left and right.
        float[] heard = m_device.Hear(Block * 4);
        Assert.Equal(left, heard[^2], 0.0001f);
        Assert.Equal(right, heard[^1], 0.0001f);
    }

    private sealed class FakeDevice : ISoundDevice
    {
        public bool IsBroken { get; init; }

        public SoundMixer? Mixer { get; private set; }

        public bool Start(SoundMixer mixer)
        {
            Mixer = mixer;
            return !IsBroken;
        }

        /// <summary>Stereo samples, asked for in odd pieces as devices do.</summary>
        public float[] Hear(int frames)
        {
            float[] heard = new float[frames * 2];
            // 300 floats are 150 frames, which does not divide a block evenly: 256 frames are
            // fetched as 300 and 212 floats.
            for (int from = 0; from < heard.Length; from += 300)
            {
                Mixer!.Mix(heard.AsSpan(from, Math.Min(300, heard.Length - from)));
            }

            return heard;
        }

        public void Dispose() { }
    }
}
