namespace BrakmorTolvin.Game;

/// <summary>A place in a room where somebody can stand.</summary>
public abstract class RoomCharacterRigHolder : Component
{
    [field: NotStored]
    public CharacterBuilder? CharacterRig { get; protected set; }

    /// <summary>Somebody stands there now.</summary>
    [field: NotStored]
    public bool HasCharacter { get; protected set; }
}
