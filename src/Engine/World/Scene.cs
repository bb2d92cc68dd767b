namespace BrakmorTolvin.Engine;

/// <summary>A named set of objects that is loaded and unloaded together.</summary>
public sealed class Scene
{
    internal Scene(string name) => Name = name;

    public string Name { get; }

    internal List<SceneObject> RootList { get; } = [];

    internal void Clear()
    {
        foreach (SceneObject root in RootList.ToArray())
        {
            root.DestroyNow();
        }
    }
}
