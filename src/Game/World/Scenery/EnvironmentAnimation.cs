namespace BrakmorTolvin.Game;

/// <summary>Plays a state of its own whenever a piece of scenery comes into view.</summary>
public sealed class EnvironmentAnimation : Component
{
    public Animator? AnimationController { get; set; }

    public string DefaultAnimation { get; set; } = "";

    protected override void OnEnabled()
    {
        if (DefaultAnimation.Length > 0)
        {
            AnimationController?.Play(DefaultAnimation);
        }
    }
}
