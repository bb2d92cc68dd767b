/*
 * Wraps one datum together with a type code that is fixed at construction. Values come from the
 * constructors, the implicit operators or Create, and are read back in two ways. Is and ToType
 * demand the datum's own type, while the IConvertible methods and the operators built on them
 * convert between types. Conversions use the invariant culture unless a provider is given, so text
 * reads the same on every machine.
 */
using System.Globalization;

namespace BrakmorTolvin.Core;

/// <summary>One typed datum of the journal store: a primitive, a decimal, a date-time or a text.</summary>
public sealed class Value : IConvertible, IEquatable<Value>
{
    /// <summary>
    /// Stays the same even when Data is set to null, so a value can have a type but no datum.
    /// </summary>
    private readonly TypeCode m_typeCode;
    private object? m_value;

    /// <summary>
    /// No datum has the type code Empty, so the Data setter accepts nothing but null on such a
    /// value.
    /// </summary>
    public Value() => m_typeCode = TypeCode.Empty;

    public Value(bool value) : this(TypeCode.Boolean, value) { }

    public Value(char value) : this(TypeCode.Char, value) { }

    public Value(sbyte value) : this(TypeCode.SByte, value) { }

    public Value(short value) : this(TypeCode.Int16, value) { }

    public Value(ushort value) : this(TypeCode.UInt16, value) { }

    public Value(int value) : this(TypeCode.Int32, value) { }

    public Value(uint value) : this(TypeCode.UInt32, value) { }

    public Value(long value) : this(TypeCode.Int64, value) { }

    public Value(ulong value) : this(TypeCode.UInt64, value) { }

    public Value(float value) : this(TypeCode.Single, value) { }

    public Value(double value) : this(TypeCode.Double, value) { }

    public Value(decimal value) : this(TypeCode.Decimal, value) { }

    public Value(DateTime value) : this(TypeCode.DateTime, value) { }

    /// <summary>
    /// A null text has the type code String but no datum, and the store's entries reject it through
    /// Checked.
    /// </summary>
    public Value(string? value) : this(TypeCode.String, value) { }

    private Value(TypeCode typeCode, object? value) => (m_typeCode, m_value) = (typeCode, value);

    /// <summary>The datum. A new one must be of the same type.</summary>
    public object? Data
    {
        get => m_value;
        // Null passes for every type. Otherwise the type codes must match exactly: an Int32 value
        // refuses a long, even one that would fit.
        set => m_value = value is null || Type.GetTypeCode(value.GetType()) == m_typeCode
            ? value
            : throw new InvalidCastException($"A {m_typeCode} value can't hold a {value.GetType().Name}.");
    }

    public static implicit operator Value(bool value) => new(value);

    public static implicit operator Value(char value) => new(value);

    public static implicit operator Value(sbyte value) => new(value);

    public static implicit operator Value(short value) => new(value);

    public static implicit operator Value(ushort value) => new(value);

    public static implicit operator Value(int value) => new(value);

    public static implicit operator Value(uint value) => new(value);

    public static implicit operator Value(long value) => new(value);

    public static implicit operator Value(ulong value) => new(value);

    public static implicit operator Value(float value) => new(value);

    public static implicit operator Value(double value) => new(value);

    public static implicit operator Value(decimal value) => new(value);

    public static implicit operator Value(DateTime value) => new(value);

    public static implicit operator Value(string? value) => new(value);

    /// <summary>
    /// This and the conversions to numbers, char and DateTime below need a value that isn't null;
    /// only the one to string accepts null.
    /// </summary>
    public static implicit operator bool(Value value) => value.ToBoolean(null);

    public static implicit operator byte(Value value) => value.ToByte(null);

    public static implicit operator char(Value value) => value.ToChar(null);

    public static implicit operator sbyte(Value value) => value.ToSByte(null);

    public static implicit operator short(Value value) => value.ToInt16(null);

    public static implicit operator ushort(Value value) => value.ToUInt16(null);

    /// <summary>
    /// Convert rounds a fraction to the nearest whole number and a half to the even one: 2.5 gives
    /// 2 and 3.5 gives 4.
    /// </summary>
    public static implicit operator int(Value value) => value.ToInt32(null);

    public static implicit operator uint(Value value) => value.ToUInt32(null);

    public static implicit operator long(Value value) => value.ToInt64(null);

    public static implicit operator ulong(Value value) => value.ToUInt64(null);

    public static implicit operator float(Value value) => value.ToSingle(null);

    public static implicit operator double(Value value) => value.ToDouble(null);

    public static implicit operator decimal(Value value) => value.ToDecimal(null);

    public static implicit operator DateTime(Value value) => value.ToDateTime(null);

    /// <summary>
    /// Null stays null, and a text value gives its text, which may be null. Other types are
    /// formatted, so the double 1.5 gives "1.5" under any system culture.
    /// </summary>
    public static implicit operator string?(Value? value) =>
        value is null || value.m_typeCode == TypeCode.String ? value?.ToString() : value.ToString(null);

