namespace BrakmorTolvin.Game;

/// <summary>Holds the ten rooms of the page, and puts into each what is seen of it.</summary>
public sealed class SectorBuilder : Component
{
    public IReadOnlyList<Room> Rooms { get; set; } = [];

    /// <param name="highspec">False for rooms in which nothing moves.</param>
    public void Build3DRooms(bool editor, bool highspec)
    {
        bool isStill = UseLowSpec(editor, highspec);
        foreach (Room room in Rooms)
        {
            room.Locator.GetOrAdd<RoomModel>().IsStill = isStill;
        }
    }

    public void Remove3DRooms()
    {
        foreach (Room room in Rooms)
        {
            room.Locator.Get<RoomModel>()?.Clear();
        }
    }

    protected override void OnCreated() => Build3DRooms(false, true);

    private static bool UseLowSpec(bool editor, bool highspec) =>
        (editor && !highspec) || DeviceQualityManager.Instance is { CurrentDevice.MemoryCapability: MemoryCapability.Low };
}
