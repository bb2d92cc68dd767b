/*
 * Turns sound samples into power per frequency with a Fourier transform over windows of 4096
 * samples. Measure sums windows laid end to end into three shares, while Draw centres one window
 * on each pixel column and saves a PNG. Both go through Analyse, which shapes and scales the
 * samples before the recursive Transform.
 */
using System.Numerics;
using SkiaSharp;

namespace BrakmorTolvin.Soundcheck;

/// <summary>Which tones a sound is made of, as figures and as a picture: time to the right, pitch upwards, an octave each band.</summary>
internal static class Spectrum
{
    private const int WindowFrames = 4096;
    private const int Height = 360;
    private const float Lowest = 40;
    private const float Octaves = 9;

    /// <summary>The shares of the power below 250 Hz, up to 2 kHz, and above.</summary>
    public static (double Low, double Middle, double High) Measure(float[] samples)
    {
        double low = 0;
        double middle = 0;
        double high = 1e-12;
        for (int from = 0; from < samples.Length; from += WindowFrames)
        {
            float[] powers = Analyse(samples, from);
            low += powers[..(250 * WindowFrames / SoundMixer.Rate)].Sum();
            high += powers[(2000 * WindowFrames / SoundMixer.Rate)..].Sum();
            // Gathers the power of all bins; the return takes low and high away to leave the true
            // middle.
            middle += powers.Sum();
        }

        return (low / middle, (middle - low - high) / middle, high / middle);
    }

    public static void Draw(float[] samples, string path)
    {
        int width = Math.Clamp(samples.Length / 1000, 200, 1600);
        using var picture = new SKBitmap(width, Height);
        for (int x = 0; x < width; x++)
        {
            // The product needs long, as 1600 columns times two million samples overflow an int.
            // Centring makes the first start -2048, which Analyse accepts.
            float[] powers = Analyse(samples, (int)((long)x * samples.Length / width) - WindowFrames / 2);
            for (int y = 0; y < Height; y++)
            {
                // Row 0 is 40 * 2^9 = 20480 Hz, and 40 rows further down is an octave lower.
                float frequency = Lowest * MathF.Pow(2, Octaves * (Height - y) / Height);
                int bin = Math.Min((int)(frequency * WindowFrames / SoundMixer.Rate), powers.Length - 1);
                float decibels = 10 * MathF.Log10(powers[bin] + 1e-12f);
                // Black up to -90 dB, brightest from -10 dB; -50 dB gives 0.5, so hue 155 and
                // lightness 37.5.
                float light = Math.Clamp((decibels + 90) / 80, 0, 1);
                picture.SetPixel(x, y, SKColor.FromHsl(260 - light * 210, 90, light * 75));
            }
        }

        using FileStream file = File.Create(path);
        picture.Encode(file, SKEncodedImageFormat.Png, 100);
    }

    private static float[] Analyse(float[] samples, int from)
    {
        var values = new Complex[WindowFrames];
        for (int index = 0; index < WindowFrames; index++)
        {
            int at = from + index;
            double window = 0.5 - 0.5 * Math.Cos(Math.Tau * index / WindowFrames);
            // The window averages one half and a real sine splits between two mirrored bins, so
            // the factor 4 brings a full-scale sine on a bin to power 1, or 0 dB. Places outside
            // the samples count as silence.
            values[index] = at >= 0 && at < samples.Length ? samples[at] * window * 4 / WindowFrames : 0;
        }

        Transform(values);
        return [.. values.Take(WindowFrames / 2).Select(static value =>
            (float)(value.Real * value.Real + value.Imaginary * value.Imaginary))];
    }

    /// <summary>
    /// Works in place and needs a power of two as length, because it halves down to single values.
    /// Two values a and b become a + b and a - b.
    /// </summary>
    private static void Transform(Span<Complex> values)
    {
        if (values.Length == 1)
        {
            return;
        }

        int half = values.Length / 2;
        var even = new Complex[half];
        var odd = new Complex[half];
        for (int index = 0; index < half; index++)
        {
            even[index] = values[index * 2];
            odd[index] = values[index * 2 + 1];
        }

        Transform(even);
        Transform(odd);
        for (int index = 0; index < half; index++)
        {
            Complex turned = Complex.FromPolarCoordinates(1, -Math.Tau * index / values.Length) * odd[index];
            values[index] = even[index] + turned;
            values[index + half] = even[index] - turned;
        }
    }
}
