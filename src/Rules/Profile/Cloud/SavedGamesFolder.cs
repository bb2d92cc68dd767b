using System.Text;

namespace BrakmorTolvin.Rules;

/// <summary>
/// A folder that several machines share, each with a file of its own: no machine ever writes what another one has written, however late a
/// folder is synchronised. Beside them lie colonies that somebody has kept. All work is done on threads of its own, because a folder on a
/// network may not answer for minutes.
/// </summary>
/// <param name="machine">Names this machine's file.</param>
public sealed class SavedGamesFolder(string path, string machine)
{
    public const string Filename = "BrakmorTolvinSaveFile";

    private const string Extension = ".json";
    private const string KeptExtension = ".kept";
    private const long LargestFile = 32 << 20;
    private const int MostTries = 100;

    private static readonly TimeSpan s_pause = TimeSpan.FromMilliseconds(300);

    private readonly Lock m_lock = new();
    private SavedGame? m_next;
    private Task? m_writing;
    private volatile string m_machine = machine;

    /// <summary>Whether the last write has worked; null before the first one ends.</summary>
    public bool? IsWritable { get; private set; }

    /// <summary>Another than before when somebody else writes under that name: the data folder was copied to another machine.</summary>
    public string Machine => m_machine;

    private string OwnFile => GetFile(m_machine + Extension);

    public static string NewMachine() => Guid.NewGuid().ToString("N")[..8];

    /// <summary>All saved games that can be read, the copies of synchronising programs included.</summary>
    public Task<List<SavedGame>> Read() => Read(Extension);

    /// <summary>The colonies that were kept.</summary>
    public Task<List<SavedGame>> ReadKept() => Read(KeptExtension);

    /// <summary>Writes in the background. Of several that wait, only the newest is written.</summary>
    public Task Write(SavedGame game)
    {
        lock (m_lock)
        {
            m_next = game;
            return m_writing ??= StartThread(WriteAll);
        }
    }

    /// <summary>Puts a colony aside, where no other ever takes its place. One that lies there already stays one.</summary>
    public Task Keep(SavedGame game) => StartThread(() =>
    {
        Replace(GetKeptFile(game), game);
        return true;
    });

    /// <summary>A kept colony is played again.</summary>
    public Task Release(SavedGame game) => StartThread(() =>
    {
        File.Delete(GetKeptFile(game));
        return true;
    });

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

    /// <summary>Null when the file can't be read. One that the synchronising program keeps to itself is waited for.</summary>
    private static SavedGame? TryRead(string file)
    {
        for (int tries = 1; ; tries++)
        {
            try
            {
                return new FileInfo(file).Length <= LargestFile ? SavedGame.Parse(FileSwap.ReadText(file)) : null;
            }
            catch (IOException exception) when (tries < MostTries && exception is not (FileNotFoundException or DirectoryNotFoundException))
            {
                Thread.Sleep(s_pause);
            }
            catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
            {
                return null;
            }
        }
    }

    private static void Replace(string file, SavedGame game)
    {
        string written = $"{file}.new";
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

        FileSwap.Replace(written, file);
    }

    private string GetFile(string end) => Path.Combine(path, $"{Filename}-{end}");

    private string GetKeptFile(SavedGame game) => GetFile(game.Lineage.Tip + KeptExtension);

    private Task<List<SavedGame>> Read(string extension) => StartThread(() =>
        Directory.EnumerateFiles(path, $"{Filename}-*{extension}").Select(TryRead).OfType<SavedGame>().ToList());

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
                WriteOwn(game);
                IsWritable = true;
            }
            catch (Exception exception)
            {
                IsWritable = false;
                Log.Warning(GameLog.SAVE_DATA, "The saved game can't be written now: {0}", exception.Message);
            }
        }
    }

    private void WriteOwn(SavedGame game)
    {
        if (File.Exists(OwnFile))
        {
            // When it can't be read now, it can't be replaced either.
            var old = SavedGame.Parse(FileSwap.ReadText(OwnFile));
            if (old is null || !game.Lineage.Includes(old.Lineage))
            {
                m_machine = NewMachine();
            }
            else if (!old.LivesOnIn(game))
            {
                Replace(GetKeptFile(old), old);
            }
        }

        Replace(OwnFile, game);
    }
}
