/*
 * Gives ProtectedText's key file its content by filling a ".tmp" sibling, flushing it to disk and
 * only then handing it to FileSwap.
 */
using BrakmorTolvin.Engine;

namespace BrakmorTolvin.Core;

/// <summary>Writes small files that the user alone can read, whole or not at all.</summary>
internal static class PrivateFile
{
    public static void Write(string path, byte[] content)
    {
        var options = new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write, BufferSize = 0 };
        if (!OperatingSystem.IsWindows())
        {
            options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        }

        string temporary = path + ".tmp";
        // UnixCreateMode counts only when a file is created, so a leftover would keep its own
        // permissions.
        File.Delete(temporary);
        using (var file = new FileStream(temporary, options))
        {
            file.Write(content);
            file.Flush(flushToDisk: true);
        }

        FileSwap.Replace(temporary, path);
    }
}
