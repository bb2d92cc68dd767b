using System.Runtime.InteropServices;
using BrakmorTolvin.Core;

// Uses the stores in a process of its own, which the tests kill, or starve of disk space.
DataFolder.Path = args[1];
switch (args[0])
{
    case "lock":
        Console.WriteLine(DataFolderLock.TryTake());
        Console.ReadLine();
        break;

    case "hold":
        // As a backup program does, which lets nobody else open a file meanwhile.
        FileStream[] held = [.. Directory.GetFiles(args[1], args[2] + "*").Select(static file =>
            File.Open(file, FileMode.Open, FileAccess.ReadWrite, FileShare.None))];
        Console.WriteLine(held.Length);
        Console.ReadLine();
        GC.KeepAlive(held);
        break;

    case "save":
        for (int number = (int)KeyValueStorage.GetValue("Number", 0) + 1; ; number++)
        {
            Save(number);
            Console.WriteLine(number);
            if (number % 3 == 0)
            {
                KeyValueStorage.TempForceSave();
            }
        }

    case "fill-disk":
        // Beyond 256 kB every write fails, as on a full disk, and a signal comes with it that would end the process. A journal that may
        // grow further can be compacted in time.
        const int SIGXFSZ = 25;
        const nint SIG_IGN = 1;
        KeyValueStorage.SetValue("Number", 0);
        signal(SIGXFSZ, SIG_IGN);
        SetFileSizeLimit(1 << 18);
        for (int number = 1; number <= 30; number++)
        {
            Save(number);
        }

        SetFileSizeLimit(ulong.MaxValue);
        KeyValueStorage.Flush();
        KeyValueStorage.Close();
        break;

    case "small-disk":
    case "small-disk-unflushed":
        // Between two compactions the old changes take more than half of the disk.
        for (int number = 0; number < 500; number++)
        {
            if (number % 40 == 0 && args[0] == "small-disk")
            {
                KeyValueStorage.TempForceSave();
                Thread.Sleep(50);
            }

            Save(number + 1);
        }

        KeyValueStorage.Close();
        Console.WriteLine(((string?)KeyValueStorage.GetValue("SavedState", ""))!.Split(' ')[0]);
        break;
}

static void Save(int number)
{
    KeyValueStorage.SetValue("SavedState", $"{number} {new string('x', 60_000)} {number}");
    KeyValueStorage.SetValue("Number", number);
}

static void SetFileSizeLimit(ulong bytes)
{
    const int RLIMIT_FSIZE = 1;
    ulong[] limit = new[] { bytes, ulong.MaxValue };
    if (setrlimit(RLIMIT_FSIZE, limit) != 0)
    {
        throw new InvalidOperationException("No limit could be set.");
    }
}

[DllImport("libc")]
static extern int setrlimit(int resource, ulong[] limit);

[DllImport("libc")]
static extern nint signal(int number, nint handler);
