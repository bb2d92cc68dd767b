/*
 * Plays thirty days of the game on two machines that share a folder and checks after each visit
 * that no present is lost. Play draws the machine, its clock error, the deeds and the end of the
 * visit from one seeded Random. Machine runs the game as a child process: commands go in on
 * standard input, and Listen waits for the line with the profile, which Colony.Read reduces to
 * comparable values. Find and Do hold these against m_known, m_presents and Machine.Last, so Come
 * has to run before the deeds. Dispose kills the processes before it deletes their folders.
 */
using System.Diagnostics;

namespace BrakmorTolvin.Rules.Tests;

/// <summary>
/// For a month two machines share a folder, are killed, left open, copied and show wrong dates, as a seed has it. Each runs the whole game
/// in a process of its own. Another seed is another month; a failure tells its story.
/// </summary>
public sealed class SharedMonthTests : IDisposable
{
    private const long Day = 86400;

    /// <summary>
    /// Zero stands here twice, so about a third of the visits have a right clock. From the start in
    /// 2030 the two largest errors lead to 1972, still after the Unix epoch, and to 2098, beyond
    /// what 32-bit signed seconds can hold.
    /// </summary>
    private static readonly long[] s_clockErrors = [0, 0, 365 * Day, -365 * Day, -21000 * Day, 25000 * Day];

    private readonly string m_folder = Directory.CreateTempSubdirectory("shared-month-").FullName;
    private readonly List<string> m_story = [];

    /// <summary>Every state in which the player has left or found a colony.</summary>
    private readonly HashSet<Colony> m_known = [];

    /// <summary>All presents that somebody has got.</summary>
    private readonly HashSet<string> m_presents = [];

    /// <summary>Machines that were given up, and what is on them.</summary>
    private readonly List<Colony> m_drawer = [];

    private readonly Machine[] m_machines = new Machine[2];
    /// <summary>
    /// Counts purchases cut off by a kill whose outcome nobody saw. Each one lets Find accept a
    /// single colony that is not in m_known.
    /// </summary>
    private int m_uncertain;

    public void Dispose()
    {
        foreach (Machine machine in m_machines)
        {
            machine.Kill();
        }

        Directory.Delete(m_folder, true);
    }

    [Theory]
    [InlineData(1)]
    public void Every_purchase_reward_and_colony_is_there_exactly_once(int seed)
    {
        try
        {
            // A seed repeats the choices, but not the moment at which a kill hits the game. An
            // added or moved draw turns every seed into another month.
            Play(new Random(seed));
        }
        catch (Exception exception)
        {
            throw new InvalidOperationException($"Seed {seed}\n{string.Join('\n', m_story)}", exception);
        }
    }

