using System.IO.Compression;
using System.Text;

namespace BrakmorTolvin.Talvex;

/// <summary>A downloaded archive of named texts. They are read by name into memory; nothing of it ever becomes a file or a path.</summary>
public sealed class AssetArchive : IDisposable
{
    public const string FileExtension = ".zip";

    private const int MostBytes = 32 << 20;

    private readonly ZipArchive m_archive;

    private AssetArchive(ZipArchive archive) => m_archive = archive;

    /// <summary>None when the data is no archive.</summary>
    public static AssetArchive? Open(byte[]? data)
    {
        if (data is null)
        {
            return null;
        }

        try
        {
            var archive = new ZipArchive(new MemoryStream(data, writable: false));

            // Only this reads the directory.
            _ = archive.Entries;
            return new AssetArchive(archive);
        }
        catch (InvalidDataException)
        {
            return null;
        }
    }

    /// <summary>The text of this name, with or without an extension; none when there is none or it is larger than any should be.</summary>
    public string? ReadText(string name)
    {
        ZipArchiveEntry? entry = m_archive.GetEntry(name)
            ?? m_archive.Entries.FirstOrDefault(entry => Path.GetFileNameWithoutExtension(entry.FullName) == name);
        if (entry is null || entry.Length > MostBytes)
        {
            return null;
        }

        try
        {
            using Stream content = entry.Open();
            byte[] text = new byte[entry.Length];

            // Reads what the archive promises, whatever is in it.
            int length = content.ReadAtLeast(text, text.Length, throwOnEndOfStream: false);
            return Encoding.UTF8.GetString(text, 0, length);
        }
        catch (InvalidDataException)
        {
            return null;
        }
    }

    public void Dispose() => m_archive.Dispose();
}
