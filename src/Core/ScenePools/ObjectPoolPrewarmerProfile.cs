using BrakmorTolvin.Engine;

namespace BrakmorTolvin.Core;

/// <summary>Decides what the pools of a scope are filled with ahead of need. It serves one scope at a time.</summary>
public abstract class AObjectPoolPrewarmerProfile : DataAsset
{
    /// <summary>The scope that has the profile, or <see cref="ObjectPoolScope.InvalidScopeID"/>.</summary>
    public int ActiveScopeID { get; internal set; } = ObjectPoolScope.InvalidScopeID;

    public abstract Task Prewarm(ObjectPoolScope scope, uint fpsTarget, CancellationToken cancellationToken);
}

/// <summary>A list of sources with the number of idle copies that each should have. The game itself doesn't use it.</summary>
public sealed class ObjectPoolPrewarmerProfile : AObjectPoolPrewarmerProfile
{
    public List<PrewarmData<Poolable>> m_poolablePrewarmData = [];
    public List<PrewarmData<Component>> m_componentPrewarmData = [];
    public List<PrewarmData<SceneObject>> m_sceneObjectPrewarmData = [];

    public override async Task Prewarm(ObjectPoolScope scope, uint fpsTarget, CancellationToken cancellationToken)
    {
        using var prewarming = new PrewarmScope(scope);
        await PrewarmAll(m_poolablePrewarmData);
        await PrewarmAll(m_componentPrewarmData);
        await PrewarmAll(m_sceneObjectPrewarmData);

        async Task PrewarmAll<T>(List<PrewarmData<T>> entries) where T : EngineObject
        {
            foreach ((T? source, uint count) in entries)
            {
                if (count > 0 && source.IsAlive())
                {
                    await scope._PrewarmSource(source, count, fpsTarget, cancellationToken);
                }
            }
        }
    }
}

/// <summary>How many idle copies a source should have.</summary>
public sealed record PrewarmData<T>(T? Source, uint Count) where T : EngineObject;
