namespace BrakmorTolvin.Game;

/// <summary>
/// Moves a button again and again while the player can do something there. It plays the main clip of the clip player beside it.
/// </summary>
public sealed class ReadyAnimation : Component
{
    private ClipPlayer? m_player;

    /// <summary>What is there only while the animation runs.</summary>
    public List<SceneObject> ReadyOnlyObjects { get; init; } = [];

    private ClipPlayer Player => m_player ??= Object.GetOrAdd<ClipPlayer>();

    public void Show(bool isReady)
    {
        if (isReady)
        {
            Play();
        }
        else
        {
            Reset();
        }
    }

    /// <summary>Starts the animation unless it is running: switching a button off stops it.</summary>
    public void Play()
    {
        if (!Player.IsPlaying)
        {
            ReadyOnlyObjects.ForEach(static item => item.Active = true);
            Player.Play();
        }
    }

    /// <summary>Ends the animation and puts everything back to where it begins.</summary>
    public void Reset()
    {
        Player.Stop();
        if (Player.Main is { } clip)
        {
            Player.Sample(clip.Name, 0);
        }

        ReadyOnlyObjects.ForEach(static item => item.Active = false);
    }
}
