namespace BrakmorTolvin.Art;

/// <summary>Somebody who works in a room, to be drawn with whatever has become of him.</summary>
/// <param name="Look">As he came to the world that the room is in.</param>
public sealed record Worker(Stance Place, FolkLook Look, FolkGesture Gesture, Joint? Held)
{
    /// <summary>Stands on 0, 0.</summary>
    public Joint Figure(FolkLook look) => Folk.Figure(look, Gesture, Held);
}
