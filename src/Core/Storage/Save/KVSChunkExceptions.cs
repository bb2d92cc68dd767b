namespace BrakmorTolvin.Core;

public sealed class KVSChunkNotFoundException(string stream, uint chunk)
    : IOException($"Chunk {chunk} not found in {stream}!");

public sealed class KVSChunkCorruptedException(string stream, uint chunk, Exception? innerException = null)
    : IOException($"Chunk {chunk} corrupted in {stream}!", innerException);
