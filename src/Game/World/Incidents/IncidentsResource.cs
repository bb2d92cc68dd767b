using BrakmorTolvin.Art;

namespace BrakmorTolvin.Game;

/// <summary>What the player sees and hears of a kind of incident.</summary>
public sealed record IncidentsResource
{
    public required IncidentArt Art { get; init; }

    /// <summary>Makes what happens in the room, below an object in the room's corner.</summary>
    public required Func<SceneObject, SceneObject> Content3D { get; init; }

    /// <summary>Makes what lies over the room: health, the place to tap, and the prize.</summary>
    public required Func<SceneObject, SceneObject> Content2D { get; init; }

    /// <summary>Makes what is wrong with each inhabitant of the room.</summary>
    public Func<SceneObject, SceneObject>? CharacterEffect { get; init; }

    /// <summary>Nothing in the room moves meanwhile.</summary>
    public bool StopsRoomAnimation { get; init; }

    /// <summary>The inhabitants stand still and say nothing.</summary>
    public bool StopsCharacterAnimation { get; init; }

    /// <summary>The inhabitants do what <see cref="IncidentAnimationClip"/> says.</summary>
    public bool PlaysIncidentAnimation { get; init; }

    public Clip? IncidentAnimationClip { get; init; }

    public IncidentSounds Sounds { get; init; } = new("", "", "", "");
}

/// <summary>The sounds of a kind of incident, by their names.</summary>
/// <param name="BackgroundMusic">The track that plays while the player sees the incident.</param>
public sealed record IncidentSounds(string EventStart, string Hit, string Death, string BackgroundMusic);
