using System.Runtime.CompilerServices;

namespace BrakmorTolvin.Engine;

/// <summary>
/// A value that changes over time, written as its keys: <c>[(0, 0), (0.3f, -40, Ease.Out), (0.6f, 0, Ease.In)]</c>. Before the
/// first and after the last key it stands still.
/// </summary>
[CollectionBuilder(typeof(Curve), nameof(Create))]
public sealed class Curve
{
    private readonly CurveKey[] m_keys = [];
    private readonly Func<float, float>? m_function;

    private Curve(CurveKey[] keys) => m_keys = keys;

    private Curve(Func<float, float> function) => m_function = function;

    /// <summary>The time of the last key.</summary>
    public float Length => m_keys.Length == 0 ? 0 : m_keys[^1].Time;

    public static Curve Create(ReadOnlySpan<CurveKey> keys) => new(keys.ToArray());

    /// <summary>Any function of the seconds since the beginning.</summary>
    public static Curve Of(Func<float, float> function) => new(function);

    /// <summary>Swings round 0, beginning there; a shift of 0.25 begins at the top.</summary>
    public static Curve Wave(float height, float period, float shift = 0) =>
        new(time => height * MathF.Sin((time / period + shift) * MathF.Tau));

    public float At(float time)
    {
        if (m_function is not null)
        {
            return m_function(time);
        }

        // Of two keys at one time the later one holds from that time on.
        int next = 0;
        while (next < m_keys.Length && m_keys[next].Time <= time)
        {
            next++;
        }

        if (next == 0 || next == m_keys.Length)
        {
            return m_keys.Length == 0 ? 0 : m_keys[Math.Max(next - 1, 0)].Value;
        }

        CurveKey from = m_keys[next - 1];
        CurveKey to = m_keys[next];
        return from.Value + (to.Value - from.Value) * to.Ease((time - from.Time) / (to.Time - from.Time));
    }

    public IEnumerator<CurveKey> GetEnumerator() => ((IEnumerable<CurveKey>)m_keys).GetEnumerator();
}

/// <summary>A value at a time in seconds, and how it is approached from the key before.</summary>
public readonly record struct CurveKey(float Time, float Value, Func<float, float> Ease)
{
    public static implicit operator CurveKey((float Time, float Value) key) => new(key.Time, key.Value, Engine.Ease.Smooth);

    public static implicit operator CurveKey((float Time, float Value, Func<float, float> Ease) key) => new(key.Time, key.Value, key.Ease);
}
