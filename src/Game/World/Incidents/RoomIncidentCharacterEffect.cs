using System.Numerics;

namespace BrakmorTolvin.Game;

/// <summary>Fits the sign of an incident to the inhabitant who bears it.</summary>
public sealed class RoomIncidentCharacterEffect : Component
{
    /// <summary>Brings somebody of the ordinary size, .8 wide and 1.25 high, to 1.</summary>
    public Vector2 DefaultScale { get; set; } = new(1.25f, .8f);

    public void Scale(Vector2 size) => Object.Scale = DefaultScale * size;
}
