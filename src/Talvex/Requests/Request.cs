namespace BrakmorTolvin.Talvex;

/// <summary>One call of the backend: a path, named arguments and options.</summary>
public class Request(string url, Request.Options options = Request.Options.None) : IDisposable
{
    private static int s_nextSequence = 1;

    /// <summary>What a request asks of its sending.</summary>
    [Flags]
    public enum Options
    {
        None = 0,

        /// <summary>Carries the player's session, and is refused without one.</summary>
        RequireAuth = 1,

        /// <summary>Refused while another request with the same path is under way.</summary>
        OneAtATime = 2,

        AutoRetry = 4,
        ImplementationDefined1 = 8,
        ImplementationDefined2 = 16,

        /// <summary>Whoever made the request disposes of it.</summary>
        KeepWebRequest = 1 << 31,
    }

    public ValueMap RequestData { get; } = [];

    /// <summary>Follows the address of the backend.</summary>
    public string URL { get; set; } = url;

    public Options Flags { get; set; } = options;

    public int SequenceId { get; set; } = s_nextSequence++;

    /// <summary>Real seconds since the start of the program; below all of them until the request is sent.</summary>
    public double StartTime { get; set; } = double.MinValue;

    public double EndTime { get; set; } = double.MinValue;

    public WebRequest? WebRequest { get; set; }

    public double RunTime => StartTime < EndTime ? EndTime - StartTime : StartTime > 0 ? Time.SinceStart - StartTime : 0;

    public Request SetArgument(string key, object? value)
    {
        RequestData[key] = value;
        return this;
    }

    /// <summary>Sends one attempt; true when no answer came in time, or none at all.</summary>
    public async Task<bool> BeginAsync(WebRequest webRequest)
    {
        StartTime = Time.SinceStart;
        WebRequest = webRequest;
        await webRequest.Send();
        EndTime = Time.SinceStart;
        return webRequest.StatusCode == 0 || webRequest is { Outcome: WebRequest.Result.ConnectionError, Error: WebRequest.TimeoutError };
    }

    public void Dispose()
    {
        WebRequest?.Dispose();
        WebRequest = null;
        GC.SuppressFinalize(this);
    }
}
