using System.Globalization;
using System.Numerics;
using System.Text;

namespace BrakmorTolvin.Core;

/// <summary>
/// Writes one line per message: the category in brackets, the local time, the message. Plain entries go to
/// standard output, warnings and worse to standard error.
/// </summary>
public sealed class ConsoleLogger : TLogger<ConsoleLogConfig>
{
    private readonly StringBuilder m_sharedStringBuilder = new();
    private string m_colorString = "";

    /// <summary>Wraps lines in colour tags, for a console that shows them. Off in the game itself.</summary>
    public static bool ShouldColourize { get; set; }

    public override void Initialize(ILogConfig config)
    {
        base.Initialize(config);
        m_colorString = ColourTag(Config.RenderColor);
    }

    public override void Log(LogLevel level, object? context, string message, params ReadOnlySpan<object?> args)
    {
        m_sharedStringBuilder.Clear();
        AppendPrefix();
        if (args.IsEmpty)
        {
            m_sharedStringBuilder.Append(message);
        }
        else
        {
            m_sharedStringBuilder.AppendFormat(null, message, args);
        }

        if (ShouldColourize)
        {
            m_sharedStringBuilder.Append("</color>");
        }

        Output(level);
    }

    private static string ColourTag(Vector4 colour)
    {
        Vector4 channels = colour * 255;
        return $"<color=#{(int)channels.X:X2}{(int)channels.Y:X2}{(int)channels.Z:X2}{(int)channels.W:X2}>";
    }

    private void AppendPrefix()
    {
        if (ShouldColourize)
        {
            m_sharedStringBuilder.Append(m_colorString);
        }

        m_sharedStringBuilder.Append('[').Append(Config.CategoryName).Append(']');
        if (Config.IncludeTimestamp)
        {
            m_sharedStringBuilder.Append(CultureInfo.InvariantCulture, $"<{DateTime.Now:HH:mm:ss.fff}>");
        }

        m_sharedStringBuilder.Append(' ');
    }

    private void Output(LogLevel level)
    {
        TextWriter? console = level switch
        {
            LogLevel.Verbose or LogLevel.Info => Console.Out,
            LogLevel.Warning or LogLevel.Error or LogLevel.Exception => Console.Error,
            _ => null,
        };
        console?.WriteLine(m_sharedStringBuilder);
    }
}
