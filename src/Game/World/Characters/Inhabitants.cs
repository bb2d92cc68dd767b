using BrakmorTolvin.Art;

namespace BrakmorTolvin.Game;

/// <summary>The people of the game: who works where, and how they change with the ends of the world.</summary>
internal static class Inhabitants
{
    /// <summary>The takes of each world's voice that belong together; those before stand alone.</summary>
    private const int FirstSetLine = 4;
    private const int Lines = 6;

    /// <summary>Colleagues don't sound alike.</summary>
    private static readonly float[] s_pitches = [1, 1.12f, .9f, 1.06f];

    private static readonly string[] s_voices = ["voiceBurrow", "voiceReef", "voiceFrost", "voiceCanopy", "voiceForge", "voiceStratos"];

    public static IReadOnlyList<EvolutionProportion> Evolution { get; } =
    [
        new(1, 60, 16, 24, 0, 0, 0),
        new(2, 44, 16, 24, 16, 0, 0),
        new(4, 30, 15, 25, 18, 12, 0),
        new(7, 20, 15, 23, 18, 14, 10),
        new(12, 10, 15, 20, 20, 17, 18),
        new(25, 4, 16, 14, 22, 20, 24),
    ];

    public static IReadOnlyList<RoomCharacterDefinition> CreateAll() =>
    [
        .. Worlds.All.SelectMany(static (world, environment) => Rooms.All.SelectMany((art, room) => WorkersOf(art, world).Select((worker, index) =>
            new RoomCharacterDefinition(CharacterPool.NameOf(environment, room, index + 1), environment, Create(worker, s_voices[environment], s_pitches[(room + index) % s_pitches.Length]))))),
    ];

    private static IEnumerable<Worker> WorkersOf(RoomArt art, Scenery world) => art.Moving(world).Select(static joint => joint.Worker).OfType<Worker>();

    private static Character Create(Worker worker, string voice, float pitch) => new()
    {
        Definitions =
        [
            .. Enum.GetValues<EvoState>().Select(state =>
                new CharacterDefinition(state.ToString(), state, () => worker.Figure(worker.Look.Evolve(state)))),
        ],
        RandomVoiceClips = [.. Enumerable.Range(0, FirstSetLine).Select(take => new VoiceLine(voice, take))],
        SetVoiceClips = [.. Enumerable.Range(FirstSetLine, Lines - FirstSetLine).Select(take => new VoiceLine(voice, take))],
        VoicePitch = pitch,
    };
}
