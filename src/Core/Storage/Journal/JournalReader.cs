using System.Security.Cryptography;
using System.Text;
using static System.Buffers.Binary.BinaryPrimitives;

namespace BrakmorTolvin.Core;

/// <summary>
/// Reads the records of a journal file's bytes. Nothing in the bytes is trusted before the record's hash has proved
/// right; without a key, a record's markers and lengths must do.
/// </summary>
internal sealed class JournalReader(byte[] data, byte[]? key)
{
    // How many records in a row may be lost before those after them can't be placed any more.
    private const int MAX_GAP = 64;

    private int m_position;

    public JournalReadEndState EndState { get; private set; }

    /// <summary>Whether anything in the file was not a sound record that this version knows.</summary>
    public bool IsDamaged { get; private set; }

    /// <summary>Whether the only damage seems to be that the last record ends early: the power failed while it was written, say.</summary>
    public bool IsCut { get; private set; }

    /// <summary>The number that a record appended at <see cref="ValidLength"/> has to take.</summary>
    public int CommandNumber { get; private set; }

    /// <summary>The end of the last sound record.</summary>
    public int ValidLength { get; private set; }

    /// <summary>The records up to the first damaged one.</summary>
    public List<Command> ReadCommands()
    {
        if (!data.AsSpan().StartsWith(JournalFormat.Header))
        {
            IsDamaged = true;
            EndState = JournalReadEndState.WrongVersion;
            return [];
        }

        m_position = ValidLength = JournalFormat.HEADER_SIZE;
        return Read(stopAtDamage: true);
    }

    /// <summary>Every sound record, also those between and behind damage, whatever the header says.</summary>
    public List<Command> Salvage()
    {
        m_position = ValidLength = 0;
        return Read(stopAtDamage: false);
    }

    private List<Command> Read(bool stopAtDamage)
    {
        List<Command> commands = [];
        using IncrementalHash? hmac = key is null ? null : IncrementalHash.CreateHMAC(HashAlgorithmName.SHA1, key);
        while (true)
        {
            int start = data.AsSpan(m_position).IndexOf(JournalFormat.RECORD);
            if (start < 0)
            {
                m_position = data.Length;
                IsCut = !IsDamaged && ValidLength != data.Length;
                IsDamaged |= IsCut;
                EndState = JournalReadEndState.Success;
                return commands;
            }

            start += m_position;
            m_position = start + 1;
            if (!TrySkipValues(out int count))
            {
                if (!stopAtDamage)
                {
                    m_position = start + 1;
                }

                continue;
            }

            JournalReadEndState state = ReadSeal(start, hmac, stopAtDamage ? 0 : MAX_GAP);
            if (state == JournalReadEndState.Success)
            {
                IsDamaged |= start != ValidLength;
                ValidLength = m_position;
                CommandNumber++;
                if (Decode(start, count) is { } command)
                {
                    commands.Add(command);
                }
                else
                {
                    IsDamaged = true;
                }
            }
            else if (stopAtDamage)
            {
                IsCut = !IsDamaged && state == JournalReadEndState.Unknown;
                IsDamaged = true;
                EndState = state;
                return commands;
            }
            else
            {
                m_position = start + 1;
            }
        }
    }

    private bool TrySkipValues(out int count)
    {
        if (!TryReadLength(out count) || count < 2)
        {
            return false;
        }

        for (int i = 0; i < count; i++)
        {
            if (m_position >= data.Length || data[m_position] is not (JournalFormat.TEXT or JournalFormat.TYPED))
            {
                return false;
            }

            m_position++;
            if (!TryReadLength(out int length))
            {
                return false;
            }

            m_position += length;
        }

        return true;
    }

    /// <summary>A count or length of 7 bits a byte; false when more than the rest of the file is meant.</summary>
    private bool TryReadLength(out int length)
    {
        length = 0;
        for (int shift = 0; shift < 35 && m_position < data.Length; shift += 7)
        {
            byte next = data[m_position++];
            length |= (next & 0x7f) << shift;
            if (next < 0x80)
            {
                return length >= 0 && length <= data.Length - m_position;
            }
        }

        return false;
    }

