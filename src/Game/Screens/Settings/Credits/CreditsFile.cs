namespace BrakmorTolvin.Game;

/// <summary>Who and what the game was made with, as the file "Credits" of the assets tells.</summary>
public sealed class CreditsFile
{
    private const string m_textResource = "Credits";

    public List<CreditsEntry> Entries { get; } = [];

    public void Load()
    {
        Entries.Clear();
        var reader = new TSVFileReader(Resources.Load<string>(m_textResource) ?? "", true);
        for (int row = 0; row < reader.NumRows; row++)
        {
            if (CreditsEntry.Create(reader, row) is { } entry)
            {
                Entries.Add(entry);
            }
        }
    }
}
