namespace BrakmorTolvin.Talvex;

/// <summary>Reads a finished exchange into a status and data.</summary>
public abstract class AResponse<T> : IResponse<T> where T : struct, Enum
{
    public virtual bool IsSuccessful => IsComplete && Status is null or { ErrorType: ResponseErrorType.NoError };

    public ResponseStatus<T>? Status { get; private set; }

    public bool IsComplete { get; protected set; }

    public abstract object? ResponseData { get; }

    public abstract string MimeType { get; }

    /// <summary>The code of an HTTP error that the backend doesn't explain.</summary>
    protected virtual T UnhandledError => default;

    public void HandleResponse(WebRequest webRequest, bool isTimedOut, double runTime)
    {
        IsComplete = false;
        Status = isTimedOut ? new("SERVER_TIME_OUT", ResponseErrorType.Timeout, 0)
            : webRequest.IsBroken ? new(webRequest.Error, ResponseErrorType.NetworkError, 0)
            : ParseResponse(webRequest.Data ?? [])
                ?? (webRequest.Outcome == WebRequest.Result.Success
                    ? new("", ResponseErrorType.NoError, 0)
                    : new(webRequest.Error, ResponseErrorType.ResponseError, UnhandledError));
        Status.HttpStatusCode = webRequest.StatusCode;
        LogRequest(webRequest, Status.HttpStatusCode, runTime);
    }

    public void Abort()
    {
        Status = null;
        IsComplete = false;
    }

    public abstract void Complete();

    /// <summary>Keeps the data, and gives a status when it tells of an error.</summary>
    protected abstract ResponseStatus<T>? ParseResponse(byte[] data);

    /// <summary>The body has no place in a log: it may hold tokens and sessions.</summary>
    private static void LogRequest(WebRequest request, long status, double runTime)
    {
        if (Log.CanLog(LogLevel.Info, LogID.SERVER_API))
        {
            Log.Info(LogID.SERVER_API, "[Request] {0} {1} Status: {2} - Time: {3}", request.Method, request.URL, status, runTime);
        }

        if (request.IsBroken)
        {
            Log.Error(LogID.SERVER_API, "[Request][Error] {0} {1} Status: {2} - Time: {3} Error: {4}",
                request.Method, request.URL, status, runTime, request.Error);
        }
    }
}

/// <summary>An answer of a kind that nobody reads: its bytes.</summary>
public sealed class DefaultResponse<T> : AResponse<T> where T : struct, Enum
{
    private byte[]? m_responseData;

    public override object? ResponseData => m_responseData;

    public override string MimeType => "application/octet-stream";

    public override void Complete() => IsComplete = true;

    protected override ResponseStatus<T>? ParseResponse(byte[] data)
    {
        m_responseData = data.Length > 0 ? data : null;
        return null;
    }
}
