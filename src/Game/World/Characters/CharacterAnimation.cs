/*
 * Chooses the clip a character plays, driven by the room he belongs to. OnReparented listens to
 * that room and its RoomIncident: a new rarity or the end of an incident leads to Play, the start
 * of one to a standstill or to PlayDefaultClip. Both of these methods ask PlaysIncidentAnimation
 * first, so an incident's clip goes before the others. After a celebration OnFrame counts down and
 * fades back to the default clip. The player and the clips have to be set before Initialise, since
 * clips are played by name.
 */
namespace BrakmorTolvin.Game;

/// <summary>Moves somebody as his room does: he idles, is glad about a new room or rarity, and is frozen or upset by an incident.</summary>
public sealed class CharacterAnimation : Component
{
    private const float FadeSeconds = .3f;

    /// <summary>
    /// Seconds until the celebration gives way to the default clip; at zero or below no fade is
    /// pending.
    /// </summary>
    private float m_animTime;

    public ClipPlayer Animation { get; set; } = null!;

    public Clip? DefaultClip { get; set; }

    /// <summary>The celebration.</summary>
    public Clip? UpgradeClip { get; set; }

    /// <summary>Played during an incident; its kind brings one for those who have none.</summary>
    public Clip? IncidentAnimation { get; set; }

    /// <summary>He doesn't care about incidents, such as a collectible character.</summary>
    public bool IgnoresIncidents { get; set; }

    public Room? Room { get; private set; }

    private RoomIncident? View => Room?.Get<RoomIncident>();

    private bool PlaysIncidentAnimation =>
        !IgnoresIncidents && IncidentAnimation is not null && View is { Active: true, Resource.PlaysIncidentAnimation: true };

    public void Initialise()
    {
        foreach (Clip? clip in (ReadOnlySpan<Clip?>)[DefaultClip, UpgradeClip, IncidentAnimation])
        {
            if (clip is not null)
            {
                Animation.Add(clip);
            }
        }
    }

    /// <summary>Follows another room, or none.</summary>
    public void OnReparented(Room? room)
    {
        if (Room == room)
        {
            return;
        }

        // View is looked up through Room, so the old handlers must go before Room is replaced;
        // afterwards they would be taken from the new room's incident instead.
        Room?.OnRarityChangedAnimEvent -= RefreshRarity;
        View?.OnIncidentStarted -= OnIncidentStarted;
        View?.OnIncidentEnded -= OnIncidentEnded;
        Room = room;
        if (room is null)
        {
            return;
        }

        room.OnRarityChangedAnimEvent += RefreshRarity;
        View?.OnIncidentStarted += OnIncidentStarted;
        View?.OnIncidentEnded += OnIncidentEnded;
        // An incident that is already running won't announce its start again, so he catches up
        // here.
        if (View is { Active: true })
        {
            OnIncidentStarted();
        }
    }

    /// <summary>Is glad.</summary>
    public void Play()
    {
        if (PlaysIncidentAnimation)
        {
            PlayIncidentClip();
        }
        else if (UpgradeClip is { } clip)
        {
            Animation.Play(clip.Name);
            // The fade starts early enough to finish with the clip: one of 2 seconds leaves 1.7 to
            // wait and .3 to blend.
            m_animTime = clip.Length - FadeSeconds;
        }
        else
        {
            PlayDefaultClip();
        }
    }

    public void PlayDefaultClip()
    {
        if (PlaysIncidentAnimation)
        {
            PlayIncidentClip();
        }
        else if (DefaultClip is { } clip && !Animation.IsPlayingClip(clip.Name))
        {
            Animation.Play(clip.Name);
            Randomise(clip);
        }
    }

    protected override void OnEnabled() => PlayDefaultClip();

    protected override void OnFrame()
    {
        if (m_animTime <= 0)
        {
            return;
        }

        m_animTime -= Time.Delta;
        if (m_animTime <= 0 && DefaultClip is { } clip)
        {
            Animation.CrossFade(clip.Name, FadeSeconds);
        }
    }

    protected override void OnDestroyed() => OnReparented(null);

    private void RefreshRarity(GeneratorLevel previous, GeneratorLevel current)
    {
        if (previous.Rarity != current.Rarity)
        {
            Play();
        }
    }

    private void OnIncidentStarted()
    {
        IncidentsResource? resource = View?.Resource;
        if (resource is { StopsCharacterAnimation: true })
        {
            SetMoving(false);
            return;
        }

        // Setting the clip here turns PlaysIncidentAnimation true for the call below. It stays his
        // for later incidents too.
        if (IncidentAnimation is null && resource is { PlaysIncidentAnimation: true, IncidentAnimationClip: { } clip })
        {
            IncidentAnimation = clip;
            Animation.Add(clip);
        }

        PlayDefaultClip();
    }

    private void OnIncidentEnded()
    {
        if (IncidentAnimation is { } clip)
        {
            Animation.Stop(clip.Name);
        }

        // Has to come before Play, because it sets the time of all clips to 0 and would undo the
        // random start of a default clip.
        SetMoving(true);
        Play();
    }

    private void PlayIncidentClip()
    {
        Animation.Play(IncidentAnimation!.Name);
        Randomise(IncidentAnimation);
    }

    /// <summary>Keeps neighbours out of step.</summary>
    private void Randomise(Clip clip) => Animation[clip.Name]?.Time = RandomSource.Shared.Next(0f, 1f);

    /// <summary>Holds every clip at its end, or lets it go on from its beginning. The figure itself does the same.</summary>
    private void SetMoving(bool isMoving)
    {
        foreach (ClipState state in Animation.States)
        {
            (state.NormalisedTime, state.Speed) = isMoving ? (0, 1) : (1, 0);
        }

        foreach (FigureView view in Object.GetAllBelow<FigureView>(true))
        {
            view.Enabled = isMoving;
        }
    }
}
