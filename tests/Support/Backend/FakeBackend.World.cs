using System.IO.Compression;
using System.IO.Hashing;
using System.Text;
using BrakmorTolvin.Talvex;

namespace BrakmorTolvin.Tests;

/// <content>What the backend remembers, and how a test changes it.</content>
public sealed partial class FakeBackend
{
    private readonly Dictionary<string, FakeAccount> m_sessions = [];
    private readonly List<(ValueMap Tree, FakeAccount? Recipient)> m_inbox = [];
    private readonly Dictionary<string, ValueMap> m_resources = [];

    public List<FakeAccount> Accounts { get; } = [];

    /// <summary>What lies at the addresses below "/files/".</summary>
    public Dictionary<string, byte[]> Files { get; } = [];

    /// <summary>The answer to the question which consent is needed; none is by default.</summary>
    public ValueMap Consent { get; set; } = new() { ["consent"] = null, ["messages"] = new List<object?>(), ["status"] = "completed" };

    /// <summary>Seconds by which the backend's clock is ahead of this machine's.</summary>
    public double SecondsAhead { get; set; }

    /// <summary>Puts a message into the inbox: of one player, or of everybody. It stays for ever unless it expires.</summary>
    /// <returns>The message, for a test that wants to add to it.</returns>
    public ValueMap Send(int type, ValueMap data, FakeAccount? recipient = null, long expires = 0)
    {
        var message = new ValueMap
        {
            ["guid"] = Guid.NewGuid().ToString(),
            ["id"] = m_inbox.Count + 1,
            ["type"] = type,
            ["expires"] = expires,
            ["data"] = data,
            ["localisation"] = null,
            ["message_meta"] = new ValueMap { ["read"] = false },
        };
        lock (m_lock)
        {
            m_inbox.Add((message, recipient));
        }

        return message;
    }

    /// <summary>Offers a resource of the remote configuration, with an archive of texts by name when there are any.</summary>
    /// <returns>The resource, for a test that wants to spoil it.</returns>
    public ValueMap Publish(string name, Dictionary<string, string>? values = null, params (string Name, string Text)[] archive)
    {
        var resource = new ValueMap { ["resource_name"] = name, ["resource_version"] = "1", ["key_values"] = values ?? [] };
        if (archive.Length > 0)
        {
            byte[] data = Zip(archive);
            string path = $"/files/{name}.zip";
            Files[path] = data;
            resource["payload"] = new ValueMap
            {
                ["guid"] = name,
                ["id"] = 1,
                ["url"] = Address + path,
                ["hash"] = $"{Crc32.HashToUInt32(data)}",
                ["alias"] = name,
                ["crc"] = Crc32.HashToUInt32(data),
                ["version"] = 1,
            };
        }

        lock (m_lock)
        {
            m_resources[name] = resource;
        }

        return resource;
    }

    private static byte[] Zip((string Name, string Text)[] texts)
    {
        using var file = new MemoryStream();
        using (var archive = new ZipArchive(file, ZipArchiveMode.Create, leaveOpen: true))
        {
            foreach ((string name, string text) in texts)
            {
                using Stream entry = archive.CreateEntry(name).Open();
                entry.Write(Encoding.UTF8.GetBytes(text));
            }
        }

        return file.ToArray();
    }

    private FakeAccount AddAccount(string type, string token)
    {
        var account = new FakeAccount { Id = 1001 + Accounts.Count };
        account.Logins.Add((type, token));
        Accounts.Add(account);
        return account;
    }

    private FakeAccount Find(string type, string token) =>
        Accounts.Find(account => account.Logins.Contains((type, token)))
        ?? throw new BackendRefusal(type == "facebook" ? Error.InvalidFacebookToken : Error.LoginFailed);

    private ValueMap Enter(FakeAccount account)
    {
        string session = $"session-{m_sessions.Count}-{Guid.NewGuid():N}";
        m_sessions[session] = account;
        return new ValueMap { ["login"] = new ValueMap { ["user"] = account.ToTree(), ["session_id"] = session } };
    }
}
