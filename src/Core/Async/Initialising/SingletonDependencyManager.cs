using BrakmorTolvin.Engine;

namespace BrakmorTolvin.Core;

/// <summary>
/// Base of a component that starts a set of singletons in the order of their dependencies. The game itself doesn't use it.
/// </summary>
public abstract class SingletonDependencyManager : Component
{
    public Task<bool> Run(SingletonDependencyInitialiser.ProgressChangedDelegate? onProgressChanged = null)
    {
        var initialiser = new SingletonDependencyInitialiser();
        OnSetupInitialiser(initialiser);
        return initialiser.Run(onProgressChanged);
    }

    /// <summary>Registers the members.</summary>
    protected abstract void OnSetupInitialiser(SingletonDependencyInitialiser initialiser);
}
