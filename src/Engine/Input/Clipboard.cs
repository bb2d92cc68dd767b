namespace BrakmorTolvin.Engine;

/// <summary>The text that was last copied, by this program or, when there is a window, by any other.</summary>
public static class Clipboard
{
    private static string s_text = "";

    /// <summary>The system's clipboard, set by the program.</summary>
    public static (Func<string> Read, Action<string> Write)? System { get; set; }

    public static string Text
    {
        get => System is { } system ? system.Read() : s_text;
        set
        {
            s_text = value;
            System?.Write(value);
        }
    }
}
