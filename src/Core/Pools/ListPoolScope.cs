namespace BrakmorTolvin.Core;

/// <summary>Borrows one list for a block of code. The first use of <see cref="List"/> takes it.</summary>
public struct ListPoolScope<T> : IDisposable
{
    private List<T>? m_list;

    public List<T> List => m_list ??= ListPool<T>.Get();

    public void Dispose()
    {
        if (m_list is not null)
        {
            ListPool<T>.Release(m_list);
            m_list = null;
        }
    }
}
