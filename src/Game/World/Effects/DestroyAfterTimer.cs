namespace BrakmorTolvin.Game;

/// <summary>Ends a short-lived object after some seconds of game time, or when it is switched off.</summary>
public sealed class DestroyAfterTimer : Component
{
    /// <summary>Seconds that are left.</summary>
    public float LifeSpan { get; set; } = 3;

    protected override void OnFrame()
    {
        LifeSpan -= Time.Delta;
        if (LifeSpan < 0)
        {
            Object.Destroy();
        }
    }

    protected override void OnDisabled() => Object.Destroy();
}
