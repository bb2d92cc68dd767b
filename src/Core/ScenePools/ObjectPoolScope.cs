/*
 * Hands out copies of source objects and takes them back, with one pool per source id. Take and
 * TakeTo use the latest living idle copy or make a new one; a Poolable then hears OnSpawn, and
 * Finish switches the object on. Despawning looks up the pool by name or by field and ends in
 * Return, or destroys an object that has no pool here. The manager's IdleObjects must match what
 * lies in the pools, because Return recognises a second despawn by it.
 */
using System.Numerics;
using BrakmorTolvin.Engine;

namespace BrakmorTolvin.Core;

/// <summary>
/// Pools that are needed for the same stretch of the game and end together. Sources are told apart by their id, which every copy
/// carries: a <see cref="Poolable"/> in a field, everything else in its name.
/// </summary>
[ObjectPoolScopeIDHolder]
public sealed partial class ObjectPoolScope
{
    [ObjectPoolScopeID("Generic")]
    public const int GenericScopeID = -1;

    public const int InvalidScopeID = -2;

    private readonly ObjectPoolManager m_manager;
    /// <summary>
    /// Keyed by the source's id; a set is added when its source is first spawned or prewarmed.
    /// </summary>
    private readonly Dictionary<int, PooledSet> m_poolSets = [];

    internal ObjectPoolScope(int scopeID, AObjectPoolPrewarmerProfile? profile, ObjectPoolManager manager)
    {
        ScopeID = scopeID;
        m_manager = manager;
        m_prewarmerProfile = profile;
        if (profile is not null)
        {
            profile.ActiveScopeID = scopeID;
        }
    }

    public int ScopeID { get; }

    /// <summary>How many users the scope still has.</summary>
    public int ScopeCounter { get; internal set; } = 1;

    public T SpawnGeneric<T>(T source, SceneObject? parent, bool setActive = true) where T : EngineObject
    {
        T instance = Take(source, parent);
        return Finish(instance, setActive);
    }

    /// <summary>Places the object in the active scene, with the position and the angle as they are in the world.</summary>
    public T SpawnGeneric<T>(T source, Vector2 position, float angle, bool setActive = true) where T : EngineObject
    {
        T instance = TakeTo(source, position, angle);
        return Finish(instance, setActive);
    }

    /// <summary>
    /// OnSpawn runs before Finish, so a reused copy can reset itself while it is still switched
    /// off. With setActive false the caller has to switch it on.
    /// </summary>
    public T SpawnPoolable<T>(T source, SceneObject? parent, bool setActive = true) where T : Poolable
    {
        T instance = Take(source, parent);
        instance.OnSpawn();
        return Finish(instance, setActive);
    }

    public T SpawnPoolable<T>(T source, Vector2 position, float angle, bool setActive = true) where T : Poolable
    {
        T instance = TakeTo(source, position, angle);
        instance.OnSpawn();
        return Finish(instance, setActive);
    }

    /// <summary>
    /// The pool is found by the object's name, so renaming breaks the link: "Rock" reads as 0, and
    /// without a pool under that id the object is destroyed.
    /// </summary>
    public void DespawnGeneric(EngineObject instance)
    {
        if (m_poolSets.TryGetValue(HexToIntParseFast(instance.Whole().Name), out PooledSet? pool))
        {
            Return(instance, pool);
            return;
        }

        Log.Warning(
            LogID.SCENE_OBJECT_POOL,
            "Attempting to return non registered object to pool.Did you forget to spawn from ObjectPool or did you rename it by accident? "
            + "Use Poolable if you have to rename.");
        Discard(instance);
    }

    /// <summary>
    /// Goes by the id in the field, which renaming doesn't touch. A Poolable that no pool has made
    /// still holds -1 there.
    /// </summary>
    public void DespawnPoolable(Poolable instance)
    {
        if (m_poolSets.TryGetValue(instance.m_sourceInstanceID, out PooledSet? pool))
        {
            Return(instance, pool);
            return;
        }

        Log.Warning(LogID.SCENE_OBJECT_POOL,
            "Attempting to return non registered object to pool. Did you forget to spawn from ObjectPool?");
        Discard(instance);
    }

