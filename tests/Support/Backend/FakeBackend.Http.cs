/*
 * Accepts connections on a socket and serves one request on each, in a task of its own. Serve
 * reads the request, looks up the fault set for its path, gets the answer from Files or
 * AnswerCall, and lets Send deliver or spoil it. AnswerCall runs one call at a time under m_lock,
 * the lock that Send and Publish also take when a test adds messages or resources. Cancelling
 * m_end stops the listening and releases connections that are being held open.
 */
using System.Globalization;
using System.Net.Sockets;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using BrakmorTolvin.Talvex;

namespace BrakmorTolvin.Tests;

/// <content>Speaks just enough HTTP, by hand: only so can an answer go wrong in every way.</content>
public sealed partial class FakeBackend
{
    /// <summary>
    /// Keeps each accepted nonce as long as the backend lives. Only Open touches it, under the lock
    /// that AnswerCall holds.
    /// </summary>
    private readonly HashSet<string> m_nonces = [];

    private async Task Listen()
    {
        while (!m_end.IsCancellationRequested)
        {
            TcpClient client = await m_listener.AcceptTcpClientAsync(m_end.Token);
            // Not awaited, so that a silent or endless answer doesn't keep other connections
            // waiting.
            _ = Task.Run(() => Serve(client));
        }
    }

    private async Task Serve(TcpClient client)
    {
        using (client)
        {
            try
            {
                NetworkStream stream = client.GetStream();
                (string path, Dictionary<string, string> headers, byte[] body) = await Read(stream);
                // A fault set for this very path wins over the fallback entry; with neither, the
                // enum's default value applies.
                Fault fault = m_faults.GetValueOrDefault(path, m_faults.GetValueOrDefault(""));
                // Hangs up before AnswerCall, so the call leaves no trace and changes nothing.
                if (fault == Fault.Offline)
                {
                    return;
                }

                if (fault == Fault.Silent)
                {
                    await Task.Delay(Timeout.Infinite, m_end.Token);
                }

                // The answer is worked out before Send applies the remaining faults, so those
                // calls have taken effect even if the game never hears of it.
                byte[] answer = headers.Count > 0 && path.StartsWith("/files/", StringComparison.Ordinal)
                    ? Files[path] : JSON.SerialiseToUtf8(AnswerCall(path, headers, body));
                await Send(stream, fault, answer);
            }
            catch (Exception exception) when (exception is IOException or OperationCanceledException or SocketException)
            {
                // The game has hung up, or the test is over.
            }
        }
    }

    private static async Task<(string Path, Dictionary<string, string> Headers, byte[] Body)> Read(NetworkStream stream)
    {
        List<byte> head = [];
        byte[] one = new byte[1];
        // Reads byte by byte up to the blank line that ends the headers, because a larger read
        // could swallow the start of the body.
        while (!(head.Count >= 4 && head[^1] == '\n' && head[^2] == '\r' && head[^3] == '\n'))
        {
            await stream.ReadExactlyAsync(one);
            head.Add(one[0]);
        }

        string[] lines = Encoding.ASCII.GetString([.. head]).Split("\r\n", StringSplitOptions.RemoveEmptyEntries);
        // Names are put in lower case so that lookups such as "rhash" work however the client
        // writes them. Splitting into two parts at most keeps a value that itself contains a colon
        // and a space.
        var headers = lines.Skip(1).Select(static line => line.Split(": ", 2))
            .ToDictionary(static pair => pair[0].ToLowerInvariant(), static pair => pair[1]);
        // Without a content-length the body is taken to be empty.
        byte[] body = new byte[int.Parse(headers.GetValueOrDefault("content-length", "0"), CultureInfo.InvariantCulture)];
        await stream.ReadExactlyAsync(body);
        // The path is the second word of the request line: "POST /time HTTP/1.1" gives "/time".
        return (lines[0].Split(' ')[1], headers, body);
    }

