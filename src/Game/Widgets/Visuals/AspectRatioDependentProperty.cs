namespace BrakmorTolvin.Game;

/// <summary>A value for windows of certain proportions.</summary>
public readonly record struct AspectRule<T>(float Width, float Height, T Value);

/// <summary>
/// Sets something on its object by the proportions of the window, when it is switched on and whenever they change. The game itself doesn't
/// use it.
/// </summary>
public abstract class AspectRatioDependentProperty<T> : Component
{
    private const float Tolerance = .05f;

    public IReadOnlyList<AspectRule<T>> Rules { get; set; } = [];

    /// <summary>For windows that no rule is made for.</summary>
    public T DefaultValue { get; set; } = default!;

    public abstract void SetProperty();

    protected static bool Matches(AspectRule<T> rule) => MathF.Abs(rule.Width / rule.Height - Screen.Size.X / Screen.Size.Y) < Tolerance;

    protected override void OnEnabled()
    {
        Screen.Resized += SetProperty;
        SetProperty();
    }

    protected override void OnDisabled() => Screen.Resized -= SetProperty;
}
