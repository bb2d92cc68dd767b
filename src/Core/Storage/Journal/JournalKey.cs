using System.Security.Cryptography;

namespace BrakmorTolvin.Core;

/// <summary>
/// The key of the journal's hashes: random, made once per install and readable by the user alone. A journal whose key
/// was lost is still read, and gets the new key.
/// </summary>
internal static class JournalKey
{
    private const int SIZE = 11;

    public static byte[] LoadOrCreate(string path)
    {
        if (SafeFile.Read(path) is { Length: SIZE } present)
        {
            return present;
        }

        byte[] key = RandomNumberGenerator.GetBytes(SIZE);
        try
        {
            PrivateFile.Write(path, key);
        }
        catch (Exception e) when (SafeFile.IsFileError(e))
        {
            Log.Warning(DebugJournal.JournalCategory, "The journal's key can't be kept: {0}", e.Message);
        }

        return key;
    }
}
