namespace BrakmorTolvin.Engine;

/// <summary>
/// A node of a scene: it has a name, a place, children that are drawn in their order, and components that give it behaviour.
/// </summary>
public sealed partial class SceneObject : EngineObject
{
    private readonly List<SceneObject> m_children = [];
    private bool m_active = true;

    /// <summary>Creates an object as the last child of a parent, or at the top of the active scene.</summary>
    public SceneObject(string name, SceneObject? parent = null)
    {
        Name = name;
        if (parent is null)
        {
            Scene = Scenes.Active;
            Scene.RootList.Add(this);
            ActiveInHierarchy = true;
        }
        else
        {
            AttachTo(parent);
            ActiveInHierarchy = parent.ActiveInHierarchy;
        }
    }

    public string Name { get; set; }

    /// <summary>A free label by which others recognise a group of objects.</summary>
    public string Tag { get; set; } = "";

    public int Layer { get; set; }

    public Scene Scene { get; private set; } = null!;

    public SceneObject? Parent { get; private set; }

    public IReadOnlyList<SceneObject> Children => m_children;

    internal List<SceneObject> ChildList => m_children;

    /// <summary>The object's own switch. Objects and components below it wake, start and stop inside the assignment.</summary>
    public bool Active
    {
        get => m_active;
        set
        {
            if (m_active == value || IsDestroyed)
            {
                return;
            }

            m_active = value;
            RefreshActivity();
            Layout.Mark(Parent?.Rect);
        }
    }

    /// <summary>True when the object and everything above it is active.</summary>
    public bool ActiveInHierarchy { get; private set; }

    /// <summary>The place among its siblings; later siblings are drawn over earlier ones.</summary>
    public int SiblingIndex
    {
        get => Siblings.IndexOf(this);
        set
        {
            List<SceneObject> siblings = Siblings;
            siblings.Remove(this);
            siblings.Insert(Math.Clamp(value, 0, siblings.Count), this);
            Layout.Mark(Parent?.Rect);
        }
    }

    internal List<SceneObject> Siblings => Parent?.m_children ?? Scene.RootList;

    /// <summary>Hangs the object below another one (or at the top of its scene), keeping its local or its world placement.</summary>
    public void SetParent(SceneObject? parent, bool keepWorldPlacement = false)
    {
        if (parent == Parent || IsDestroyed)
        {
            return;
        }

        if (parent is not null && (parent == this || parent.IsBelow(this)))
        {
            throw new ArgumentException($"\"{parent.Name}\" is part of \"{Name}\" and can't become its parent.");
        }

        Placement placement = WorldPlacement;
        Siblings.Remove(this);
        Layout.Mark(Parent?.Rect);
        if (parent is null)
        {
            Parent = null;
            Scene.RootList.Add(this);
        }
        else
        {
            AttachTo(parent);
        }

        MarkMoved();
        Rect?.Refresh();
        if (keepWorldPlacement)
        {
            WorldPlacement = placement;
        }

        RefreshActivity();
    }

    /// <summary>Moves a top-level object into another scene, for example into the one that outlives scene changes.</summary>
    public void MoveTo(Scene scene)
    {
        SetParent(null, true);
        Scene.RootList.Remove(this);
        scene.RootList.Add(this);
        SetScene(scene);
    }

    public bool IsBelow(SceneObject other)
    {
        for (SceneObject? item = Parent; item is not null; item = item.Parent)
        {
            if (item == other)
            {
                return true;
            }
        }

        return false;
    }

    /// <summary>The first child with this name, or the one at a path such as "Card/Price".</summary>
    public SceneObject? Find(string path)
    {
        SceneObject? item = this;
        foreach (string name in path.Split('/'))
        {
            item = item.m_children.Find(child => child.Name == name);
            if (item is null)
            {
                return null;
            }
        }

        return item;
    }

    /// <summary>
    /// Copies the object with everything below it. The copy of an active object wakes inside this call; copy templates that have
    /// never woken, since a copy takes over the values that its components have gathered.
    /// </summary>
    public SceneObject Clone(SceneObject? parent = null) => Cloner.Clone(this, parent);

    /// <summary>Removes the object and all below it at the end of the frame.</summary>
    public void Destroy() => Scenes.DestroyLater(this);

    /// <summary>Removes the object and all below it at once.</summary>
    public void DestroyNow()
    {
        if (IsDestroyed)
        {
            return;
        }

        Siblings.Remove(this);
        Layout.Mark(Parent?.Rect);
        DestroyTree();
    }

    /// <summary>Empties the object at once, to make room for something else.</summary>
    public void DestroyChildrenNow()
    {
        foreach (SceneObject child in m_children.ToArray())
        {
            child.DestroyNow();
        }
    }

    public override string ToString() => Name;

    private void DestroyTree()
    {
        ActiveInHierarchy = false;
        foreach (Component component in m_components.ToArray())
        {
            Remove(component);
        }

        foreach (SceneObject child in m_children.ToArray())
        {
            child.DestroyTree();
        }

        m_children.Clear();
        IsDestroyed = true;
    }

    private void AttachTo(SceneObject parent)
    {
        Parent = parent;
        parent.m_children.Add(this);
        Layout.Mark(parent.Rect);
        SetScene(parent.Scene);
    }

    private void SetScene(Scene scene)
    {
        if (Scene == scene)
        {
            return;
        }

        Scene = scene;
        foreach (SceneObject child in m_children)
        {
            child.SetScene(scene);
        }
    }

    private void RefreshActivity()
    {
        bool active = m_active && (Parent?.ActiveInHierarchy ?? true) && !IsDestroyed;
        if (ActiveInHierarchy == active)
        {
            return;
        }

        ActiveInHierarchy = active;

        // Callbacks may add, remove or move components and children, so walk by index and stop when they turned the object round.
        for (int index = 0; index < m_components.Count && ActiveInHierarchy == active; index++)
        {
            RefreshComponent(m_components[index]);
        }

        for (int index = 0; index < m_children.Count && ActiveInHierarchy == active; index++)
        {
            m_children[index].RefreshActivity();
        }
    }
}
