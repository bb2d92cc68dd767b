/*
 * Offers the facts about the build and the machine as static properties. The single instance holds
 * two sources: ProjectConfig for the build, and a ParametersPlatform that the CreatePlatform
 * delegate makes in the constructor. The properties forward to one of these, except SessionCount,
 * which asks SessionManager. The version string and LogAll read through the same properties.
 */
namespace BrakmorTolvin.Core;

/// <summary>Who the game is and what it runs on. Read once from the build and the machine, then kept.</summary>
public sealed class Parameters : SimpleSingleton<Parameters>
{
    /// <summary>
    /// The text properties of ParametersPlatform start with this, AdvertisingID aside, and
    /// PlayerCulture.Region gives it for a culture without a region.
    /// </summary>
    public const string UnknownParamString = "unknown";
    public const int UnknownParamInt = 0;

    private static readonly int s_parametersCategory = ConsoleLog.CreateCategory("Parameters");

    private readonly ProjectConfig m_projectConfig = ProjectConfig.Instance;
    private readonly ParametersPlatform m_parameters;

    /// <summary>
    /// The field initialisers run first, so m_projectConfig is already set here. The delegate isn't
    /// called again, so a host has to replace CreatePlatform before the instance is made; a later
    /// replacement changes nothing.
    /// </summary>
    public Parameters() => m_parameters = CreatePlatform(m_projectConfig);

    /// <summary>For a host that knows more of its machine, such as a carrier or an advertising id.</summary>
    public static Func<ProjectConfig, ParametersPlatform> CreatePlatform { get; set; } = ParametersPlatform.OfThisMachine;

    public static string AppName => Instance.m_projectConfig.m_appName;

    public static string AppShortName => Instance.m_projectConfig.m_appShortName;

    public static string AppVersion => Instance.m_projectConfig.m_buildVersion;

    public static string BuildNumber => Instance.m_projectConfig.m_buildNumber;

    public static string BuildTime => Instance.m_projectConfig.m_buildTime;

    public static string iTunesApplicationId => Instance.m_projectConfig.m_iTunesApplicationIdentifier;

    public static string GooglePlayProjectId => Instance.m_projectConfig.m_googlePlayProjectIdentifier;

    /// <summary>
    /// ParametersPlatform.OfThisMachine fills this from the same m_buildVersion as AppVersion, so
    /// the two differ only if a host's own CreatePlatform sets another value.
    /// </summary>
    public static string AppVersionCode => Instance.m_parameters.AppVersionCode;

    public static string BundleIdentifier => Instance.m_parameters.BundleIdentifier;

    public static string Carrier => Instance.m_parameters.Carrier;

    public static string DeviceName => Instance.m_parameters.DeviceName;

    public static string DeviceShortName => Instance.m_parameters.DeviceShortName;

    public static string DeviceType => Instance.m_parameters.DeviceType;

    public static bool IsTablet => Instance.m_parameters.IsTablet;

    /// <summary>The player's language as an ISO 639 code.</summary>
    public static string Language => Instance.m_parameters.Language;

    /// <summary>The player's region as an ISO 3166 code.</summary>
    public static string Locale => Instance.m_parameters.Locale;

    /// <summary>One word in lower case.</summary>
    public static string OS => Instance.m_parameters.OS;

    public static string OsVersion => Instance.m_parameters.OsVersion;

    /// <summary>
    /// The whole id. LogAll cuts it to at most six characters, and the Math.Min there keeps a
    /// shorter id from throwing.
    /// </summary>
    public static string UDID => Instance.m_parameters.UDID;

    public static string AdvertisingID => Instance.m_parameters.AdvertisingID;

    public static string AdvertisingIDType => Instance.m_parameters.AdvertisingIDType;

    public static bool IsAdvertisingTrackingEnabled => Instance.m_parameters.IsAdvertisingTrackingEnabled;

    public static int SecurityScore
    {
        get => Instance.m_parameters.SecurityScore;
        // Goes to the platform object in memory and isn't saved, so the next start begins again
        // with what CreatePlatform gives.
        set => Instance.m_parameters.SecurityScore = value;
    }

    /// <summary>
    /// Can change while the game runs: SessionManager raises it on each return from a pause.
    /// </summary>
    public static int SessionCount => SessionManager.Instance.SessionCount;

    /// <summary>
    /// Version "1.2.0" with build number "57" gives "v1.2.0 (57)"; with a null or empty build
    /// number it gives "v1.2.0 (local-build)".
    /// </summary>
    public static string GetFormattedVersionString() =>
        $"v{AppVersion} ({(string.IsNullOrEmpty(BuildNumber) ? "local-build" : BuildNumber)})";

    /// <summary>Logs all that a bug report needs; of the device id only the beginning.</summary>
    public static void LogAll() => Log.Info(
        s_parametersCategory,
        "Paramaters: AppName: {0}, AppShortName: {1}, AppVersion: {2}, AppVersionCode: {3}, BuildNumber: {4}, BuildTime: {5}, "
        + "Carrier: {6}, DeviceName: {7}, DeviceShortName: {8}, DeviceType: {9}, IsTablet: {10}, Language: {11}, Locale: {12}, "
        + "OS: {13}, OsVersion: {14}, UDID: {15}",
        AppName, AppShortName, AppVersion, AppVersionCode, BuildNumber, BuildTime, Carrier, DeviceName, DeviceShortName, DeviceType,
        IsTablet, Language, Locale, OS, OsVersion, UDID[..Math.Min(6, UDID.Length)] + "...");
}
