using System.Text.RegularExpressions;
using BrakmorTolvin.Engine;

namespace BrakmorTolvin.Core;

/// <summary>
/// Hands pictures and texts to the player, who shows them wherever he likes: the picture becomes a file among his own pictures, whose folder
/// opens, and the text waits in the clipboard.
/// </summary>
public static partial class SocialSharing
{
    private const string FolderName = "Brakmor Tolvin";
    private const string ReservedCharacters = "<>:\"/\\|?*";

    /// <summary>The player's own pictures; tests have another place.</summary>
    public static string Folder { get; set; } = "";

    private static string PicturesFolder
    {
        get
        {
            string pictures = Environment.GetFolderPath(Environment.SpecialFolder.MyPictures, Environment.SpecialFolderOption.DoNotVerify);
            return Path.Combine(pictures.Length > 0 ? pictures : DataFolder.Path, FolderName);
        }
    }

    public static void ShareMessage(string message, string appUrl) => Clipboard.Text = $"{message} {appUrl}".TrimEnd();

    /// <param name="appUrl">Where the game can be found; it follows the text.</param>
    /// <param name="localStorageName">Names the file; the time is added.</param>
    /// <returns>The file, or none when it can't be written.</returns>
    public static string? ShareImage(Screenshot image, string shareText, string appUrl, string localStorageName,
        SocialSharingFileTypes fileType = SocialSharingFileTypes.PNG)
    {
        string folder = Folder.Length > 0 ? Folder : PicturesFolder;
        string name = GetValidLocalStorageName(localStorageName, "screenshot");
        string path = Path.Combine(folder, $"{name} {Time.UtcNow.ToLocalTime():yyyy-MM-dd HH-mm-ss}{ExtensionOf(fileType)}");
        try
        {
            Directory.CreateDirectory(folder);
            File.WriteAllBytes(path, fileType == SocialSharingFileTypes.JPG ? image.ToJpeg() : image.ToPng());
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Error(LogID.PLATFORM, "The picture can't be saved: {0}", exception.Message);
            return null;
        }

        ShareMessage(shareText, appUrl);
        FileManager.Show(path);
        return path;
    }

    /// <summary>Without blanks and points, or the other name when it still isn't fit for a file.</summary>
    public static string GetValidLocalStorageName(string localStorageName, string fallback)
    {
        string name = BlanksAndPoints().Replace(localStorageName, "");
        return name.Length == 0 || name.AsSpan().ContainsAny(ReservedCharacters) ? fallback : name;
    }

    private static string ExtensionOf(SocialSharingFileTypes fileType) => fileType == SocialSharingFileTypes.JPG ? ".jpg" : ".png";

    [GeneratedRegex(@"\s|\.")]
    private static partial Regex BlanksAndPoints();
}
