namespace BrakmorTolvin.Game;

/// <summary>A component that wants to know when a clip elsewhere has ended.</summary>
public interface IAnimListener
{
    void OnAnimationEnd(Clip clip);
}

/// <summary>
/// Tells the components of other objects that a clip of the player on its own object has ended. The game itself doesn't use it.
/// </summary>
public sealed class AnimationListener : Component
{
    public List<SceneObject> objectsWithMethods { get; init; } = [];

    protected override void OnCreated()
    {
        ClipPlayer player = Object.GetOrAdd<ClipPlayer>();
        foreach (ClipState state in player.States)
        {
            player.Finished.Add(state.Clip.Name, () => OnAnimationEnd(state.Clip));
        }
    }

    private void OnAnimationEnd(Clip clip)
    {
        foreach (SceneObject item in objectsWithMethods.Where(static item => item.IsAlive()))
        {
            foreach (IAnimListener listener in item.Components.OfType<IAnimListener>())
            {
                listener.OnAnimationEnd(clip);
            }
        }
    }
}
