namespace BrakmorTolvin.Synth.Tests;

/// <summary>What a score says is what is played.</summary>
public sealed class ScoreTests
{
    private const string Orchestra = """
        instrument wood
          ring 1 decay .5
        """;

    [Theory]
    [InlineData("wood C4 . D4 -", "C4@0 D4@1")]
    [InlineData("wood [C4 D4] E4 | F#4", "C4@0 D4@0.5 E4@1 F#4@2")]
    [InlineData("chords C | F\nwood 1 5 | 3' 8,", "C4@0 G4@1 A5@2 F4@3")]
    [InlineData("chords G7 | C\nwood c", "D4@0 F4@0 G4@0 B4@0 C4@2 E4@2 G4@2")]
    [InlineData("chords C/E\nwood 1 5", "E4@0 G4@1")]
    [InlineData("swing .75\nwood C4 D4 E4 F4", "C4@0 D4@0.75 E4@1 F4@1.75")]
    [InlineData("pattern up C4 D4 | E4 # a remark\nwood up | C4", "C4@0 D4@1 E4@2 C4@4")]
    [InlineData("section A\nwood C4\nsection B like A\npart other wood\nother E4\nplay A B+2", "C4@0 D4@2 F#4@2")]
    [InlineData("part long wood\nlong C4 | . | .\nwood E4 | .", "C4@0 E4@0 E4@4")]
    public void Words_become_notes(string text, string expected)
    {
        Score score = Assert.Single(Read("bar 2\nbeats 2\nbar 2\n" + text));
        Assert.Equal(expected, string.Join(' ', score.Notes.Select(Describe)));
    }

    [Theory]
    [InlineData("tempo 100\nwood C4 H4", "no note \"H4\"")]
    [InlineData("fiddle C4", "song, line 1: there is no instrument \"fiddle\"")]
    [InlineData("wood C4 | | D4", "a bar is empty")]
    [InlineData("wood [C4 D4", "a bracket is missing")]
    [InlineData("chords Cx\nwood 1", "no chord \"Cx\"")]
    [InlineData("part a wood loudness 2", "no setting \"loudness\"")]
    [InlineData("tempo fast", "\"fast\" is no number")]
    [InlineData("wood C4\nplay B", "no section \"B\"")]
    [InlineData("like song", "like itself")]
    [InlineData("", "nothing to play")]
    public void A_mistake_is_named(string text, string expected) =>
        Assert.Contains(expected, Assert.Throws<ScoreException>(() => Read(text)).Message);

    [Fact]
    public void Takes_are_heard_one_at_a_time()
    {
        Score[] takes = Read("bar 1\ntake\nwood C4\ntake\nwood D4 E4");
        Assert.Equal([1, 2], takes.Select(static take => take.Notes.Length));
    }

    [Fact]
    public void A_loop_has_no_seam()
    {
        Score loop = Assert.Single(Read("""
            loop
            bar .5
            instrument siren
              wave saw vibrato 2 rate 3.3 release .4
              noise band 900 decay .5
            siren C4 E4
            wood . . G5 .
            """));
        short[] samples = new short[loop.Frames * 2];
        new Ensemble(loop).Play(samples, isStereo: false);
        short[] first = samples[..loop.Frames];
        short[] second = samples[loop.Frames..];
        Assert.InRange(first.Zip(second, static (one, other) => Math.Abs(one - other)).Max(), 0, 2);
        Assert.True(first.Max() > 3000);
    }

    private static Score[] Read(string text) =>
        Arranger.Arrange(SheetReader.Read("song", name => name == "orchestra" ? Orchestra : text));

    private static string Describe(Note note)
    {
        string[] names = ["C", "C#", "D", "D#", "E", "F", "F#", "G", "G#", "A", "A#", "B"];
        int pitch = (int)note.Stroke.Pitch;
        return FormattableString.Invariant($"{names[pitch % 12]}{pitch / 12 - 1}@{Math.Floor(note.StartFrame / 2400.0 + 0.1) / 20:0.##}");
    }
}
