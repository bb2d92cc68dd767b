namespace BrakmorTolvin.Game;

/// <summary>How firm a press on a room has to be.</summary>
public sealed class ForceTouchableManager : SingletonInstance<ForceTouchableManager>
{
    /// <summary>Seconds that the finger rests before the press counts, so that scrolling shows nothing.</summary>
    public float Threshold { get; set; } = .5f;
}
