namespace BrakmorTolvin.Core;

/// <summary>A save was asked for a chunk that it doesn't hold.</summary>
public sealed class KVSChunkNotFoundException(string stream, uint chunk)
    : IOException($"Chunk {chunk} not found in {stream}!");

/// <summary>A record of a save is damaged, or missing.</summary>
public sealed class KVSChunkCorruptedException(string stream, uint chunk, Exception? innerException = null)
    : IOException($"Chunk {chunk} corrupted in {stream}!", innerException);
