namespace BrakmorTolvin.Synth;

/// <summary>A stretch of music: a line for each part, and the chords that hold them together.</summary>
internal sealed record Section(string Name)
{
    public Dictionary<string, string> Lines { get; init; } = [];
}

/// <summary>What a score file says, before it is played out note by note.</summary>
internal sealed class Sheet
{
    /// <summary>The line of a section that holds its chords.</summary>
    public const string Chords = "chords";

    public Dictionary<string, Instrument> Instruments { get; } = [];

    public Dictionary<string, Part> Parts { get; } = [];

    public Dictionary<string, string> Patterns { get; } = [];

    public List<Section> Sections { get; } = [];

    /// <summary>The names of the sections in the order in which they are heard.</summary>
    public string[] Order { get; set; } = [];

    /// <summary>Seconds.</summary>
    public double Bar { get; set; } = 2;

    public int Beats { get; set; } = 4;

    /// <summary>The share of a beat that its first half takes: .5 is even, .67 swings.</summary>
    public double Swing { get; set; } = 0.5;

    public float RoomTime { get; set; } = 0.35f;

    /// <summary>Decibels.</summary>
    public float Level { get; set; }

    public bool IsLoop { get; set; }

    /// <summary>Several takes of one sound stand one after another and are heard one at a time.</summary>
    public bool HasTakes { get; set; }
}
