/*
 * Builds each journal record in a memory buffer, then puts it at the end of the file with one
 * positioned write. Create starts a new journal and Append goes on behind a known length; both run
 * the constructor, which settles the header and the file's length before any record is written.
 * Length and CommandNumber say where the next record goes and which number is handed to its hash,
 * so they move only after a successful write. Calls to Write share one buffer and one hash object
 * and must not overlap.
 */
using System.Security.Cryptography;
using Microsoft.Win32.SafeHandles;

namespace BrakmorTolvin.Core;

/// <summary>Appends records to a journal file, each handed to the operating system in one write.</summary>
internal sealed class JournalWriter : IDisposable
{
    private readonly MemoryStream m_buffer = new(1024);
    private readonly BinaryWriter m_bufferWriter;
    private readonly IncrementalHash m_hmac;
    private readonly SafeFileHandle m_file;

    private JournalWriter(string path, byte[] key, FileMode mode, int commandNumber, long length)
    {
        m_bufferWriter = new BinaryWriter(m_buffer);
        m_hmac = IncrementalHash.CreateHMAC(HashAlgorithmName.SHA1, key);
        m_file = File.OpenHandle(path, mode, FileAccess.ReadWrite, FileShare.ReadWrite | FileShare.Delete);
        CommandNumber = commandNumber;
        Length = length;
        try
        {
            // Append with a length of zero gets a header too, so the first record always starts at
            // HEADER_SIZE and not at offset 0.
            if (Length == 0)
            {
                RandomAccess.Write(m_file, JournalFormat.Header, 0);
                Length = JournalFormat.HEADER_SIZE;
            }

            // Bytes left behind Length would show up again after a shorter new record. A file
            // shorter than Length is not lengthened here.
            if (RandomAccess.GetLength(m_file) > Length)
            {
                RandomAccess.SetLength(m_file, Length);
            }
        }
        catch
        {
            // The caller gets no object to dispose when a constructor throws, so the handle and
            // the hash are released here.
            Dispose();
            throw;
        }
    }

    /// <summary>The number of the next record, which is the count of records in the file.</summary>
    public int CommandNumber { get; private set; }

    /// <summary>
    /// The file offset of the next record. Writes are positioned by it, since the handle keeps no
    /// position of its own.
    /// </summary>
    public long Length { get; private set; }

    public static JournalWriter Create(string path, byte[] key) => new(path, key, FileMode.Create, 0, 0);

    /// <summary>
    /// Goes on behind the file's first <paramref name="length"/> bytes; what follows them is damage, and cut off.
    /// </summary>
    public static JournalWriter Append(string path, byte[] key, int commandNumber, long length) =>
        new(path, key, FileMode.OpenOrCreate, commandNumber, length);

    /// <summary>Appends one record. When it fails, the file is what it was and can be written on.</summary>
    public void Write(string name, string key, ReadOnlySpan<Value> arguments)
    {
        // Tested before the new record is added, so the last one accepted may end beyond
        // MAX_LENGTH.
        if (Length > JournalFormat.MAX_LENGTH)
        {
            throw new IOException("The journal is full.");
        }

        // Empties the buffer and moves its position back to 0, but keeps its memory for reuse. It
        // also drops what a failed call left behind.
        m_buffer.SetLength(0);
        m_bufferWriter.Write(JournalFormat.RECORD);
        // The name and the key count as items: a list insert with an index and a value gives 2 + 2
        // = 4.
        m_bufferWriter.Write7BitEncodedInt(arguments.Length + 2);
        WriteText(name);
        WriteText(key);
        foreach (Value argument in arguments)
        {
            WriteValue(argument);
        }

        m_bufferWriter.Write(JournalFormat.SALT);
        Span<byte> random = stackalloc byte[JournalFormat.SALT_SIZE];
        RandomNumberGenerator.Fill(random);
        m_bufferWriter.Write(random);

        Span<byte> hash = stackalloc byte[JournalFormat.HASH_SIZE];
        // Hashed at this point, Assembled runs from the record tag through the salt. Writing the
        // hash tag any earlier would change the bytes that are hashed.
        JournalFormat.Hash(m_hmac, Assembled, CommandNumber, hash);
        m_bufferWriter.Write(JournalFormat.HASH);
        m_bufferWriter.Write(hash);
        m_bufferWriter.Write(JournalFormat.END);

        try
        {
            RandomAccess.Write(m_file, Assembled, Length);
        }
        catch (Exception e) when (SafeFile.IsFileError(e))
        {
            // A failed write may have left part of the record, so the file is cut back to the last
            // whole one. Length and CommandNumber have not moved, and the next call reuses both.
            RandomAccess.SetLength(m_file, Length);
            throw;
        }

        Length += m_buffer.Length;
        CommandNumber++;
    }

