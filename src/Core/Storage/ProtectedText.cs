using System.Security.Cryptography;
using System.Text;

namespace BrakmorTolvin.Core;

/// <summary>
/// Keeps secrets out of stores in plain form: it encrypts a text with a key that is made once per install and that the user alone can
/// read. A copy of a store without the key tells nothing.
/// </summary>
public static class ProtectedText
{
    private const string Mark = "protected1:";
    private const int KeySize = 32;

    private static string KeyFile => Path.Combine(DataFolder.Path, "Secrets.key");

    /// <exception cref="IOException">The key can't be read or made.</exception>
    public static string Protect(string text)
    {
        byte[] plain = Encoding.UTF8.GetBytes(text);
        byte[] data = new byte[NonceSize + TagSize + plain.Length];
        RandomNumberGenerator.Fill(data.AsSpan(0, NonceSize));
        using var cipher = new AesGcm(LoadKey() ?? CreateKey(), TagSize);
        cipher.Encrypt(data.AsSpan(0, NonceSize), plain, data.AsSpan(NonceSize + TagSize), data.AsSpan(NonceSize, TagSize));
        return Mark + Convert.ToBase64String(data);
    }

    /// <summary>None when the key that protected the text is lost. A text that never was protected comes back as it is.</summary>
    /// <exception cref="IOException">The key can't be read now, and may be another time.</exception>
    public static string? Unprotect(string stored)
    {
        if (!stored.StartsWith(Mark, StringComparison.Ordinal))
        {
            return stored;
        }

        try
        {
            byte[] data = Convert.FromBase64String(stored[Mark.Length..]);
            if (data.Length < NonceSize + TagSize || LoadKey() is not { } key)
            {
                return null;
            }

            byte[] plain = new byte[data.Length - NonceSize - TagSize];
            using var cipher = new AesGcm(key, TagSize);
            cipher.Decrypt(data.AsSpan(0, NonceSize), data.AsSpan(NonceSize + TagSize), data.AsSpan(NonceSize, TagSize), plain);
            return Encoding.UTF8.GetString(plain);
        }
        catch (Exception exception) when (exception is FormatException or CryptographicException)
        {
            return null;
        }
    }

    private static int NonceSize => AesGcm.NonceByteSizes.MaxSize;

    private static int TagSize => AesGcm.TagByteSizes.MaxSize;

    private static byte[]? LoadKey() => SafeFile.Read(KeyFile) is { Length: KeySize } key ? key : null;

    private static byte[] CreateKey()
    {
        byte[] key = RandomNumberGenerator.GetBytes(KeySize);
        PrivateFile.Write(KeyFile, key);
        return key;
    }
}
