using System.Globalization;

namespace BrakmorTolvin.Talvex;

/// <summary>An answer in JSON. Its error object has the code under "error".</summary>
public class JsonResponse<T> : AResponse<T> where T : struct, Enum
{
    private ValueMap? m_responseData;

    public override object? ResponseData => m_responseData;

    public override string MimeType => "application/json";

    public override void Complete()
    {
        if (!IsComplete && m_responseData is { Count: > 0 })
        {
            MessageDispatcher.Instance.OnMessageReceived(m_responseData);
        }

        IsComplete = true;
    }

    protected sealed override ResponseStatus<T>? ParseResponse(byte[] data)
    {
        try
        {
            m_responseData = JSON.Deserialise(data) as ValueMap;
        }
        catch (FormatException)
        {
            m_responseData = null;
        }

        return ReadError(m_responseData);
    }

    protected virtual ResponseStatus<T>? ReadError(ValueMap? data)
    {
        if (data is null || !data.TryGetValue("error", out object? value))
        {
            return null;
        }

        var error = value as ValueMap;
        return new(error?.GetValueOrDefault("message") as string, ResponseErrorType.ResponseError,
            ReadCode(error?.GetValueOrDefault("error")) ?? 0);
    }

    /// <summary>None for anything that is no number of 32 bits.</summary>
    protected static int? ReadCode(object? value)
    {
        double number = value switch
        {
            long whole => whole,
            double real => Math.Round(real),
            string text when double.TryParse(text, CultureInfo.InvariantCulture, out double parsed) => Math.Round(parsed),
            _ => double.NaN,
        };
        return number is >= int.MinValue and <= int.MaxValue ? (int)number : null;
    }
}
