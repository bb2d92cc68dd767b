namespace BrakmorTolvin.Game;

/// <summary>The music that an event brings along: an album, and the tracks on it.</summary>
public sealed class MusicData : DatabaseEntry
{
    public bool IsEventOnly { get; init; }

    public MusicAlbumType MusicAlbumType { get; init; }

    public IReadOnlyList<MusicTrackBinding> MusicTrackBindings { get; init; } = [];
}

public sealed record MusicTrackBinding(MusicTrackType TrackType, AudioEvent AudioEvent);
