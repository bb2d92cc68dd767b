/*
 * Checks tweens by moving the clock in chosen steps and reading the object or the handle
 * afterwards. A tween starts from the object's present value, advances as frames run, and can be
 * awaited or stopped through its handle. The tests share one kind of set-up, a bare scene object
 * without a canvas.
 */
using System.Numerics;

namespace BrakmorTolvin.Engine.Tests;

public sealed class TweenTests : EngineTest
{
    private readonly SceneObject m_item = new("item");

    [Fact]
    public void Whoever_awaits_a_tween_goes_on_when_it_has_arrived()
    {
        List<float> seen = [];
        // Run goes as far as its first await at once, so the move has started before the first
        // frame. Its remainder must run in the frame in which the move arrives, since only 0.5 s
        // are left for the scaling.
        Run().Forget();
        RunFrame(0.25);
        seen.Add(m_item.Position.X);
        RunFrame(0.75);
        RunFrame(0.5);
        Assert.Equal([25, 100, 1], seen);
        Assert.Equal(0, m_item.Scale.X);

        async Task Run()
        {
            await m_item.MoveTo(new Vector2(100, 0), 1, Ease.Linear);
            seen.Add(m_item.Position.X);
            seen.Add(m_item.Scale.X);
            await m_item.ScaleTo(0, 0.5f);
        }
    }

    [Fact]
    public void A_stopped_tween_leaves_its_object_there_and_its_handle_never_touches_a_later_one()
    {
        Tween first = m_item.TurnTo(90, 1, Ease.Linear);
        RunFrame(0.5);
        first.Stop();
        RunFrame(0.25);
        Assert.Equal(45, m_item.Angle);

        Tween second = m_item.TurnTo(0, 1, Ease.Linear);
        // Stopping a handle whose tween is over must do nothing, even when a new tween turns the
        // same object.
        first.Stop();
        Assert.True(second.IsRunning);
        RunFrame(1);
        Assert.False(second.IsRunning);
        Assert.Equal(0, m_item.Angle);
    }

    [Fact]
    public void What_can_be_seen_fades()
    {
        Sprite sprite = m_item.Add<Sprite>();
        sprite.FadeTo(0, 1, Ease.Linear);
        RunFrame(0.75);
        Assert.Equal(0.25f, sprite.Alpha);
    }

    [Fact]
    public void A_tween_ends_with_its_object()
    {
        int calls = 0;
        // One call in all is expected, although a frame of 0.5 s follows the destruction.
        Tween tween = m_item.Count(0, 10, 1, (_, _) => calls++);
        m_item.DestroyNow();
        RunFrame(0.5);
        Assert.False(tween.IsRunning);
        Assert.Equal(1, calls);
    }

    [Fact]
    public void Tweens_allocate_nothing_once_warm()
    {
        Garbage.AssertNone(Play);

        void Play()
        {
            m_item.MoveTo(new Vector2(100, 0), 0.01f, Ease.Out);
            m_item.ScaleTo(2, 0.01f);
            MainLoop.RunFrame();
            // One second is far beyond the 0.01 s of both tweens, so they end within Play and
            // leave nothing running for another round.
            Clock.Advance(TimeSpan.FromSeconds(1));
            MainLoop.RunFrame();
            MainLoop.EndFrame();
        }
    }
}
