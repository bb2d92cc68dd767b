namespace BrakmorTolvin.Engine;

/// <summary>All loaded scenes. A scene is composed in code, by a method that is registered under the scene's name.</summary>
public static class Scenes
{
    private static readonly Dictionary<string, Action> s_composers = [];
    private static readonly List<Scene> s_loaded = [];
    private static List<EngineObject> s_dying = [];
    private static List<EngineObject> s_spare = [];

    /// <summary>Where new top-level objects go.</summary>
    public static Scene Active { get; private set; }

    /// <summary>Holds the objects that outlive every scene change.</summary>
    public static Scene Persistent { get; private set; }

    public static IReadOnlyList<Scene> Loaded => s_loaded;

    /// <summary>The names of all scenes that can be loaded.</summary>
    public static IReadOnlyCollection<string> Names => s_composers.Keys;

    internal static Callbacks Callbacks { get; private set; } = new();

    static Scenes()
    {
        Persistent = new Scene("Persistent");
        s_loaded.Add(Persistent);
        Active = Persistent;
    }

    public static void Register(string name, Action compose) => s_composers[name] = compose;

    /// <summary>Composes a registered scene. Its components wake together, in execution order, before this returns.</summary>
    public static Scene Load(string name, bool additive = false)
    {
        Action compose = s_composers.TryGetValue(name, out Action? found) ? found
            : throw new ArgumentException($"There is no scene \"{name}\".");
        if (!additive)
        {
            foreach (Scene old in s_loaded.Where(static scene => scene != Persistent).ToArray())
            {
                Unload(old);
            }
        }

        var scene = new Scene(name);
        s_loaded.Add(scene);
        Scene before = Active;
        Active = scene;
        try
        {
            using (Composition.Begin())
            {
                compose();
            }
        }
        finally
        {
            if (additive)
            {
                Active = before;
            }
        }

        return scene;
    }

    public static void Unload(Scene scene)
    {
        scene.Clear();
        if (scene == Persistent)
        {
            return;
        }

        s_loaded.Remove(scene);
        if (Active == scene)
        {
            Active = s_loaded[^1];
        }
    }

    public static void SetActive(Scene scene) => Active = scene;

    /// <summary>Searches all scenes. Use it to set things up, never in a frame step.</summary>
    public static List<T> FindAll<T>(bool alsoInactive = false) where T : class
    {
        List<T> found = [];
        foreach (Scene scene in s_loaded)
        {
            foreach (SceneObject root in scene.RootList)
            {
                root.CollectBelow(found, alsoInactive);
            }
        }

        return found;
    }

    /// <summary>The first top-level object of this name.</summary>
    public static SceneObject? Find(string name) =>
        s_loaded.SelectMany(static scene => scene.RootList).FirstOrDefault(root => root.Name == name);

    internal static void DestroyLater(EngineObject item) => s_dying.Add(item);

    internal static void DestroyWaiting()
    {
        while (s_dying.Count > 0)
        {
            List<EngineObject> dying = s_dying;
            s_dying = s_spare;
            s_spare = dying;
            foreach (EngineObject item in dying)
            {
                switch (item)
                {
                    case SceneObject sceneObject:
                        sceneObject.DestroyNow();
                        break;
                    case Component component:
                        component.Object.Remove(component);
                        break;
                }
            }

            dying.Clear();
        }
    }

    /// <summary>Ends every object and forgets every scene, as at the end of the process.</summary>
    internal static void Reset()
    {
        foreach (Scene scene in s_loaded.ToArray().Reverse())
        {
            Unload(scene);
        }

        s_dying.Clear();
        s_composers.Clear();
        Callbacks = new Callbacks();
    }
}
