using BrakmorTolvin.Engine;

namespace BrakmorTolvin.Core;

/// <summary>Makes an object that comes and goes often reusable, and tells it when it does so.</summary>
public class Poolable : Component
{
    [ObjectPoolScopeIDDropDown]
    public int m_poolScopeID = ObjectPoolScope.GenericScopeID;

    [NotStored]
    internal int m_sourceInstanceID = -1;

    /// <summary>The object is about to be shown to its next user.</summary>
    protected internal virtual void OnSpawn() { }

    /// <summary>The object has been switched off and goes back.</summary>
    protected internal virtual void OnDespawn() { }
}
