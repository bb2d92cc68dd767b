/*
 * Ties a scope to the time in which this component is enabled: enabling pushes the scope,
 * disabling pops it under the same id, so m_scopeID must not change in between. Prewarming may
 * start along with it.
 */
using BrakmorTolvin.Engine;

namespace BrakmorTolvin.Core;

/// <summary>Keeps a scope of pools alive as long as its object is active.</summary>
public sealed class ObjectPoolScopeHandler : Component
{
    [ObjectPoolScopeIDDropDown]
    public int m_scopeID = ObjectPoolScope.GenericScopeID;

    public AObjectPoolPrewarmerProfile? m_profile;
    public bool m_autoPrewarm;
    public uint m_targetPrewarmRateLimitFPS;

    [NotStored]
    private CancellationTokenSource? m_cancellationTokenSource;

    protected override void OnEnabled()
    {
        ObjectPoolScope scope = ObjectPoolManager.Instance.PushScope(m_scopeID, m_profile);
        if (m_autoPrewarm && m_profile is not null)
        {
            m_cancellationTokenSource = new CancellationTokenSource();
            scope.PrewarmPool(m_targetPrewarmRateLimitFPS, m_cancellationTokenSource.Token).Forget();
        }
    }

    protected override void OnDisabled()
    {
        // Cancelled before the pop, so that the prewarming, which nobody awaits, is told to stop
        // before its scope can end.
        m_cancellationTokenSource?.Cancel();
        m_cancellationTokenSource?.Dispose();
        m_cancellationTokenSource = null;
        if (ObjectPoolManager.Exists)
        {
            ObjectPoolManager.Instance.PopScope(m_scopeID);
        }
    }
}
