using BrakmorTolvin.Engine;
using Microsoft.Win32.SafeHandles;

namespace BrakmorTolvin.Core;

/// <summary>The steps by which both stores replace a file without a moment of loss.</summary>
internal static class SafeFile
{
    /// <summary>Whether the file system refused something. Too large a file is an argument error.</summary>
    public static bool IsFileError(Exception e) =>
        e is IOException or UnauthorizedAccessException or ArgumentOutOfRangeException;

    /// <summary>Whether another process keeps the file to itself. The codes are those of Windows, Linux and macOS.</summary>
    public static bool IsHeldByAnother(IOException e) =>
        OperatingSystem.IsWindows() ? (e.HResult & 0xFFFF) is 32 or 33 : e.HResult is 11 or 35;

    /// <summary>Whether the disk, or the user's share of it, has no room left.</summary>
    public static bool IsDiskFull(IOException e) =>
        OperatingSystem.IsWindows() ? (e.HResult & 0xFFFF) is 39 or 112 : e.HResult is 28 or 69 or 122;

    /// <summary>The file's content, or null when there is no file.</summary>
    /// <exception cref="IOException">
    /// There is one, and it can't be read now: another program keeps it to itself, say. It may be sound, so nothing must take its place.
    /// </exception>
    /// <exception cref="UnauthorizedAccessException">Likewise.</exception>
    public static byte[]? Read(string path)
    {
        byte[]? data = null;
        FileSwap.Insist(() =>
        {
            try
            {
                using var file = new FileStream(
                    path, FileMode.Open, FileAccess.Read, FileShare.ReadWrite | FileShare.Delete, bufferSize: 0);
                data = new byte[file.Length <= Array.MaxLength ? file.Length : throw new IOException($"{path} is too large.")];
                file.ReadExactly(data);
            }
            catch (Exception e) when (e is FileNotFoundException or DirectoryNotFoundException)
            {
                data = null;
            }
        });
        return data;
    }

    /// <summary>
    /// Puts <paramref name="source"/> in the place of <paramref name="destination"/>, whose old content stays under
    /// the name <paramref name="kept"/>. When it fails, the destination is what it was.
    /// </summary>
    public static void Replace(string source, string destination, string kept)
    {
        if (!File.Exists(destination))
        {
            File.Move(source, destination);
            return;
        }

        try
        {
            FileSwap.Insist(() => File.Replace(source, destination, kept, ignoreMetadataErrors: true));
        }
        catch (Exception e) when (IsFileError(e) && !File.Exists(destination) && File.Exists(kept))
        {
            File.Move(kept, destination);
            throw;
        }
    }

    /// <summary>
    /// Puts off the work of deleting the file's content until the handle is closed. Windows would put off the
    /// name's deletion too, so there is none.
    /// </summary>
    public static SafeFileHandle? HoldContent(string path)
    {
        try
        {
            return File.Exists(path) && !OperatingSystem.IsWindows() ? File.OpenHandle(path) : null;
        }
        catch (Exception e) when (IsFileError(e))
        {
            return null;
        }
    }

    /// <summary>Waits until the file, and its name if it was just renamed, are on the storage device.</summary>
    public static void Sync(string path)
    {
        using SafeFileHandle file = File.OpenHandle(
            path, FileMode.Open, FileAccess.ReadWrite, FileShare.ReadWrite | FileShare.Delete);
        RandomAccess.FlushToDisk(file);
    }
}
