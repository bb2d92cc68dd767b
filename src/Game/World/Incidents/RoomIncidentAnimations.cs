/*
 * Carries health, intro and taps from RoomIncident to the animators of one content part, and
 * carries their clip events back to it. The room's part and the card each have an instance, and
 * the Accept flags decide which signals go through. Health and a waiting intro are kept here, so
 * they can be given to the animators again when the object is enabled.
 */
namespace BrakmorTolvin.Game;

/// <summary>Moves a part of an incident's content as the incident goes on, and hears when its clips bring on the next act.</summary>
public sealed class RoomIncidentAnimations : Component
{
    public const string Intro = "Intro";
    public const string Hit = "Hit";

    /// <summary>What is left of the incident's health, from 1 to 0.</summary>
    public const string Health = "Health";

    /// <summary>
    /// Starts full, so that enabling the content before the first update doesn't set off the
    /// ending.
    /// </summary>
    private float m_health = 1;
    private bool m_turnOnIntro;

    public IReadOnlyList<Animator> Animators { get; set; } = [];

    public bool AcceptIntroTrigger { get; set; }

    public bool AcceptHealthTrigger { get; set; } = true;

    public bool AcceptHitTrigger { get; set; } = true;

    public RoomIncident? RoomIncident { get; set; }

    /// <summary>Now, or when the content is first seen.</summary>
    public void PlayIntroAnimation()
    {
        // If the content is off, the request waits for OnEnabled. The room's part relies on this:
        // RoomIncident switches it off first, and the card's Activate3DContent event switches it
        // on .3 seconds into its own intro.
        m_turnOnIntro = AcceptIntroTrigger;
        if (IsActiveAndEnabled)
        {
            TurnOnIntro();
        }
    }

    public void OnTapped()
    {
        if (AcceptHitTrigger)
        {
            Trigger(Hit);
        }
    }

    public void OnHealthUpdated(float percentage)
    {
        m_health = percentage;
        RefreshHealth();
    }

    protected override void OnCreated()
    {
        foreach (Animator animator in Animators)
        {
            // The method names serve as event names, so renaming one means changing the string in
            // IncidentClips too.
            animator.Events.Add(nameof(Activate3DContent), Activate3DContent);
            animator.Events.Add(nameof(Kill3DContent), Kill3DContent);
            animator.Events.Add(nameof(Kill2DContent), Kill2DContent);
        }
    }

    /// <summary>Animators forget everything while they are off.</summary>
    protected override void OnEnabled()
    {
        // Health goes first, because the transition to Intro requires it to be above 0.
        RefreshHealth();
        TurnOnIntro();
    }

    private void Activate3DContent() => RoomIncident?.Set3DContentActive(true);

    private void Kill3DContent()
    {
        RoomIncident?.Destroy3DContent();
        Get<RoomIncidentAudio>()?.PlayDeathAudio();
    }

    private void Kill2DContent()
    {
        if (RoomIncident is { Incident: { } incident } view)
        {
            // The incident is taken from the view beforehand, since view.DestroyIncident clears
            // it.
            IncidentsManager.Instance.DestroyIncident(incident);
            view.DestroyIncident();
        }
    }

    private void TurnOnIntro()
    {
        if (m_turnOnIntro)
        {
            // Cleared before triggering, so switching the object off and on doesn't replay the
            // intro.
            m_turnOnIntro = false;
            Trigger(Intro);
        }
    }

    private void RefreshHealth()
    {
        if (AcceptHealthTrigger)
        {
            foreach (Animator animator in Animators)
            {
                animator.Set(Health, m_health);
            }
        }
    }

    private void Trigger(string name)
    {
        foreach (Animator animator in Animators)
        {
            animator.SetTrigger(name);
        }
    }
}
