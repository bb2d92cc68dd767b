/*
 * Registers the members that Run later starts. The public overloads differ in the number of
 * singletons they depend on; each reduces its typed call to a list of classes and a parameterless
 * function, and the two private methods store these as one InitialiserState. Nothing is started or
 * checked for missing dependencies here, so members can be added in any order as long as all are
 * in before Run.
 */
namespace BrakmorTolvin.Core;

public sealed partial class SingletonDependencyInitialiser
{
    /// <param name="baseType">The singleton also answers for all its interfaces and ancestors that are of this class.</param>
    /// <param name="dependentOnCallbacks">The ids of callbacks that have to finish first.</param>
    public void AddSingleton(ISingletonInitialiser singleton, Type? baseType = null, params IReadOnlyList<string> dependentOnCallbacks) =>
        AddSingleton(singleton, baseType, dependentOnCallbacks, [], singleton.Initialise);

    /// <summary>
    /// Get runs inside the lambda, at the start of the singleton and not at its registration, so T1
    /// may be registered later. The classes in the array must be the ones that Get asks for: the
    /// array is what makes Run wait for them.
    /// </summary>
    public void AddSingleton<T1>(ISingletonInitialiser<T1> singleton, Type? baseType = null,
        params IReadOnlyList<string> dependentOnCallbacks)
        where T1 : class =>
        AddSingleton(singleton, baseType, dependentOnCallbacks, [typeof(T1)], () => singleton.Initialise(Get<T1>()));

    public void AddSingleton<T1, T2>(
        ISingletonInitialiser<T1, T2> singleton, Type? baseType = null, params IReadOnlyList<string> dependentOnCallbacks)
        where T1 : class
        where T2 : class =>
        AddSingleton(singleton, baseType, dependentOnCallbacks, [typeof(T1), typeof(T2)], () => singleton.Initialise(Get<T1>(), Get<T2>()));

    public void AddSingleton<T1, T2, T3>(
        ISingletonInitialiser<T1, T2, T3> singleton, Type? baseType = null, params IReadOnlyList<string> dependentOnCallbacks)
        where T1 : class
        where T2 : class
        where T3 : class =>
        AddSingleton(
            singleton, baseType, dependentOnCallbacks, [typeof(T1), typeof(T2), typeof(T3)],
            () => singleton.Initialise(Get<T1>(), Get<T2>(), Get<T3>()));

    /// <summary>
    /// Ids of callbacks and classes of singletons are kept in separate tables, so the two can't
    /// clash.
    /// </summary>
    public void AddCallback(string callbackID, Func<Task<bool>> callback, params IReadOnlyList<string> dependentOnCallbacks) =>
        AddCallback(callbackID, dependentOnCallbacks, [], callback);

    public void AddCallback<T1>(string callbackID, Func<T1?, Task<bool>> callback, params IReadOnlyList<string> dependentOnCallbacks)
        where T1 : class =>
        AddCallback(callbackID, dependentOnCallbacks, [typeof(T1)], () => callback(Get<T1>()));

    public void AddCallback<T1,
        T2>(string callbackID, Func<T1?, T2?, Task<bool>> callback, params IReadOnlyList<string> dependentOnCallbacks)
        where T1 : class
        where T2 : class =>
        AddCallback(callbackID, dependentOnCallbacks, [typeof(T1), typeof(T2)], () => callback(Get<T1>(), Get<T2>()));

    public void AddCallback<T1, T2, T3>(
        string callbackID, Func<T1?, T2?, T3?, Task<bool>> callback, params IReadOnlyList<string> dependentOnCallbacks)
        where T1 : class
        where T2 : class
        where T3 : class =>
        AddCallback(
            callbackID, dependentOnCallbacks, [typeof(T1), typeof(T2), typeof(T3)], () => callback(Get<T1>(), Get<T2>(), Get<T3>()));

    /// <summary>
    /// The indexer can't miss during Run, since CollectDependencies has already refused unknown
    /// classes. The cast holds as well, because a singleton is filed only under its own class, its
    /// ancestors and its interfaces.
    /// </summary>
    private T? Get<T>() where T : class => m_registeredSingletons[typeof(T)].Singleton as T;

    private void AddSingleton(
        ISingletonInitialiserBase singleton, Type? baseType, IReadOnlyList<string> callbacks, Type[] dependencies,
            Func<Task<bool>> initialise)
    {
        Type type = singleton.GetType();
        var state = new InitialiserState(type.FullName!, singleton, dependencies, callbacks, initialise);
        if (baseType is not null)
        {
            // Keeps the relatives that are baseType or derive from it. All of them point to the
            // same state, so the singleton starts once, whichever class a dependant names. A null
            // or unrelated baseType leaves the singleton's own class as the one key.
            foreach (Type relative in type.GetInterfaces().Concat(AncestorsOf(type)).Where(baseType.IsAssignableFrom))
            {
                // Add throws when the class is taken, so two singletons can't both answer for one
                // shared ancestor or interface.
                m_registeredSingletons.Add(relative, state);
            }
        }

        m_registeredSingletons.Add(type, state);
        m_allInitialiserStates.Add(state);
    }

    private void AddCallback(string id, IReadOnlyList<string> callbacks, Type[] dependencies, Func<Task<bool>> initialise)
    {
        var state = new InitialiserState(id, null, dependencies, callbacks, initialise);
        // An id that is already registered throws here.
        m_registeredCallbacks.Add(id, state);
        m_allInitialiserStates.Add(state);
    }

    private static IEnumerable<Type> AncestorsOf(Type type)
    {
        // Goes from the direct parent up to and including object; the class itself is not among
        // them.
        for (Type? ancestor = type.BaseType; ancestor is not null; ancestor = ancestor.BaseType)
        {
            yield return ancestor;
        }
    }
}
