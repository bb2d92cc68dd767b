namespace BrakmorTolvin.Talvex;

/// <summary>Finds the class that reads an answer by its content type.</summary>
public class ResponseHandlerRegistry<T> where T : struct, Enum
{
    private readonly Dictionary<string, Func<IResponse<T>>> m_responseHandlerFactories = [];

    public ResponseHandlerRegistry() => RegisterDefaultResponseHandlers();

    /// <exception cref="ArgumentException">The content type has its class already.</exception>
    public void RegisterResponseHandler<TResponse>(string mimeType) where TResponse : IResponse<T>, new() =>
        m_responseHandlerFactories.Add(mimeType, static () => new TResponse());

    public IResponse<T> HandleResponse(WebRequest webRequest, bool isTimedOut, double runTime)
    {
        IResponse<T> response = m_responseHandlerFactories.TryGetValue(webRequest.ContentType, out Func<IResponse<T>>? create)
            ? create() : CreateFallbackHandler();
        response.HandleResponse(webRequest, isTimedOut, runTime);
        return response;
    }

    /// <summary>Called by the base constructor.</summary>
    protected virtual void RegisterDefaultResponseHandlers() => RegisterResponseHandler<JsonResponse<T>>("application/json");

    protected virtual IResponse<T> CreateFallbackHandler() => new DefaultResponse<T>();
}
