using System.Runtime.Intrinsics;

namespace BrakmorTolvin.Synth;

/// <summary>The walls around the musicians: eight echoes that feed each other until they have died away.</summary>
internal sealed class Room
{
    private const int Lines = 8;
    private const int Length = 2048;

    /// <summary>Prime, so that no two echoes fall together for long.</summary>
    private static ReadOnlySpan<int> Delays => [557, 677, 821, 967, 1123, 1297, 1487, 1693];

    private static readonly Vector256<float> s_left = Vector256.Create(0.5f, 0, -0.5f, 0, 0.5f, 0, -0.5f, 0);
    private static readonly Vector256<float> s_right = Vector256.Create(0, 0.5f, 0, -0.5f, 0, 0.5f, 0, -0.5f);

    private readonly float[] m_memory = new float[Lines * Length];
    private readonly Vector256<float> m_keep;
    private Vector256<float> m_dull;
    private int m_position;

    public Room(float seconds)
    {
        Span<float> keep = stackalloc float[Lines];
        for (int line = 0; line < Lines; line++)
        {
            keep[line] = MathF.Pow(Envelope.GetFall(seconds), Delays[line]);
        }

        m_keep = Vector256.Create<float>(keep);
    }

    /// <summary>Adds the answer of the room to what was played into it.</summary>
    public void Add(ReadOnlySpan<float> input, Span<float> left, Span<float> right)
    {
        const float Damping = 0.35f;
        for (int index = 0; index < input.Length; index++)
        {
            int at = m_position + Length;
            var heard = Vector256.Create(
                Recall(at, 0), Recall(at, 1), Recall(at, 2), Recall(at, 3), Recall(at, 4), Recall(at, 5), Recall(at, 6), Recall(at, 7));

            // Soft walls swallow the high tones first.
            m_dull = heard + (m_dull - heard) * Damping;
            Vector256<float> kept = m_dull * m_keep;
            Vector256<float> next = kept - Vector256.Create(Vector256.Sum(kept) * (2f / Lines) - input[index] - 1e-18f);
            next.CopyTo(m_memory, m_position * Lines);
            m_position = (m_position + 1) & (Length - 1);
            left[index] += Vector256.Sum(heard * s_left);
            right[index] += Vector256.Sum(heard * s_right);
        }
    }

    private float Recall(int at, int line) => m_memory[((at - Delays[line]) & (Length - 1)) * Lines + line];
}
