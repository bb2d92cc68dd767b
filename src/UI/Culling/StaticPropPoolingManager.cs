/*
 * Hands each collector of props to the culling groups that its templates name, and updates those
 * groups every late frame with the planes of one camera. Groups are created when the first
 * collector needs them and stay in m_cullingGroups at the place of their id.
 */
using System.Numerics;
using BrakmorTolvin.Core;
using BrakmorTolvin.Engine;

namespace BrakmorTolvin.UI;

/// <summary>Shows those copies of props that the camera sees, and uses objects again that have left its view.</summary>
public sealed class StaticPropPoolingManager : SceneSingleton<StaticPropPoolingManager>
{
    [NotStored]
    private readonly StaticPropCullingGroup?[] m_cullingGroups = new StaticPropCullingGroup?[StaticPropCullingGroupDatabase.Groups];
    [NotStored]
    private readonly Plane[] m_planes = new Plane[6];

    /// <summary>Without one nothing is shown.</summary>
    public CullingCamera? CullingCamera { get; set; }

    public StaticPropCullingGroupDatabase Database { get; set; } = new();

    internal void AddStaticPropCollector(AStaticPropCollector collector)
    {
        foreach (int id in GroupsOf(collector))
        {
            // Name and distance are taken from the database once, so later changes there don't
            // reach an existing group.
            m_cullingGroups[id] ??= new StaticPropCullingGroup(
                id, new SceneObject(Database.GetCullingGroupDataDisplayName(id), Object), Database.CullingGroupDataSet[id].CullDistance);
            m_cullingGroups[id]!.Add(collector);
        }
    }

    internal void RemoveStaticPropCollector(AStaticPropCollector collector)
    {
        // Asks every group, as the collection may have changed since the collector was added.
        foreach (StaticPropCullingGroup? group in m_cullingGroups)
        {
            group?.Remove(collector);
        }
    }

    protected override void OnLateFrame()
    {
        if (CullingCamera is not { } camera)
        {
            // Objects that are already shown stay as they are.
            return;
        }

        camera.GetFrustumPlanes(m_planes);
        foreach (StaticPropCullingGroup? group in m_cullingGroups)
        {
            group?.UpdateVisibility(camera.Position, m_planes);
        }
    }

    /// <summary>
    /// Ids of 2, 2 and 9 give just 2, so a collector joins a group once, and a missing collection
    /// gives none.
    /// </summary>
    private static IEnumerable<int> GroupsOf(AStaticPropCollector collector) =>
        (collector.PropCollection?.StaticPropGroupList ?? []).Select(static group => group.Template.CullingGroupID)
            .Where(static id => id is >= 0 and < StaticPropCullingGroupDatabase.Groups).Distinct();
}
