using System.Text;

namespace BrakmorTolvin.Core;

/// <summary>Borrows a pooled text builder for one operation. The first use of <see cref="Builder"/> takes it.</summary>
public struct SharedStringBuilderScope : IDisposable
{
    private StringBuilder? m_builder;

    public StringBuilder Builder => m_builder ??= StringUtils.Pop();

    public override string ToString() => Builder.ToString();

    public void Dispose()
    {
        StringUtils.Push(m_builder);
        m_builder = null;
    }
}
