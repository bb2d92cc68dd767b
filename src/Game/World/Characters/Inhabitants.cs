using BrakmorTolvin.Art;

namespace BrakmorTolvin.Game;

/// <summary>The people of the game: who works where, and how they change with the ends of the world.</summary>
internal static class Inhabitants
{
    /// <summary>Every voice has so many lines for any occasion; the two after them belong together.</summary>
    private const int LooseLines = 4;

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
        .. Worlds.All.SelectMany(static (world, environment) =>
            Rooms.All.SelectMany((art, room) => WorkersOf(art, world).Select((worker, index) =>
            new RoomCharacterDefinition(CharacterPool.NameOf(environment, room, index + 1), environment,
                Create(
                    [.. Enum.GetValues<EvoState>().Select(state =>
                        new CharacterDefinition(state.ToString(), state, () => worker.Figure(worker.Look.Evolve(state))))],
                    environment, room * 7 + index))))),
    ];

    /// <summary>Somebody who talks as people do in his environment.</summary>
    /// <param name="seat">Gives everybody of a world another pitch.</param>
    public static Character Create(IReadOnlyList<CharacterDefinition> looks, int environment, int seat) => new()
    {
        Definitions = looks,
        RandomVoiceClips = [.. Enumerable.Range(0, LooseLines).Select(take => new VoiceLine(s_voices[environment], take))],
        SetVoiceClips = [new(s_voices[environment], LooseLines), new(s_voices[environment], LooseLines + 1)],
        Pitch = Scatter.Between(seat, .88f, 1.14f),
    };

    private static IEnumerable<Worker> WorkersOf(RoomArt art, Scenery world) =>
        art.Moving(world).Select(static joint => joint.Worker).OfType<Worker>();
}
