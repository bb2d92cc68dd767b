using System.ComponentModel;
using System.Diagnostics;
using System.Text.RegularExpressions;

namespace BrakmorTolvin.Talvex;

/// <summary>How a shared picture is stored.</summary>
public enum SocialSharingFileTypes
{
    PNG = 0,
    JPG = 1,
}

/// <summary>Hands texts and pictures to the player, to be posted wherever they like.</summary>
public sealed partial class SocialSharing : Singleton<SocialSharing>
{
    private const string ReservedCharacters = "<>:\"/\\|?*";

    public SocialSharing_Platform Platform { get; set; } = new SocialSharing_Desktop();

    public void ShareMessage(string message, string appUrl) => Platform.ShareMessage(message, appUrl);

    public void ShareImage(
        Screenshot image, string shareText, string appUrl, string localStorageName, SocialSharingFileTypes fileType) =>
        Platform.ShareImage(image, shareText, appUrl, localStorageName, fileType);

    /// <summary>Shares a part of what the window shows, once the running frame is drawn.</summary>
    public async Task ShareCameraImage(
        Box area, string shareText, string appUrl, string localStorageName, SocialSharingFileTypes fileType) =>
        ShareImage((await Screenshot.Take()).Crop(area), shareText, appUrl, localStorageName, fileType);

    /// <summary>The name without blanks and points; the other one when it still can't be part of a file's name.</summary>
    public static string GetValidLocalStorageName(string localStorageName, string fallback)
    {
        string name = Unwanted.Replace(localStorageName, "");
        return name.AsSpan().ContainsAny(ReservedCharacters) ? fallback : name;
    }

    [GeneratedRegex(@"\s|\.")]
    private static partial Regex Unwanted { get; }
}

/// <summary>The way to share on one kind of machine.</summary>
public abstract class SocialSharing_Platform
{
    public abstract void ShareMessage(string message, string appUrl);

    public abstract void ShareImage(
        Screenshot image, string shareText, string appUrl, string localStorageName, SocialSharingFileTypes fileType);

    protected static byte[] EncodeTexture(Screenshot image, SocialSharingFileTypes fileType, out string extension)
    {
        extension = fileType == SocialSharingFileTypes.PNG ? ".png" : ".jpg";
        return fileType == SocialSharingFileTypes.PNG ? image.ToPng() : image.ToJpeg();
    }
}

/// <summary>
/// A desktop has no list of programs to share with: the text goes into the clipboard, and the folder opens in which the picture lies.
/// </summary>
public sealed class SocialSharing_Desktop : SocialSharing_Platform
{
    /// <summary>Shows the player a folder.</summary>
    public Action<string> ShowFolder { get; set; } = ShowFolderBySystem;

    /// <summary>Among the player's own pictures.</summary>
    public static string Folder { get; set; } = Path.Combine(PicturesFolder(), "Brakmor Tolvin");

    public override void ShareMessage(string message, string appUrl) => Clipboard.Text = $"{message} {appUrl}".TrimEnd();

    public override void ShareImage(
        Screenshot image, string shareText, string appUrl, string localStorageName, SocialSharingFileTypes fileType)
    {
        byte[] data = EncodeTexture(image, fileType, out string extension);
        Directory.CreateDirectory(Folder);
        string name = SocialSharing.GetValidLocalStorageName(localStorageName, "BrakmorTolvin");
        File.WriteAllBytes(Path.Combine(Folder, $"{name} {Time.UtcNow.ToLocalTime():yyyy-MM-dd HH-mm-ss}{extension}"), data);
        ShareMessage(shareText, appUrl);
        ShowFolder(Folder);
    }

    private static string PicturesFolder() =>
        Environment.GetFolderPath(Environment.SpecialFolder.MyPictures, Environment.SpecialFolderOption.DoNotVerify) is { Length: > 0 } folder
            ? folder
            : DataFolder.Path;

    private static void ShowFolderBySystem(string folder)
    {
        try
        {
            // By its name alone Windows would first look for it in the folder that the game was started from.
            string program = OperatingSystem.IsWindows()
                ? Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.Windows), "explorer.exe")
                : OperatingSystem.IsMacOS() ? "open" : "xdg-open";
            Process.Start(new ProcessStartInfo(program, [folder]))?.Dispose();
        }
        catch (Exception exception) when (exception is Win32Exception or InvalidOperationException)
        {
            Log.Warning(LogID.TALVEX, "The folder with the picture can't be shown: {0}", exception.Message);
        }
    }
}
