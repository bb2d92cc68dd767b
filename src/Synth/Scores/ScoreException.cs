namespace BrakmorTolvin.Synth;

/// <summary>A score that can't be read. The message names what is wrong, and in the end the file and the line.</summary>
public sealed class ScoreException(string message) : Exception(message);
