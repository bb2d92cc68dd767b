/*
 * Turns a name and optional levels and colour into a category id through one shared method.
 * Calling again with the same name returns the same id and leaves the existing console logger's
 * settings as they were, because each configuration made here is a placeholder.
 */
using System.Numerics;

namespace BrakmorTolvin.Core;

/// <summary>Registers the log categories of the libraries, each with a console logger and its code defaults.</summary>
public static class ConsoleLog
{
    public static int CreateCategory(string name) =>
        Create(name, LogLevel.NoVerbose, Vector4.One, userSpecifiedLogLevel: false);

    public static int CreateCategory(string name, LogLevel levels) =>
        Create(name, levels, Vector4.One, userSpecifiedLogLevel: true);

    public static int CreateCategory(string name, Vector4 colour) =>
        Create(name, LogLevel.NoVerbose, colour, userSpecifiedLogLevel: false);

    public static int CreateCategory(string name, Vector4 colour, LogLevel levels) =>
        Create(name, levels, colour, userSpecifiedLogLevel: true);

    public static int CreateCategory(string name, ColourEnum colour, LogLevel levels) =>
        Create(name, levels, colour.ToColour(), userSpecifiedLogLevel: true);

    /// <summary>
    /// The last flag only records whether the caller chose the levels; the overloads without levels
    /// pass NoVerbose and false.
    /// </summary>
    private static int Create(string name, LogLevel levels, Vector4 colour, bool userSpecifiedLogLevel) =>
        Log.CreateOrGetCategoryWithLogger<ConsoleLogger>(new ConsoleLogConfig(
            name, includeTimestamp: true, levels, colour, placeHolder: true, userSpecifiedLogLevel));
}
