namespace BrakmorTolvin.Engine;

/// <summary>
/// Takes every tap while at least one block is held. It belongs on a rectangle that fills a canvas above all others.
/// </summary>
public sealed class InputShield : Touchable
{
    private int m_blocks;

    public InputShield() => Enabled = false;

    public bool IsUp => m_blocks > 0;

    public void Block()
    {
        m_blocks++;
        Enabled = true;
    }

    /// <summary>Gives one block back. One too many changes nothing.</summary>
    public void Unblock()
    {
        m_blocks = Math.Max(m_blocks - 1, 0);
        Enabled = IsUp;
    }
}
