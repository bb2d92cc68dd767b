using System.Security.Cryptography;
using System.Text;

namespace BrakmorTolvin.Synth;

/// <summary>A track of music: rendered when it is first needed, and kept in a file from then on.</summary>
internal sealed class Recording
{
    private readonly Lock m_lock = new();
    private Score? m_score;
    private readonly SampleFile m_file;
    private PageReader? m_pages;

    /// <param name="text">All that the score was read from: when it changes, or any code here does, the file is made anew.</param>
    public Recording(string path, string text, Score score)
    {
        m_score = score;
        byte[] stamp = SHA256.HashData(Encoding.UTF8.GetBytes(typeof(Recording).Module.ModuleVersionId + text));
        m_file = new SampleFile(path, stamp, score.Frames);
    }

    /// <summary>Gives the pages, and renders them before if need be. A second caller waits for the first.</summary>
    public PageReader Open()
    {
        lock (m_lock)
        {
            if (m_pages is null && (m_pages = m_file.Open()) is null)
            {
                m_file.Write(new Ensemble(m_score!));
                m_pages = m_file.Open();
            }

            m_score = null;
            return m_pages ?? throw new IOException("The file that was just written can't be read.");
        }
    }
}
