namespace BrakmorTolvin.Game;

/// <summary>Lets its object outlive every change of scene.</summary>
public sealed class DoNotDestroy : Component
{
    protected override void OnStarted() => Object.MoveTo(Scenes.Persistent);
}
