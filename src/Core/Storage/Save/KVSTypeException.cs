namespace BrakmorTolvin.Core;

/// <summary>A key of the library save store was used as one type and holds another.</summary>
public sealed class KVSTypeException(Type expected, Type? actual)
    : Exception($"KVS expected type {expected.FullName} but found type {actual?.FullName ?? "none"}!");
