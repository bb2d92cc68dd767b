/*
 * Checks that sharing a picture writes it to a file, shows that file and copies the text to the
 * clipboard. The tests work in a temporary SocialSharing.Folder and replace the static
 * FileManager.Show, so no file window opens. Dispose puts the earlier Show action back.
 */
using BrakmorTolvin.Engine;

namespace BrakmorTolvin.Core.Tests;

public sealed class SharingTests : IDisposable
{
    private readonly Action<string> m_show = FileManager.Show;

    public SharingTests() => SocialSharing.Folder = Directory.CreateTempSubdirectory().FullName;

    public void Dispose()
    {
        Directory.Delete(SocialSharing.Folder, true);
        SocialSharing.Folder = "";
        FileManager.Show = m_show;
    }

    /// <summary>
    /// The first byte shows that the content matches the extension: PNG data starts with 0x89 and
    /// JPEG data with 0xFF.
    /// </summary>
    [Theory]
    [InlineData(SocialSharingFileTypes.PNG, ".png", 0x89)]
    [InlineData(SocialSharingFileTypes.JPG, ".jpg", 0xFF)]
    public void A_picture_becomes_a_file_that_is_shown_and_its_text_is_copied(SocialSharingFileTypes type, string extension, byte first)
    {
        string? shown = null;
        FileManager.Show = path => shown = path;
        // Two pixels of four bytes each, which makes the eight bytes for a 2 by 1 picture.
        var picture = new Screenshot(2, 1, [255, 0, 0, 255, 0, 0, 255, 255]);
        string file = SocialSharing.ShareImage(picture, "Look!", "https://example.com", "My game", type)!;
        Assert.Equal((file, extension, first), (shown, Path.GetExtension(file), File.ReadAllBytes(file)[0]));
        Assert.StartsWith("Mygame", Path.GetFileName(file));
        Assert.Equal("Look! https://example.com", Clipboard.Text);
    }

    [Fact]
    public void A_folder_that_cannot_be_written_is_reported()
    {
        string folder = SocialSharing.Folder;
        SocialSharing.Folder = Path.Combine(folder, "file", "below");
        // A plain file stands where a parent folder would be needed, so the folder below it cannot
        // be created and ShareImage answers null.
        File.WriteAllText(Path.Combine(folder, "file"), "");
        Assert.Null(SocialSharing.ShareImage(new Screenshot(1, 1, new byte[4]), "", "", "x"));
        // Dispose deletes whatever Folder names, so it has to point to the real temporary folder
        // again.
        SocialSharing.Folder = folder;
    }

    /// <summary>
    /// Spaces and dots are dropped from a name, but a slash or a blank name makes the whole result
    /// fall back to the second argument.
    /// </summary>
    [Theory]
    [InlineData("New shot.1", "Newshot1")]
    [InlineData("a/b", "other")]
    [InlineData(" ", "other")]
    public void Names_are_fit_for_files(string name, string expected) =>
        Assert.Equal(expected, SocialSharing.GetValidLocalStorageName(name, "other"));
}
