using System.Numerics;
using BrakmorTolvin.Core;
using BrakmorTolvin.Engine;

namespace BrakmorTolvin.UI;

/// <summary>Marks an object that a scene shows many copies of.</summary>
public sealed class StaticProp : Component
{
    /// <summary>0 to 7: which distance it is seen from.</summary>
    public int CullingGroupID { get; set; }
}

/// <summary>Up to which distance the props of each of the eight groups are seen.</summary>
public sealed class StaticPropCullingGroupDatabase : DataAsset
{
    public const int Groups = 8;

    public CullingGroupData[] CullingGroupDataSet { get; init; } = new CullingGroupData[Groups];

    public string GetCullingGroupDataDisplayName(int id) => CullingGroupDataSet[id] is { Name: { Length: > 0 } name } data
        ? $"{name} ({data.CullDistance})"
        : $"Undefined {id} ({CullingGroupDataSet[id].CullDistance})";

    public readonly record struct CullingGroupData(string? Name, float CullDistance);
}

/// <summary>Where copies of props stand, each measured from an anchor.</summary>
public sealed class StaticPropCollection : DataAsset
{
    public List<StaticPropGroup> StaticPropGroupList { get; init; } = [];

    /// <summary>The copies of one template.</summary>
    public sealed record StaticPropGroup(StaticProp Template, params Anchored[] Placements);

    /// <param name="Anchor">A path below the collector's object; empty for that object itself.</param>
    public readonly record struct Anchored(string Anchor, Vector3 LocalPosition, Vector3 LocalScale, Quaternion LocalRotation);
}

/// <summary>Has its props shown while it is enabled.</summary>
public abstract class AStaticPropCollector : Component
{
    public abstract StaticPropCollection? PropCollection { get; }

    protected override void OnEnabled() => StaticPropPoolingManager.Instance.AddStaticPropCollector(this);

    protected override void OnDisabled()
    {
        if (StaticPropPoolingManager.Exists)
        {
            StaticPropPoolingManager.Instance.RemoveStaticPropCollector(this);
        }
    }
}

/// <summary>Shows the props of one collection.</summary>
public sealed class StaticPropCollector : AStaticPropCollector
{
    public StaticPropCollection? Collection { get; set; }

    public override StaticPropCollection? PropCollection => Collection;
}
