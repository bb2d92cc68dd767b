/*
 * Exercises the static Log registry and its console logger: ids, level filtering, formatting and
 * colour tags. Categories outlive a single test, so tests that create one take a fresh name from
 * UniqueName and cannot meet each other's loggers. Output is observed either through Recorder,
 * which stores the lines it is given, or through Written, which redirects Console.Out while one
 * action runs.
 */
using System.Numerics;

namespace BrakmorTolvin.Core.Tests;

public class LogTests
{
    [Fact]
    public void Each_name_has_one_id()
    {
        int first = Log.CreateCategoryId(UniqueName());
        string name = UniqueName();
        int second = Log.CreateCategoryId(name);

        Assert.True(first > 0 && second > first);
        // A second CreateCategoryId for a taken name yields -1, whereas ConsoleLog.CreateCategory
        // looks the same name up and returns its existing id.
        Assert.Equal(-1, Log.CreateCategoryId(name));
        Assert.Equal(second, ConsoleLog.CreateCategory(name));
        Assert.Equal(-1, Log.GetCategoryId("no such category"));
    }

    [Fact]
    public void Unregistered_categories_are_silent()
    {
        Log.Info(0, "nobody listens");
        // Formatting "{7}" with one argument would throw a FormatException, so this passes only if
        // the message is dropped before it is formatted.
        Log.Error(-1, "{7} would not format", 1);
        Assert.False(Log.CanLog(LogLevel.Error, -1));
    }

    /// <summary>
    /// Runs both orders, because code may create a category before or after its configuration is
    /// applied. Either way the id stays the same, the configured levels hold and the category ends
    /// with one logger, not two.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Configured_levels_win_over_code_defaults(bool defaultFirst)
    {
        string name = UniqueName();
        var configured = new ConsoleLogConfig(name, true, LogLevel.All, placeHolder: false, userSpecifiedLogLevel: false);
        int Configure() => Log.CreateOrGetCategoryWithLogger<ConsoleLogger>(configured);
        int Default() => ConsoleLog.CreateCategory(name);

        int id = defaultFirst ? Default() : Configure();
        Assert.Equal(id, defaultFirst ? Configure() : Default());

        Assert.True(Log.CanLog(LogLevel.Verbose, id));
        Assert.Single(Log.LoggersOf(id));
    }

    [Fact]
    public void Loggers_of_a_category_hear_enabled_levels_only()
    {
        var config = new ConsoleLogConfig(UniqueName(), true, LogLevel.NoVerbose, true, false);
        int id = Log.CreateOrGetCategoryWithLogger<Recorder>(config);
        var recorder = (Recorder)Log.LoggersOf(id)[0];

        Log.Verbose(id, "quiet");
        // Without arguments the text must pass through untouched, so its braces survive. The
        // Verbose line before it is filtered out by NoVerbose.
        Log.Info(id, "plain {0}");
        Log.Warning(id, "{0} of {1}", 1, "two");

        Assert.Equal(["Info plain {0}", "Warning 1 of two"], recorder.Lines);
    }

    [Theory]
    [InlineData(true, @"^\[NAME\]<\d\d:\d\d:\d\d\.\d{3}> it's \{0\}$")]
    [InlineData(false, @"^\[NAME\] it's \{0\}$")]
    public void Console_line_names_category_and_time(bool timestamp, string expected)
    {
        string name = UniqueName();
        int id = Log.CreateOrGetCategoryWithLogger<ConsoleLogger>(
            new ConsoleLogConfig(name, timestamp, LogLevel.All, false, false));
        Assert.Matches(expected.Replace("NAME", name), Written(() => Log.Info(id, "it's {0}")));
    }

    [Fact]
    public void Colour_tags_wrap_the_line_when_asked_for()
    {
        // Each channel is scaled to 255 and cut to a whole number: 1 gives FF, 0.4 gives 102 or
        // 66, 0.5 gives 127.5 and so 7F, and 0 gives 00.
        var config = new ConsoleLogConfig(UniqueName(), false, LogLevel.All, new Vector4(1, 0.4f, 0.5f, 0), false, false);
        int id = Log.CreateOrGetCategoryWithLogger<ConsoleLogger>(config);
        ConsoleLogger.ShouldColourize = true;
        try
        {
            Assert.Equal($"<color=#FF667F00>[{config.CategoryName}] 7</color>", Written(() => Log.Info(id, "{0}", 7)));
        }
        finally
        {
            ConsoleLogger.ShouldColourize = false;
        }
    }

    private static string Written(Action log)
    {
        TextWriter console = Console.Out;
        using var output = new StringWriter();
        // Console.Out belongs to the whole process, so the finally block must put the old writer
        // back even when the action throws.
        Console.SetOut(output);
        try
        {
            log();
        }
        finally
        {
            Console.SetOut(console);
        }

        return output.ToString().TrimEnd();
    }

    private static string UniqueName() => "Log" + Guid.NewGuid().ToString("N");

    private sealed class Recorder : TLogger<ConsoleLogConfig>
    {
        public List<string> Lines { get; } = [];

        public override void Log(LogLevel level, object? context, string message, params ReadOnlySpan<object?> args) =>
            Lines.Add($"{level} {(args.IsEmpty ? message : string.Format(message, args))}");
    }
}
