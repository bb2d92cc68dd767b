/*
 * Plays an incident's start, hit and death sounds, called by RoomIncident and by the clip events
 * in RoomIncidentAnimations.
 */
namespace BrakmorTolvin.Game;

/// <summary>What is heard of an incident besides its music.</summary>
public sealed class RoomIncidentAudio : Component
{
    private const float ShowcaseVolume = .1f;
    private const float HitVolume = .075f;

    /// <summary>
    /// Kept because RoomIncident cuts the start sound short when health reaches 0; the other sounds
    /// play out.
    /// </summary>
    private Voice m_playingEvent;

    public IncidentSounds Sounds { get; set; } = null!;

    public void PlayEventStartAudio() => m_playingEvent = WorldSounds.Play(Sounds.EventStart, ShowcaseVolume, isShowcase: true);

    public void StopEventStartAudio() => m_playingEvent.Stop();

    public void PlayHitAudio() => WorldSounds.Play(Sounds.Hit, HitVolume);

    public void PlayDeathAudio() => WorldSounds.Play(Sounds.Death, ShowcaseVolume, isShowcase: true);
}
