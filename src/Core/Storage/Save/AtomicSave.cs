using System.Text;

namespace BrakmorTolvin.Core;

/// <summary>
/// Writes a file so that its place never holds half of it: the bytes go to a ".tmp" sibling, which takes the place
/// when the save is closed after <see cref="Commit"/>, and the file that was there becomes the ".bak" sibling.
/// </summary>
public sealed class AtomicSaveBinary : IDisposable
{
    private readonly string m_destinationPath;
    private readonly FileStream m_file;
    private bool m_isCommitted;
    private bool m_isDisposed;

    public AtomicSaveBinary(string destinationPath)
    {
        m_destinationPath = destinationPath;
        m_file = new FileStream(Temporary, FileMode.Create, FileAccess.Write);
    }

    public Stream BinaryStream => m_file;

    private string Temporary => m_destinationPath + ".tmp";

    /// <summary>Says that everything was written. Without it, closing leaves the destination as it was.</summary>
    public void Commit()
    {
        m_file.Flush(flushToDisk: true);
        m_isCommitted = true;
    }

    public void Dispose()
    {
        if (m_isDisposed)
        {
            return;
        }

        m_isDisposed = true;
        try
        {
            m_file.Dispose();
        }
        catch (IOException) when (!m_isCommitted)
        {
            // The rest of an abandoned save found no room either.
        }

        if (m_isCommitted)
        {
            SafeFile.Replace(Temporary, m_destinationPath, m_destinationPath + ".bak");
        }
        else
        {
            File.Delete(Temporary);
        }
    }
}

/// <summary>An <see cref="AtomicSaveBinary"/> for text, in UTF-8.</summary>
public sealed class AtomicSaveText : IDisposable
{
    private readonly AtomicSaveBinary m_save;

    public AtomicSaveText(string destinationPath)
    {
        m_save = new AtomicSaveBinary(destinationPath);
        StreamWriter = new StreamWriter(m_save.BinaryStream, new UTF8Encoding(false), leaveOpen: true);
    }

    public StreamWriter StreamWriter { get; }

    public void Commit()
    {
        StreamWriter.Flush();
        m_save.Commit();
    }

    public void Dispose() => m_save.Dispose();
}
