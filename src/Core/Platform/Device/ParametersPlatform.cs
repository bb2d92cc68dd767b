/*
 * Holds the machine's values for Parameters, which gets one such object from its CreatePlatform
 * delegate and reads through it. OfThisMachine is the default maker: it combines the build's
 * configuration, the player's culture, the operating system and an install id kept in DefaultSave.
 * What a maker leaves out keeps the default given here.
 */
namespace BrakmorTolvin.Core;

/// <summary>What is known of the machine that the game runs on. Nothing here names its owner.</summary>
public sealed class ParametersPlatform
{
    public string AppVersionCode { get; set; } = Parameters.UnknownParamString;

    public string BundleIdentifier { get; set; } = Parameters.UnknownParamString;

    public string Carrier { get; set; } = Parameters.UnknownParamString;

    public string DeviceName { get; set; } = Parameters.UnknownParamString;

    public string DeviceShortName { get; set; } = Parameters.UnknownParamString;

    public string DeviceType { get; set; } = Parameters.UnknownParamString;

    public bool IsTablet { get; set; }

    public string Language { get; set; } = Parameters.UnknownParamString;

    public string Locale { get; set; } = Parameters.UnknownParamString;

    public string OS { get; set; } = Parameters.UnknownParamString;

    public string OsVersion { get; set; } = Parameters.UnknownParamString;

    public string UDID { get; set; } = Parameters.UnknownParamString;

    public int SecurityScore { get; set; } = Parameters.UnknownParamInt;

    /// <summary>
    /// Empty by default rather than "unknown", so a test for a missing id differs from that of the
    /// other texts.
    /// </summary>
    public string AdvertisingID { get; set; } = "";

    public bool IsAdvertisingTrackingEnabled { get; set; }

    public string AdvertisingIDType { get; set; } = Parameters.UnknownParamString;

    /// <summary>
    /// Language and region are copied now, so a later change of PlayerCulture.Current doesn't reach
    /// them. A culture "en-US" gives "en" and "US", a neutral "en" gives "en" and "unknown". Any
    /// system other than Windows and macOS is reported as "linux".
    /// </summary>
    public static ParametersPlatform OfThisMachine(ProjectConfig build) => new()
    {
        AppVersionCode = build.m_buildVersion,
        BundleIdentifier = build.m_buildBundleIdentifier,
        DeviceName = "PC",
        DeviceShortName = "PC",
        DeviceType = "desktop",
        Language = PlayerCulture.Language,
        Locale = PlayerCulture.Region,
        OS = OperatingSystem.IsWindows() ? "windows" : OperatingSystem.IsMacOS() ? "macos" : "linux",
        OsVersion = Environment.OSVersion.Version.ToString(),
        UDID = InstallId(),
    };

    /// <summary>A random id, made when the game first runs for this user. It tells nothing about the machine.</summary>
    private static string InstallId()
    {
        const string Key = "param:udid";
        // The pattern fails for null and for an empty string alike, so either leads to a new id.
        if (DefaultSave.Instance.GetString(Key) is { Length: > 0 } known)
        {
            return known;
        }

        string id = Guid.NewGuid().ToString("N");
        DefaultSave.Instance.SetString(Key, id);
        // Written out at once, so that the next start finds this id instead of making another.
        DefaultSave.Instance.Save();
        return id;
    }
}
