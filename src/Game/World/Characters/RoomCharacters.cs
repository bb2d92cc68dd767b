namespace BrakmorTolvin.Game;

/// <summary>The place of one worker in an open room. It goes with the room's furniture when the player travels on.</summary>
public sealed class RoomCharacters : RoomCharacterRigHolder
{
    private Room? m_room;

    /// <summary>Counts from 1 within the room.</summary>
    public int LocatorID { get; set; }

    /// <summary>The room was opened just now, and everybody is glad of it.</summary>
    public bool Celebrates { get; set; }

    protected override void OnCreated()
    {
        m_room = Object.GetAbove<Room>();
        m_room?.Get<RoomIncident>()?.RoomCharacters.Add(this);
        EvolutionManager.Instance.OnSeedRegenerated += Refresh;
        Refresh();
        if (Celebrates)
        {
            CharacterRig?.Get<CharacterAnimation>()!.Play();
        }
    }

    protected override void OnDestroyed()
    {
        EvolutionManager.Instance.OnSeedRegenerated -= Refresh;
        m_room?.Get<RoomIncident>()?.RoomCharacters.Remove(this);
    }

    private void Refresh()
    {
        CharacterVisual? visual = m_room?.Controller is { IsPurchased: true } room
            ? CharacterPool.Instance.GetResource(room.GeneratorListIndex, m_room.RoomIndex, LocatorID)
            : null;
        HasCharacter = visual is not null;
        if (visual is null)
        {
            CharacterRig?.Object.Active = false;
            return;
        }

        Character character = visual.CharacterDefinition.Character;
        CharacterRig ??= CharacterRigLayout.Compose(Object);
        CharacterRig.Object.Active = true;
        CharacterRig.Build(character, visual.EvolutionState);
        CharacterRig.Get<CharacterAudio>()!.Character = character;
        CharacterAnimation animation = CharacterRig.Get<CharacterAnimation>()!;
        animation.DefaultClip = character.Animation ?? animation.DefaultClip;
        animation.Initialise();
        animation.OnReparented(m_room);
        animation.PlayDefaultClip();
    }
}
