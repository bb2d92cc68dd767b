/*
 * Keeps one living component per class in a static field. Instance returns it or turns to
 * FindOrCreate, which searches the scenes and then creates, as far as the flags allow. A component
 * that wakes registers itself in OnCreated, and OnDestroyed frees the field again.
 */
using System.Reflection;
using BrakmorTolvin.Engine;

namespace BrakmorTolvin.Core;

/// <summary>
/// A component that exists once and is reached through its class. Its <see cref="SingletonFlagsAttribute"/> decides whether asking
/// for it may find or create it. When its object is destroyed, the class is free for a new one.
/// </summary>
[ExecutionOrder(ExecutionOrder.Singleton)]
public abstract class BaseSingleton<T> : Component where T : BaseSingleton<T>
{
    /// <summary>
    /// Statics of a generic class exist once per T, so singleton classes don't share this field.
    /// </summary>
    private static T? s_instance;
    private static SingletonFlagsAttribute? s_cachedAttributes;

    public static bool Exists => s_instance.IsAlive();

    public static T Instance => s_instance.IsAlive() ? s_instance : s_instance = FindOrCreate();

    /// <summary>
    /// The lookup includes base classes, which is how a class gets the flags of Singleton or
    /// SceneSingleton. The result is kept to spare further reflection.
    /// </summary>
    private static CreationFlags Flags =>
        (s_cachedAttributes ??= typeof(T).GetCustomAttribute<SingletonFlagsAttribute>(true)
            ?? throw new AccessViolationException($"Creating Singleton: {typeof(T).Name}. Singleton is missing SingletonFlagsAttribute!"))
        .CreationProperties;

    protected override void OnCreated()
    {
        // Instance may have found this component before it woke, so being registered already is no
        // error; another living one is.
        if (Exists && s_instance != this)
        {
            Destroy();
            throw new AccessViolationException($"Multiple instances of singleton (type:{typeof(T).Name}) detected! Very strange!");
        }

        s_instance = (T)this;
        if (Flags.HasFlag(CreationFlags.DontDestroyOnLoad))
        {
            Object.MoveTo(Scenes.Persistent);
        }
    }

    protected override void OnDestroyed()
    {
        // A rejected duplicate is destroyed as well and must not clear the entry of the first.
        if (s_instance == this)
        {
            s_instance = null;
        }
    }

    private static T FindOrCreate()
    {
        CreationFlags flags = Flags;
        // One match is taken, several throw, and none leads on to creation, which throws unless
        // the flags allow it.
        if (flags.HasFlag(CreationFlags.AllowFindObjects))
        {
            List<T> found = Scenes.FindAll<T>();
            if (found.Count == 1)
            {
                return found[0];
            }

            if (found.Count > 1)
            {
                string names = string.Join(", ", found.Select(static item => item.Object.Name));
                throw new AccessViolationException($"Multiple instances of {typeof(T).Name} attached to {names} objects: ");
            }
        }

        return flags.HasFlag(CreationFlags.AllowAutomaticCreation)
            ? (T)new SceneObject(typeof(T).Name).Add(typeof(T))
            : throw new AccessViolationException($"Creating Singleton: {typeof(T).Name} these should be instantiated in the scene not at runtime");
    }
}
