namespace BrakmorTolvin.Synth.Tests;

/// <summary>Sounds by name, rendered when needed and kept for the next start.</summary>
public sealed class SoundLibraryTests : IDisposable
{
    private readonly string m_folder = Directory.CreateTempSubdirectory("synth").FullName;

    private string Kept => Path.Combine(m_folder, "kept");

    private string Track => Path.Combine(Kept, "song.sound");

    public SoundLibraryTests()
    {
        Write("orchestra", "instrument wood\n  ring 1 decay .3");
        Write("sounds/world/tap", "bar .1\ntake\nwood C5\ntake\nwood E5");
        Write("music/song", "loop\nbar 1\nwood C4 E4 G4 C5");
    }

    public void Dispose() => Directory.Delete(m_folder, recursive: true);

    [Fact]
    public async Task Sounds_are_found_by_name()
    {
        SoundLibrary library = new(m_folder, Kept);
        await library.PrepareAllAsync();
        Assert.Equal(2, library.Takes("tap").Count);
        Assert.Same(library.Takes("tap")[0], library.Effect("tap"));
        Assert.Equal(1, library.Track("song")!.Length, 0.01f);
        Assert.Null(library.Effect("song"));
        Assert.Null(library.Track("tap"));
        Assert.Empty(library.Takes("nothing"));
    }

    [Fact]
    public async Task Music_is_rendered_anew_only_when_its_score_changes()
    {
        await new SoundLibrary(m_folder, Kept).PrepareAllAsync();
        byte[] first = File.ReadAllBytes(Track);
        DateTime longAgo = new(2020, 1, 1, 0, 0, 0, DateTimeKind.Utc);
        File.SetLastWriteTimeUtc(Track, longAgo);
        await new SoundLibrary(m_folder, Kept).PrepareAllAsync();
        Assert.Equal(longAgo, File.GetLastWriteTimeUtc(Track));

        Write("orchestra", "instrument wood\n  ring 1 decay .4");
        File.WriteAllText(Path.Combine(Kept, "gone.sound"), "");
        await new SoundLibrary(m_folder, Kept).PrepareAllAsync();
        Assert.NotEqual(first, File.ReadAllBytes(Track));
        Assert.Equal([Track], Directory.GetFiles(Kept));

        Write("orchestra", "instrument wood\n  ring 1 decay .3");
        await new SoundLibrary(m_folder, Kept).PrepareAllAsync();
        Assert.Equal(first, File.ReadAllBytes(Track));
    }

    [Fact]
    public async Task A_damaged_file_is_replaced()
    {
        await new SoundLibrary(m_folder, Kept).PrepareAllAsync();
        byte[] whole = File.ReadAllBytes(Track);
        File.WriteAllBytes(Track, whole[..^100]);
        await new SoundLibrary(m_folder, Kept).PrepareAllAsync();
        Assert.Equal(whole, File.ReadAllBytes(Track));
    }

    [Fact]
    public async Task A_folder_that_takes_no_files_is_told_once()
    {
        Write("music/other", "loop\nbar 1\nwood C4");
        File.WriteAllText(Kept, "in the way");
        List<string> reports = [];
        Faults.Handler = (_, where) => reports.Add(where);
        try
        {
            await new SoundLibrary(m_folder, Kept).PrepareAllAsync();
        }
        finally
        {
            Faults.Handler = null;
        }

        Assert.Single(reports);
    }

    [Fact]
    public void Kept_music_sounds_like_the_score()
    {
        Score score = new ScoreFolder(m_folder).Read("song", out _)[0];
        short[] played = new short[score.Frames * 2];
        new Ensemble(score).Play(played, isStereo: true);
        PageReader pages = new Recording(Track, "", score).Open();
        double noise = 0;
        double power = 0;
        for (int from = 0; from < score.Frames; from += SoundClip.PageFrames)
        {
            short[] read = new short[Math.Min(SoundClip.PageFrames, score.Frames - from) * 2];
            pages(from / SoundClip.PageFrames, read);
            for (int index = 0; index < read.Length; index++)
            {
                power += Math.Pow(played[from * 2 + index], 2);
                noise += Math.Pow(played[from * 2 + index] - read[index], 2);
            }
        }

        Assert.InRange(10 * Math.Log10(power / noise), 45, 200);
    }

    [Fact]
    public void Every_score_of_the_game_can_be_played()
    {
        ScoreFolder scores = new(Path.Combine(AppContext.BaseDirectory, "assets"));
        Assert.All([.. scores.Effects, .. scores.Tracks], name =>
            Assert.All(scores.Read(name, out _), static take => Assert.NotEmpty(take.Notes)));
    }

    private void Write(string name, string text)
    {
        string path = Path.Combine(m_folder, name + ".score");
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(path, text);
    }
}
