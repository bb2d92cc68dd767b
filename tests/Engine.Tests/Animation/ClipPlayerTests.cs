/*
 * Checks how a clip player moves the parts of a scene object, raises events and tells when a clip
 * is over. The constructor builds an item with one part, gives the player a rising clip and an
 * idle loop, and writes each event and the end of the rise into m_heard. The tests then run frames
 * of chosen length and compare heights with that list. The rise goes evenly from 0 to 100 in one
 * second, so a height can be read as hundredths of a second.
 */
namespace BrakmorTolvin.Engine.Tests;

public sealed class ClipPlayerTests : EngineTest
{
    /// <summary>
    /// The events are deliberately out of order here, but they are expected in the order of their
    /// times.
    /// </summary>
    private static readonly Clip s_rise = new Clip("rise", 1)
        .Y("Body", [(0, 0), (1, 100, Ease.Linear)])
        .Event(1, "end")
        .Event(0, "begin")
        .Event(0.5f, "middle");

    private static readonly Clip s_idle = new Clip("idle", 0.5f, isLoop: true)
        .Y("Body", [(0, 0)])
        .Angle("Missing/Part", [(0, 1)])
        .Event(0.25f, "breath");

    private readonly List<string> m_heard = [];
    private readonly SceneObject m_item = new("item");
    private readonly SceneObject m_body;
    private readonly ClipPlayer m_player;

    public ClipPlayerTests()
    {
        m_body = new SceneObject("Body", m_item);
        m_player = m_item.Add<ClipPlayer>();
        m_player.Add(s_rise);
        m_player.Add(s_idle);
        foreach (string name in new[] { "begin", "middle", "end", "breath" })
        {
            m_player.Events.Add(name, () => m_heard.Add(name));
        }

        m_player.Finished.Add("rise", () => m_heard.Add("finished"));
    }

    [Fact]
    public void A_clip_moves_parts_raises_its_events_in_order_and_ends()
    {
        Task play = m_player.PlayAsync("rise");
        RunFrame(0.25);
        Assert.Equal(25, m_body.Position.Y);
        Assert.Equal(0.25f, m_player["rise"]!.NormalisedTime);
        // An event at time 0 is raised by the first frame that moves the clip on.
        Assert.Equal(["begin"], m_heard);

        // One frame of two seconds jumps past the end of the clip. Its remaining events still come
        // in order, the last pose is applied, and the time goes back to 0.
        RunFrame(2);
        Assert.Equal(["begin", "middle", "end", "finished"], m_heard);
        Assert.Equal(100, m_body.Position.Y);
        Assert.False(m_player.IsPlaying);
        Assert.Equal(0, m_player["rise"]!.Time);
        RunFrame();
        Assert.True(play.IsCompletedSuccessfully);
    }

    [Fact]
    public void A_loop_comes_round_with_all_its_events()
    {
        m_player.Play("idle");
        // 1.125 seconds are two rounds of 0.5 and 0.125 more. The event at 0.25 is passed at 0.25
        // and 0.75, hence twice.
        RunFrame(1.125);
        Assert.Equal(0.125f, m_player["idle"]!.Time);
        Assert.Equal(["breath", "breath"], m_heard);
        // This frame lands exactly on 0.25 and the next one goes beyond it. The count of 3 shows
        // that the event is neither missed nor raised twice.
        RunFrame(0.125);
        RunFrame(0.125);
        Assert.Equal(3, m_heard.Count);
    }

    [Fact]
    public void A_cross_fade_leads_evenly_from_what_is_on_show()
    {
        m_body.Position = new(0, 90);
        m_player.CrossFade("idle");
        List<int> heights = [];
        for (int frame = 0; frame < 4; frame++)
        {
            RunFrame(0.1);
            heights.Add((int)MathF.Round(m_body.Position.Y));
        }

        // The height falls by 30 in each 0.1 seconds, so the default fade takes 0.3 seconds, and
        // the fourth frame stays at the goal.
        Assert.Equal([60, 30, 0, 0], heights);
    }

    [Fact]
    public void A_frozen_clip_holds_its_last_look_until_it_is_restarted()
    {
        m_player.Play("rise");
        foreach (ClipState state in m_player.States)
        {
            state.NormalisedTime = 1;
            // At its end but with no speed the clip does not count as finished, so it keeps
            // playing and holds the height of 100.
            state.Speed = 0;
        }

        RunFrames(3, 1);
        Assert.True(m_player.IsPlayingClip("rise"));
        Assert.Equal(100, m_body.Position.Y);

        m_player["rise"]!.Speed = 1;
        // Speed alone would go on from the end. Back at the start, half a second gives 50.
        m_player.Rewind("rise");
        RunFrame(0.5);
        Assert.Equal(50, m_body.Position.Y);
        // Shows the pose at once, without a frame.
        m_player.Sample("rise", 0.1f);
        Assert.Equal(10, m_body.Position.Y, 0.001f);
    }

    [Fact]
    public void Whatever_interrupts_a_clip_releases_whoever_waits_for_it()
    {
        Task stopped = m_player.PlayAsync("rise");
        m_player.Play("idle");
        // Starting the rise again after idle gives a second task, and this one is interrupted by
        // switching the item off.
        Task hidden = m_player.PlayAsync("rise");
        m_item.Active = false;
        RunFrame();
        Assert.True(stopped.IsCompleted);
        Assert.True(hidden.IsCompleted);
        // Nothing can play under this name, so the task is already complete and nobody waits for
        // ever.
        Assert.True(m_player.PlayAsync("unknown").IsCompleted);
        // Finished is for clips that reach their end, while the tasks are released by an
        // interruption too.
        Assert.DoesNotContain("finished", m_heard);
    }

    [Fact]
    public void A_listener_may_turn_the_clip_round_or_fail()
    {
        // Added beside the listener from the constructor. Its exception is reported once in Errors
        // and does not stop the clip from reaching its end.
        m_player.Events.Add("middle", () => throw new InvalidOperationException());
        m_player.Events.Add("end", () => m_player.Play("idle"));
        m_player.Play("rise");
        RunFrame(2);
        Assert.Single(Errors);
        Assert.True(m_player.IsPlayingClip("idle"));
        // The rise did reach its end, but its last event has started another clip, so it is not
        // reported as finished.
        Assert.DoesNotContain("finished", m_heard);
    }

    [Fact]
    public void A_copy_plays_on_its_own_parts()
    {
        SceneObject copy = m_item.Clone();
        copy.Get<ClipPlayer>()!.Play("rise");
        RunFrame(0.5);
        // The path "Body" is looked up below the copy, so the part of the first item stays where
        // it is.
        Assert.Equal(50, copy.Children[0].Position.Y);
        Assert.Equal(0, m_body.Position.Y);
        // The copy has passed "begin" and "middle", so an empty list shows that listeners are not
        // copied along.
        Assert.Empty(m_heard);
    }
}