    private void Play(Random random)
    {
        string shared = Directory.CreateDirectory(Path.Combine(m_folder, "shared")).FullName;
        m_machines[0] = new(Path.Combine(m_folder, "home"), shared);
        m_machines[1] = new(Path.Combine(m_folder, "laptop"), shared);
        long start = new DateTimeOffset(2030, 5, 1, 12, 0, 0, TimeSpan.Zero).ToUnixTimeSeconds();
        int copies = 0;
        // The upper bound of Next is exclusive, so visits lie 6 to 29 hours apart, which makes
        // about forty in a month.
        for (long now = start; now < start + 30 * Day; now += random.Next(6, 30) * 3600)
        {
            Machine machine = m_machines[random.Next(2)];
            long error = s_clockErrors[random.Next(s_clockErrors.Length)];
            Say($"day {(now - start) / Day}: {Path.GetFileName(machine.Folder)}, clock wrong by {error / Day} days");
            Find(machine, machine.Come(now, error, random.Next(2) == 0));
            for (int deeds = random.Next(4); deeds > 0; deeds--)
            {
                Do(machine, ((string[])["buy", "present", "mission"])[random.Next(3)]);
            }

            switch (random.Next(5))
            {
                case 0:
                    Say("is killed");
                    machine.Kill();
                    break;
                case 1:
                    Say("is killed while the player buys");
                    // Send does not wait for the reply, so the kill after 0 to 19 ms may come
                    // before, during or after the saving. Last stays at the colony before the
                    // purchase, and m_uncertain allows for the other outcome.
                    machine.Send("buy");
                    Thread.Sleep(random.Next(20));
                    machine.Kill();
                    m_uncertain++;
                    break;
                case 2:
                    Say("is closed, and its data folder copied to a new machine in place of the other");
                    machine.Close();
                    Machine other = m_machines[0] == machine ? m_machines[1] : m_machines[0];
                    other.Kill();
                    // The replaced machine may hold presents that never reached the shared folder,
                    // so its last colony still counts in AssertNothingIsLost. One that was never
                    // started has no Last and adds nothing.
                    m_drawer.AddRange(other.Last is { } last ? [last] : []);
                    Machine copy = new(Path.Combine(m_folder, $"copy{++copies}"), shared) { Last = machine.Last };
                    machine.CopyTo(copy);
                    m_machines[Array.IndexOf(m_machines, other)] = copy;
                    break;
                case 3:
                    Say("is closed");
                    machine.Close();
                    break;
                default:
                    Say("is left open");
                    machine.Leave();
                    break;
            }

            AssertNothingIsLost(shared);
        }
    }

    private void Say(string what) => m_story.Add(what);

    /// <summary>What the player finds is a colony as somebody has left it.</summary>
    private void Find(Machine machine, Colony found)
    {
        Say($"finds {found}");
        // Add has to come first, as it also records the colony. The very first one is free,
        // because nobody can have left it; any later unknown colony uses up one uncertain
        // purchase, and with none left the test fails.
        if (m_known.Add(found) && m_known.Count > 1)
        {
            Assert.True(m_uncertain-- > 0, "Nobody has ever left such a colony.");
        }

        machine.Last = found;
    }

    private void Do(Machine machine, string deed)
    {
        Colony before = machine.Last!;
        Colony after = machine.Tell(deed);
        Say($"{deed}: {after}");
        switch (deed)
        {
            case "buy":
                Assert.Equal(before with { Units = before.Units + 1 }, after);
                break;
            // A present or a mission may be refused, and then the colony has to stay as it was;
            // without a case that matches, the deed passes. A purchase has no such guard and must
            // always add one unit.
            case "present" when after != before:
                // Exactly one new name may appear. With no presents before, the empty text splits
                // into one empty string, which Except leaves out: from "" to "a" gives just "a".
                string present = Assert.Single(after.Presents.Split(' ').Except(before.Presents.Split(' ')));
                // The set is shared by both machines and their copies, so a present granted on one
                // and again on another fails here.
                Assert.True(m_presents.Add(present));
                Assert.Equal(before with { Gold = before.Gold + 5, Presents = after.Presents }, after);
                Assert.Equal(after.Presents.Split(' ').Length, after.Presents.Split(' ').Distinct().Count());
                break;
            case "mission" when after != before:
                Assert.Equal(before with { Gold = after.Gold, Missions = before.Missions + 1 }, after);
                Assert.InRange(after.Gold - before.Gold, 1, 25);
                break;
        }

        m_known.Add(after);
        machine.Last = after;
    }

    private void AssertNothingIsLost(string shared)
    {
        // Files that do not parse as a saved game give null and are dropped by OfType, so a
        // damaged file fails the test only if a present was nowhere else.
        IEnumerable<Colony> saved = Directory.GetFiles(shared)
            .Select(static file => SavedGame.Parse(File.ReadAllText(file))).OfType<SavedGame>()
            .Select(static game => Colony.Read(game.Profile));
        HashSet<string> there = [.. saved.Concat(m_drawer).Concat(m_machines.Select(static machine => machine.Last).OfType<Colony>())
            .SelectMany(static colony => colony.Presents.Split(' '))];
        // Superset takes the expected part first: all of m_presents must be found, while further
        // entries, such as the empty string of a colony without presents, do no harm.
        Assert.Superset(m_presents, there);
    }

