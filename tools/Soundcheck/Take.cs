/*
 * Renders a score once, in the constructor, into interleaved 16-bit stereo, and takes all
 * measurements from that buffer. The samples are split into left and right floats first, because
 * loudness, peak and seam are computed from those. Save writes the same 16-bit buffer as a WAV
 * file, so what is heard is what was measured.
 */
using System.Diagnostics;

namespace BrakmorTolvin.Soundcheck;

/// <summary>One rendered sound and what can be measured on it.</summary>
internal sealed class Take
{
    private readonly short[] m_samples;

    public Take(string name, Score score, bool isMusic)
    {
        Name = name;
        m_samples = new short[score.Frames * 2];
        long start = Stopwatch.GetTimestamp();
        new Ensemble(score).Play(m_samples, isStereo: true);
        // Covers building the ensemble and playing it, but not the measuring below.
        RenderTime = Stopwatch.GetElapsedTime(start);
        // Even places hold the left channel, odd ones the right; -32768 becomes -1 and 32767 just
        // under 1.
        Left = [.. m_samples.Where(static (_, index) => index % 2 == 0).Select(static sample => sample / 32768f)];
        Right = [.. m_samples.Where(static (_, index) => index % 2 == 1).Select(static sample => sample / 32768f)];
        Loudness = isMusic ? Soundcheck.Loudness.MeasureWhole(Left, Right) : Soundcheck.Loudness.MeasureMoment(Left, Right);
        // The small addend keeps the logarithm finite: silence gives -180 dB.
        Peak = 20 * Math.Log10(Math.Max(FindPeak(Left), FindPeak(Right)) + 1e-9);
        Seam = score.IsLoop ? Math.Max(MeasureSeam(Left), MeasureSeam(Right)) : Math.Max(Math.Abs(Left[0]), Math.Abs(Left[^1])) * 100;
    }

    public string Name { get; }

    public float[] Left { get; }

    public float[] Right { get; }

    public double Seconds => (double)Left.Length / SoundMixer.Rate;

    public TimeSpan RenderTime { get; }

    public double Loudness { get; }

    /// <summary>Decibels below full scale, between the samples too.</summary>
    public double Peak { get; }

    /// <summary>
    /// For a loop, how sharp the bend from its end to its beginning is beside the sharpest nearby; else its loudest end in percent.
    /// </summary>
    public double Seam { get; }

    public void Save(string path)
    {
        using var file = new BinaryWriter(File.Create(path));
        int length = m_samples.Length * 2;
        file.Write("RIFF"u8);
        // Counts what follows this field: 36 more header bytes and the samples. 1000 frames are
        // 4000 bytes, so 4036.
        file.Write(36 + length);
        file.Write("WAVEfmt "u8);
        file.Write(16);
        // The casts matter, since the writer emits as many bytes as the argument's type has and
        // these fields take two.
        file.Write((short)1);
        file.Write((short)2);
        file.Write(SoundMixer.Rate);
        file.Write(SoundMixer.Rate * 4);
        file.Write((short)4);
        file.Write((short)16);
        file.Write("data"u8);
        file.Write(length);
        file.Write(System.Runtime.InteropServices.MemoryMarshal.AsBytes(m_samples.AsSpan()));
    }

    /// <summary>Looks at three more points between each two samples, along the curve through four of them.</summary>
    private static float FindPeak(float[] samples)
    {
        float peak = 0;
        // The curve from b to c needs one sample before and two after, so fewer than four samples
        // give 0.
        for (int index = 1; index < samples.Length - 2; index++)
        {
            (float a, float b, float c, float d) = (samples[index - 1], samples[index], samples[index + 1], samples[index + 2]);
            for (float at = 0; at < 1; at += 0.25f)
            {
                // At 0 this is b itself. With 0, 1, 1, 0 the point halfway is 1.125, a peak that
                // the samples alone don't show.
                float value = b + 0.5f * at * (c - a + at * (2 * a - 5 * b + 4 * c - d + at * (3 * (b - c) + d - a)));
                peak = MathF.Max(peak, MathF.Abs(value));
            }
        }

        return peak;
    }

    private static double MeasureSeam(float[] samples)
    {
        const int Nearby = 2400;
        // Puts the end before the beginning, as the loop plays them, so the join lies between
        // places 2399 and 2400. A loop shorter than 2400 frames throws here.
        float[] around = [.. samples[^Nearby..], .. samples[..Nearby]];
        // A bend is how far a sample strays from the line through its neighbours, doubled;
        // bends[i] belongs to place i + 1.
        float[] bends = [.. Enumerable.Range(1, around.Length - 2).Select(at =>
            MathF.Abs(around[at - 1] - 2 * around[at] + around[at + 1]))];
        float seam = MathF.Max(bends[Nearby - 1], bends[Nearby - 2]);
        // Cleared so that the join is compared only with its surroundings: a bend of 0.02 beside a
        // sharpest 0.01 gives about 2.
        bends[Nearby - 1] = bends[Nearby - 2] = 0;
        return seam / (bends.Max() + 1e-5);
    }
}
