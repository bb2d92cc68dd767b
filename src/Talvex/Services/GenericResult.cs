namespace BrakmorTolvin.Talvex;

/// <summary>How a call went that has no data of its own.</summary>
public class GenericResult
{
    public GenericResult() { }

    public GenericResult(IResponse<Error>? response)
    {
        IsSuccessful = response is { IsSuccessful: true };
        ErrorStatus = response?.Status;
    }

    public bool IsSuccessful { get; set; }

    public ResponseStatus<Error>? ErrorStatus { get; }

    /// <summary>One code for everything, a missing network and a late answer included.</summary>
    public Error ErrorCode => ErrorStatus switch
    {
        null => Error.None,
        { ErrorType: ResponseErrorType.NetworkError } => Error.Unknown,
        { ErrorType: ResponseErrorType.Timeout } => Error.TalvexTimeOut,
        _ => ErrorStatus.ResponseErrorCode,
    };

    public string? ErrorMessage => ErrorStatus?.Description;

    public override string ToString() => $"[Corvane.Talvex.Services.GenericResult: IsSuccessful={IsSuccessful}"
        + (ErrorStatus is null ? "" : $", ErrorCode={ErrorStatus.ResponseErrorCode}, ErrorMessage={ErrorMessage}");
}
