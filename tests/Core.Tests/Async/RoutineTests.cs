/*
 * Covers the scheduler that runs IEnumerator routines by frame number and time. Most tests drive a
 * scheduler of their own with made-up clocks, while the last one runs a component through engine
 * frames. Steps counts once before its wait and once after it, so m_steps shows how far the
 * routines have come.
 */
using System.Collections;
using BrakmorTolvin.Engine;
using BrakmorTolvin.Tests;

namespace BrakmorTolvin.Core.Tests;

public sealed class RoutineTests : EngineTest
{
    private readonly RoutineScheduler m_scheduler = new();
    private int m_steps;

    /// <summary>
    /// An int waits for frames and a float for seconds: from frame 10 and time 2, 3 ends at frame
    /// 13 even if time has leapt to 99, and 0.5 ends at 2.5 even if the frame is 99. Null waits for
    /// the next frame, while -20 is over by the next update, even within frame 10.
    /// </summary>
    [Theory]
    [InlineData(3, 12, 99f, 13, 2f)]
    [InlineData(0.5f, 99, 2.4f, 10, 2.5f)]
    [InlineData(null, 10, 99f, 11, 2f)]
    [InlineData(-20, 9, 99f, 10, 2f)]
    public void A_routine_waits_for_frames_or_seconds(object? wait, int earlyFrame, float earlyTime, int frame, float time)
    {
        m_scheduler.UpdateAllRoutines(10, 2);
        m_scheduler.StartRoutine(Steps(wait));
        if (wait is not -20)
        {
            m_scheduler.UpdateAllRoutines(earlyFrame, earlyTime);
            Assert.Equal(1, m_steps);
        }

        m_scheduler.UpdateAllRoutines(frame, time);
        Assert.Equal(2, m_steps);
        Assert.False(m_scheduler.HasRoutines);
    }

    [Fact]
    public void An_outer_routine_goes_on_when_the_inner_one_has_ended_or_was_stopped()
    {
        bool ended = false;
        m_scheduler.StartRoutine(Steps(Steps(null)), () => ended = true);
        // Starting runs the outer and the inner routine up to their first waits, one step each.
        Assert.Equal(2, m_steps);
        m_scheduler.UpdateAllRoutines(1, 0);
        // The inner routine ends and the outer one resumes within the same update, which makes two
        // more steps.
        Assert.Equal((4, true), (m_steps, ended));

        RoutineNode inner = m_scheduler.StartRoutine(Steps(100))!;
        m_scheduler.StartRoutine(Steps(inner));
        m_scheduler.StopRoutine(inner);
        m_scheduler.UpdateAllRoutines(2, 0);
        // Two starts bring the count to 6. The stopped inner routine never takes its second step,
        // so the seventh is the outer one going on.
        Assert.Equal(7, m_steps);
        Assert.False(m_scheduler.HasRoutines);
    }

    [Fact]
    public void A_stopped_routine_takes_the_one_it_waits_for_with_it()
    {
        // The callback would set the count to 100, so the final 3 also shows that stopping does
        // not call it.
        RoutineNode outer = m_scheduler.StartRoutine(Steps(Steps(null)), () => m_steps = 100)!;
        m_scheduler.StopRoutine(outer);
        Assert.False(m_scheduler.HasRoutines);
        m_scheduler.StartRoutine(Steps(null));
        m_scheduler.StopAllRoutines();
        m_scheduler.UpdateAllRoutines(5, 5);
        Assert.Equal(3, m_steps);
    }

    [Fact]
    public void An_operation_waits_for_its_result()
    {
        var operation = new AsyncEnumerator<string>();
        bool ended = false;
        m_scheduler.StartRoutine(operation, () => ended = true);
        operation.SetEnumerator(Steps(null));
        for (int frame = 1; frame < 5; frame++)
        {
            m_scheduler.UpdateAllRoutines(frame, 0);
        }

        // The enumerator has run out by now, but the operation ends only when it is given its
        // data.
        Assert.Equal((2, false), (m_steps, ended));
        operation.CompleteWithData("done");
        m_scheduler.UpdateAllRoutines(5, 0);
        Assert.Equal((true, "done"), (ended, operation.Data));
    }

    [Fact]
    public void A_components_routine_stops_on_request_and_frees_what_it_holds()
    {
        Poolable component = new SceneObject("holder").Add<Poolable>();
        DisposableRoutine routine = component.StartDisposableRoutine(Held());
        RunFrames(2);
        // One step at the start and one in each of the two frames.
        Assert.Equal(3, m_steps);
        component.StopAndDisposeRoutine(routine);
        RunFrame();
        Assert.Equal(103, m_steps);
        component.DisposeRoutine(null);
    }

    private IEnumerator Steps(object? wait)
    {
        m_steps++;
        yield return wait;
        m_steps++;
    }

    private IEnumerator Held()
    {
        try
        {
            while (true)
            {
                m_steps++;
                yield return null;
            }
        }
        finally
        {
            // The loop has no end of its own, so this runs only when the enumerator is disposed;
            // the 100 tells disposal apart from a mere stop.
            m_steps += 100;
        }
    }
}