    /// <summary>What a colony is worth to the player, without what time brings by itself.</summary>
    private sealed record Colony(double Gold, double Units, int Missions, string Presents)
    {
        public static Colony Read(string text)
        {
            var profile = (ValueMap)JSON.Deserialise(text)!;
            var environment = (ValueMap)profile.GetMap("LevelupObjectData")!.GetList("CasinoObjectsData")[0]!;
            // Records compare by value, so a field added here is checked after every deed and in
            // m_known. The presents are joined with spaces and split again later, so their names
            // must not contain any.
            return new(
                profile.GetDouble("CurrentGoldTotal"),
                environment.GetMap("LevelUpObjects")!.Values.OfType<ValueMap>().Sum(static room => room.GetDouble("CurrentCount")),
                profile.GetMap("MissionManager")!.GetInt("MissionsCompleted"),
                string.Join(' ', profile.GetMap("StoreData")!.GetList("GrantedPurchases")));
        }
    }

    private sealed class Machine(string folder, string shared)
    {
        private Process? m_process;
        private long m_date;
        private long m_error;

        public string Folder => folder;

        public Colony? Last { get; set; }

        /// <summary>Starts the game, or comes back to the one that was left open.</summary>
        public Colony Come(long now, long error, bool takesOther)
        {
            (long passed, long change) = (now - m_date, error - m_error);
            (m_date, m_error) = (now, error);
            // A game left open learns how far time and the clock error have moved since the last
            // visit. A new process gets the absolute wrong time as an argument instead, and only
            // then does takesOther matter.
            if (m_process is not null)
            {
                return Tell($"show {passed} {change}");
            }

            string program = Path.Combine(AppContext.BaseDirectory, "BrakmorTolvin.PlayingProcess.dll");
            m_process = Process.Start(new ProcessStartInfo(Environment.GetEnvironmentVariable("DOTNET_HOST_PATH") ?? "dotnet",
                [program, folder, shared, $"{now + error}", takesOther ? "other" : "own"])
            {
                RedirectStandardInput = true,
                RedirectStandardOutput = true,
            })!;
            return Listen();
        }

        public void Send(string command) => m_process!.StandardInput.WriteLine(command);

        public Colony Tell(string command)
        {
            Send(command);
            return Listen();
        }

        public void Leave() => Tell("hide");

        public void Close()
        {
            // Waiting for the reply and then for the exit lets the game finish by itself; Kill
            // then only releases the process and clears the field, so that the next Come starts a
            // new one.
            Tell("quit");
            m_process!.WaitForExit();
            Kill();
        }

        public void Kill()
        {
            m_process?.Kill();
            // Kill only asks for the end. Without the wait the process could still hold its files
            // when they are copied, deleted or opened by the next one. A second call finds null
            // and does nothing.
            m_process?.WaitForExit();
            m_process?.Dispose();
            m_process = null;
        }

        public void CopyTo(Machine other)
        {
            Directory.CreateDirectory(other.Folder);
            foreach (string file in Directory.GetFiles(folder))
            {
                // Copy refuses to overwrite, which holds because every copy gets a folder with a
                // new number.
                File.Copy(file, Path.Combine(other.Folder, Path.GetFileName(file)));
            }
        }

        private Colony Listen()
        {
            // Other output is kept only to explain a failure. ReadLine gives null once the game
            // has closed its output, so a crash ends in an exception and not in endless waiting.
            List<string> said = [];
            while (m_process!.StandardOutput.ReadLine() is { } line)
            {
                if (line.StartsWith('>'))
                {
                    return Colony.Read(line[1..]);
                }

                said.Add(line);
            }

            throw new InvalidOperationException("The game has ended: " + string.Join('\n', said.TakeLast(20)));
        }
    }
}
