/*
 * Creates the log categories once and keeps the number of each for calls such as Log.Warning. The
 * numbers are given out at run time, so callers name the field, which is no constant and can't
 * stand in a case label. Fields are set from top to bottom, which makes their order here the order
 * of creation.
 */
namespace BrakmorTolvin.Rules;

/// <summary>The log categories of the game.</summary>
[LogCategoryHolder]
public static class GameLog
{
    [LogCategory]
    public static readonly int GAME_LOADER = ConsoleLog.CreateCategory("GameLoader", LogLevel.NoVerbose);

    /// <summary>
    /// Takes, among others, the tables that an owner refuses and rows longer than their header.
    /// </summary>
    [LogCategory]
    public static readonly int GAME_DATA = ConsoleLog.CreateCategory("GameData", LogLevel.NoVerbose);

    [LogCategory]
    public static readonly int SAVE_DATA = ConsoleLog.CreateCategory("SaveData", LogLevel.NoVerbose);

    [LogCategory]
    public static readonly int ECONOMY = ConsoleLog.CreateCategory("Economy", LogLevel.NoVerbose);

    [LogCategory]
    public static readonly int SOCIAL_PLATFORM = ConsoleLog.CreateCategory("SocialPlatform", LogLevel.NoVerbose);

    [LogCategory]
    public static readonly int ADVERTISING = ConsoleLog.CreateCategory("Advertising", LogLevel.NoVerbose);

    /// <summary>
    /// The category's name has a prefix that the field lacks.
    /// </summary>
    [LogCategory]
    public static readonly int STORE = ConsoleLog.CreateCategory("QV_Store", LogLevel.NoVerbose);

    [LogCategory]
    public static readonly int WORLD = ConsoleLog.CreateCategory("World", LogLevel.NoVerbose);

    [LogCategory]
    public static readonly int CONSENT = ConsoleLog.CreateCategory("QV_Consent", LogLevel.NoVerbose);

    [LogCategory]
    public static readonly int ANALYTICS = ConsoleLog.CreateCategory("QV_Analytics", LogLevel.NoVerbose);

    [LogCategory]
    public static readonly int ONLINE = ConsoleLog.CreateCategory("Online", LogLevel.NoVerbose);
}
