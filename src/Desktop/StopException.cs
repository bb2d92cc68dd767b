namespace BrakmorTolvin.Desktop;

/// <summary>The game can't start or go on, for a reason that the player is told.</summary>
/// <param name="message">The reason in a plain sentence, for the terminal.</param>
/// <param name="text">The id of the text that tells it in the player's language.</param>
/// <param name="path">The file or folder that the message is about, if any.</param>
internal sealed class StopException(string message, string text, string path = "") : Exception(message)
{
    public string Text { get; } = text;

    public string Path { get; } = path;
}
