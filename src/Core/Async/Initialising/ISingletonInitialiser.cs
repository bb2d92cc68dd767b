namespace BrakmorTolvin.Core;

/// <summary>Something that starts asynchronously, and tells whether it succeeded. The game itself doesn't use it.</summary>
public interface ISingletonInitialiserBase;

/// <summary>Starts without waiting for another.</summary>
public interface ISingletonInitialiser : ISingletonInitialiserBase
{
    Task<bool> Initialise();
}

/// <summary>Starts when the one it depends on has started.</summary>
public interface ISingletonInitialiser<T1> : ISingletonInitialiserBase where T1 : class
{
    Task<bool> Initialise(T1? dependency1);
}

/// <summary>Starts when both that it depends on have started.</summary>
public interface ISingletonInitialiser<T1, T2> : ISingletonInitialiserBase
    where T1 : class
    where T2 : class
{
    Task<bool> Initialise(T1? dependency1, T2? dependency2);
}

/// <summary>Starts when all three that it depends on have started.</summary>
public interface ISingletonInitialiser<T1, T2, T3> : ISingletonInitialiserBase
    where T1 : class
    where T2 : class
    where T3 : class
{
    Task<bool> Initialise(T1? dependency1, T2? dependency2, T3? dependency3);
}