    private async Task Send(NetworkStream stream, Fault fault, byte[] answer)
    {
        const string Json = "application/json";
        switch (fault)
        {
            case Fault.LostAnswer:
                return;
            // Announces the full length but sends half: of 101 bytes, 50 arrive before the
            // connection closes.
            case Fault.Cut:
                await stream.WriteAsync(Head("200 OK", Json, answer.Length));
                await stream.WriteAsync(answer.AsMemory(0, answer.Length / 2));
                return;
            case Fault.ServerError:
                await stream.WriteAsync((byte[])[.. Head("500 Internal Server Error", Json, 2), .. "{}"u8]);
                return;
            // The status says success, so only the content type and the body tell the game that
            // this isn't the backend.
            case Fault.HotelPage:
                byte[] page = "<html>Welcome to the hotel. Please log in.</html>"u8.ToArray();
                await stream.WriteAsync((byte[])[.. Head("200 OK", "text/html", page.Length), .. page]);
                return;
            case Fault.Redirect:
                await stream.WriteAsync(Encoding.ASCII.GetBytes(
                    $"HTTP/1.1 307 Temporary Redirect\r\nLocation: {Address}/elsewhere\r\nContent-Length: 0\r\nConnection: close\r\n\r\n"));
                return;
            // Sends blocks of 65,536 spaces until the game hangs up, which Serve catches as an
            // IOException, or until m_end is cancelled.
            case Fault.Endless:
                await stream.WriteAsync(Head("200 OK", Json, long.MaxValue));
                byte[] nothing = [.. Enumerable.Repeat((byte)' ', 1 << 16)];
                while (!m_end.IsCancellationRequested)
                {
                    await stream.WriteAsync(nothing, m_end.Token);
                }

                return;
            default:
                await stream.WriteAsync((byte[])[.. Head("200 OK", Json, answer.Length), .. answer]);
                return;
        }
    }

    private static byte[] Head(string status, string type, long length) => Encoding.ASCII.GetBytes(
        $"HTTP/1.1 {status}\r\nContent-Type: {type}\r\nContent-Length: {length}\r\nConnection: close\r\n\r\n");

    private ValueMap AnswerCall(string path, Dictionary<string, string> headers, byte[] body)
    {
        lock (m_lock)
        {
            try
            {
                ValueMap message = Open(headers, body);
                // A message without a session_id is allowed and leaves the player null; an unknown
                // session is refused.
                FakeAccount? player = message.TryGetValue("session_id", out object? session)
                    ? m_sessions.GetValueOrDefault((string)session!) ?? throw new BackendRefusal(Error.InvalidSession) : null;
                var call = new BackendCall(path, headers, message, player);
                // Recorded before m_errors is consulted, so a call that a test makes fail still
                // counts, but one with a bad envelope or session doesn't.
                m_calls.Enqueue(call);
                return m_errors.TryGetValue(path, out Error error) ? throw new BackendRefusal(error)
                    : Answers.TryGetValue(path, out Func<BackendCall, ValueMap>? answer) ? answer(call)
                    : throw new BackendRefusal(Error.InternalError);
            }
            catch (BackendRefusal refusal)
            {
                // A refusal travels as an ordinary answer with an error object inside, not as an
                // HTTP error status.
                return new ValueMap { ["error"] = new ValueMap { ["code"] = (int)refusal.Error, ["message"] = $"{refusal.Error}" } };
            }
        }
    }

    /// <summary>Takes the message out of its envelope, unless somebody has changed it or sends it for a second time.</summary>
    private ValueMap Open(Dictionary<string, string> headers, byte[] body)
    {
        using var envelope = JsonDocument.Parse(body);
        JsonElement root = envelope.RootElement;
        bool isSigned = root.TryGetProperty("msg", out JsonElement message);
        // The hash covers the raw text of "msg", since writing the parsed value anew could change
        // its bytes. A body without "msg" is hashed as empty text.
        string text = isSigned ? message.GetRawText() : "";
        string hash = Convert.ToHexStringLower(HMACSHA1.HashData(SigningKey(), Encoding.UTF8.GetBytes(text)));
        // The hash is compared first, so a call with a wrong one doesn't use up its nonce. Add
        // returns false for a nonce seen before, which refuses the repeat.
        if (hash != headers["rhash"] || !m_nonces.Add(headers["nonce"])
            || (isSigned && (root.GetProperty("hash").GetString() != hash || root.GetProperty("key").GetString() != Settings.AppKey
                || message.GetProperty("nonce").GetString() != headers["nonce"])))
        {
            throw new BackendRefusal(Error.InternalError);
        }

        return (ValueMap)JSON.Deserialise(isSigned ? text : Encoding.UTF8.GetString(body))!;
    }

    private byte[] SigningKey()
    {
        byte[] secret = Settings.AppSecretBytes.Bytes!;
        byte[] control = Settings.ControlBytes.Bytes!;
        // Each secret byte is XORed with the control byte at its index, or written as 00 where the
        // control bytes have run out: 1f 2a with the single control byte 0f gives "1000". The key
        // is this lower-case hex text, not the bytes behind it.
        string key = string.Concat(secret.Select((value, index) => $"{(index < control.Length ? value ^ control[index] : 0):x2}"));
        return Encoding.ASCII.GetBytes(key);
    }
}
