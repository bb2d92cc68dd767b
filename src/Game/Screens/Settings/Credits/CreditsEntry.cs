namespace BrakmorTolvin.Game;

public enum EntryType
{
    Header,
    Entry,
    Space,

    /// <summary>Like an entry, but \n in its text begins a new line.</summary>
    Copyright,

    /// <summary>The text is followed by the game's version.</summary>
    Version,
    Invalid,
}

/// <summary>A line of the credits.</summary>
/// <param name="Text">What it says, or the key of a text.</param>
public sealed record CreditsEntry(string Text, EntryType Type)
{
    /// <summary>Reads a row of the table; one without a type is no entry.</summary>
    public static CreditsEntry? Create(TSVFileReader reader, int row) =>
        reader.GetRowColumnCount(row) > 1 && reader.GetString(row, 1) is { Length: > 0 } type
            ? new CreditsEntry(reader.GetString(row, 0), Enum.Parse<EntryType>(type))
            : null;
}
