namespace BrakmorTolvin.Core;

/// <summary>Labels the class of a custom chunk with the chunk's id. The game itself doesn't use it.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class KVSCustomChunkAttribute(ushort customChunkId) : Attribute
{
    public ushort CustomChunkId { get; } = customChunkId;
}
