namespace BrakmorTolvin.Engine;

/// <summary>Fills in the samples of one page of a long sound. It is called on a worker thread and may wait for a file.</summary>
public delegate void PageReader(int page, Span<short> samples);

/// <summary>
/// Holds the two pages of a long sound that are being played. The mixer asks for what it needs next without ever waiting; a worker
/// thread reads the page after that. A slot is touched by one of them at a time: a page number shows that it is the mixer's.
/// </summary>
internal sealed class SampleStream(SoundClip clip) : IThreadPoolWorkItem
{
    private const int None = -1;

    private readonly short[][] m_slots = [new short[SoundClip.PageFrames * clip.Channels], new short[SoundClip.PageFrames * clip.Channels]];
    private readonly int[] m_pages = [None, None];
    private readonly int m_lastPage = (clip.Frames - 1) / SoundClip.PageFrames;
    private int m_wantedPage;
    private int m_wantedSlot;
    private volatile bool m_isReading;

    public SoundClip Clip => clip;

    /// <summary>Copies the frames from one on, beginning anew after the last. False when they have not been read yet.</summary>
    public bool TryRead(int frame, Span<short> samples)
    {
        int page = frame / SoundClip.PageFrames;
        int next = page == m_lastPage ? 0 : page + 1;
        int slot = FindSlot(page);
        if (slot == None)
        {
            Want(page, FindSlot(next) == 0 ? 1 : 0);
            return false;
        }

        int from = frame % SoundClip.PageFrames * clip.Channels;
        int count = Math.Min(samples.Length, CountSamples(page) - from);
        m_slots[slot].AsSpan(from, count).CopyTo(samples);
        if (next != page && FindSlot(next) == None)
        {
            Want(next, 1 - slot);
        }

        return count == samples.Length || TryRead(next * SoundClip.PageFrames, samples[count..]);
    }

    void IThreadPoolWorkItem.Execute()
    {
        try
        {
            clip.Reader!(m_wantedPage, m_slots[m_wantedSlot].AsSpan(0, CountSamples(m_wantedPage)));
        }
        catch (Exception exception)
        {
            Array.Clear(m_slots[m_wantedSlot]);
            Faults.Report(exception, $"Sound \"{clip.Name}\"");
        }

        Volatile.Write(ref m_pages[m_wantedSlot], m_wantedPage);
        m_isReading = false;
    }

    private int CountSamples(int page) => Math.Min(SoundClip.PageFrames, clip.Frames - page * SoundClip.PageFrames) * clip.Channels;

    private int FindSlot(int page) => Volatile.Read(ref m_pages[0]) == page ? 0 : Volatile.Read(ref m_pages[1]) == page ? 1 : None;

    private void Want(int page, int slot)
    {
        if (!m_isReading)
        {
            m_isReading = true;
            m_wantedPage = page;
            m_wantedSlot = slot;
            m_pages[slot] = None;
            ThreadPool.UnsafeQueueUserWorkItem(this, preferLocal: false);
        }
    }
}
