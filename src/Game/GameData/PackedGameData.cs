namespace BrakmorTolvin.Game;

/// <summary>The game data that comes with the program.</summary>
public static class PackedGameData
{
    private const string File = "game_data.json";

    /// <exception cref="FormatException">The file is missing or bad.</exception>
    public static GameTables Load()
    {
        string text = Resources.Load<string>(File) ?? throw new FormatException($"\"{File}\" is missing.");
        Resources.Unload<string>(File);
        return GameDataDocument.Parse(text);
    }
}