    internal void DisposeScope()
    {
        // Set before the pools go, so that a prewarming that waits for the next frame stops when
        // it resumes.
        IsDisposed = true;
        if (m_prewarmerProfile is not null)
        {
            m_prewarmerProfile.ActiveScopeID = InvalidScopeID;
            m_prewarmerProfile = null;
        }

        // Only idle copies and templates are in the sets. Copies in use are left alone here,
        // unless they wait for a delayed despawn.
        foreach (PooledSet pool in m_poolSets.Values)
        {
            pool.ForEach(Discard);
            Discard(pool.Template);
        }

        m_poolSets.Clear();
        // The due list is included because a despawn callback may end the scope in the middle of a
        // tick.
        foreach (DelayedDespawn entry in m_delayedDespawnList.Concat(m_dueDespawns))
        {
            entry.Target.Whole().Destroy();
        }

        m_delayedDespawnList.Clear();
        m_dueDespawns.Clear();
    }

    private static T Finish<T>(T instance, bool setActive) where T : EngineObject
    {
        if (setActive)
        {
            instance.Whole().Active = true;
        }

        return instance;
    }

    private T Take<T>(T source, SceneObject? parent) where T : EngineObject
    {
        PooledSet pool = FindOrMakePool(source);
        if (TakeIdle(pool) is not { } instance)
        {
            return (T)MakeInstance(pool, source.Id, parent);
        }

        SceneObject whole = instance.Whole();
        // A reused copy still has the placement its last user gave it; the template's makes it
        // start like a fresh one.
        whole.Placement = pool.Template.Whole().Placement;
        whole.SetParent(parent);
        // Return left the copy under the manager's object, so without a new parent it has to be
        // brought into the active scene.
        if (parent is null)
        {
            whole.MoveTo(Scenes.Active);
        }

        return (T)instance;
    }

    private T TakeTo<T>(T source, Vector2 position, float angle) where T : EngineObject
    {
        PooledSet pool = FindOrMakePool(source);
        EngineObject instance = TakeIdle(pool) ?? MakeInstance(pool, source.Id, null);
        SceneObject whole = instance.Whole();
        // The parent goes first, so that position and angle count in the world. The rest of the
        // placement stays as it was.
        whole.SetParent(null);
        whole.Placement = whole.Placement with { Position = position, Angle = angle };
        whole.MoveTo(Scenes.Active);
        return (T)instance;
    }

    private EngineObject? TakeIdle(PooledSet pool)
    {
        // An idle copy may have been destroyed from outside. Such copies are dropped together with
        // their idle mark until a living one turns up; null tells the caller to make one.
        while (pool.Count > 0)
        {
            EngineObject instance = pool[^1];
            pool.RemoveAt(pool.Count - 1);
            m_manager.IdleObjects.Remove(instance.Whole());
            if (instance.IsAlive())
            {
                return instance;
            }
        }

        return null;
    }

    private void Return(EngineObject instance, PooledSet pool)
    {
        SceneObject whole = instance.Whole();
        // Add is also the test: false means the object is idle already. A second entry in the pool
        // would hand one object to two users.
        if (!m_manager.IdleObjects.Add(whole))
        {
            Log.Warning(LogID.SCENE_OBJECT_POOL, "Attempting to despawn a SceneObject that is already back in its pool.");
            return;
        }

        CancelDelayedDespawn(instance);
        // The object joins the pool only after OnDespawn, so a spawn from within that callback
        // can't pick this same copy.
        whole.Active = false;
        (instance as Poolable)?.OnDespawn();
        whole.SetParent(m_manager.Object);
        pool.Add(instance);
    }

    private void Discard(EngineObject instance)
    {
        m_manager.IdleObjects.Remove(instance.Whole());
        instance.Whole().Destroy();
    }
}
