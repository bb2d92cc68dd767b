/*
 * Drives one animator through a definition of two layers and checks its states, its triggers and
 * the order in which listeners are called. The definition and clips are static and shared, while
 * each test gets its own animator and its own list of what was heard. Most tests set a trigger or
 * value, run a frame and look at the state, because transitions are taken in a frame. Play, by
 * contrast, changes the state at once.
 */
namespace BrakmorTolvin.Engine.Tests;

public sealed class AnimatorTests : EngineTest
{
    private static readonly Clip s_loop = new Clip("loop", 1, isLoop: true).Angle("", Curve.Wave(10, 1));
    private static readonly Clip s_bite = new Clip("bite", 0.5f).Event(0.25f, "OnBite");

    /// <summary>
    /// The first state of a layer is the one it starts in. A transition without From can be taken
    /// from other states too, as Attack is from both Idle1 and Run.
    /// </summary>
    private static readonly AnimatorDefinition s_dog = new(
        new AnimatorLayer(
            [new("Idle1", s_loop), new("Attack", s_bite), new("Run", s_loop), new("Dead")],
            [
                new("Dead", When: static dog => dog.Get("Health") < 0),
                new("Attack", Trigger: "Attack"),
                new("Run", From: "Idle1", Trigger: "StartRunning", When: static dog => dog.Is("Awake")),
                new("Idle1", From: "Attack", AtEnd: true),
            ]),
        new AnimatorLayer([new("calm"), new("angry")], [new("angry", From: "calm", Trigger: "Attack")]));

    private readonly List<string> m_heard = [];
    private readonly SceneObject m_item = new("dog");
    private readonly Animator m_dog;

    public AnimatorTests()
    {
        m_dog = m_item.Add<Animator>(animator => animator.Definition = s_dog);
        m_dog.Events.Add("OnBite", () => m_heard.Add("bite"));
        // The animator is already in Idle1 when these are added, so what is heard begins with
        // leaving it and not with entering it.
        foreach (string state in new[] { "Idle1", "Attack" })
        {
            m_dog.Entered.Add(state, () => m_heard.Add($"+{state}"));
            m_dog.Exited.Add(state, () => m_heard.Add($"-{state}"));
        }
    }

    [Fact]
    public void A_trigger_leads_through_a_state_and_back()
    {
        m_dog.SetTrigger("Attack");
        RunFrame();
        // Both layers answer the same trigger in one frame, and afterwards it is used up.
        Assert.Equal(("Attack", "angry"), (m_dog.CurrentState(), m_dog.CurrentState(1)));
        Assert.False(m_dog.IsTriggered("Attack"));

        Task finished = m_dog.Finished("Attack");
        RunFrame(0.25);
        // The clip lasts 0.5 seconds, so 0.25 is half of it. The frame that entered the state
        // added no time.
        Assert.Equal(0.5f, m_dog.NormalisedTime());
        RunFrame(0.25);
        RunFrame();
        // The second quarter reached the end of the clip. One frame later the way back to Idle1
        // has been taken and the waiting task is done.
        Assert.True(finished.IsCompleted);
        Assert.Equal("Idle1", m_dog.CurrentState());
        Assert.Equal(["-Idle1", "+Attack", "bite", "-Attack", "+Idle1"], m_heard);
    }

    [Fact]
    public void A_transition_waits_for_all_of_its_conditions()
    {
        m_dog.SetTrigger("StartRunning");
        RunFrame();
        // The trigger is not used up while the other condition fails. It stays set, so Awake alone
        // completes the transition later.
        Assert.Equal("Idle1", m_dog.CurrentState());
        m_dog.Set("Awake", true);
        RunFrame();
        Assert.Equal("Run", m_dog.CurrentState());
        m_dog.Set("Health", -0.5);
        RunFrames(2);
        Assert.Equal("Dead", m_dog.CurrentState());
    }

    [Fact]
    public void Every_state_that_begins_also_ends()
    {
        Assert.True(m_dog.Play("Attack"));
        Assert.False(m_dog.Play("Sing"));
        m_item.Active = false;
        // Switching the object off ends the state it was in. No time has passed, so the bite at
        // 0.25 seconds is not heard, and the unknown state has left no trace either.
        Assert.Equal(["-Idle1", "+Attack", "-Attack"], m_heard);
        Assert.Equal("", m_dog.CurrentState());
    }

    [Fact]
    public void What_is_set_on_an_animator_that_is_off_counts_once_it_is_on()
    {
        m_item.Active = false;
        m_dog.Play("Run");
        m_dog.SetTrigger("Attack");
        m_item.Active = true;
        // The state chosen while off holds as soon as the object is on, but the trigger is only
        // looked at in the next frame.
        Assert.Equal("Run", m_dog.CurrentState());
        RunFrame();
        Assert.Equal("Attack", m_dog.CurrentState());
    }

    [Fact]
    public void The_listener_of_an_ending_state_may_choose_the_next_one()
    {
        // Play is called here while another Play is still leaving Idle1. The inner choice wins,
        // and Attack does not replace it.
        m_dog.Exited.Add("Idle1", () => m_dog.Play("Dead"));
        m_dog.Play("Attack");
        Assert.Equal("Dead", m_dog.CurrentState());
    }

    [Fact]
    public void A_steady_frame_allocates_nothing()
    {
        m_item.Add<ClipPlayer>(player => player.Main = s_loop).Play();
        Garbage.AssertNone(RunSteadyFrames);

        void RunSteadyFrames()
        {
            // 100 frames of 16 ms make 1.6 seconds, so the loop of one second also comes round
            // once while allocations are watched.
            for (int frame = 0; frame < 100; frame++)
            {
                Clock.Advance(TimeSpan.FromMilliseconds(16));
                MainLoop.RunFrame();
                MainLoop.EndFrame();
            }
        }
    }
}
