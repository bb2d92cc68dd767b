namespace BrakmorTolvin.Game;

/// <summary>
/// Shows the incident of the room that is on display in its place, takes the player's taps and plays the end. Whoever leaves the room
/// meanwhile finds the incident as it was, or, if its prize was paid already, a room without one.
/// </summary>
public sealed class RoomIncident : Component
{
    private readonly Dictionary<RoomCharacterRigHolder, SceneObject> m_characterEffects = [];

    private readonly List<RoomIncidentAnimations> m_animations = [];

    public event Action? OnIncidentStarted;

    public event Action? OnIncidentEnded;

    public Room Room { get; set; } = null!;

    /// <summary>Holds what happens in the room.</summary>
    public SceneObject Locator3D { get; set; } = null!;

    /// <summary>Holds what lies over the room.</summary>
    public SceneObject Locator2D { get; set; } = null!;

    /// <summary>Parts of the room that make way for incidents.</summary>
    public List<SceneObject> DisabledObjects { get; } = [];

    public List<RoomCharacterRigHolder> RoomCharacters { get; } = [];

    public Incident? Incident { get; private set; }

    public SceneObject? Content3D { get; private set; }

    public SceneObject? Content2D { get; private set; }

    /// <summary>The traces on what has grown over the room.</summary>
    public SceneObject? EnvironmentOverlay { get; private set; }

    /// <summary>What the player sees of it.</summary>
    public IncidentsResource? Resource => Incident is { } incident ? IncidentKinds.Library.GetResource(incident.IncidentId) : null;

    /// <summary>An incident is there and goes on.</summary>
    public bool Active => Incident is { CurrentState: not Incident.State.Ended };

    /// <summary>One tap.</summary>
    public void OnTap()
    {
        if (Incident is not { } incident || !Active)
        {
            return;
        }

        incident.OnIncidentTapped();
        RefreshHealth();
        Content2D!.Get<RoomIncidentAudio>()!.PlayHitAudio();
        foreach (RoomIncidentAnimations animations in m_animations)
        {
            animations.OnTapped();
        }
    }

    /// <summary>Shows what happens in the room, or the room itself.</summary>
    public void Set3DContentActive(bool active)
    {
        if (Incident is null)
        {
            return;
        }

        Content3D!.Active = active;
        foreach (SceneObject effect in m_characterEffects.Values)
        {
            effect.Active = active;
        }

        ShowSurface(!active);
        ShowRoom(!active);
    }

    /// <summary>The incident is over, and the room comes back.</summary>
    public void Destroy3DContent()
    {
        if (Incident is not null)
        {
            Room.SetAnimationEnabled(true);
            Set3DContentActive(false);
            OnIncidentEnded?.Invoke();
        }
    }

    /// <summary>Nothing is left to be seen of the incident.</summary>
    public void DestroyIncident()
    {
        if (Incident is null)
        {
            return;
        }

        Incident = null;
        Content3D?.Destroy();
        Content2D?.Destroy();
        EnvironmentOverlay?.DestroyNow();
        EnvironmentOverlay = null;
        foreach (SceneObject effect in m_characterEffects.Values)
        {
            effect.Destroy();
        }

        m_characterEffects.Clear();
        m_animations.Clear();
        Room.SetAnimationEnabled(true);
        ShowSurface(true);
        ShowRoom(true);
        SetVoices(true);
    }

    /// <summary>Another environment is shown, with other inhabitants.</summary>
    public void OnSectorIndexChangedEventFired()
    {
        if (Resource is not { } resource)
        {
            ShowSurface(true);
            SetVoices(true);
            return;
        }

        ShowSurface(false);
        foreach (RoomCharacterRigHolder holder in RoomCharacters)
        {
            if (holder.HasCharacter && resource.CharacterEffect is { } create && !m_characterEffects.ContainsKey(holder))
            {
                SceneObject effect = create(holder.Object);
                effect.Add<RoomIncidentCharacterEffect>().Scale(holder.CharacterRig!.Character!.UIBoundingBoxSize);
                m_characterEffects.Add(holder, effect);
            }
        }

        SetVoices(!resource.StopsCharacterAnimation);
    }

