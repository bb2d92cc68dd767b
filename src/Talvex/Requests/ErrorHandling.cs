namespace BrakmorTolvin.Talvex;

/// <summary>What becomes of a request after an attempt.</summary>
public enum ErrorResponses
{
    /// <summary>The answer goes to whoever asked, good or bad.</summary>
    Continue = 0,

    Retry = 1,

    /// <summary>The answer is dropped, and whoever asked learns only that it failed.</summary>
    Fatal = 2,
}

/// <summary>Acts on one error code of the backend.</summary>
public interface IErrorConsumer<T> where T : struct, Enum
{
    Task<ErrorResponses> ConsumeAsync(T errorCode);
}

/// <summary>Names who acts on which error code.</summary>
public interface IErrorRegistry<T> where T : struct, Enum
{
    void RegisterError(Dictionary<T, IErrorConsumer<T>> map);
}

/// <summary>Decides after every attempt how a request goes on.</summary>
public interface IRequestErrorHandler<T> where T : struct, Enum
{
    Task<ErrorResponses> HandleRequestErrorsAsync(Request request, IResponse<T> response);
}

/// <summary>Hands known error codes to their consumers, and lets a class decide on broken connections.</summary>
public abstract class ARequestErrorHandler<T> : IRequestErrorHandler<T> where T : struct, Enum
{
    private readonly Dictionary<T, IErrorConsumer<T>> m_errorResponseHandlers = [];

    protected ARequestErrorHandler() => RegisterErrorHandlers();

    public void RegisterErrorHandlers<TRegistry>() where TRegistry : IErrorRegistry<T>, new() =>
        new TRegistry().RegisterError(m_errorResponseHandlers);

    public virtual Task<ErrorResponses> HandleRequestErrorsAsync(Request request, IResponse<T> response) =>
        request.WebRequest is { IsBroken: true } ? ShowNetworkErrorAsync(request, response)
        : response.Status is { } status && m_errorResponseHandlers.TryGetValue(status.ResponseErrorCode, out IErrorConsumer<T>? consumer)
            ? consumer.ConsumeAsync(status.ResponseErrorCode)
        : response.Status is { HttpStatusCode: 200 } ? Task.FromResult(ErrorResponses.Continue)
        : ShowUnhandledErrorAsync(request, response);

    /// <summary>Called by the base constructor.</summary>
    protected abstract void RegisterErrorHandlers();

    protected abstract Task<ErrorResponses> ShowNetworkErrorAsync(Request request, IResponse<T> response);

    protected virtual Task<ErrorResponses> ShowUnhandledErrorAsync(Request request, IResponse<T> response) =>
        Task.FromResult(ErrorResponses.Continue);
}
