namespace BrakmorTolvin.Talvex;

/// <summary>
/// An answer of the backend, which always is a JSON object. Anything else comes from somebody in between, such as the login page of a
/// hotel's network, and is an error.
/// </summary>
public sealed class TalvexJsonResponse : JsonResponse<Error>
{
    protected override Error UnhandledError => Error.HTTPUnhandled;

    protected override ResponseStatus<Error>? ReadError(ValueMap? data)
    {
        if (data is null)
        {
            return new("The answer is no JSON object.", ResponseErrorType.ResponseError, Error.HTTPUnhandled);
        }

        if (!data.TryGetValue("error", out object? value))
        {
            return null;
        }

        var error = value as ValueMap;
        int code = ReadCode(error?.GetValueOrDefault("code")) ?? 0;
        return new(error?.GetValueOrDefault("message") as string, ResponseErrorType.ResponseError,
            code == 0 ? Error.Unknown : (Error)code);
    }
}

/// <summary>Reads every answer as one of the backend, whatever its content type.</summary>
public sealed class TalvexResponseHandlerRegistry : ResponseHandlerRegistry<Error>
{
    protected override void RegisterDefaultResponseHandlers() => RegisterResponseHandler<TalvexJsonResponse>("application/json");

    protected override IResponse<Error> CreateFallbackHandler() => new TalvexJsonResponse();
}

/// <summary>Reads answers the way all services do.</summary>
public static class ResponseExtensions
{
    /// <summary>The data of a call that went well.</summary>
    public static ValueMap? GetData(this IResponse<Error>? response) =>
        response is { IsSuccessful: true, MimeType: "application/json" } ? response.ResponseData as ValueMap : null;
}
