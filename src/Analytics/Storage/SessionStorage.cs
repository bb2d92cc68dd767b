using System.Text.Json;
using System.Text.Json.Serialization;

namespace BrakmorTolvin.Telemetry;

/// <summary>The session as it is kept between two starts. The names and their order are those of the stored text.</summary>
internal sealed class SessionStorage
{
    public const string Key = "analytics_session";

    public DateTimeSerializable StartTime { get; init; }

    public DateTimeSerializable StopTime { get; init; }

    public DateTimeSerializable PreStartTime { get; init; }

    public DateTimeSerializable LastActiveDay { get; init; }

    public DateTimeSerializable CohortDate { get; init; }

    public string? SessionId { get; init; }

    public long SessionPlayDuration { get; init; }

    public int TotalSession { get; init; }

    public int ActiveDays { get; init; }

    public long LifetimePlayDuration { get; init; }

    /// <summary>None when the text holds no session, or can't be read.</summary>
    public static SessionStorage? Parse(string? text)
    {
        try
        {
            return string.IsNullOrEmpty(text) || JsonSerializer.Deserialize<SessionStorage>(text) is not { SessionId.Length: > 0 } stored
                ? null : stored;
        }
        catch (JsonException)
        {
            Log.Warning(LogID.ANALYTICS, "The stored session can't be read, and a new one begins.");
            return null;
        }
    }

    public override string ToString() => JsonSerializer.Serialize(this);
}

/// <summary>A date as a Windows file time: steps of 100 ns since 1601. -1 stands for none.</summary>
internal readonly struct DateTimeSerializable
{
    private static readonly long s_end = DateTime.MaxValue.ToFileTimeUtc();

    public DateTimeSerializable(DateTime? date) => Value = date?.ToFileTimeUtc() ?? -1;

    [JsonConstructor]
    public DateTimeSerializable(long value) => Value = value;

    [JsonPropertyName("value")]
    public long Value { get; }

    [JsonIgnore]
    public DateTime? Date => Value > 0 && Value <= s_end ? DateTime.FromFileTimeUtc(Value) : null;
}
