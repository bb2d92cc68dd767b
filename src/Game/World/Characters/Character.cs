using System.Numerics;
using BrakmorTolvin.Art;

namespace BrakmorTolvin.Game;

/// <summary>Somebody who lives in a room: a look for each state of evolution, a way to move, and things to say.</summary>
public sealed record Character
{
    /// <summary>By the number of the <see cref="EvoState"/>.</summary>
    public required IReadOnlyList<CharacterDefinition> Definitions { get; init; }

    /// <summary>What he does all day; the rig's own idling when there is none.</summary>
    public Clip? Animation { get; init; }

    /// <summary>Said first, in any order.</summary>
    public IReadOnlyList<VoiceLine> RandomVoiceClips { get; init; } = [];

    /// <summary>Said then, one after the other.</summary>
    public IReadOnlyList<VoiceLine> SetVoiceClips { get; init; } = [];

    /// <summary>Of the voice; 1 leaves the lines as they are.</summary>
    public float Pitch { get; init; } = 1;

    public float Volume { get; init; } = .15f;

    /// <summary>An ordinary survivor is .8 wide and 1.25 high.</summary>
    public Vector2 UIBoundingBoxSize { get; init; } = new(.8f, 1.25f);
}

/// <summary>Something to say: one take of a sound, counted from 0.</summary>
public readonly record struct VoiceLine(string Sound, int Take);

/// <summary>One look of a character.</summary>
/// <param name="Name">The part of the rig that shows it.</param>
/// <param name="Draw">Draws that part when it is first needed.</param>
public sealed record CharacterDefinition(string Name, EvoState EvoState, Func<Joint> Draw);

/// <summary>Who stands at a certain place of a certain room.</summary>
/// <param name="Name">Made by <see cref="CharacterPool.NameOf"/>.</param>
public sealed record RoomCharacterDefinition(string Name, int Environment, Character Character);

/// <summary>Somebody together with what has become of him.</summary>
public sealed class CharacterVisual(RoomCharacterDefinition definition)
{
    public RoomCharacterDefinition CharacterDefinition { get; } = definition;

    public EvoState EvolutionState { get; set; }
}