    protected override void OnCreated()
    {
        IncidentsManager.Instance.OnIncidentCreated += OnIncidentCreated;
        IncidentsManager.Instance.OnIncidentsDestroyed += DestroyIncident;
        Room.OnControllerSet += OnControllerSet;
        Room.RoomDisabled += OnRoomDisabled;
        Room.Sector.OnSectorIndexChangedEvent += _ => OnSectorIndexChangedEventFired();
    }

    private bool IsHere(Incident incident) =>
        incident.Room == Room.RoomIndex && incident.Environment == Room.Controller?.GeneratorListIndex;

    private void OnIncidentCreated(Incident incident)
    {
        if (!IsHere(incident))
        {
            return;
        }

        CreateIncident(incident);
        Set3DContentActive(false);
        foreach (RoomIncidentAnimations animations in m_animations)
        {
            animations.PlayIntroAnimation();
        }
    }

    private void OnControllerSet(Room room)
    {
        ClearIncident();
        if (IncidentsManager.Instance.GetIncidentForLocation(room.Controller!.GeneratorListIndex, room.RoomIndex) is { } incident)
        {
            CreateIncident(incident);
        }
    }

    private void OnRoomDisabled(Room room)
    {
        if (Incident is { CurrentState: Incident.State.Ended })
        {
            ClearIncident();
        }
    }

    private void CreateIncident(Incident incident)
    {
        Incident = incident;
        IncidentsResource resource = Resource!;
        incident.StartIncident();
        Room.SetAnimationEnabled(!resource.StopsRoomAnimation);
        OnIncidentStarted?.Invoke();
        Content3D = Add(resource.Content3D, Locator3D);
        Content2D = Add(resource.Content2D, Locator2D);
        if (IncidentKinds.Library.GetEnvironmentOverlay(Room.Sector.SectorIndex) is { } createOverlay)
        {
            EnvironmentOverlay = createOverlay(Room.EnvironmentOverlay!);
        }

        Content2D.Get<RoomIncidentUI>()!.Refresh(Room.Controller!);
        RefreshHealth();
        Content2D.Get<RoomIncidentAudio>()!.PlayEventStartAudio();
        ShowRoom(false);
        OnSectorIndexChangedEventFired();
    }

    private SceneObject Add(Func<SceneObject, SceneObject> create, SceneObject locator)
    {
        SceneObject content = create(locator);
        RoomIncidentAnimations animations = content.Get<RoomIncidentAnimations>()!;
        animations.RoomIncident = this;
        m_animations.Add(animations);
        return content;
    }

    private void RefreshHealth()
    {
        Incident incident = Incident!;
        Content2D!.Get<RoomIncidentUI>()!.RefreshHealth(incident);
        float share = (float)incident.Health / incident.MaxHealth;
        foreach (RoomIncidentAnimations animations in m_animations)
        {
            animations.OnHealthUpdated(share);
        }

        if (share <= 0)
        {
            Content2D.Get<RoomIncidentAudio>()!.StopEventStartAudio();
        }
    }

    /// <summary>The room on display changes. An end that nobody saw counts as seen.</summary>
    private void ClearIncident()
    {
        if (Incident is not { } incident)
        {
            return;
        }

        if (!Active)
        {
            IncidentsManager.Instance.DestroyIncident(incident);
        }

        DestroyIncident();
        OnIncidentEnded?.Invoke();
    }

    /// <summary>What grows on the room makes way only for an incident that leaves traces of its own.</summary>
    private void ShowSurface(bool isShown)
    {
        isShown |= EnvironmentOverlay is null;
        foreach (SceneObject part in Room.EnvironmentOverlay!.Children)
        {
            part.Active = isShown != (part == EnvironmentOverlay);
        }
    }

    private void ShowRoom(bool isShown)
    {
        bool isOpen = isShown && Room.Controller?.IsPurchased == true;
        foreach (SceneObject part in DisabledObjects)
        {
            part.Active = isOpen;
        }
    }

    private void SetVoices(bool enabled)
    {
        foreach (RoomCharacterRigHolder holder in RoomCharacters)
        {
            if (holder.HasCharacter)
            {
                holder.CharacterRig!.Get<CharacterAudio>()?.Enabled = enabled;
            }
        }
    }
}
