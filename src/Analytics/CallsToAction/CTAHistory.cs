/*
 * Keeps the counts of one offer in storage under the offer's name: the constructor reads them, and
 * Count changes them and writes them back at once. The count for this session is not stored and
 * begins at zero with each new object.
 */
using System.Text.Json;

namespace BrakmorTolvin.Telemetry;

/// <summary>How often one offer was made and taken, kept across starts.</summary>
public sealed class CTAHistory
{
    private readonly string m_name;
    private readonly IAnalyticsStorage m_storage;

    public CTAHistory(string name, IAnalyticsStorage storage)
    {
        (m_name, m_storage) = (name, storage);
        (ImpressionCount, ConversionCount) = Read(storage.GetString(name, null));
    }

    /// <summary>Since the program was started.</summary>
    public int NumberOfImpressionsThisSession { get; private set; }

    public int ImpressionCount { get; private set; }

    public int ConversionCount { get; private set; }

    public void Count(CountType type)
    {
        switch (type)
        {
            case CountType.Impression:
                NumberOfImpressionsThisSession++;
                ImpressionCount++;
                break;
            case CountType.Conversion:
                ConversionCount++;
                break;
            // Clicks, skips and missing fills change no count, so nothing is written for them.
            default:
                return;
        }

        m_storage.SetString(m_name, JsonSerializer.Serialize(new Counts(ImpressionCount, ConversionCount)));
        m_storage.Flush();
    }

    private static Counts Read(string? text)
    {
        try
        {
            return string.IsNullOrEmpty(text) ? default : JsonSerializer.Deserialize<Counts>(text);
        }
        catch (JsonException)
        {
            // Damaged text counts as none, and the offer begins again at 0 and 0.
            return default;
        }
    }

    private readonly record struct Counts(int ImpressionCount, int ConversionCount);
}
