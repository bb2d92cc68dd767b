namespace BrakmorTolvin.Core;

/// <summary>What asking for a component singleton may do when none is registered, and how long it lives.</summary>
[Flags]
public enum CreationFlags
{
    /// <summary>It has to be placed in a scene, and lives as long as that.</summary>
    None = 0,

    AllowAutomaticCreation = 1,

    /// <summary>A component on an active object is taken, even when it has not woken yet.</summary>
    AllowFindObjects = 2,

    DontDestroyOnLoad = 4,
}

/// <summary>Gives a singleton class, and all that derive from it, their creation flags.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class SingletonFlagsAttribute(CreationFlags creationProperties) : Attribute
{
    public CreationFlags CreationProperties { get; } = creationProperties;
}
