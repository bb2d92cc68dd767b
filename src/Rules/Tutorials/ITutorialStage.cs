namespace BrakmorTolvin.Rules;

/// <summary>Where the raccoon speaks. Without one the rules run alone, and nothing is held back for an explanation.</summary>
public interface ITutorialStage
{
    /// <summary>He is speaking, or hasn't quite left.</summary>
    bool IsTaken { get; }

    /// <summary>The player looks at the main screen and is in the middle of nothing.</summary>
    bool IsPlayerFree { get; }

    /// <summary>The game has the thing that a tutorial is about.</summary>
    bool Has(TutorialType type);

    /// <param name="part">Nothing more to say when there is none.</param>
    /// <param name="done">Called when he has come, or gone.</param>
    void Show(TutorialPart? part, Action? done = null);
}