    /// <summary>Waits until every record is on the storage device.</summary>
    public void Sync() => RandomAccess.FlushToDisk(m_file);

    /// <summary>
    /// Closes the file without forcing it to the device; a caller that needs that calls Sync first.
    /// </summary>
    public void Dispose()
    {
        m_file.Dispose();
        m_hmac.Dispose();
    }

    /// <summary>
    /// Take this anew after each write to the buffer: growth replaces the array, and an older span
    /// keeps its old end.
    /// </summary>
    private ReadOnlySpan<byte> Assembled => m_buffer.GetBuffer().AsSpan(0, (int)m_buffer.Length);

    private void WriteText(string text)
    {
        m_bufferWriter.Write(JournalFormat.TEXT);
        // BinaryWriter puts the UTF-8 byte count before the text, so "ab" becomes a 2 and two
        // bytes.
        m_bufferWriter.Write(text);
    }

    private void WriteValue(Value value)
    {
        switch (value.Data)
        {
            case string v:
                WriteText(v);
                break;
            case bool v:
                WriteType(value, sizeof(bool));
                m_bufferWriter.Write(v);
                break;
            case char v:
                WriteType(value, sizeof(char));
                // Written as a number to fill exactly two bytes; BinaryWriter would encode a char
                // as UTF-8, whose size varies.
                m_bufferWriter.Write((ushort)v);
                break;
            case sbyte v:
                WriteType(value, sizeof(sbyte));
                m_bufferWriter.Write(v);
                break;
            case short v:
                WriteType(value, sizeof(short));
                m_bufferWriter.Write(v);
                break;
            case ushort v:
                WriteType(value, sizeof(ushort));
                m_bufferWriter.Write(v);
                break;
            case int v:
                WriteType(value, sizeof(int));
                m_bufferWriter.Write(v);
                break;
            case uint v:
                WriteType(value, sizeof(uint));
                m_bufferWriter.Write(v);
                break;
            case long v:
                WriteType(value, sizeof(long));
                m_bufferWriter.Write(v);
                break;
            case ulong v:
                WriteType(value, sizeof(ulong));
                m_bufferWriter.Write(v);
                break;
            case float v:
                WriteType(value, sizeof(float));
                m_bufferWriter.Write(v);
                break;
            case double v:
                WriteType(value, sizeof(double));
                m_bufferWriter.Write(v);
                break;
            case decimal v:
                WriteType(value, sizeof(decimal));
                m_bufferWriter.Write(v);
                break;
            case DateTime v:
                WriteType(value, sizeof(long));
                // ToBinary keeps the date's kind along with its ticks in eight bytes.
                m_bufferWriter.Write(v.ToBinary());
                break;
            // A null datum ends here. The throw comes before the file is touched, so the journal
            // stays as it was.
            default:
                throw new ArgumentException("A value without a datum can't be journalled.");
        }
    }

    private void WriteType(Value value, int size)
    {
        m_bufferWriter.Write(JournalFormat.TYPED);
        // The size includes the type code byte that follows: an int gives 4 + 1 = 5. The caller
        // must then write exactly size bytes.
        m_bufferWriter.Write7BitEncodedInt(size + 1);
        m_bufferWriter.Write((byte)value.GetTypeCode());
    }
}
