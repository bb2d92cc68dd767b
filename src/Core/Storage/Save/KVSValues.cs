namespace BrakmorTolvin.Core;

/// <summary>Anything that a <see cref="KVSDictionary"/> or <see cref="KVSList"/> holds.</summary>
public interface IKVSValue;

/// <summary>Knows whether it changed since it was last saved.</summary>
public interface IKVSTrackModifications
{
    bool IsModified { get; set; }
}

/// <summary>A scalar of the library save store. Each type that it can keep has a class of its own.</summary>
public abstract class AKVSValueType<T> : IKVSValue
{
    public T Value { get; internal set; } = default!;

    /// <summary>Takes the value; false when it equals the one held, which then stays.</summary>
    public virtual bool Update(T value)
    {
        if (EqualityComparer<T>.Default.Equals(Value, value))
        {
            return false;
        }

        Value = value;
        return true;
    }
}

public sealed class KVSValueBool : AKVSValueType<bool>;

public sealed class KVSValueByte : AKVSValueType<byte>;

public sealed class KVSValueShort : AKVSValueType<short>;

public sealed class KVSValueUShort : AKVSValueType<ushort>;

public sealed class KVSValueInt : AKVSValueType<int>;

public sealed class KVSValueUInt : AKVSValueType<uint>;

public sealed class KVSValueLong : AKVSValueType<long>;

public sealed class KVSValueULong : AKVSValueType<ulong>;

public sealed class KVSValueFloat : AKVSValueType<float>;

public sealed class KVSValueDouble : AKVSValueType<double>;

public sealed class KVSValueDecimal : AKVSValueType<decimal>;

public sealed class KVSValueString : AKVSValueType<string?>;

/// <summary>Takes UTC alone: a local time would read as another instant on a machine that has travelled.</summary>
public sealed class KVSValueDateTime : AKVSValueType<DateTime>
{
    public override bool Update(DateTime value)
    {
        if (value.Kind == DateTimeKind.Utc)
        {
            return base.Update(value);
        }

        Log.Error(LogID.KVS, "KVS Requires you to use UTC format DateTimes!");
        return false;
    }
}
