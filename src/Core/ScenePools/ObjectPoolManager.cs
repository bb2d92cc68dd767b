/*
 * Routes spawn and despawn calls to the scope with the given id, which does the pooling itself.
 * Generic calls take the id from the caller, with the generic scope as default; poolable calls
 * read it from the object's m_poolScopeID. When no such scope is active, a spawn logs an error and
 * gives null, while a despawn logs and destroys the instance.
 */
using System.Numerics;
using BrakmorTolvin.Engine;

namespace BrakmorTolvin.Core;

/// <summary>
/// Hands out copies of objects that come and go often, and takes them back. Its own object holds all that are idle.
/// Place it in the scene.
/// </summary>
public sealed partial class ObjectPoolManager : SceneSingleton<ObjectPoolManager>
{
    public AObjectPoolPrewarmerProfile? m_genericScopePrewarmerProfile;
    public bool m_autoPrewarm;
    public uint m_targetPrewarmRateLimitFPS;

    /// <summary>The objects that wait in any pool.</summary>
    internal HashSet<SceneObject> IdleObjects { get; } = [];

    public T? SpawnGeneric<T>(T source, SceneObject? parent, bool setActive = true, int scopeID = ObjectPoolScope.GenericScopeID)
        where T : EngineObject => FindToSpawn(scopeID)?.SpawnGeneric(source, parent, setActive);

    public T? SpawnGeneric<T>(
        T source, Vector2 position, float angle, bool setActive = true, int scopeID = ObjectPoolScope.GenericScopeID)
        where T : EngineObject => FindToSpawn(scopeID)?.SpawnGeneric(source, position, angle, setActive);

    public T? SpawnPoolable<T>(T source, SceneObject? parent, bool setActive = true) where T : Poolable =>
        FindToSpawn(source.m_poolScopeID)?.SpawnPoolable(source, parent, setActive);

    public T? SpawnPoolable<T>(T source, Vector2 position, float angle, bool setActive = true) where T : Poolable =>
        FindToSpawn(source.m_poolScopeID)?.SpawnPoolable(source, position, angle, setActive);

    /// <summary>
    /// Pass the scope id that the instance was spawned with; it isn't looked up from the instance.
    /// </summary>
    public void DespawnGeneric(EngineObject instance, int scopeID = ObjectPoolScope.GenericScopeID) =>
        FindToDespawn(instance, scopeID)?.DespawnGeneric(instance);

    public void DespawnPoolable(Poolable instance) => FindToDespawn(instance, instance.m_poolScopeID)?.DespawnPoolable(instance);

    public void DespawnGenericDelayed(
        EngineObject instance, float delay, bool independentTime = false, int scopeID = ObjectPoolScope.GenericScopeID)
    {
        // Only an active scope can keep the delay, so without one the instance is destroyed at
        // once.
        if (GetPoolScope(scopeID) is { } scope)
        {
            scope.DespawnDelayed(instance, delay, independentTime);
            return;
        }

        Log.Error(LogID.SCENE_OBJECT_POOL, "Delayed despawning to invalid scope {0}! Destroying instance instead. Ignoring delay!",
            scopeID);
        instance.Whole().Destroy();
    }

    /// <summary>
    /// The generic path serves here too, given the instance's own scope id instead of the default.
    /// </summary>
    public void DespawnPoolableDelayed(Poolable instance, float delay, bool independentTime = false) =>
        DespawnGenericDelayed(instance, delay, independentTime, instance.m_poolScopeID);

    /// <summary>
    /// Callers use the result with a null check, so a missing scope makes their spawn return null
    /// and they must expect it.
    /// </summary>
    private ObjectPoolScope? FindToSpawn(int scopeID)
    {
        ObjectPoolScope? scope = GetPoolScope(scopeID);
        if (scope is null)
        {
            Log.Error(LogID.SCENE_OBJECT_POOL, "Unable to spawn source! Scope {0} is not active!", scopeID);
        }

        return scope;
    }

    /// <summary>
    /// Destroys the instance itself when there is no scope to take it, so it doesn't stay behind in
    /// the scene; the null result then makes the caller skip its despawn.
    /// </summary>
    private ObjectPoolScope? FindToDespawn(EngineObject instance, int scopeID)
    {
        ObjectPoolScope? scope = GetPoolScope(scopeID);
        if (scope is null)
        {
            Log.Error(LogID.SCENE_OBJECT_POOL, "Despawning to invalid scope {0}! Destroying instance instead.", scopeID);
            instance.Whole().Destroy();
        }

        return scope;
    }
}
