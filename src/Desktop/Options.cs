/*
 * Turns the command line into an immutable record. Parse walks through the arguments from left to
 * right and replaces its record with a changed copy for each one it understands, so the last of
 * several equal options wins. Anything it can't use ends in an ArgumentException, whose message
 * the program prints together with Help.
 */
namespace BrakmorTolvin.Desktop;

/// <summary>What the command line asks for.</summary>
internal sealed record Options
{
    public const string Help = """
        Brakmor Tolvin

          --data-dir DIR      keep the game's data in DIR
          --screenshot FILE   save a picture of the window to FILE (PNG) and end
          --after SECONDS     when to take it; 3 if not given
          --help              show this text
        """;

    public string? DataFolder { get; private init; }

    public string? Screenshot { get; private init; }

    /// <summary>
    /// Help names this default as well, so the two have to change together.
    /// </summary>
    public double ScreenshotAfter { get; private init; } = 3;

    /// <summary>What the system adds when it opens the game by a link.</summary>
    public string? Link { get; private init; }

    public bool ShowsHelp { get; private init; }

    /// <exception cref="ArgumentException">The message names the argument at fault.</exception>
    public static Options Parse(ReadOnlySpan<string> arguments)
    {
        var options = new Options();
        for (int index = 0; index < arguments.Length; index++)
        {
            string name = arguments[index];
            if (name is "--help" or "-h")
            {
                // Help wins at once: what follows isn't checked, though a mistake before it has
                // already thrown.
                return options with { ShowsHelp = true };
            }

            if (name.Contains("://"))
            {
                options = options with { Link = name };
                continue;
            }

            // The next argument is taken as the value whatever it looks like, and the loop skips
            // it. After "--data-dir", even "--help" is a folder's name.
            string? value = index + 1 < arguments.Length ? arguments[++index] : null;
            // The order of the arms matters: missing values are sorted out first, and "--after -1"
            // fails the condition and falls to the arm that reports a bad number.
            options = (name, value) switch
            {
                ("--data-dir" or "--screenshot" or "--after", null or "") => throw new ArgumentException($"{name} needs a value."),
                ("--data-dir", _) => options with { DataFolder = value },
                ("--screenshot", _) => options with { Screenshot = value },
                ("--after", _) when double.TryParse(value, out double seconds) && seconds >= 0 =>
                    options with { ScreenshotAfter = seconds },
                ("--after", _) => throw new ArgumentException($"\"{value}\" is not a number of seconds."),
                _ => throw new ArgumentException($"Unknown option \"{name}\"."),
            };
        }

        return options;
    }
}
