namespace BrakmorTolvin.Game;

/// <summary>Names a packed resource that is loaded when it is needed, and can be let go again. The game itself doesn't use it.</summary>
public sealed class ResourcesObject(string resourcePath)
{
    private object? m_loadedObject;
    private Action? m_unload;

    public string ResourcePath { get; } = resourcePath;

    public bool IsValid() => ResourcePath.Length > 0;

    public T? LoadAs<T>(bool retainReferenceForUnload) where T : class
    {
        if (m_loadedObject is not null)
        {
            return GetLoadedObject<T>();
        }

        T? loaded = Resources.Load<T>(ResourcePath);
        if (retainReferenceForUnload)
        {
            Keep(loaded);
        }

        return loaded;
    }

    public async Task LoadAsync<T>() where T : class
    {
        if (m_loadedObject is null)
        {
            Keep(await Resources.LoadAsync<T>(ResourcePath));
        }
    }

    public T? GetLoadedObject<T>() where T : class => m_loadedObject as T;

    /// <summary>Forgets what was loaded, and frees it unless it is a template that a scene may still copy.</summary>
    public void Unload()
    {
        if (m_loadedObject is not EngineObject)
        {
            m_unload?.Invoke();
        }

        m_loadedObject = null;
        m_unload = null;
    }

    private void Keep<T>(T? loaded) where T : class
    {
        m_loadedObject = loaded;
        m_unload = () => Resources.Unload<T>(ResourcePath);
    }
}
