/*
 * Sorts the values of each event into metrics and text attributes and hands the result to the
 * cloud manager, which also gets the pauses, resumes and the stop. Initialise must run first
 * unless a manager was set, because without one events are dropped silently.
 */
using System.Globalization;

namespace BrakmorTolvin.Telemetry;

/// <summary>
/// Turns events into what cloud services take: numbers, and texts of limited length. In this game the cloud is a local file.
/// </summary>
public sealed class AmazonAnalyticsProvider : AnalyticsProvider
{
    /// <summary>A longer text goes in pieces.</summary>
    private const int MostCharacters = 255;

    /// <summary>A file in the data folder unless something else is set before the start.</summary>
    public ICloudAnalytics? Manager { get; set; }

    public override void Initialise() => Manager ??= new EventFile(DataFolder.Path);

    public override void ResumeSession() => Manager?.Resume();

    public override void PauseSession() => Manager?.Pause();

    public override void Send(AnalyticEvent analyticEvent)
    {
        var cloudEvent = new CloudEvent(analyticEvent.Name);
        foreach ((string name, IConvertible value) in analyticEvent.Attributes)
        {
            // NaN and infinity are no usable metrics and go as text instead.
            if (IsNumber(value) && value.ToDouble(CultureInfo.InvariantCulture) is var number && double.IsFinite(number))
            {
                cloudEvent.Metrics[name] = number;
            }
            else
            {
                AddEventString(cloudEvent, name, value.ToString(CultureInfo.InvariantCulture));
            }
        }

        Manager?.Record(cloudEvent);
    }

    public override void MonetisationEvent(Sale sale)
    {
        var cloudEvent = new CloudEvent("monetisation");
        AddEventString(cloudEvent, "product", sale.ProductId);
        AddEventString(cloudEvent, "formatted_price", sale.LocalisedPrice);
        AddEventString(cloudEvent, "currency", sale.CurrencyCode);
        cloudEvent.Metrics["price"] = sale.Price;
        cloudEvent.Metrics["quantity"] = sale.Quantity;
        Manager?.Record(cloudEvent);
    }

    public override void Shutdown() => Manager?.Stop();

    /// <summary>
    /// The range leaves out booleans, bytes and decimals, which go as text. An enum reports the
    /// type code of its underlying number, so it needs its own check to go as text.
    /// </summary>
    private static bool IsNumber(IConvertible value) =>
        value.GetTypeCode() is >= TypeCode.Int16 and <= TypeCode.Double && value is not Enum;

    private static void AddEventString(CloudEvent cloudEvent, string name, string value)
    {
        if (value.Length <= MostCharacters)
        {
            cloudEvent.Attributes[name] = value.Length > 0 ? value : " ";
            return;
        }

        // Pieces are numbered from 0: 600 characters under "a" become "a0" and "a1" with 255 each
        // and "a2" with 90, and no plain "a" is written.
        int index = 0;
        foreach (char[] piece in value.Chunk(MostCharacters))
        {
            cloudEvent.Attributes[name + index++.ToString(CultureInfo.InvariantCulture)] = new string(piece);
        }
    }
}
