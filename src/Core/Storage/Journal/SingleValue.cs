/*
 * Holds one checked value and journals a Set command whenever it is replaced, starting with the
 * constructor's own call to Set.
 */
namespace BrakmorTolvin.Core;

/// <summary>A journal store entry that holds one value.</summary>
public sealed class SingleValue : KeyValue
{
    private Value m_value;

    internal SingleValue(string key, KeyValueStorage? storage, Value value)
        : base(key, storage) => Set(value);

    public Value Get() => m_value;

    [System.Diagnostics.CodeAnalysis.MemberNotNull(nameof(m_value))]
    public void Set(Value value)
    {
        // Checked throws before the assignment, so a bad value leaves the old one.
        m_value = Checked(value);
        Journal(Command.Single.Set, value);
    }

    internal override Command ToCommand() => new(Command.Single.Set, Key, [m_value]);
}
