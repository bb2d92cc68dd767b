namespace BrakmorTolvin.Rules;

/// <summary>The fields of the wheel, clockwise from its top. Each comes up as often as any other, however narrow it is.</summary>
public static class WheelZones
{
    public static IReadOnlyList<SpinWheelData> All { get; } = Arrange();

    /// <summary>Where a spin ends that must win the best.</summary>
    public static SpinWheelData Best { get; } = All.MaxBy(static zone => zone.Value)!;

    private static SpinWheelData[] Arrange()
    {
        (int Value, int Width)[] third = [(2, 36), (3, 30), (2, 36), (4, 18)];
        List<SpinWheelData> zones = [];
        float angle = 0;
        foreach ((int value, int width) in (IEnumerable<(int, int)>)[.. third, .. third, .. third])
        {
            zones.Add(new SpinWheelData(angle, angle + width, value));
            angle += width;
        }

        return [.. zones];
    }
}
