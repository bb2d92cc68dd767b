namespace BrakmorTolvin.Rules;

/// <summary>The music that an event brings along: an album, and the tracks on it.</summary>
public sealed class MusicData : DatabaseEntry
{
    public bool IsEventOnly { get; init; }

    public MusicAlbumType MusicAlbumType { get; init; }

    public IReadOnlyList<MusicTrackBinding> MusicTrackBindings { get; init; } = [];
}

/// <summary>A track and what plays for it.</summary>
/// <param name="AudioEvent">The name of the score.</param>
public sealed record MusicTrackBinding(MusicTrackType TrackType, string AudioEvent);
