/*
 * Fills pools before their copies are needed. PrewarmPool hands the scope to its profile while the
 * status is still NoPrewarm. _PrewarmSource works only while a PrewarmScope holds the status at
 * Prewarming, and adds idle copies frame by frame as the rate limiter allows.
 */
using BrakmorTolvin.Engine;

namespace BrakmorTolvin.Core;

public sealed partial class ObjectPoolScope
{
    /// <summary>
    /// Cleared by DisposeScope, after which PrewarmPool returns a completed task.
    /// </summary>
    private AObjectPoolPrewarmerProfile? m_prewarmerProfile;

    public PrewarmState PrewarmStatus { get; internal set; }

    internal AObjectPoolPrewarmerProfile? PrewarmerProfile => m_prewarmerProfile;

    private bool IsDisposed { get; set; }

    /// <summary>Fills the pools as the scope's profile says, once in the scope's life.</summary>
    /// <param name="targetFPS">Copies are made only while a frame is shorter than at this rate; 0 makes all at once.</param>
    public Task PrewarmPool(uint targetFPS = 0, CancellationToken cancellationToken = default) =>
        PrewarmStatus == PrewarmState.NoPrewarm && m_prewarmerProfile is not null
            ? m_prewarmerProfile.Prewarm(this, targetFPS, cancellationToken)
            : Task.CompletedTask;

    /// <summary>Makes copies until so many are idle.</summary>
    public async Task _PrewarmSource(EngineObject source, uint count, uint targetFPS, CancellationToken cancellationToken)
    {
        if (PrewarmStatus != PrewarmState.Prewarming)
        {
            Log.Error(LogID.SCENE_OBJECT_POOL, "Cannot prewarm outside of prewarm scope!");
            return;
        }

        string name = source.Whole().Name;
        Log.Info(LogID.SCENE_OBJECT_POOL, "[{2}] [{0}] Prewarming... Count: {1}", name, count, Time.FrameCount);
        PooledSet pool = FindOrMakePool(source);
        using var limiter = new FrameTime.RateLimiter(targetFPS);
        // Idle copies that are already there count too: with 3 in the pool and a count of 5, two
        // are made. Copies taken during a wait are made up for.
        while (pool.Count < count)
        {
            if (limiter.CanProcessMoreInThisFrame())
            {
                EngineObject instance = MakeInstance(pool, source.Id, m_manager.Object);
                // The mark has to go with the place in the pool, or Return would accept this idle
                // copy and add it a second time.
                m_manager.IdleObjects.Add(instance.Whole());
                pool.Add(instance);
                continue;
            }

            Log.Info(LogID.SCENE_OBJECT_POOL, "[{3}] [{0}] Prewarmed progress: {1}/{2}", name, pool.Count, count, Time.FrameCount);
            await Wait.EndOfFrame(cancellationToken);
            // DisposeScope may have run during the wait. Going on would fill a set the scope no
            // longer knows, and its copies would not be destroyed with it.
            if (IsDisposed)
            {
                throw new OperationCanceledException("The scope has ended.");
            }
        }

        Log.Info(LogID.SCENE_OBJECT_POOL, "[{1}] [{0}] Prewarming Complete: {2}", name, Time.FrameCount, count);
    }
}
