/*
 * Checks that protected text opens only while its key file lies in the data folder, and that text
 * which was never protected passes through unchanged.
 */
namespace BrakmorTolvin.Core.Tests;

public sealed class ProtectedTextTests : PlatformTest
{
    [Fact]
    public void A_secret_opens_with_its_own_key_only()
    {
        string stored = ProtectedText.Protect("Łąka");
        Assert.NotEqual(stored, ProtectedText.Protect("Łąka"));
        Assert.Equal("Łąka", ProtectedText.Unprotect(stored));
        Assert.Equal("plain, from an older game", ProtectedText.Unprotect("plain, from an older game"));
        Assert.Null(ProtectedText.Unprotect(stored[..^8]));
        // The length is the same as before, so the null must come from the changed ending and not
        // from a missing piece.
        Assert.Null(ProtectedText.Unprotect(stored[..^8] + "AAAAAAA="));

        string key = Path.Combine(DataFolder.Path, "Secrets.key");
        if (!OperatingSystem.IsWindows())
        {
            Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(key));
        }

        File.Delete(key);
        Assert.Null(ProtectedText.Unprotect(stored));
    }
}
