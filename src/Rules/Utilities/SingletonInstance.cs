namespace BrakmorTolvin.Rules;

/// <summary>A component that a scene holds once and that anything can reach. The first one of its class to wake is the one.</summary>
public abstract class SingletonInstance<T> : Component where T : SingletonInstance<T>
{
    /// <summary>Keeps pointing to the component after its end: ask <see cref="Exists"/> where that can be.</summary>
    public static T Instance { get; private set; } = null!;

    public static bool Exists => Instance.IsAlive();

    protected override void OnCreated()
    {
        if (Exists)
        {
            Log.Error(0, "An instance of {0} already exists", typeof(T).FullName);
            return;
        }

        Instance = (T)this;
    }
}
