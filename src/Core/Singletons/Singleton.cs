namespace BrakmorTolvin.Core;

/// <summary>A manager that is taken from the scene or created on demand, and outlives every scene change.</summary>
[SingletonFlags(CreationFlags.AllowAutomaticCreation | CreationFlags.AllowFindObjects | CreationFlags.DontDestroyOnLoad)]
public abstract class Singleton<T> : BaseSingleton<T> where T : Singleton<T>;

/// <summary>A manager that is created on demand, never searched for, and outlives every scene change.</summary>
[SingletonFlags(CreationFlags.AllowAutomaticCreation | CreationFlags.DontDestroyOnLoad)]
public abstract class SingletonBehaviour<T> : BaseSingleton<T> where T : SingletonBehaviour<T>;

/// <summary>A manager that has to be placed in a scene and is gone with it.</summary>
[SingletonFlags(CreationFlags.None)]
public abstract class SceneSingleton<T> : BaseSingleton<T> where T : SceneSingleton<T>;
