/*
 * Shares a tiny screenshot through SocialSharing with the desktop platform in place, then looks at
 * the saved file, the clipboard and the folder shown.
 */
using BrakmorTolvin.Tests;

namespace BrakmorTolvin.Talvex.Tests;

public sealed class SharingTests : BackendTest
{
    /// <summary>
    /// The start byte is the first of the format's signature: 0x89 for PNG, 0xFF for JPG.
    /// </summary>
    [Theory]
    [InlineData(SocialSharingFileTypes.PNG, ".png", 0x89)]
    [InlineData(SocialSharingFileTypes.JPG, ".jpg", 0xFF)]
    public void A_picture_lies_in_a_folder_and_its_text_in_the_clipboard(SocialSharingFileTypes type, string extension, byte start)
    {
        List<string> shown = [];
        SocialSharing_Desktop.Folder = Path.Combine(DataFolder.Path, "shared");
        SocialSharing.Instance.Platform = new SocialSharing_Desktop { ShowFolder = shown.Add };
        SocialSharing.Instance.ShareImage(new Screenshot(2, 1, new byte[8]), "Look!", "https://example.com", "../my colony", type);
        string file = Assert.Single(Directory.GetFiles(SocialSharing_Desktop.Folder));
        // The name passed in doesn't appear in the file name, which has 19 digits, blanks and
        // hyphens in its place.
        Assert.Matches($@"BrakmorTolvin [0-9 -]{{19}}\{extension}$", file);
        Assert.Equal(start, File.ReadAllBytes(file)[0]);
        Assert.Equal("Look! https://example.com", Clipboard.Text);
        Assert.Equal([SocialSharing_Desktop.Folder], shown);
    }

    [Fact]
    public void Names_lose_blanks_and_points() => Assert.Equal("myColony", SocialSharing.GetValidLocalStorageName("my. Colony", "x"));
}
