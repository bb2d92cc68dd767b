namespace BrakmorTolvin.Game;

public enum MemoryCapability
{
    Low,
    High,
}

public enum CPUCapability
{
    Slow,
    Fast,
}

/// <summary>What the machine can bear.</summary>
public sealed record DeviceQuality(MemoryCapability MemoryCapability = MemoryCapability.High,
    CPUCapability CPUCapability = CPUCapability.Fast);

/// <summary>Says, where a scene has it, how rich the world may be. Every desktop takes all of it.</summary>
public sealed class DeviceQualityManager : Component
{
    private static DeviceQualityManager? s_instance;

    public static DeviceQualityManager? Instance => s_instance.IsAlive() ? s_instance : null;

    public DeviceQuality CurrentDevice { get; set; } = new();

    public void Initialise() => CurrentDevice = new DeviceQuality();

    protected override void OnCreated() => s_instance = this;
}
