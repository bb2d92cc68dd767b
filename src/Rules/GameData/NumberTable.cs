namespace BrakmorTolvin.Rules;

/// <summary>
/// Reads a table of the game data that holds a named number in each row. Whoever needs the numbers says what becomes of each; other
/// names are passed over, and so are rows without a name or a value.
/// <code>
/// var table = new NumberTable("Key");
/// table.Whole("MaximumGold", value => MaximumGold = value);
/// table.Read(rows);
/// </code>
/// </summary>
/// <param name="nameColumn">The column with the names; the numbers stand in "Value".</param>
public sealed class NumberTable(string nameColumn)
{
    private const string ValueColumn = "Value";

    private readonly Dictionary<string, Func<ValueMap, Action>> m_readers = [];

    /// <summary>A whole number; what is none reads 0.</summary>
    public void Whole(string name, Action<int> set, int least = 0) =>
        Add(name, static row => row.GetInt(ValueColumn), value => set(Math.Max(value, least)));

    /// <summary>A number from 0 on; what is none reads 0.</summary>
    public void Number(string name, Action<float> set) => Add(name, static row => (float)Math.Max(row.GetDouble(ValueColumn), 0), set);

    /// <summary>A yes or no, also as 1 or 0; what is neither reads yes.</summary>
    public void Flag(string name, Action<bool> set) => Add(name, static row => row.GetBool(ValueColumn, true), set);

    /// <summary>A number that the game can't do without. A bad one spoils the whole table.</summary>
    public void Amount(string name, Action<double> set) => Add(name, static row => row.GetAmount(ValueColumn), set);

    /// <exception cref="FormatException">An amount is bad. Nothing was set.</exception>
    public void Read(GameTable rows)
    {
        List<Action> changes = [];
        foreach (ValueMap row in rows)
        {
            if (row.ContainsKey(ValueColumn) && m_readers.TryGetValue(row.GetText(nameColumn), out Func<ValueMap, Action>? reader))
            {
                changes.Add(reader(row));
            }
        }

        changes.ForEach(static change => change());
    }

    private void Add<T>(string name, Func<ValueMap, T> read, Action<T> set) => m_readers.Add(name, row =>
    {
        T value = read(row);
        return () => set(value);
    });
}
