namespace BrakmorTolvin.Game;

/// <summary>
/// Lets somebody speak when he is tapped: a few lines in any order, never one twice in a row, then his set lines, and all over again.
/// Switched off, he is dumb.
/// </summary>
public sealed class CharacterAudio : Component
{
    private int m_lastRandomClip;
    private int m_randomClipCount;
    private int m_setClipCount;

    private Voice m_currentClip;

    /// <summary>Random lines before the set ones.</summary>
    public int MaxNumRandomClips { get; set; } = 3;

    public Character? Character { get; set; }

    public void OnClick()
    {
        if (!IsActiveAndEnabled || Character is not { } character || m_currentClip.IsRunning)
        {
            return;
        }

        int lines = character.RandomVoiceClips.Count;
        int rounds = Math.Min(MaxNumRandomClips, lines);
        if (m_randomClipCount < rounds)
        {
            m_lastRandomClip = (m_lastRandomClip + RandomSource.Shared.Next(1, lines)) % lines;
            Play(character.RandomVoiceClips, m_lastRandomClip);
            m_randomClipCount++;
            if (m_randomClipCount < rounds)
            {
                return;
            }
        }
        else if (m_setClipCount < character.SetVoiceClips.Count)
        {
            Play(character.SetVoiceClips, m_setClipCount);
            m_setClipCount++;
        }

        if (m_setClipCount >= character.SetVoiceClips.Count)
        {
            (m_lastRandomClip, m_randomClipCount, m_setClipCount) = (0, 0, 0);
        }
    }

    public void PlayRandomClip()
    {
        if (Character is { RandomVoiceClips: { Count: > 0 } clips })
        {
            Play(clips, RandomSource.Shared.Next(clips.Count));
        }
    }

    private void Play(IReadOnlyList<VoiceLine> clips, int index)
    {
        (string sound, int take) = clips[index];
        if (SoundManager.Exists && SoundManager.Instance.PlayTake(sound, take, Character!.Volume) is { } source)
        {
            source.Pitch = Character.Pitch;
            m_currentClip = source.Voice;
        }
    }
}
