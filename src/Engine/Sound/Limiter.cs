namespace BrakmorTolvin.Engine;

/// <summary>
/// Keeps the sum of many sounds within what a loudspeaker can show. It gives every block back one call later, so that it can turn the
/// volume down before a peak arrives; sounds that fit pass unchanged.
/// </summary>
internal sealed class Limiter(int blockLength)
{
    private const float Ceiling = 0.98f;

    /// <summary>How much of the full volume comes back with each block: all of it within a third of a second.</summary>
    private const float Recovery = 1 / 64f;

    private readonly float[] m_waiting = new float[blockLength];
    private float m_waitingNeed = 1;
    private float m_gain = 1;

    /// <summary>Takes a new block and puts the one before it, made to fit, in its place.</summary>
    public void Process(Span<float> block)
    {
        float need = FindNeed(block);
        float goal = MathF.Min(MathF.Min(need, m_waitingNeed), m_gain + Recovery);

        // Both ends of the slope suit the waiting block, so everything between them does.
        float rise = (goal - m_gain) / block.Length;
        for (int index = 0; index < block.Length; index++)
        {
            float next = block[index];
            block[index] = m_waiting[index] * (m_gain + rise * index);
            m_waiting[index] = next;
        }

        m_gain = goal;
        m_waitingNeed = need;
    }

    private static float FindNeed(ReadOnlySpan<float> block)
    {
        float peak = 0;
        foreach (float sample in block)
        {
            peak = MathF.Max(peak, MathF.Abs(sample));
        }

        return peak > Ceiling ? Ceiling / peak : 1;
    }
}
