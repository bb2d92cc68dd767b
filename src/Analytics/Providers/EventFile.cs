using System.Globalization;

namespace BrakmorTolvin.Telemetry;

/// <summary>
/// Keeps events on this machine, one JSON object a line. A full file becomes the old one and the old one goes, so the two never hold more
/// than twice the limit.
/// </summary>
public sealed class EventFile(string folder) : ICloudAnalytics
{
    public const int MostBytes = 256 << 10;

    private static readonly TimeSpan s_patience = TimeSpan.FromSeconds(1);

    private readonly string m_file = Path.Combine(folder, "events.jsonl");
    private readonly string m_oldFile = Path.Combine(folder, "events.old.jsonl");
    private Task m_writing = Task.CompletedTask;

    public void Record(CloudEvent cloudEvent)
    {
        byte[] line = [.. JSON.SerialiseToUtf8(new Dictionary<string, object?>
        {
            ["time"] = Time.UtcNow.ToString("yyyy-MM-ddTHH:mm:ss.fffZ", CultureInfo.InvariantCulture),
            ["event"] = cloudEvent.Type,
            ["attributes"] = cloudEvent.Attributes,
            ["metrics"] = cloudEvent.Metrics,
        }), (byte)'\n'];

        // The disk may be slow, and no frame waits for it.
        m_writing = m_writing.ContinueWith(_ => Append(line), TaskScheduler.Default);
    }

    public void Stop() => m_writing.Wait(s_patience);

    private void Append(byte[] line)
    {
        try
        {
            var file = new FileInfo(m_file);
            if (file.Exists && file.Length + line.Length > MostBytes)
            {
                file.MoveTo(m_oldFile, overwrite: true);
            }

            if (line.Length <= MostBytes)
            {
                File.AppendAllBytes(m_file, line);
            }
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            // Nobody misses a lost event, and a full disk has been reported by those who matter.
        }
    }
}
