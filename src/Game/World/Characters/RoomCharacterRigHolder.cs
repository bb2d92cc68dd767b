namespace BrakmorTolvin.Game;

/// <summary>A place in a room where somebody can stand.</summary>
public abstract class RoomCharacterRigHolder : Component
{
    public CharacterBuilder? CharacterRig { get; protected set; }

    /// <summary>Somebody stands there now.</summary>
    public bool HasCharacter { get; protected set; }
}
