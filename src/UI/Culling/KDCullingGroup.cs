/*
 * Sorts points into a tree of boxes and walks it each frame to report those in view. SetPointsImpl
 * copies the points and builds the tree; QueryAndProcessVisibility then widens the planes, stores
 * the camera's position and starts Visit at the root, which skips whole boxes. The points
 * themselves are not moved: only their indices in m_order are sorted, and each node covers one
 * stretch of them, so AddVisiblePoint gets the index that the caller knows.
 */
using System.Numerics;

namespace BrakmorTolvin.UI;

/// <summary>Finds the points in view with a tree that halves space again and again.</summary>
public sealed class KDCullingGroup : ACullingGroup
{
    private const int PointsPerLeaf = 32;

    private readonly List<Node> m_nodes = [];
    private readonly Plane[] m_planes = new Plane[5];
    private Vector3[] m_points = [];
    private int[] m_order = [];
    private Vector3 m_camera;

    protected override void SetPointsImpl(ReadOnlySpan<Vector3> points)
    {
        m_points = points.ToArray();
        m_order = [.. Enumerable.Range(0, points.Length)];
        m_nodes.Clear();
        if (points.Length > 0)
        {
            Build(0, points.Length);
        }
    }

    /// <summary>The far plane is left out: points are cut off at a distance instead.</summary>
    protected override void QueryAndProcessVisibility(Vector3 cameraPosition, ReadOnlySpan<Plane> frustumPlanes)
    {
        for (int index = 0; index < m_planes.Length; index++)
        {
            // Moves the plane outwards by the padding, which takes normals of length one. With a
            // padding of 2, a point 1.5 behind the plane gives 0.5 and still counts.
            m_planes[index] = frustumPlanes[index] with { D = frustumPlanes[index].D + FrustumPadding };
        }

        m_camera = cameraPosition;
        if (m_nodes.Count > 0)
        {
            Visit(0);
        }
    }

    private int Build(int start, int count)
    {
        (Vector3 low, Vector3 high) = (m_points[m_order[start]], m_points[m_order[start]]);
        foreach (int point in m_order.AsSpan(start, count))
        {
            low = Vector3.Min(low, m_points[point]);
            high = Vector3.Max(high, m_points[point]);
        }

        int node = m_nodes.Count;
        m_nodes.Add(new Node(low, high, start, count, -1));
        if (count > PointsPerLeaf)
        {
            Vector3 size = high - low;
            int axis = size.X >= size.Y && size.X >= size.Z ? 0 : size.Y >= size.Z ? 1 : 2;
            // Halving by count along the longest side keeps the tree shallow even when all points
            // coincide: 100 points become 50 and 50, then four leaves of 25.
            m_order.AsSpan(start, count).Sort((one, other) => m_points[one][axis].CompareTo(m_points[other][axis]));
            Build(start, count / 2);
            // The second half's place is known only once all nodes of the first are added. In a
            // leaf it stays -1.
            m_nodes[node] = m_nodes[node] with { Second = Build(start + count / 2, count - count / 2) };
        }

        return node;
    }

    private void Visit(int index)
    {
        Node node = m_nodes[index];
        float reach = FarCullingPlane + FrustumPadding;
        // Clamp gives the point of the box nearest to the camera, or the camera itself when it is
        // inside. A far plane of 10 with a padding of 2 compares with 12 * 12 = 144.
        if (Vector3.DistanceSquared(Vector3.Clamp(m_camera, node.Low, node.High), m_camera) > reach * reach || !MayBeSeen(node))
        {
            return;
        }

        if (node.Second >= 0)
        {
            Visit(index + 1);
            Visit(node.Second);
            return;
        }

        foreach (int point in m_order.AsSpan(node.Start, node.Count))
        {
            // A box that passes can still hold points out of view, so a leaf tests each one.
            if (Vector3.DistanceSquared(m_points[point], m_camera) <= reach * reach && IsSeen(m_points[point]))
            {
                AddVisiblePoint(point);
            }
        }
    }

    private bool IsSeen(Vector3 point)
    {
        foreach (Plane plane in m_planes)
        {
            if (Plane.DotCoordinate(plane, point) < 0)
            {
                return false;
            }
        }

        return true;
    }

    /// <summary>Whether of each plane some corner lies on the right side.</summary>
    private bool MayBeSeen(in Node node)
    {
        foreach (Plane plane in m_planes)
        {
            // The corner farthest along the normal: if even that is behind the plane, the whole
            // box is. For the normal (1, 0, 0), D = 0 and X from -5 to -1 it takes -1, and the box
            // is skipped.
            var farthest = new Vector3(
                plane.Normal.X > 0 ? node.High.X : node.Low.X,
                plane.Normal.Y > 0 ? node.High.Y : node.Low.Y,
                plane.Normal.Z > 0 ? node.High.Z : node.Low.Z);
            if (Plane.DotCoordinate(plane, farthest) < 0)
            {
                return false;
            }
        }

        return true;
    }

    /// <summary>A box of points. The first half of a divided one follows it in the list.</summary>
    private readonly record struct Node(Vector3 Low, Vector3 High, int Start, int Count, int Second);
}