    /// <summary>Checks what follows the values: salt, hash and end marker.</summary>
    private JournalReadEndState ReadSeal(int start, IncrementalHash? hmac, int maxGap)
    {
        const int SIZE = 1 + JournalFormat.SALT_SIZE + 1 + JournalFormat.HASH_SIZE + 1;
        Span<byte> seal = data.AsSpan(m_position);
        if (seal.Length > 0 && seal[0] != JournalFormat.SALT)
        {
            return JournalReadEndState.FailedAtMarker;
        }

        if (seal.Length < SIZE)
        {
            return JournalReadEndState.Unknown;
        }

        if (seal[1 + JournalFormat.SALT_SIZE] != JournalFormat.HASH)
        {
            return JournalReadEndState.FailedHashMarker;
        }

        if (seal[SIZE - 1] != JournalFormat.END)
        {
            return JournalReadEndState.FailedNewLineMarker;
        }

        Span<byte> hashed = data.AsSpan(start..(m_position + 1 + JournalFormat.SALT_SIZE));
        Span<byte> expected = seal.Slice(SIZE - 1 - JournalFormat.HASH_SIZE, JournalFormat.HASH_SIZE);
        if (hmac is not null && !TryPlace(hmac, hashed, expected, maxGap))
        {
            return JournalReadEndState.FailedInvalidHash;
        }

        m_position += SIZE;
        return JournalReadEndState.Success;
    }

    private bool TryPlace(IncrementalHash hmac, ReadOnlySpan<byte> hashed, ReadOnlySpan<byte> expected, int maxGap)
    {
        Span<byte> hash = stackalloc byte[JournalFormat.HASH_SIZE];
        for (int gap = 0; gap <= maxGap; gap++)
        {
            JournalFormat.Hash(hmac, hashed, CommandNumber + gap, hash);
            if (hash.SequenceEqual(expected))
            {
                CommandNumber += gap;
                return true;
            }
        }

        return false;
    }

    /// <summary>The command of a checked record; null when it holds a value that this version doesn't know.</summary>
    private Command? Decode(int start, int count)
    {
        int end = m_position;
        m_position = start + 1;
        TryReadLength(out _);
        var values = new Value[count];
        for (int i = 0; i < count; i++)
        {
            bool isText = data[m_position++] == JournalFormat.TEXT;
            TryReadLength(out int length);
            Span<byte> bytes = data.AsSpan(m_position, length);
            m_position += length;
            if ((isText ? new Value(Encoding.UTF8.GetString(bytes)) : DeserializeValue(bytes)) is not { } value)
            {
                m_position = end;
                return null;
            }

            values[i] = value;
        }

        m_position = end;
        return new Command(values[0].ToString(null), values[1].ToString(null), values[2..]);
    }

    private static Value? DeserializeValue(ReadOnlySpan<byte> bytes)
    {
        if (bytes.IsEmpty)
        {
            return null;
        }

        ReadOnlySpan<byte> datum = bytes[1..];
        try
        {
            return (TypeCode)bytes[0] switch
            {
                TypeCode.Boolean => datum[0] != 0,
                TypeCode.Char => (char)ReadUInt16LittleEndian(datum),
                TypeCode.SByte => (sbyte)datum[0],
                TypeCode.Int16 => ReadInt16LittleEndian(datum),
                TypeCode.UInt16 => ReadUInt16LittleEndian(datum),
                TypeCode.Int32 => ReadInt32LittleEndian(datum),
                TypeCode.UInt32 => ReadUInt32LittleEndian(datum),
                TypeCode.Int64 => ReadInt64LittleEndian(datum),
                TypeCode.UInt64 => ReadUInt64LittleEndian(datum),
                TypeCode.Single => ReadSingleLittleEndian(datum),
                TypeCode.Double => ReadDoubleLittleEndian(datum),
                TypeCode.Decimal => new decimal(
                [
                    ReadInt32LittleEndian(datum),
                    ReadInt32LittleEndian(datum[4..]),
                    ReadInt32LittleEndian(datum[8..]),
                    ReadInt32LittleEndian(datum[12..]),
                ]),
                TypeCode.DateTime => DateTime.FromBinary(ReadInt64LittleEndian(datum)),
                _ => (Value?)null,
            };
        }
        catch (Exception e) when (e is ArgumentException or IndexOutOfRangeException)
        {
            return null;
        }
    }
}