    /// <summary>
    /// Chooses by the datum's runtime type, so an int passed as object still becomes an Int32
    /// value. Null and types not listed, such as byte, match no arm and throw.
    /// </summary>
    public static Value Create<T>(T datum) => datum switch
    {
        bool v => new(v),
        char v => new(v),
        sbyte v => new(v),
        short v => new(v),
        ushort v => new(v),
        int v => new(v),
        uint v => new(v),
        long v => new(v),
        ulong v => new(v),
        float v => new(v),
        double v => new(v),
        decimal v => new(v),
        DateTime v => new(v),
        string v => new(v),
        _ => throw new ArgumentException($"A {datum?.GetType() ?? typeof(T)} can't be stored."),
    };

    /// <summary>
    /// JournalWriter stores this code as one byte ahead of the datum, for every type but text.
    /// </summary>
    public TypeCode GetTypeCode() => m_typeCode;

    /// <summary>
    /// Convert passes the call on to the datum. A null datum gives false here, and zero from the
    /// number conversions below.
    /// </summary>
    public bool ToBoolean(IFormatProvider? provider) => Convert.ToBoolean(m_value, Culture(provider));

    /// <summary>
    /// Out of range throws an OverflowException instead of wrapping: 300 doesn't become 44. The
    /// other whole-number conversions do the same.
    /// </summary>
    public byte ToByte(IFormatProvider? provider) => Convert.ToByte(m_value, Culture(provider));

    /// <summary>
    /// Text must be exactly one character long, or Convert throws a FormatException.
    /// </summary>
    public char ToChar(IFormatProvider? provider) => Convert.ToChar(m_value, Culture(provider));

    /// <summary>
    /// Only a date-time or text that parses as one converts; a number throws an
    /// InvalidCastException.
    /// </summary>
    public DateTime ToDateTime(IFormatProvider? provider) => Convert.ToDateTime(m_value, Culture(provider));

    public decimal ToDecimal(IFormatProvider? provider) => Convert.ToDecimal(m_value, Culture(provider));

    public double ToDouble(IFormatProvider? provider) => Convert.ToDouble(m_value, Culture(provider));

    public short ToInt16(IFormatProvider? provider) => Convert.ToInt16(m_value, Culture(provider));

    public int ToInt32(IFormatProvider? provider) => Convert.ToInt32(m_value, Culture(provider));

    public long ToInt64(IFormatProvider? provider) => Convert.ToInt64(m_value, Culture(provider));

    public sbyte ToSByte(IFormatProvider? provider) => Convert.ToSByte(m_value, Culture(provider));

    public float ToSingle(IFormatProvider? provider) => Convert.ToSingle(m_value, Culture(provider));

    /// <summary>
    /// Never returns null, unlike the ToString without parameters, which gives null for anything
    /// but text.
    /// </summary>
    public string ToString(IFormatProvider? provider) => Convert.ToString(m_value, Culture(provider)) ?? "";

    public ushort ToUInt16(IFormatProvider? provider) => Convert.ToUInt16(m_value, Culture(provider));

    public uint ToUInt32(IFormatProvider? provider) => Convert.ToUInt32(m_value, Culture(provider));

    public ulong ToUInt64(IFormatProvider? provider) => Convert.ToUInt64(m_value, Culture(provider));

    /// <summary>
    /// Doesn't convert: a type with another code gives null, where ToType&lt;T&gt; throws.
    /// </summary>
    object IConvertible.ToType(Type conversionType, IFormatProvider? provider) =>
        Type.GetTypeCode(conversionType) == m_typeCode ? m_value! : null!;

    /// <summary>The datum as a <typeparamref name="T"/>, which must be its own type.</summary>
    public T ToType<T>() => Is<T>()
        ? (T)m_value!
        : throw new InvalidCastException($"A {m_typeCode} value was asked for as {typeof(T).Name}.");

    /// <summary>
    /// Boxed data are equal only when their types match too, so the int 1 differs from the long 1.
    /// That also governs IndexOf, Contains and Remove in ListValue.
    /// </summary>
    public bool Equals(Value? other) => other is not null && Equals(m_value, other.m_value);

    /// <summary>
    /// A bare datum is compared with the one held, so a value of 5 equals a boxed int 5.
    /// </summary>
    public override bool Equals(object? obj) => obj is Value other ? Equals(other) : Equals(m_value, obj);

    /// <summary>
    /// Follows the datum as Equals does, so Data must not change while the value is a key in a hash
    /// table.
    /// </summary>
    public override int GetHashCode() => m_value?.GetHashCode() ?? 0;

    /// <summary>The datum when it is text, otherwise null.</summary>
    public override string? ToString() => m_value as string;

    /// <summary>
    /// An enum has the type code of its underlying type, so an Int32 value passes for an enum based
    /// on int. A nullable type such as int? has the code Object and never passes.
    /// </summary>
    internal bool Is<T>() => Type.GetTypeCode(typeof(T)) == m_typeCode;

    private static IFormatProvider Culture(IFormatProvider? provider) => provider ?? CultureInfo.InvariantCulture;
}
