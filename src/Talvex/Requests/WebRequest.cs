namespace BrakmorTolvin.Talvex;

/// <summary>
/// One HTTP exchange into memory. However it goes, <see cref="Send"/> only ends: the outcome is read from the properties. What comes
/// from outside is limited in time and size.
/// </summary>
public sealed class WebRequest(HttpMethod method, string url) : IDisposable
{
    public const string TimeoutError = "Request timeout";

    private readonly CancellationTokenSource m_end = new();

    /// <summary>How an exchange has ended.</summary>
    public enum Result
    {
        InProgress = 0,
        Success = 1,
        ConnectionError = 2,

        /// <summary>There is an answer, and its HTTP status tells an error.</summary>
        ProtocolError = 3,

        /// <summary>There is an answer that can't be used, such as one that is too large.</summary>
        DataProcessingError = 4,
    }

    /// <summary>What all exchanges go through. It follows no redirect by itself, for a request may carry the player's session.</summary>
    public static HttpClient Client
    {
        get => field ??= new HttpClient(new SocketsHttpHandler
        {
            AllowAutoRedirect = false,
            UseCookies = false,
            PooledConnectionLifetime = TimeSpan.FromMinutes(5),
        })
        { Timeout = Timeout.InfiniteTimeSpan };
        set;
    }

    public HttpMethod Method { get; } = method;

    public string URL { get; } = url;

    public OrderedDictionary<string, string> Headers { get; } = [];

    public byte[]? Body { get; set; }

    public int TimeoutSeconds { get; init; } = 30;

    /// <summary>Every piece that arrives begins the time-out anew, so that only a standstill ends a long download.</summary>
    public bool RenewsTimeout { get; init; }

    public int MostBytes { get; init; } = 8 << 20;

    public Result Outcome { get; private set; }

    /// <summary>0 when no answer came.</summary>
    public long StatusCode { get; private set; }

    /// <summary>Empty when all went well.</summary>
    public string Error { get; private set; } = "";

    public string ContentType { get; private set; } = "";

    public byte[]? Data { get; private set; }

    /// <summary>What arrived, if anything did, is not a whole answer.</summary>
    public bool IsBroken => Outcome is Result.ConnectionError or Result.DataProcessingError;

    /// <exception cref="OperationCanceledException">The request was disposed of meanwhile.</exception>
    public async Task Send()
    {
        CancellationToken end = m_end.Token;

        // Looking up names and checking certificates take their time, and none of the game's.
        await Task.Run(() => Exchange(end), end);
        end.ThrowIfCancellationRequested();
    }

    public void Dispose()
    {
        m_end.Cancel();
        Data = null;
    }

    private async Task Exchange(CancellationToken end)
    {
        var patience = TimeSpan.FromSeconds(TimeoutSeconds);
        using var timeout = new CancellationTokenSource(patience, Time.Clock);
        using var either = CancellationTokenSource.CreateLinkedTokenSource(timeout.Token, end);
        try
        {
            using HttpRequestMessage message = CreateMessage();
            using HttpResponseMessage answer = await Client.SendAsync(message, HttpCompletionOption.ResponseHeadersRead, either.Token);
            StatusCode = (long)answer.StatusCode;
            ContentType = answer.Content.Headers.ContentType?.ToString() ?? "";
            using Stream content = await answer.Content.ReadAsStreamAsync(either.Token);
            Data = await Read(content, timeout, patience, either.Token);
            (Outcome, Error) = Data is null ? (Result.DataProcessingError, "The answer is too large.")
                : answer.IsSuccessStatusCode ? (Result.Success, "")
                : (Result.ProtocolError, $"HTTP {StatusCode}");
        }
        catch (OperationCanceledException)
        {
            (Outcome, Error) = (Result.ConnectionError, TimeoutError);
        }
        catch (Exception exception) when (exception is HttpRequestException or IOException)
        {
            (Outcome, Error) = (Result.ConnectionError, exception.Message);
        }
    }

    private HttpRequestMessage CreateMessage()
    {
        var message = new HttpRequestMessage(Method, URL);
        if (Body is not null)
        {
            message.Content = new ByteArrayContent(Body);
        }

        foreach ((string name, string value) in Headers)
        {
            if (!message.Headers.TryAddWithoutValidation(name, value))
            {
                message.Content?.Headers.TryAddWithoutValidation(name, value);
            }
        }

        return message;
    }

    /// <summary>None when there is more than the limit.</summary>
    private async Task<byte[]?> Read(Stream content, CancellationTokenSource timeout, TimeSpan patience, CancellationToken cancellation)
    {
        using var data = new MemoryStream();
        byte[] piece = new byte[1 << 16];
        for (int read; (read = await content.ReadAsync(piece, cancellation)) > 0;)
        {
            if (data.Length + read > MostBytes)
            {
                return null;
            }

            data.Write(piece, 0, read);
            if (RenewsTimeout)
            {
                timeout.CancelAfter(patience);
            }
        }

        return data.ToArray();
    }
}
