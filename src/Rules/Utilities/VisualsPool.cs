namespace BrakmorTolvin.Rules;

/// <summary>The one place in a scene that makes copies of a kind of visual template and holds them.</summary>
public abstract class VisualsPool<T> : Component where T : VisualsPool<T>
{
    public static T Instance { get; private set; } = null!;

    public SceneObject? Container { get; set; }

    /// <summary>A copy below the container. The template's own placement becomes its placement in the world.</summary>
    public SceneObject InstantiateTemplate(SceneObject template)
    {
        SceneObject copy = template.Clone();
        copy.SetParent(Container, keepWorldPlacement: true);
        return copy;
    }

    protected override void OnCreated()
    {
        if (Instance.IsAlive())
        {
            Log.Error(0, "An instance of {0} already exists", typeof(T).FullName);
            return;
        }

        Instance = (T)this;
    }
}
