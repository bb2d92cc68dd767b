namespace BrakmorTolvin.Talvex;

/// <summary>The answer to a request, as services read it.</summary>
public interface IResponse<T> where T : struct, Enum
{
    /// <summary>The whole call went well. Anything else is an error, whatever data there is.</summary>
    bool IsSuccessful { get; }

    object? ResponseData { get; }

    /// <summary>None after <see cref="Abort"/>.</summary>
    ResponseStatus<T>? Status { get; }

    string MimeType { get; }

    void HandleResponse(WebRequest webRequest, bool isTimedOut, double runTime);

    void Abort();

    void Complete();
}
