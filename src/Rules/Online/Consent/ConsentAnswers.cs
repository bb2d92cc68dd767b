namespace BrakmorTolvin.Rules;

/// <summary>How far the question for the player's consent has come.</summary>
public enum ConsentGatheringStatus
{
    UNKNOWN = 0,
    NOT_REQUIRED = 1,
    REQUIRED = 2,
    OBTAINED = 3,
}

/// <summary>What the player may consent to. <see cref="DoNotSell"/> asks the other way round: yes forbids.</summary>
public enum ConsentType
{
    None = 0,
    Any = 1,
    DoNotSell = 2,
    PersonalisedAds = 3,
    DataUsage = 4,
}

/// <summary>What the player has answered; a popup that goes without an answer gives none, which counts as a no.</summary>
public enum ConsentFlowResult
{
    None = 0,
    Accepted = 1,
    Declined = 2,
}

/// <summary>What to ask the player. Empty texts leave the words to the game.</summary>
public sealed record ConsentContext(string ConsentId, string LocalisedBodyText, string LocalisedButtonText);

/// <summary>Asks the player.</summary>
public interface IConsentFlow
{
    Task<ConsentFlowResult> DoConsentFlow(ConsentContext context);
}
