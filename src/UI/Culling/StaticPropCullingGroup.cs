/*
 * Shows the copies of props that belong to one culling group, and keeps the objects of those out
 * of view for later use. Add and Remove only mark the group as stale; the next UpdateVisibility
 * gathers the points anew before the handler processes the frame and calls Show and Hide. One
 * index means the same copy in m_points, in m_shown and in the handler, so all three have to be
 * refilled together and in the same order.
 */
using System.Numerics;
using BrakmorTolvin.Core;
using BrakmorTolvin.Engine;

namespace BrakmorTolvin.UI;

/// <summary>The props that are seen from one distance.</summary>
internal sealed class StaticPropCullingGroup
{
    private readonly int m_id;
    private readonly SceneObject m_root;
    private readonly float m_cullDistance;
    private readonly KDCullingGroup m_handler = new();
    private readonly List<AStaticPropCollector> m_collectors = [];
    private readonly List<InstancePoint> m_points = [];
    /// <summary>
    /// Hidden objects by template, ready for Show to take.
    /// </summary>
    private readonly Dictionary<StaticProp, Stack<SceneObject>> m_culledInstances = [];
    private SceneObject?[] m_shown = [];
    private bool m_isStale;

    public StaticPropCullingGroup(int id, SceneObject root, float cullDistance)
    {
        (m_id, m_root, m_cullDistance) = (id, root, cullDistance);
        m_handler.OnBecomeVisible += Show;
        m_handler.OnBecomeInvisible += Hide;
    }

    public void Add(AStaticPropCollector collector)
    {
        m_collectors.Add(collector);
        m_isStale = true;
    }

    /// <summary>
    /// The removal runs even when the group is already stale, and a collector that isn't here
    /// leaves the mark as it was.
    /// </summary>
    public void Remove(AStaticPropCollector collector) => m_isStale |= m_collectors.Remove(collector);

    public void UpdateVisibility(Vector3 cameraPosition, ReadOnlySpan<Plane> frustumPlanes)
    {
        if (m_isStale)
        {
            m_isStale = false;
            CollectPoints();
        }

        m_handler.ProcessFrame(cameraPosition, frustumPlanes);
    }

    /// <summary>All objects go back first, so that none is lost or shown twice however the points have changed.</summary>
    private void CollectPoints()
    {
        // Hide reads the template from m_points, so this has to run before that list is cleared.
        for (int index = 0; index < m_shown.Length; index++)
        {
            if (m_shown[index] is not null)
            {
                Hide(index);
            }
        }

        m_points.Clear();
        float largestRadius = 0;
        List<Vector3> centres = [];
        foreach (AStaticPropCollector collector in m_collectors)
        {
            // Collections are read again only when the group is stale, so a change to one shows
            // after a collector is added or removed.
            foreach (StaticPropCollection.StaticPropGroup group in collector.PropCollection!.StaticPropGroupList)
            {
                if (group.Template.CullingGroupID == m_id)
                {
                    AddPoints(collector.Object, group, centres, ref largestRadius);
                }
            }
        }

        // Destroys the idle objects of templates that no point uses any more. ToArray finishes the
        // query over the keys before the loop removes some.
        foreach (StaticProp unused in m_culledInstances.Keys.Except(m_points.Select(static point => point.Template)).ToArray())
        {
            m_culledInstances.Remove(unused, out Stack<SceneObject>? idle);
            idle!.ToList().ForEach(static item => item.Destroy());
        }

        m_shown = new SceneObject?[m_points.Count];
        m_handler.UpdateCullSettings(largestRadius, m_cullDistance);
        // The handler forgets what was in view, so the next ProcessFrame reports each visible
        // point again and Show fills the empty m_shown.
        m_handler.SetPoints(centres.ToArray());
    }

    private void AddPoints(SceneObject root, StaticPropCollection.StaticPropGroup group, List<Vector3> centres, ref float largestRadius)
    {
        Box bounds = MeasureTemplate(group.Template.Object);
        foreach (StaticPropCollection.Anchored placement in group.Placements)
        {
            // A path that leads nowhere falls back to the collector's own object.
            SceneObject anchor = placement.Anchor.Length == 0 ? root : root.Find(placement.Anchor) ?? root;
            // Applied from left to right: the copy's own scale, turn and shift come first, then
            // the anchor's place in the world.
            Matrix4x4 world = Matrix4x4.CreateScale(placement.LocalScale) * Matrix4x4.CreateFromQuaternion(placement.LocalRotation)
                * Matrix4x4.CreateTranslation(placement.LocalPosition) * new Matrix4x4(anchor.World);
            Matrix4x4.Decompose(world, out Vector3 scale, out Quaternion rotation, out Vector3 position);
            // The turn about the Z axis in degrees: Z = W = 0.707 gives 2 * 45 = 90.
            float angle = 2 * MathF.Atan2(rotation.Z, rotation.W) * (180 / MathF.PI);
            m_points.Add(new InstancePoint(
                group.Template, new Placement(new Vector2(position.X, position.Y), angle, new Vector2(scale.X, scale.Y))));
            // Visibility is judged by the middle of the sprites, which need not be where the
            // object's origin is.
            centres.Add(Vector3.Transform(new Vector3(bounds.Centre, 0), world));
            // Half the diagonal, so a box of 6 by 8 at scale 1 gives 5. The largest one pads the
            // view for all copies in the group.
            largestRadius = MathF.Max(largestRadius, (bounds.Size / 2 * new Vector2(scale.X, scale.Y)).Length());
        }
    }

    /// <summary>The box around all sprites of a template.</summary>
    private static Box MeasureTemplate(SceneObject template)
    {
        Box? all = null;
        foreach (Sprite sprite in template.GetAllBelow<Sprite>(true))
        {
            if (sprite.Picture is { } picture && Matrix3x2.Invert(template.World, out Matrix3x2 inverse))
            {
                // Brings the sprite's box into the template's own space, so where the template
                // itself stands doesn't count.
                Box box = picture.Bounds.Transformed(sprite.Object.World * inverse);
                all = all?.Around(box) ?? box;
            }
        }

        return all ?? default;
    }

    private void Show(int index)
    {
        InstancePoint point = m_points[index];
        // The handler reports points that leave before those that appear, so an object hidden in
        // this frame can be used again at once.
        SceneObject item = m_culledInstances.TryGetValue(point.Template, out Stack<SceneObject>? idle)
            && idle.TryPop(out SceneObject? known)
            ? known
            : point.Template.Object.Clone(m_root);
        item.WorldPlacement = point.Place;
        item.Active = true;
        m_shown[index] = item;
    }

    private void Hide(int index)
    {
        SceneObject item = m_shown[index]!;
        item.Active = false;
        // Cleared so that CollectPoints doesn't hide the same object twice.
        m_shown[index] = null;
        StaticProp template = m_points[index].Template;
        if (!m_culledInstances.TryGetValue(template, out Stack<SceneObject>? idle))
        {
            m_culledInstances.Add(template, idle = []);
        }

        idle.Push(item);
    }

    private readonly record struct InstancePoint(StaticProp Template, Placement Place);
}
