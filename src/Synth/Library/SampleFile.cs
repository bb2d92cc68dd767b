/*
 * Keeps rendered music in a packed file from which any page can be read alone. Write plays the
 * ensemble from front to back, packs each page with SampleCode into a draft and then swaps it in.
 * Open accepts a file only if its length and stamp fit, and returns a reader that unpacks one page
 * per call. Both rely on pages of equal size, holding one side after the other.
 */
using System.Buffers;
using Microsoft.Win32.SafeHandles;

namespace BrakmorTolvin.Synth;

/// <summary>
/// Rendered stereo music on disk: 32 bytes that tell what it was made from, then its pages, each readable by itself. A page begins with the
/// samples before it, three for each side.
/// </summary>
internal sealed class SampleFile(string path, byte[] stamp, int frames)
{
    public const int StampBytes = 32;

    private const int PastBytes = 6;

    /// <summary>
    /// A run of 64 samples takes 33 bytes, so 640 frames would need 6 + 10 * 33 = 336 bytes a side.
    /// PageFrames has to be a multiple of RunSamples.
    /// </summary>
    private const int SideBytes = PastBytes + SoundClip.PageFrames / SampleCode.RunSamples * SampleCode.RunBytes;
    private const int PageBytes = SideBytes * 2;

    /// <summary>
    /// Rounded up: a single frame over a full page takes another whole page.
    /// </summary>
    private int Pages => (frames + SoundClip.PageFrames - 1) / SoundClip.PageFrames;

    /// <summary>Gives the pages of the file, or null when there is none for this very sound.</summary>
    public PageReader? Open()
    {
        if (!File.Exists(path))
        {
            return null;
        }

        SafeFileHandle file = null!;
        FileSwap.Insist(() => file = File.OpenHandle(path, share: FileShare.ReadWrite | FileShare.Delete));
        Span<byte> found = stackalloc byte[StampBytes];
        // The length shows a file that was cut short, the stamp one made from something else. The
        // cast keeps the product from overflowing an int.
        if (RandomAccess.GetLength(file) == StampBytes + (long)Pages * PageBytes
            && RandomAccess.Read(file, found, 0) == StampBytes && found.SequenceEqual(stamp))
        {
            // The reader captures the handle, which therefore has to stay open.
            return (page, samples) => ReadPage(file, page, samples);
        }

        file.Dispose();
        return null;
    }

    /// <summary>Writes a sound as it is being played. The file appears when it is whole.</summary>
    public void Write(Ensemble ensemble)
    {
        string draft = path + ".new";
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        using (FileStream file = File.Create(draft))
        {
            file.Write(stamp);
            byte[] page = new byte[PageBytes];
            short[] samples = new short[SoundClip.PageFrames * 2];
            // Carried from page to page, as the music goes on across the border.
            var pasts = new SampleCode.Past[2];
            for (int from = 0; from < frames; from += SoundClip.PageFrames)
            {
                int count = Math.Min(SoundClip.PageFrames, frames - from);
                ensemble.Play(samples.AsSpan(0, count * 2), isStereo: true);
                // Runs that a short last page leaves out stay zero, which SampleCode reads as
                // silence.
                Array.Clear(page);
                WritePage(samples, page, count, pasts);
                file.Write(page);
            }
        }

        // Only after the block above has closed the draft, so an interrupted Write never leaves
        // half a file under the real name.
        FileSwap.Replace(draft, path);
    }

    private void WritePage(short[] samples, byte[] page, int count, SampleCode.Past[] pasts)
    {
        Span<short> run = stackalloc short[SampleCode.RunSamples];
        for (int side = 0; side < 2; side++)
        {
            Span<byte> code = page.AsSpan(SideBytes * side);
            ref SampleCode.Past past = ref pasts[side];
            // Advance keeps these values within the range of a short, so the casts lose nothing.
            BitConverter.TryWriteBytes(code, (short)past.Last);
            BitConverter.TryWriteBytes(code[2..], (short)past.Second);
            BitConverter.TryWriteBytes(code[4..], (short)past.Third);
            code = code[PastBytes..];
            // Runs are packed whole: a count of 100 gives two, the second reaching up to frame
            // 127.
            for (int from = 0; from < count; from += run.Length, code = code[SampleCode.RunBytes..])
            {
                for (int index = 0; index < run.Length; index++)
                {
                    run[index] = samples[(from + index) * 2 + side];
                }

                SampleCode.Write(run, code, ref past);
            }
        }
    }

    private void ReadPage(SafeFileHandle file, int number, Span<short> samples)
    {
        // The rented array may be longer than asked for, hence the slice below.
        byte[] page = ArrayPool<byte>.Shared.Rent(PageBytes);
        if (RandomAccess.Read(file, page.AsSpan(0, PageBytes), StampBytes + (long)number * PageBytes) < PageBytes)
        {
            throw new EndOfStreamException(path);
        }

        for (int side = 0; side < 2; side++)
        {
            ReadOnlySpan<byte> code = page.AsSpan(SideBytes * side);
            var past = new SampleCode.Past(BitConverter.ToInt16(code), BitConverter.ToInt16(code[2..]), BitConverter.ToInt16(code[4..]));
            code = code[PastBytes..];
            // Each run fills 64 frames of one side, every second sample, so the span has to hold a
            // multiple of 128 samples.
            for (int from = side; from < samples.Length; from += SampleCode.RunSamples * 2, code = code[SampleCode.RunBytes..])
            {
                SampleCode.Read(code, samples[from..], 2, ref past);
            }
        }

        ArrayPool<byte>.Shared.Return(page);
    }
}
