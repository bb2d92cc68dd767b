/*
 * Runs the registered members as a graph of dependencies. Run first links each member to those
 * that wait for it, then starts the ones that wait for nothing. After that it polls the pending
 * tasks once a frame; a finished member wakes its dependants through Complete and StartWhenReady.
 * The state moves from Uninitialised through Initialising to Initialised and never back, which
 * keeps a member from starting twice.
 */
using BrakmorTolvin.Engine;

namespace BrakmorTolvin.Core;

/// <summary>
/// Starts singletons and callbacks, each as soon as all that it depends on has started. Register the members, then run it once.
/// </summary>
public sealed partial class SingletonDependencyInitialiser
{
    private readonly Dictionary<Type, InitialiserState> m_registeredSingletons = [];
    private readonly Dictionary<string, InitialiserState> m_registeredCallbacks = [];
    private readonly List<InitialiserState> m_allInitialiserStates = [];
    /// <summary>
    /// Runs parallel to m_active: the same index means the same member, so whatever adds to or
    /// removes from one must do so to the other.
    /// </summary>
    private readonly List<(Task<bool> Task, InitialiserState State)> m_pending = [];
    private readonly List<string> m_active = [];

    /// <param name="progress">From 0 to 1.</param>
    public delegate void ProgressChangedDelegate(float progress, IReadOnlyList<string> activeInitialisers);

    /// <summary>True when every member has started; false at the first that fails, or when some wait for each other.</summary>
    /// <param name="onProgressChanged">Called at most once a frame.</param>
    public async Task<bool> Run(ProgressChangedDelegate? onProgressChanged = null)
    {
        CollectDependencies();
        // No member is Initialised yet, so this starts just those without dependencies, in the
        // order of registration.
        m_allInitialiserStates.ForEach(StartWhenReady);

        // No count equals -1, so the first report comes even when nothing has finished.
        int reported = -1;
        while (true)
        {
            // Members that started in a pass may have finished at once, so they get a pass of their own in the same frame.
            bool hasStarted;
            do
            {
                hasStarted = false;
                // Goes backwards, so that removing an entry doesn't disturb those still to be
                // visited.
                for (int index = m_pending.Count - 1; index >= 0; index--)
                {
                    (Task<bool> task, InitialiserState state) = m_pending[index];
                    if (!task.IsCompleted)
                    {
                        continue;
                    }

                    // The task is complete, so this doesn't wait. If it has faulted or was
                    // cancelled, the exception leaves Run instead of a false. After a false, Run
                    // neither cancels nor awaits the other pending members.
                    if (!await task)
                    {
                        Log.Error(LogID.CORE, "[SingletonDependencyInitialiser] <b>{0}</b> : Failed to initialise", state.Name);
                        return false;
                    }

                    int before = m_pending.Count;
                    Complete(state);
                    // Compared before the finished entry is removed. With 3 pending and one newly
                    // started the count is 4 here, but 3 again after the removal, and the new
                    // member would go unnoticed.
                    hasStarted |= m_pending.Count > before;
                    m_pending.FastEraseAt(index);
                    m_active.FastEraseAt(index);
                }
            }
            while (hasStarted);

            int finished = m_allInitialiserStates.Count(static state => state.InitState == InitState.Initialised);
            if (finished != reported)
            {
                reported = finished;
                // One of four finished gives 0.25. Math.Max avoids 0 / 0 when there are no
                // members. The listener gets the live list of names, which changes after the call.
                onProgressChanged?.Invoke(finished / (float)Math.Max(1, m_allInitialiserStates.Count), m_active);
            }

            if (m_pending.Count == 0)
            {
                // Nothing is running, so nothing can wake the members that still wait.
                return HaveAllStarted();
            }

            await Wait.NextFrame();
        }
    }

    /// <summary>
    /// Refuses unknown dependencies before anything starts; the lookups by index in StartWhenReady
    /// and Get rely on that.
    /// </summary>
    private void CollectDependencies()
    {
        foreach (InitialiserState state in m_allInitialiserStates)
        {
            foreach (Type type in state.Dependencies)
            {
                Link(state, m_registeredSingletons.GetValueOrDefault(type), type, "singleton");
            }

            foreach (string id in state.DependentOnCallbacks)
            {
                Link(state, m_registeredCallbacks.GetValueOrDefault(id), id, "callback");
            }
        }
    }

    private static void Link(InitialiserState state, InitialiserState? dependency, object wanted, string kind)
    {
        if (dependency is null)
        {
            throw new InvalidOperationException(
                $"Invalid {kind} dependency for '<b>{state.Name}</b>'! "
                + $"'<b>{wanted}</b>' does not exists or is not registered as a {kind}! Aborting!");
        }

        dependency.DependentStates.Add(state);
    }

    private void StartWhenReady(InitialiserState state)
    {
        // Called again whenever a dependency finishes. A member that waits for A and B returns
        // here after A and starts after B. A dependency linked twice does no harm, as the second
        // call finds the state changed.
        if (state.InitState != InitState.Uninitialised
            || !state.Dependencies.All(type => m_registeredSingletons[type].InitState == InitState.Initialised)
            || !state.DependentOnCallbacks.All(id => m_registeredCallbacks[id].InitState == InitState.Initialised))
        {
            return;
        }

        state.InitState = InitState.Initialising;
        Log.Verbose(LogID.CORE, "[SingletonDependencyInitialiser] <b>{0}</b> : Initialising", state.Name);
        m_pending.Add((state.Initialise(), state));
        m_active.Add(state.Name);
    }

    private void Complete(InitialiserState state)
    {
        // Must come before the dependants are asked, since they check this state.
        state.InitState = InitState.Initialised;
        Log.Verbose(LogID.CORE, "[SingletonDependencyInitialiser] <b>{0}</b> : Completed", state.Name);
        state.DependentStates.ForEach(StartWhenReady);
    }

    private bool HaveAllStarted()
    {
        // Missing dependencies were refused earlier, so a member left over is part of a circle or
        // waits for one.
        string waiting = string.Join(
            ", ",
            m_allInitialiserStates.Where(static state => state.InitState == InitState.Uninitialised).Select(static state => state.Name));
        if (waiting.Length == 0)
        {
            return true;
        }

        Log.Error(LogID.CORE, "[SingletonDependencyInitialiser] These wait for each other and can't start: {0}", waiting);
        return false;
    }
}
