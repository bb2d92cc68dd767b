using System.Numerics;

namespace BrakmorTolvin.UI;

/// <summary>
/// Follows which of many points a camera sees, and tells of those that come into view and leave it. A frame costs as much as there are
/// points in view, however many there are in all. The game itself doesn't use it.
/// </summary>
public abstract class ACullingGroup
{
    private readonly List<VisibilityFlag> m_visibilityFlags = [];

    /// <summary>For each point its place in the list above, or -1.</summary>
    private int[] m_pointIndexToVisibilityFlagsIndex = [];
    private int m_activeFrame;

    public event Action<int>? OnBecomeInvisible;

    /// <summary>Raised after all points have left that do so in the same frame.</summary>
    public event Action<int>? OnBecomeVisible;

    protected float FrustumPadding { get; private set; }

    protected float FarCullingPlane { get; private set; }

    /// <param name="frustumPadding">How large the things are that the points stand for.</param>
    /// <param name="farCullingPlane">How far the camera sees them.</param>
    public void UpdateCullSettings(float frustumPadding, float farCullingPlane) =>
        (FrustumPadding, FarCullingPlane) = (frustumPadding, farCullingPlane);

    /// <summary>Takes new points. Those in view are told of anew, whatever was seen before.</summary>
    public void SetPoints(ReadOnlySpan<Vector3> points)
    {
        m_visibilityFlags.Clear();
        m_pointIndexToVisibilityFlagsIndex = new int[points.Length];
        m_pointIndexToVisibilityFlagsIndex.AsSpan().Fill(-1);
        SetPointsImpl(points);
    }

    /// <param name="frustumPlanes">Left, right, bottom, top, near and far; what is seen lies on their positive sides.</param>
    public void ProcessFrame(Vector3 cameraPosition, ReadOnlySpan<Plane> frustumPlanes)
    {
        m_activeFrame++;
        int known = m_visibilityFlags.Count;
        QueryAndProcessVisibility(cameraPosition, frustumPlanes);

        // New points stand behind the known ones. From the end, so that a gap is filled by what has been looked at.
        for (int place = known - 1; place >= 0; place--)
        {
            (int point, int seen) = m_visibilityFlags[place];
            if (seen != m_activeFrame)
            {
                m_pointIndexToVisibilityFlagsIndex[point] = -1;
                m_visibilityFlags[place] = new VisibilityFlag(-1, 0);
                OnBecomeInvisible?.Invoke(point);
            }
        }

        int kept = 0;
        for (int place = 0; place < m_visibilityFlags.Count; place++)
        {
            VisibilityFlag flag = m_visibilityFlags[place];
            if (flag.PointIndex < 0)
            {
                continue;
            }

            m_visibilityFlags[kept] = flag;
            m_pointIndexToVisibilityFlagsIndex[flag.PointIndex] = kept++;
            if (place >= known)
            {
                OnBecomeVisible?.Invoke(flag.PointIndex);
            }
        }

        m_visibilityFlags.RemoveRange(kept, m_visibilityFlags.Count - kept);
    }

    protected abstract void SetPointsImpl(ReadOnlySpan<Vector3> points);

    /// <summary>Calls <see cref="AddVisiblePoint"/> for each point in view.</summary>
    protected abstract void QueryAndProcessVisibility(Vector3 cameraPosition, ReadOnlySpan<Plane> frustumPlanes);

    protected void AddVisiblePoint(int index)
    {
        int place = m_pointIndexToVisibilityFlagsIndex[index];
        if (place >= 0)
        {
            m_visibilityFlags[place] = new VisibilityFlag(index, m_activeFrame);
            return;
        }

        m_pointIndexToVisibilityFlagsIndex[index] = m_visibilityFlags.Count;
        m_visibilityFlags.Add(new VisibilityFlag(index, m_activeFrame));
    }

    /// <summary>A point with the last frame in which it was seen.</summary>
    private readonly record struct VisibilityFlag(int PointIndex, int ActiveFrame);
}
