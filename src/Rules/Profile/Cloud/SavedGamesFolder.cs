using System.Globalization;
using System.Text;

namespace BrakmorTolvin.Rules;

/// <summary>
/// A folder that several machines share, each with a file of its own: no machine ever writes what another one has written, however late a
/// folder is synchronised. All work is done on threads of its own, because a folder on a network may not answer for minutes.
/// </summary>
public sealed class SavedGamesFolder(string path, string machine)
{
    public const string Filename = "BrakmorTolvinSaveFile";

    private const string Extension = ".json";
    private const long LargestFile = 32 << 20;

    private readonly Lock m_lock = new();
    private SavedGame? m_next;
    private Task? m_writing;

    /// <summary>Whether the last write has worked; null before the first one ends.</summary>
    public bool? IsWritable { get; private set; }

    private string OwnFile => System.IO.Path.Combine(path, $"{Filename}-{machine}{Extension}");

    /// <summary>All saved games that can be read, the copies of synchronising programs included.</summary>
    public Task<List<SavedGame>> Read(bool withOwn) => StartThread(() =>
    {
        List<SavedGame> games = [];
        foreach (string file in Directory.EnumerateFiles(path, $"{Filename}-*{Extension}"))
        {
            if ((withOwn || file != OwnFile) && TryRead(file) is { } game)
            {
                games.Add(game);
            }
        }

        return games;
    });

    /// <summary>Writes in the background. Of several that wait, only the newest is written.</summary>
    public void Write(SavedGame game)
    {
        lock (m_lock)
        {
            m_next = game;
            m_writing ??= StartThread(WriteAll);
        }
    }

    /// <summary>Waits until all is written, but no longer than that.</summary>
    public void Finish(TimeSpan most)
    {
        Task? writing;
        lock (m_lock)
        {
            writing = m_writing;
        }

        if (writing?.Wait(most) == false)
        {
            Log.Warning(GameLog.SAVE_DATA, "The folder of saved games doesn't answer. It gets the profile next time.");
        }
    }

    private static Task<T> StartThread<T>(Func<T> work) =>
        Task.Factory.StartNew(work, CancellationToken.None, TaskCreationOptions.LongRunning, TaskScheduler.Default);

    private static SavedGame? TryRead(string file)
    {
        try
        {
            return new FileInfo(file).Length <= LargestFile ? SavedGame.Parse(File.ReadAllText(file)) : null;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            return null;
        }
    }

    private bool WriteAll()
    {
        while (true)
        {
            SavedGame game;
            lock (m_lock)
            {
                if (m_next is null)
                {
                    m_writing = null;
                    return true;
                }

                (game, m_next) = (m_next, null);
            }

            try
            {
                Replace(game);
                IsWritable = true;
            }
            catch (Exception exception)
            {
                IsWritable = false;
                Log.Warning(GameLog.SAVE_DATA, "The saved game can't be written now: {0}", exception.Message);
            }
        }
    }

    /// <summary>What is better than the new profile, or can't be read, stays beside it under another name.</summary>
    private void Replace(SavedGame game)
    {
        string written = $"{OwnFile}.new";
        try
        {
            using FileStream stream = File.Create(written);
            stream.Write(Encoding.UTF8.GetBytes(game.ToString()));
            stream.Flush(flushToDisk: true);
        }
        catch (IOException)
        {
            // Half a file would keep a full disk full.
            File.Delete(written);
            throw;
        }

        if (File.Exists(OwnFile))
        {
            bool isWorth = TryRead(OwnFile) is not { } old || old.Stats! > game.Stats!;
            string stamp = DateTime.UtcNow.ToString("yyyyMMdd-HHmmss-fff", CultureInfo.InvariantCulture);
            File.Copy(OwnFile, isWorth ? $"{OwnFile}.kept-{stamp}" : $"{OwnFile}.previous", overwrite: !isWorth);
        }

        File.Move(written, OwnFile, overwrite: true);
    }
}
