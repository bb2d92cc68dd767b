/*
 * Holds the settings that a console logger reads, filled either from JSON through the
 * parameterless constructor or from code through the others, which all end in the one taking a
 * Vector4. It has no setters, so code changes settings by building another instance.
 */
using System.Numerics;
using System.Text.Json.Serialization;

namespace BrakmorTolvin.Core;

/// <summary>Levels, time stamp and colour of one category on the console.</summary>
public sealed class ConsoleLogConfig : ILogConfig
{
    /// <summary>
    /// JsonInclude is needed because the serialiser skips private fields; the field names also
    /// serve as JSON keys unless a naming policy changes them.
    /// </summary>
    [JsonInclude] private string m_categoryName = "";
    [JsonInclude] private bool m_includeTimestamp = true;
    [JsonInclude] private LogLevel m_enabledLogLevels = LogLevel.NoVerbose;
    [JsonInclude] private Vector4 m_color = Vector4.One;
    /// <summary>
    /// Not read from JSON, so a deserialised configuration has false here and Log lets it replace
    /// the settings of an existing logger.
    /// </summary>
    private readonly bool m_placeHolder;
    private readonly bool m_userSpecifiedLogLevel;

    public ConsoleLogConfig()
    {
    }

    public ConsoleLogConfig(
        string name, bool includeTimestamp, LogLevel levels, bool placeHolder, bool userSpecifiedLogLevel)
        : this(name, includeTimestamp, levels, Vector4.One, placeHolder, userSpecifiedLogLevel)
    {
    }

    public ConsoleLogConfig(
        string name, bool includeTimestamp, LogLevel levels, ColourEnum colour, bool placeHolder,
        bool userSpecifiedLogLevel)
        : this(name, includeTimestamp, levels, colour.ToColour(), placeHolder, userSpecifiedLogLevel)
    {
    }

    public ConsoleLogConfig(
        string name, bool includeTimestamp, LogLevel levels, Vector4 colour, bool placeHolder,
        bool userSpecifiedLogLevel)
    {
        m_categoryName = name;
        m_includeTimestamp = includeTimestamp;
        m_enabledLogLevels = levels;
        m_color = colour;
        m_placeHolder = placeHolder;
        m_userSpecifiedLogLevel = userSpecifiedLogLevel;
    }

    /// <summary>
    /// Hands on every field, the two flags included; a new field must be added here too, or Clone
    /// loses it.
    /// </summary>
    public ConsoleLogConfig(ConsoleLogConfig other)
        : this(
            other.m_categoryName, other.m_includeTimestamp, other.m_enabledLogLevels, other.m_color,
            other.m_placeHolder, other.m_userSpecifiedLogLevel)
    {
    }

    public string CategoryName => m_categoryName;

    public bool IncludeTimestamp => m_includeTimestamp;

    public LogLevel EnabledLogLevels => m_enabledLogLevels;

    public bool PlaceHolder => m_placeHolder;

    public bool UserSpecifiedLogLevel => m_userSpecifiedLogLevel;

    /// <summary>Red, green, blue and alpha from 0 to 1.</summary>
    public Vector4 RenderColor => m_color;

    public ILogConfig Clone() => new ConsoleLogConfig(this);
}
