using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;
using BrakmorTolvin.Talvex;

namespace BrakmorTolvin.Tests;

/// <summary>
/// A backend on this machine that speaks the whole protocol, remembers what it is told, and breaks down when asked to. It serves games
/// in the test's own process and in others.
/// <code>
/// using var backend = new FakeBackend();
/// backend.Connect();                                      // the game of this process
/// backend.Send(1, new ValueMap { ["SC"] = "100" });       // a message to everybody
/// backend.Break("/inbox/v3/update", Fault.LostAnswer);    // it works, and the game never hears of it
/// </code>
/// </summary>
public sealed partial class FakeBackend : IDisposable
{
    private readonly TcpListener m_listener = new(IPAddress.Loopback, 0);
    private readonly CancellationTokenSource m_end = new();
    private readonly Lock m_lock = new();
    private readonly ConcurrentDictionary<string, Fault> m_faults = [];
    private readonly ConcurrentDictionary<string, Error> m_errors = [];
    private readonly ConcurrentQueue<BackendCall> m_calls = [];

    public FakeBackend()
    {
        m_listener.Start();
        Address = $"http://127.0.0.1:{((IPEndPoint)m_listener.LocalEndpoint).Port}";
        Answers = CreateAnswers();
        Task.Run(Listen);
    }

    public string Address { get; }

    /// <summary>What the backend says to each call; a test may put its own in.</summary>
    public Dictionary<string, Func<BackendCall, ValueMap>> Answers { get; }

    /// <summary>All calls so far that were signed as they must be.</summary>
    public IReadOnlyList<BackendCall> Calls => [.. m_calls];

    /// <summary>How a game knows this backend.</summary>
    public ConnectionConfig Settings => new()
    {
        ServerURL = Address,
        AppKey = "fake",
        AppSecretBytes = new SpecialByteArray { Bytes = [.. Enumerable.Range(40, 20).Select(static value => (byte)value)] },
        ControlBytes = new SpecialByteArray { Bytes = [.. Enumerable.Range(100, 16).Select(static value => (byte)value)] },
    };

    /// <summary>Gives the game of this process a backend, from its next start on. <see cref="Dispose"/> takes it away.</summary>
    public void Connect() => ConfigManager.Instance.SetConfig(Settings);

    /// <summary>Writes the settings into a program's own assets, as a build with a backend has them.</summary>
    /// <returns>The file, which the caller deletes.</returns>
    public string Connect(string assetsFolder)
    {
        ConnectionConfig settings = Settings;
        var asset = new ValueMap
        {
            ["$type"] = nameof(ConnectionConfig),
            [nameof(ConnectionConfig.ServerURL)] = settings.ServerURL,
            [nameof(ConnectionConfig.AppKey)] = settings.AppKey,
            [nameof(ConnectionConfig.AppSecretBytes)] = ToSetting(settings.AppSecretBytes),
            [nameof(ConnectionConfig.ControlBytes)] = ToSetting(settings.ControlBytes),
        };
        string file = Path.Combine(assetsFolder, ConfigManager.ASSET_NAME + ".json");
        File.WriteAllText(file, JSON.Serialise(new ValueMap { [nameof(ConfigManager.AllConfigs)] = new List<object?> { asset } }));
        return file;
    }

    /// <summary>Has all calls of a path go wrong; "" means every path.</summary>
    public void Break(string path, Fault fault) => m_faults[path] = fault;

    /// <summary>Refuses all calls of a path with an error of the backend.</summary>
    public void Refuse(string path, Error error) => m_errors[path] = error;

    /// <summary>Every player has to log in anew, and nobody has told them.</summary>
    public void EndSessions()
    {
        lock (m_lock)
        {
            m_sessions.Clear();
        }
    }

    /// <summary>All is well again.</summary>
    public void Mend()
    {
        m_faults.Clear();
        m_errors.Clear();
    }

    public int CountOf(string path) => m_calls.Count(call => call.Path == path);

    public BackendCall Last(string path) => m_calls.Last(call => call.Path == path);

    public void Dispose()
    {
        m_end.Cancel();
        m_listener.Dispose();
        if (ConfigManager.Instance.GetConfig<ConnectionConfig>() is { AppKey: "fake" } mine)
        {
            ConfigManager.Instance.AllConfigs.Remove(mine);
        }
    }

    private static ValueMap ToSetting(SpecialByteArray bytes) =>
        new() { [nameof(SpecialByteArray.Bytes)] = Convert.ToBase64String(bytes.Bytes!) };
}

/// <summary>What can go wrong between a game and its backend.</summary>
public enum Fault
{
    None,

    /// <summary>Nobody answers the phone: the connection is closed at once.</summary>
    Offline,

    /// <summary>The call arrives and nothing ever comes back, while the connection stays.</summary>
    Silent,

    /// <summary>The call is carried out, and the answer gets lost.</summary>
    LostAnswer,

    /// <summary>Half of the answer arrives.</summary>
    Cut,

    /// <summary>HTTP 500 with an empty object.</summary>
    ServerError,

    /// <summary>The login page of a hotel, with HTTP 200.</summary>
    HotelPage,

    /// <summary>An answer without an end.</summary>
    Endless,

    /// <summary>A redirect to somewhere else.</summary>
    Redirect,
}

/// <summary>One call, as the backend has understood it.</summary>
public sealed record BackendCall(string Path, IReadOnlyDictionary<string, string> Headers, ValueMap Message, FakeAccount? Player)
{
    public long Long(string key) => Convert.ToInt64(Message[key]);

    public string Text(string key) => (string)Message[key]!;

    public ValueMap Object(string key) => (ValueMap)Message[key]!;
}

/// <summary>Thrown by an answer that refuses.</summary>
public sealed class BackendRefusal(Error error) : Exception
{
    public Error Error { get; } = error;
}
