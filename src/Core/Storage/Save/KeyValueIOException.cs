namespace BrakmorTolvin.Core;

/// <summary>Why a save failed, and how many bytes each chunk had, by its stored id.</summary>
public sealed record KeyValueIOException(Exception Error, IReadOnlyList<(uint ChunkId, int Bytes)> ChunkSizes);
