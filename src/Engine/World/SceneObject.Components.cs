namespace BrakmorTolvin.Engine;

public sealed partial class SceneObject
{
    private readonly List<Component> m_components = [];

    public IReadOnlyList<Component> Components => m_components;

    /// <summary>The object's rectangle on a canvas, if it has one.</summary>
    public CanvasRect? Rect { get; private set; }

    /// <summary>Graphics and drawing scopes that are running, in component order.</summary>
    internal List<IVisual> Visuals { get; } = [];

    /// <summary>What changes those graphics; null for most objects.</summary>
    internal List<IGraphicEffect>? Effects { get; private set; }

    /// <summary>
    /// Adds a component. On an active object it wakes inside this call, after <paramref name="setUp"/> has given it its values.
    /// </summary>
    public T Add<T>(Action<T>? setUp = null) where T : Component, new()
    {
        var component = new T();
        Attach(component);
        (component as CanvasRect)?.Refresh();
        setUp?.Invoke(component);
        Wake(component);
        return component;
    }

    public Component Add(Type type)
    {
        var component = (Component)Activator.CreateInstance(type)!;
        Attach(component);
        (component as CanvasRect)?.Refresh();
        Wake(component);
        return component;
    }

    /// <summary>The first component of a class or interface, or null.</summary>
    public T? Get<T>() where T : class
    {
        foreach (Component component in m_components)
        {
            if (component is T wanted)
            {
                return wanted;
            }
        }

        return null;
    }

    public T GetOrAdd<T>() where T : Component, new() => Get<T>() ?? Add<T>();

    /// <summary>Searches the object itself and everything below it, parents before their children.</summary>
    public T? GetBelow<T>(bool alsoInactive = false) where T : class
    {
        if (!alsoInactive && !ActiveInHierarchy)
        {
            return null;
        }

        T? found = Get<T>();
        for (int index = 0; found is null && index < m_children.Count; index++)
        {
            found = m_children[index].GetBelow<T>(alsoInactive);
        }

        return found;
    }

    /// <summary>Collects from the object itself and everything below it, parents before their children.</summary>
    public List<T> GetAllBelow<T>(bool alsoInactive = false) where T : class
    {
        List<T> found = [];
        CollectBelow(found, alsoInactive);
        return found;
    }

    /// <summary>Searches the object itself and then everything above it.</summary>
    public T? GetAbove<T>() where T : class
    {
        for (SceneObject? item = this; item is not null; item = item.Parent)
        {
            if (item.Get<T>() is { } found)
            {
                return found;
            }
        }

        return null;
    }

    internal void CollectBelow<T>(List<T> found, bool alsoInactive) where T : class
    {
        if (!alsoInactive && !ActiveInHierarchy)
        {
            return;
        }

        foreach (Component component in m_components)
        {
            if (component is T wanted)
            {
                found.Add(wanted);
            }
        }

        foreach (SceneObject child in m_children)
        {
            child.CollectBelow(found, alsoInactive);
        }
    }

    internal void Attach(Component component)
    {
        component.Object = this;
        m_components.Add(component);
        if (component is CanvasRect rect)
        {
            Rect = rect;
        }
    }

    internal void Wake(Component component)
    {
        if (!Composition.TryDefer(component))
        {
            RefreshComponent(component);
        }
    }

    internal void RefreshComponent(Component component)
    {
        if (Composition.IsDeferred(component) || component.IsDestroyed)
        {
            return;
        }

        if (ActiveInHierarchy && (component.State & ComponentState.Created) == 0)
        {
            component.State |= ComponentState.Created;
            Call(component, static item => item.OnCreated());
        }

        // What OnCreated did may have changed all that was known above.
        bool runs = component is { Enabled: true, IsDestroyed: false } && ActiveInHierarchy;
        if (runs == component.IsActiveAndEnabled)
        {
            return;
        }

        if (runs)
        {
            component.State |= ComponentState.Running;
            Scenes.Callbacks.Add(component);
            RefreshVisuals();
            Call(component, static item => item.OnEnabled());
        }
        else
        {
            component.State &= ~ComponentState.Running;
            Scenes.Callbacks.Remove(component);
            RefreshVisuals();
            Call(component, static item => item.OnDisabled());
        }
    }

    internal void Remove(Component component)
    {
        if (component.IsDestroyed)
        {
            return;
        }

        component.Enabled = false;
        component.MarkDestroyed();
        if ((component.State & ComponentState.Created) != 0)
        {
            Call(component, static item => item.OnDestroyed());
        }

        m_components.Remove(component);
        if (component == Rect)
        {
            Rect = null;
        }
    }

    private static void Call(Component component, Action<Component> callback)
    {
        try
        {
            callback(component);
        }
        catch (Exception exception)
        {
            Faults.Report(exception, component);
        }
    }

    private void RefreshVisuals()
    {
        Visuals.Clear();
        Effects = null;
        foreach (Component component in m_components)
        {
            if (component is IVisual visual && component.IsActiveAndEnabled)
            {
                // What an object shows itself fades with the rest of it, whatever was added first.
                Visuals.Insert(visual is FadeGroup ? 0 : Visuals.Count, visual);
            }

            if (component is IGraphicEffect effect && component.IsActiveAndEnabled)
            {
                (Effects ??= []).Add(effect);
            }
        }
    }
}
