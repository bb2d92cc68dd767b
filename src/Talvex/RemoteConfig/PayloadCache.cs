/*
 * Stores downloads as files in one folder, under names that Read and Write both derive from the
 * payload's description. Write goes through a temporary file and then clears out old files by age.
 * I/O and access errors count as a miss when reading and as a logged warning when writing.
 */
using System.Security.Cryptography;
using System.Text;

namespace BrakmorTolvin.Talvex;

/// <summary>Keeps downloaded archives for the next start. It has a fixed amount of room, and the oldest go first.</summary>
internal static class PayloadCache
{
    private const long MostBytes = 128 << 20;

    private static string Folder => Path.Combine(DataFolder.Path, "downloads");

    public static byte[]? Read(PayloadDescription payload)
    {
        try
        {
            string file = FileOf(payload);
            return File.Exists(file) ? File.ReadAllBytes(file) : null;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            return null;
        }
    }

    public static void Write(PayloadDescription payload, byte[] data)
    {
        try
        {
            Directory.CreateDirectory(Folder);
            string file = FileOf(payload);
            // A write that is cut short leaves only the .tmp file, not half a download under the
            // real name.
            File.WriteAllBytes(file + ".tmp", data);
            FileSwap.Replace(file + ".tmp", file);
            MakeRoom();
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Warning(LogID.TALVEX, "A download can't be kept: {0}", exception.Message);
        }
    }

    private static void MakeRoom()
    {
        long total = 0;
        foreach (FileInfo file in new DirectoryInfo(Folder).GetFiles().OrderByDescending(static file => file.LastWriteTimeUtc))
        {
            // A deleted file still counts, so everything older goes too: with a limit of 128 MiB,
            // files of 100, 40 and 10 from newest to oldest leave only the first.
            total += file.Length;
            if (total > MostBytes)
            {
                file.Delete();
            }
        }
    }

    /// <summary>Made of a hash, so that no address can name a file of its choice.</summary>
    private static string FileOf(PayloadDescription payload)
    {
        // A change in any of the three gives another file name.
        byte[] key = Encoding.UTF8.GetBytes($"{payload.Version} {payload.CRC} {payload.URL}");
        return Path.Combine(Folder, Convert.ToHexStringLower(SHA256.HashData(key)));
    }
}
