namespace BrakmorTolvin.Talvex;

/// <summary>What kind of failure an answer tells of.</summary>
public enum ResponseErrorType
{
    NoError = 0,

    /// <summary>The backend refused.</summary>
    ResponseError = 1,

    NetworkError = 2,

    /// <summary>No answer in time, or none at all.</summary>
    Timeout = 3,
}

/// <summary>How a request went.</summary>
public sealed class ResponseStatus<T>(string? description, ResponseErrorType errorType, T errorCode) where T : struct, Enum
{
    public ResponseStatus(string? description, ResponseErrorType errorType, int errorCode)
        : this(description, errorType, (T)Enum.ToObject(typeof(T), errorCode)) { }

    /// <summary>0 when no answer came.</summary>
    public long HttpStatusCode { get; set; }

    public T ResponseErrorCode { get; } = errorCode;

    public ResponseErrorType ErrorType { get; } = errorType;

    public string? Description { get; } = description;

    public override string ToString() =>
        $"[RequestStatus: HttpStatusCode={HttpStatusCode}, ErrorType={ErrorType}, ResponseErrorCode={ResponseErrorCode}, "
        + $"Description={Description}";
}
