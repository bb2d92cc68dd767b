namespace BrakmorTolvin.Synth;

/// <summary>A score that can't be played, with what is wrong and where.</summary>
public sealed class ScoreException : Exception
{
    public ScoreException(string message)
        : base(message)
    {
    }

    /// <summary>Adds the place to what a reader of single words found, unless it is known already.</summary>
    public ScoreException(string place, ScoreException error)
        : base(error.IsPlaced ? error.Message : $"{place}: {error.Message}.") => IsPlaced = true;

    private bool IsPlaced { get; }
}
