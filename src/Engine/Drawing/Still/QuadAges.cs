namespace BrakmorTolvin.Engine;

/// <summary>Counts for how many frames on end each quad has been there without a change.</summary>
internal sealed class QuadAges
{
    private Dictionary<ulong, int> m_before = [];
    private Dictionary<ulong, int> m_now = [];

    /// <param name="name">What <see cref="QuadName"/> calls the quad.</param>
    public int Follow(ulong name)
    {
        int age = m_before.GetValueOrDefault(name) + 1;
        m_now[name] = age;
        return age;
    }

    public void EndFrame()
    {
        (m_before, m_now) = (m_now, m_before);
        m_now.Clear();
    }
}
