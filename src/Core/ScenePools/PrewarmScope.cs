namespace BrakmorTolvin.Core;

/// <summary>How far the filling of a scope's pools has come.</summary>
public enum PrewarmState
{
    NoPrewarm = 0,
    Prewarming = 1,

    /// <summary>It has ended: all done, failed or cancelled.</summary>
    Prewarmed = 2,
}

/// <summary>The time in which a profile fills the pools of a scope.</summary>
public readonly struct PrewarmScope : IDisposable
{
    private readonly ObjectPoolScope m_objectPoolScope;

    public PrewarmScope(ObjectPoolScope objectPoolScope)
    {
        m_objectPoolScope = objectPoolScope;
        m_objectPoolScope.PrewarmStatus = PrewarmState.Prewarming;
    }

    public void Dispose() => m_objectPoolScope.PrewarmStatus = PrewarmState.Prewarmed;
}
