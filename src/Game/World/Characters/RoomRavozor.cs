/*
 * Keeps the rig of a room's oddball in step with the room's state. Events of the room and of
 * RavozorManager lead to Refresh, which asks RavozorPool who belongs here and swaps rigs if the
 * answer has changed. The rig is only borrowed: the pool keeps it and gets it back when the place
 * empties.
 */
namespace BrakmorTolvin.Game;

/// <summary>The place of the oddball in a room. It is taken while the room is owned and the player has met who lives there.</summary>
public sealed class RoomRavozor : RoomCharacterRigHolder
{
    public Room Room { get; set; } = null!;

    public RavozorVisual? CurrentVisual { get; private set; }

    protected override void OnCreated()
    {
        Room.OnControllerSet += _ => Refresh();
        Room.OnPurchaseStateChanged += (_, _) => Refresh();
        Room.OnDataResetEvent += Refresh;
        RavozorManager.Instance.OnRavozorAdded += OnRavozorAdded;
    }

    private void OnRavozorAdded(Ravozor oddball)
    {
        if (oddball.Data is { } data && Room.Controller is { } room
            && data.Environment == room.GeneratorListIndex && data.Room == room.ItemTopic)
        {
            Refresh();
        }
    }

    private void Refresh()
    {
        RavozorVisual? visual = Room.Controller is { IsPurchased: true } room
            ? RavozorPool.Instance.GetResource(room.GeneratorListIndex, Room.RoomIndex)
            : null;
        // The pool hands out the same visual for the same oddball, so repeated events end here and
        // RoomIncident doesn't get this place twice.
        if (visual == CurrentVisual)
        {
            return;
        }

        Room.Get<RoomIncident>()?.RoomCharacters.Remove(this);
        // Goes back before CurrentVisual is overwritten, as nothing else here remembers the old
        // rig.
        RavozorPool.Instance.ReturnResource(CurrentVisual);
        CurrentVisual = visual;
        CharacterRig = visual?.Rig;
        HasCharacter = visual is not null;
        if (visual is not null)
        {
            visual.Rig.Object.Reparent(Object);
            visual.Rig.Get<CharacterAnimation>()!.OnReparented(Room);
            Room.Get<RoomIncident>()?.RoomCharacters.Add(this);
        }
    }
}
