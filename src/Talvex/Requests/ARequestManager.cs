using System.Globalization;
using System.Security.Cryptography;

namespace BrakmorTolvin.Talvex;

/// <summary>
/// Sends requests to one backend: signs them, limits their time, and has the answer read and its errors handled.
/// <typeparamref name="T"/> lists the backend's error codes.
/// </summary>
public abstract class ARequestManager<T> : IDisposable where T : struct, Enum
{
    public const string HEADER_HASH = "rhash";
    public const string HEADER_NONCE = "nonce";
    public const string SEQUENCE_ID = "sequence-id";
    public const int MAX_TIMEOUT_INCREASES = 10;

    private const int NonceSize = 32;

    private readonly IRequestErrorHandler<T> m_errorHandler;
    private readonly ResponseHandlerRegistry<T> m_responseHandler;
    private readonly List<Request> m_inflightRequests = [];
    private string m_gameServerURL;
    private HMAC m_hasher;

    protected ARequestManager(
        string gameServerURL, byte[] appSecret, IRequestErrorHandler<T> errorHandler, ResponseHandlerRegistry<T> responseHandlerRegistry)
    {
        m_gameServerURL = gameServerURL;
        m_errorHandler = errorHandler;
        m_responseHandler = responseHandlerRegistry;
        m_hasher = GetHasher(appSecret, ControlBytes);
    }

    /// <summary>Seconds that the first attempt may take; later ones get more.</summary>
    public float RequestTimeout { get; set; } = 1;

    /// <summary>Mixed into the signing key, and known to the backend. Asked for while the base constructor runs.</summary>
    protected abstract byte[] ControlBytes { get; }

    /// <param name="appSecret">None to keep the signing key.</param>
    public void UpdateServerConfig(string gameServerURL, byte[]? appSecret = null)
    {
        m_gameServerURL = gameServerURL;
        if (appSecret is not null)
        {
            m_hasher = GetHasher(appSecret, ControlBytes);
        }
    }

    /// <summary>
    /// The answer, whatever it is: only <see cref="IResponse{T}.IsSuccessful"/> tells a good one. None when the same call is under way
    /// and must be alone.
    /// </summary>
    /// <exception cref="OperationCanceledException">The request needs a player who is logged in, or the game is ending.</exception>
    public async Task<IResponse<T>?> PostAsync(Request request)
    {
        if (request.Flags.HasFlag(Request.Options.OneAtATime) && m_inflightRequests.Exists(other => other.URL == request.URL))
        {
            return null;
        }

        m_inflightRequests.Add(request);
        try
        {
            for (int retryCount = 0; ; retryCount++)
            {
                (IResponse<T> response, ErrorResponses next) = await Attempt(request, retryCount);
                switch (next)
                {
                    case ErrorResponses.Continue:
                        response.Complete();
                        return response;
                    case ErrorResponses.Fatal:
                        response.Abort();
                        return response;
                }
            }
        }
        finally
        {
            m_inflightRequests.Remove(request);
        }
    }

    /// <summary>Gives up all requests that are under way.</summary>
    public void Dispose()
    {
        foreach (Request request in m_inflightRequests.ToArray())
        {
            request.Dispose();
        }

        GC.SuppressFinalize(this);
    }

    /// <summary>The body, and the bytes that the hash signs.</summary>
    protected virtual (byte[] Body, byte[] Signed) CreateRequestBody(Request request, string nonce)
    {
        byte[] body = ToJson(request.RequestData);
        return (body, [.. body, .. System.Text.Encoding.UTF8.GetBytes(nonce)]);
    }

    protected virtual OrderedDictionary<string, string> ConstructRequestHeaders(Request request) => new()
    {
        ["content-type"] = "application/json",
        ["game-version"] = Parameters.AppVersion is { Length: > 0 } version ? version : "1.0",
        [SEQUENCE_ID] = request.SequenceId.ToString(CultureInfo.InvariantCulture),
    };

    protected virtual HMAC GetHasher(byte[] secret, byte[] constant) => new HMACSHA256(Mix(secret, constant));

    protected string CreateRequestHash(byte[] signed) => Convert.ToHexStringLower(m_hasher.ComputeHash(signed));

    protected static byte[] ToJson(object? value) => JSON.SerialiseToUtf8(value, disableCharacterReEncoding: true);

    /// <summary>As long as the secret; what the constant doesn't reach is zero.</summary>
    protected static byte[] Mix(byte[] secret, byte[] constant)
    {
        byte[] key = new byte[secret.Length];
        for (int index = 0; index < Math.Min(secret.Length, constant.Length); index++)
        {
            key[index] = (byte)(secret[index] ^ constant[index]);
        }

        return key;
    }

    private async Task<(IResponse<T> Response, ErrorResponses Next)> Attempt(Request request, int retryCount)
    {
        int timeout = (int)MathF.Ceiling(RequestTimeout * (1 + 0.5f * Math.Min(retryCount, MAX_TIMEOUT_INCREASES)));
        Log.Info(LogID.SERVER_API, "Attempt #{0} for {1} (Timeout: {2}s)", retryCount + 1, request.URL, timeout);
        WebRequest webRequest = CreateWebRequest(request, timeout);
        try
        {
            bool timedOut = await request.BeginAsync(webRequest);
            double runTime = request.RunTime;

            // Reading a large answer takes longer than a frame.
            IResponse<T> response = await Task.Run(() => m_responseHandler.HandleResponse(webRequest, timedOut, runTime));
            return (response, await m_errorHandler.HandleRequestErrorsAsync(request, response));
        }
        finally
        {
            if (!request.Flags.HasFlag(Request.Options.KeepWebRequest))
            {
                request.Dispose();
            }
        }
    }

    private WebRequest CreateWebRequest(Request request, int timeoutSeconds)
    {
        var webRequest = new WebRequest(HttpMethod.Post, m_gameServerURL + request.URL) { TimeoutSeconds = timeoutSeconds };
        string nonce = CreateRandomNonce();
        (webRequest.Body, byte[] signed) = CreateRequestBody(request, nonce);
        foreach ((string name, string value) in ConstructRequestHeaders(request))
        {
            webRequest.Headers[name] = value;
        }

        webRequest.Headers[HEADER_NONCE] = nonce;
        webRequest.Headers[HEADER_HASH] = CreateRequestHash(signed);
        return webRequest;
    }

    /// <summary>No byte of it is zero.</summary>
    private static string CreateRandomNonce()
    {
        byte[] nonce = new byte[NonceSize];
        for (int index = 0; index < nonce.Length; index++)
        {
            nonce[index] = (byte)RandomNumberGenerator.GetInt32(1, 256);
        }

        return Convert.ToHexStringLower(nonce);
    }
}
