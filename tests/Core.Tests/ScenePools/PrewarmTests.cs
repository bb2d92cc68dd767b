/*
 * Checks that a pool scope makes its idle copies ahead of use, either all at once or spread over
 * frames that have time to spare. The profile asks for five copies of a cell and none of a second
 * object. The frame test uses Slow to advance the clock within each frame, which decides whether
 * the frame rate limit leaves room for copying.
 */
using BrakmorTolvin.Engine;
using BrakmorTolvin.Tests;

namespace BrakmorTolvin.Core.Tests;

public sealed class PrewarmTests : EngineTest
{
    private const int SCOPE = 3;

    private readonly ObjectPoolManager m_pools = new SceneObject("pools").Add<ObjectPoolManager>();
    private readonly ObjectPoolPrewarmerProfile m_profile = new();

    public PrewarmTests()
    {
        m_profile.m_poolablePrewarmData.Add(new(new SceneObject("cell").Add<Poolable>(), 5));
        // A count of zero must add nothing, or IdleCount would no longer come to 5.
        m_profile.m_sceneObjectPrewarmData.Add(new(new SceneObject("none"), 0));
    }

    // The template lies beside the idle copies.
    private int IdleCount => Math.Max(0, m_pools.Object.Children.Count - 1);

    [Fact]
    public void Without_a_rate_all_copies_are_made_at_once_and_only_once()
    {
        ObjectPoolScope scope = m_pools.PushScope(SCOPE, m_profile);
        Assert.True(scope.PrewarmPool().IsCompletedSuccessfully);
        Assert.Equal((5, PrewarmState.Prewarmed), (IdleCount, scope.PrewarmStatus));
        // A second call finds the scope already prewarmed and completes without adding five more.
        Assert.True(scope.PrewarmPool().IsCompletedSuccessfully);
        Assert.Equal(5, IdleCount);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Copies_wait_for_a_frame_with_room_or_for_the_end_of_their_scope(bool isCancelled)
    {
        // A limit of 30 frames per second leaves about 33 ms for a frame. Spending 40 ms in each
        // means there is never room, so no copy is made in three frames.
        Slow slow = new SceneObject("slow").Add<Slow>(item => item.Work = () => Clock.Advance(TimeSpan.FromMilliseconds(40)));
        var handler = new SceneObject("handler");
        handler.Add<ObjectPoolScopeHandler>(item =>
            (item.m_scopeID, item.m_profile, item.m_autoPrewarm, item.m_targetPrewarmRateLimitFPS) = (SCOPE, m_profile, true, 30));
        ObjectPoolScope scope = m_pools.GetPoolScope(SCOPE)!;
        RunFrames(3);
        Assert.Equal((0, PrewarmState.Prewarming, true), (IdleCount, scope.PrewarmStatus, FrameTime.Instance.Enabled));

        slow.Work = null;
        // Switching the handler off ends its scope. The prewarm then finishes with no copies, yet
        // its state still reads Prewarmed.
        handler.Active = !isCancelled;
        RunFrames(2);
        Assert.Equal((isCancelled ? 0 : 5, PrewarmState.Prewarmed), (IdleCount, scope.PrewarmStatus));
        // Frame timing is needed only while a prewarm is waiting, so it must be off again in both
        // cases.
        Assert.Equal((false, false), (FrameTime.Instance.Enabled, FrameTime.Instance.IsReady));
        Assert.Equal(isCancelled ? ObjectPoolScope.InvalidScopeID : SCOPE, m_profile.ActiveScopeID);
    }

    private sealed class Slow : Component
    {
        public Action? Work { get; set; }

        protected override void OnFrame() => Work?.Invoke();
    }
}
