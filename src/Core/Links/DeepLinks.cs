namespace BrakmorTolvin.Core;

/// <summary>The addresses with which the system opens the game: the one it was started with, and those that come while it runs.</summary>
public static class DeepLinks
{
    public static event Action<string>? Activated;

    /// <summary>Empty when the game was started without one.</summary>
    public static string AbsoluteURL { get; private set; } = "";

    /// <summary>The program calls it on the main thread for every address that it is given.</summary>
    public static void Activate(string url)
    {
        AbsoluteURL = url;
        Activated?.Invoke(url);
    }
}
