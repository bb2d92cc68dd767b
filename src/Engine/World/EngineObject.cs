using System.Diagnostics.CodeAnalysis;

namespace BrakmorTolvin.Engine;

/// <summary>Something that lives in a scene and can be destroyed: a scene object or one of its components.</summary>
public abstract class EngineObject
{
    private static int s_lastId;

    /// <summary>Unique among all objects of this process and never used again.</summary>
    public int Id { get; } = Interlocked.Increment(ref s_lastId);

    public bool IsDestroyed { get; private protected set; }
}

/// <summary>The question to ask of every reference to an object that others may destroy.</summary>
public static class EngineObjectExtensions
{
    /// <summary>False for null and for a destroyed object. References outlive what they point to, so ask before use.</summary>
    public static bool IsAlive([NotNullWhen(true)] this EngineObject? item) => item is { IsDestroyed: false };
}
