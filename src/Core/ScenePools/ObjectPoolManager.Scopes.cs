/*
 * Keeps the active scopes and decides when each begins and ends. PushScope and PopScope count the
 * users of an id, and the last pop disposes the scope. Scopes with delayed despawns register in a
 * second list, which OnLateFrame ticks, and Enabled is switched with that list. OnCreated opens
 * the generic scope, the default of the generic spawn and despawn calls.
 */
using BrakmorTolvin.Engine;

namespace BrakmorTolvin.Core;

public sealed partial class ObjectPoolManager
{
    [NotStored]
    private readonly List<ObjectPoolScope> m_activeObjectPoolScopes = [];

    [NotStored]
    private readonly List<ObjectPoolScope> m_pendingDelayedDespawnScopes = [];

    public ObjectPoolScope? GetPoolScope(int scopeID)
    {
        foreach (ObjectPoolScope scope in m_activeObjectPoolScopes)
        {
            if (scope.ScopeID == scopeID)
            {
                return scope;
            }
        }

        return null;
    }

    /// <summary>Makes the scope, or counts one more user of it. Each push needs its pop.</summary>
    public ObjectPoolScope PushScope(int scopeID, AObjectPoolPrewarmerProfile? profile = null)
    {
        // An active scope keeps the profile it has; passing the same one again, or none, gives no
        // warning.
        if (GetPoolScope(scopeID) is { } scope)
        {
            scope.ScopeCounter++;
            if (profile is not null && profile != scope.PrewarmerProfile)
            {
                Log.Warning(
                    LogID.SCENE_OBJECT_POOL,
                    "Another prewarmer profile ({1}) is already assigned for scope '{0}'. Ignoring profile ({2}).",
                    scopeID, scope.PrewarmerProfile, profile);
            }
        }
        else
        {
            // A profile serves one scope at a time, so one that is taken is dropped and the new
            // scope is made without it.
            if (profile is not null && profile.ActiveScopeID != ObjectPoolScope.InvalidScopeID)
            {
                Log.Error(
                    LogID.SCENE_OBJECT_POOL,
                    "Prewarmer profile ({1}) is already assigned for scope '{0}'. Ignoring profile!",
                    scopeID, profile);
                profile = null;
            }

            scope = new ObjectPoolScope(scopeID, profile, this);
            m_activeObjectPoolScopes.Add(scope);
        }

        Log.Verbose(LogID.SCENE_OBJECT_POOL, "Scope pushed: {0} - count: {1}", scopeID, scope.ScopeCounter);
        return scope;
    }

    public void PopScope(int scopeID)
    {
        if (GetPoolScope(scopeID) is not { } scope)
        {
            Log.Error(LogID.SCENE_OBJECT_POOL, "Unable to pop SceneObjectPool scope {0}! It is not active!", scopeID);
            return;
        }

        scope.ScopeCounter--;
        // Earlier pops only lower the count, so the other users keep their pools.
        if (scope.ScopeCounter == 0)
        {
            scope.DisposeScope();
            m_activeObjectPoolScopes.FastErase(scope);
        }

        Log.Verbose(LogID.SCENE_OBJECT_POOL, "Scope popped: {0} - count: {1}", scopeID, scope.ScopeCounter);
    }

    internal void RegisterPendingDelayedDespawnScope(ObjectPoolScope scope)
    {
        // A scope is listed once however many delays it holds, so it gets one tick per frame and
        // one removal is enough.
        if (!m_pendingDelayedDespawnScopes.Contains(scope))
        {
            m_pendingDelayedDespawnScopes.Add(scope);
            Enabled = true;
        }
    }

    internal void UnregisterPendingDelayedDespawnScope(ObjectPoolScope scope)
    {
        m_pendingDelayedDespawnScopes.FastErase(scope);
        // Other scopes may still have delays waiting, so the manager stays enabled until the list
        // is empty.
        Enabled = m_pendingDelayedDespawnScopes.Count > 0;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        ObjectPoolScope generic = PushScope(ObjectPoolScope.GenericScopeID, m_genericScopePrewarmerProfile);
        if (m_autoPrewarm && m_genericScopePrewarmerProfile is not null)
        {
            // Not awaited, so creation goes on while the pool is still being filled.
            generic.PrewarmPool(m_targetPrewarmRateLimitFPS).Forget();
        }

        Enabled = false;
    }

    protected override void OnLateFrame()
    {
        // From the end, because a scope without further delays leaves the list and the last one takes its place.
        for (int index = m_pendingDelayedDespawnScopes.Count - 1; index >= 0; index--)
        {
            m_pendingDelayedDespawnScopes[index].DespawnDelayTick(Time.Now, Time.UnscaledNow);
        }
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        // Disposes every scope whatever its count, so pushes still open don't keep one alive.
        m_activeObjectPoolScopes.ForEach(static scope => scope.DisposeScope());
        m_activeObjectPoolScopes.Clear();
    }
}
