/*
 * Creates a plain object when Instance is first asked for and keeps it until Destroy, which also
 * runs when the main loop stops. Asking again after that makes a new one.
 */
using BrakmorTolvin.Engine;

namespace BrakmorTolvin.Core;

/// <summary>A plain object that exists once: created when first asked for, disposed when the engine stops.</summary>
public abstract class SimpleSingleton<T> : IDisposable where T : SimpleSingleton<T>, new()
{
    private static T? s_instance;

    protected SimpleSingleton()
    {
        // Instance sets the field only after the constructor returns, so its own call passes and a
        // later manual one throws.
        if (Exists)
        {
            throw new InvalidOperationException($"Singleton {typeof(T).FullName} already exist! Are you trying to instantiate it manually?");
        }
    }

    public static bool Exists => s_instance is not null;

    public static T Instance
    {
        get
        {
            if (s_instance is null)
            {
                s_instance = new T();
                MainLoop.Stopping += Destroy;
            }

            return s_instance;
        }
    }

    public static void Destroy()
    {
        T instance = s_instance ?? throw new InvalidOperationException($"There is no {typeof(T).Name} to destroy.");
        // Cleared before Dispose, so Exists is already false while the object cleans up.
        s_instance = null;
        MainLoop.Stopping -= Destroy;
        instance.Dispose();
    }

    public virtual void Dispose() => GC.SuppressFinalize(this);
}
