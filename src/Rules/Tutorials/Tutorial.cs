namespace BrakmorTolvin.Rules;

/// <summary>The raccoon's mood while he speaks.</summary>
public enum ExpressionType
{
    Normal,
    Manic,
    Deadpan,
}

/// <summary>How a tutorial ends.</summary>
public enum CompletionType
{
    /// <summary>With the last of its texts.</summary>
    ViewAllText,

    /// <summary>When the game says that the player has done it.</summary>
    Custom,
}

/// <summary>One thing that the raccoon says.</summary>
/// <param name="TextKey">Of the string tables.</param>
/// <param name="AnimationDelay">Seconds for which the player watches what happens first.</param>
public sealed record TutorialPart(string TextKey, ExpressionType FacialExpression = ExpressionType.Normal, double AnimationDelay = 0);

/// <summary>A few words about one thing of the game, which opens with them.</summary>
/// <param name="objectId">Under this name it is saved.</param>
public sealed class Tutorial(string objectId, TutorialType type, params IReadOnlyList<TutorialPart> parts)
{
    public string ObjectID { get; } = objectId;

    public TutorialType Type { get; } = type;

    /// <summary>At least one.</summary>
    public IReadOnlyList<TutorialPart> Parts { get; } = parts;

    /// <summary>What the player must have been through before.</summary>
    public IReadOnlyList<TutorialType> PreRequisites { get; init; } = [];

    public CompletionType CompletionTrigger { get; init; }

    public IReadOnlyList<Unlockable> Unlockables { get; init; } = [];

    public bool Complete { get; internal set; }

    /// <summary>It has begun to speak. Not saved: a tutorial that was interrupted starts over.</summary>
    public bool InProgress { get; internal set; }

    public int CurrentPart { get; internal set; }
}
