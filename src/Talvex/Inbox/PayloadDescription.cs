/*
 * Carries the description of a download between a backend answer and typed fields, and back into a
 * map with the same seven keys.
 */
namespace BrakmorTolvin.Talvex;

/// <summary>Where a download lies and how it is checked.</summary>
public sealed class PayloadDescription
{
    public required string GUID { get; init; }

    public required string Alias { get; init; }

    public required string URL { get; init; }

    public required string Hash { get; init; }

    public required int ID { get; init; }

    public required int Version { get; init; }

    public required uint CRC { get; init; }

    /// <summary>None when one of the seven fields is missing.</summary>
    public static PayloadDescription? CreateFromDataTree(ValueMap? tree)
    {
        // Serialising the whole tree costs time, so it is done only when the line will be logged.
        if (Log.CanLog(LogLevel.Verbose, LogID.TALVEX))
        {
            Log.Verbose(LogID.TALVEX, "{0}", JSON.Serialise(tree));
        }

        // The chain stops at the first field that can't be read, so no half-filled description
        // ever comes out.
        return Helpers.TryGetTypedValue(tree, "guid", out string? guid)
            && Helpers.TryGetTypedValue(tree, "id", out int id)
            && Helpers.TryGetTypedValue(tree, "url", out string? url)
            && Helpers.TryGetTypedValue(tree, "hash", out string? hash)
            && Helpers.TryGetTypedValue(tree, "alias", out string? alias)
            && Helpers.TryGetTypedValue(tree, "crc", out long crc)
            && Helpers.TryGetTypedValue(tree, "version", out int version)
                ? new PayloadDescription
                {
                    GUID = guid,
                    ID = id,
                    URL = url,
                    Hash = hash,
                    Alias = alias,
                    CRC = unchecked((uint)crc),
                    Version = version,
                }
                : null;
    }

    public ValueMap ToDataTree() => new()
    {
        ["guid"] = GUID,
        ["id"] = ID,
        ["url"] = URL,
        ["hash"] = Hash,
        ["alias"] = Alias,
        ["crc"] = CRC,
        ["version"] = Version,
    };

    /// <summary>
    /// CRC and Version are left out of this text, so two descriptions that differ only there look
    /// the same in a log.
    /// </summary>
    public override string ToString() => $"[PayloadDescription: GUID={GUID}, Alias={Alias}, URL={URL}, Hash={Hash}, ID={ID}]";
}
