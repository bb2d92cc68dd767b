namespace BrakmorTolvin.Game;

[Flags]
public enum Platforms
{
    PC = 1,
    iOS = 2,
    tvOS = 4,
    Android = 8,
}

/// <summary>Takes its object out of the scene on some platforms.</summary>
public sealed class DisableByPlatform : Component
{
    private const Platforms Here = Platforms.PC;

    public Platforms Platform { get; set; }

    /// <summary>Removes the object for good.</summary>
    public bool Destroys { get; set; }

    protected override void OnCreated()
    {
        if (!Platform.HasFlag(Here))
        {
            return;
        }

        Object.Active = false;
        if (Destroys)
        {
            Object.Destroy();
        }
    }
}
