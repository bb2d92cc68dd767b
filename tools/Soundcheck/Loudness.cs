/*
 * Works out loudness from the mean power of a sound. MeasureHops filters a channel and gathers its
 * power in tenths of a second; MeasureWindows adds both channels and averages four hops in a row,
 * so neighbouring windows share three of them. MeasureWhole averages the windows that pass two
 * gates, MeasureMoment takes the loudest. Averages are taken of powers, and ToLoudness makes them
 * logarithmic afterwards.
 */
namespace BrakmorTolvin.Soundcheck;

/// <summary>Measures how loud people find a sound, in LUFS as broadcasters do (ITU-R BS.1770).</summary>
internal static class Loudness
{
    private const int HopFrames = SoundMixer.Rate / 10;
    private const double AbsoluteGate = -70;
    private const double RelativeGate = -10;

    /// <summary>The average over everything but the pauses.</summary>
    public static double MeasureWhole(float[] left, float[] right)
    {
        double[] windows = MeasureWindows(left, right);
        double[] heard = [.. windows.Where(static power => ToLoudness(power) > AbsoluteGate)];
        // The second gate lies 10 below the average of what passed the first: at an average of
        // -20, windows at -30 or less drop out. If nothing passed, the power 0 stands in, and
        // 1e-12 in ToLoudness keeps its logarithm finite, at about -121.
        double gate = ToLoudness(heard.DefaultIfEmpty(0).Average()) + RelativeGate;
        return ToLoudness(heard.Where(power => ToLoudness(power) > gate).DefaultIfEmpty(0).Average());
    }

    /// <summary>The loudest 0.4 seconds, which suits short sounds.</summary>
    public static double MeasureMoment(float[] left, float[] right) => ToLoudness(MeasureWindows(left, right).Max());

    private static double ToLoudness(double power) => -0.691 + 10 * Math.Log10(power + 1e-12);

    private static double[] MeasureWindows(float[] left, float[] right)
    {
        double[] hops = [.. MeasureHops(left).Zip(MeasureHops(right), static (one, other) => one + other)];
        return [.. Enumerable.Range(0, hops.Length - 3).Select(from => hops.AsSpan(from, 4).ToArray().Average())];
    }

    /// <summary>The mean power of each tenth of a second, with silence around the sound.</summary>
    private static double[] MeasureHops(float[] samples)
    {
        // Three hops of silence go ahead and at least three follow, so even a click fills whole
        // windows. 0.25 s make 2 + 7 = 9 hops, with sound in 3 to 5.
        double[] hops = new double[samples.Length / HopFrames + 7];
        var head = new Filter(1.53512485958697, -2.69169618940638, 1.19839281085285, -1.69065929318241, 0.73248077421585);
        // Filters remember earlier samples, so each channel needs new ones. The coefficients are
        // the standard's for 48 kHz and don't fit another rate.
        var rumble = new Filter(1, -2, 1, -1.99004745483398, 0.99007225036621);
        for (int index = 0; index < samples.Length; index++)
        {
            double heard = rumble.Pass(head.Pass(samples[index]));
            hops[index / HopFrames + 3] += heard * heard / HopFrames;
        }

        return hops;
    }

    private sealed class Filter(double b0, double b1, double b2, double a1, double a2)
    {
        private double m_first;
        private double m_second;

        public double Pass(double input)
        {
            double output = b0 * input + m_first;
            // This needs m_second as the sample before left it, so the two lines can't change
            // places.
            m_first = b1 * input - a1 * output + m_second;
            m_second = b2 * input - a2 * output;
            return output;
        }
    }
}
