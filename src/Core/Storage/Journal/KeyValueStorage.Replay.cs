/*
 * Rebuilds the store's entries from the commands read from the journal. The store's constructor
 * passes them to TryReplay one by one in file order, which matters because list positions and
 * removals depend on what came before. Whole-entry commands are applied to the collection
 * directly, while the others go to the list or dictionary already under the key. All of this
 * happens before the constructor calls Open on the journal.
 */
namespace BrakmorTolvin.Core;

public sealed partial class KeyValueStorage
{
    /// <summary>Applies a change read from the journal. One that can't be applied costs only itself.</summary>
    private bool TryReplay(Command command)
    {
        try
        {
            Replay(command);
            return true;
        }
        catch (Exception e)
        {
            // The command's exception stops here, so the constructor's loop goes on with the next
            // one.
            Log.Warning(
                DebugJournal.JournalCategory,
                "Skipped {0} of {1} in the journal: {2}",
                command.Name,
                command.Key,
                e.Message);
            return false;
        }
    }

    private void Replay(Command command)
    {
        (string? name, string? key, Value[]? arguments) = command;
        switch (name)
        {
            // A marker of the journal and not an entry. This case must stand before the plain Set,
            // or the marker would be stored under its key.
            case Command.Single.Set when key == Journal.JournalFinishedCompaction:
                break;
            case Command.Single.Set:
                // The new entry also calls AddCommand, and Set calls CompactWhenLong, so both
                // reach the journal while it is still loading.
                Set(new SingleValue(key, this, arguments[0]));
                break;
            case Command.List.BulkSet:
                Set(new ListValue(key, this, arguments));
                break;
            case Command.Dictionary.BulkSet:
                Set(new DictionaryValue(key, this, ToPairs(arguments)));
                break;
            case Command.Generic.Remove:
                // Goes to the collection itself, as RemoveKey would add another remove command.
                m_collection.Remove(key);
                break;
            case Command.Generic.Clear:
                m_collection.Clear();
                break;
            default:
                // A key that is absent or holds a single value matches neither case: the command
                // changes nothing, and TryReplay still returns true.
                switch (m_collection.GetValueOrDefault(key))
                {
                    case ListValue list:
                        Replay(list, name, arguments);
                        break;
                    case DictionaryValue dictionary:
                        Replay(dictionary, name, arguments);
                        break;
                }

                break;
        }
    }

    private static void Replay(ListValue list, string name, Value[] arguments)
    {
        switch (name)
        {
            case Command.List.Add:
                list.Add(arguments[0]);
                break;
            case Command.List.Insert:
                // The index was journalled as an Int32 value and turns back into an int through
                // Value's implicit operator.
                list.Insert(arguments[0], arguments[1]);
                break;
            case Command.List.Remove:
                list.Remove(arguments[0]);
                break;
            case Command.List.RemoveAt:
                list.RemoveAt(arguments[0]);
                break;
            case Command.List.Clear:
                list.Clear();
                break;
        }
    }

    private static void Replay(DictionaryValue dictionary, string name, Value[] arguments)
    {
        switch (name)
        {
            case Command.Dictionary.Add:
                // ToString(null) gives text for any datum, such as "5" for the number 5, where the
                // plain ToString() would give null.
                dictionary[arguments[0].ToString(null)] = arguments[1];
                break;
            case Command.Dictionary.Remove:
                dictionary.Remove(arguments[0].ToString(null));
                break;
            case Command.Dictionary.Clear:
                dictionary.Clear();
                break;
        }
    }
}
