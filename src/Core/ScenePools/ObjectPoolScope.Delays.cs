/*
 * Puts objects back into their pools after a delay. DespawnDelayed notes a deadline on one of two
 * clocks and registers the scope with the manager. DespawnDelayTick moves what is due to a second
 * list, then despawns it by kind. Return strikes an object from both lists, so that an old
 * deadline can't take it from its next user.
 */
using BrakmorTolvin.Engine;

namespace BrakmorTolvin.Core;

public sealed partial class ObjectPoolScope
{
    private readonly List<DelayedDespawn> m_delayedDespawnList = [];
    /// <summary>
    /// A field rather than a local, so that a cancellation or the end of the scope can reach
    /// entries the tick hasn't come to yet.
    /// </summary>
    private readonly List<DelayedDespawn> m_dueDespawns = [];

    /// <summary>Takes the object back after some seconds, of game time or of real time.</summary>
    public void DespawnDelayed(EngineObject instance, float delay, bool independentTime = false)
    {
        if (IndexOf(m_delayedDespawnList, instance) >= 0)
        {
            Log.Warning(
                LogID.SCENE_OBJECT_POOL,
                "Attempting to despawn a SceneObject that is already in the process of despawning! Don't do this ;)");
            return;
        }

        double now = independentTime ? Time.UnscaledNow : Time.Now;
        // With now at 10 and a delay of 2.5, the entry is due at the first tick whose own clock
        // reads 12.5 or more; a delay of 0 still waits for a tick.
        m_delayedDespawnList.Add(new DelayedDespawn(independentTime, now + delay, instance));
        m_manager.RegisterPendingDelayedDespawnScope(this);
    }

    internal void DespawnDelayTick(double scaledTime, double unscaledTime)
    {
        // What is due leaves the list first: a despawn may itself despawn, spawn and delay.
        for (int index = m_delayedDespawnList.Count - 1; index >= 0; index--)
        {
            DelayedDespawn entry = m_delayedDespawnList[index];
            if (entry.DespawnTime <= (entry.IsIndependentTime ? unscaledTime : scaledTime))
            {
                m_dueDespawns.Add(entry);
                m_delayedDespawnList.FastEraseAt(index);
            }
        }

        // The count is read afresh each round and the entry removed before its despawn, since
        // callbacks may shorten this list.
        while (m_dueDespawns.Count > 0)
        {
            EngineObject target = m_dueDespawns[^1].Target;
            m_dueDespawns.RemoveAt(m_dueDespawns.Count - 1);
            if (!target.IsAlive())
            {
                continue;
            }

            if (target is Poolable poolable)
            {
                DespawnPoolable(poolable);
            }
            else
            {
                DespawnGeneric(target);
            }
        }

        // Checked after the despawns, because their callbacks may have added delays that still
        // need ticks.
        if (m_delayedDespawnList.Count == 0)
        {
            m_manager.UnregisterPendingDelayedDespawnScope(this);
        }
    }

    private static int IndexOf(List<DelayedDespawn> entries, EngineObject target)
    {
        for (int index = 0; index < entries.Count; index++)
        {
            if (entries[index].Target == target)
            {
                return index;
            }
        }

        return -1;
    }

    private static void Cancel(List<DelayedDespawn> entries, EngineObject target)
    {
        int index = IndexOf(entries, target);
        if (index >= 0)
        {
            entries.FastEraseAt(index);
        }
    }

    private void CancelDelayedDespawn(EngineObject instance)
    {
        Cancel(m_delayedDespawnList, instance);
        Cancel(m_dueDespawns, instance);
    }

    /// <param name="DespawnTime">Seconds on the entry's own clock.</param>
    private readonly record struct DelayedDespawn(bool IsIndependentTime, double DespawnTime, EngineObject Target);
}
