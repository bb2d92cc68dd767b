namespace BrakmorTolvin.Rules;

/// <summary>A service that knows whether the player has to be asked for consent, and what they have answered.</summary>
public abstract class AConsentManagementPlatform
{
    /// <summary>It follows the advertisers' own rules for such services.</summary>
    public abstract bool IsApprovedCMP { get; }

    /// <summary>The rules that hold: "gdpr", "do_not_sell", "att", "unknown" or "none".</summary>
    public abstract string ActiveConsentType { get; }

    public abstract ConsentGatheringStatus ConsentStatus { get; }

    /// <summary>The last question was answered, and there is something to consent to.</summary>
    public bool RequestResult { get; protected set; }

    /// <summary>Asks the service anew and leaves the answer in <see cref="RequestResult"/>.</summary>
    public abstract Task RequestLatestConsentInformation();

    /// <summary>Asks the player.</summary>
    public abstract Task DoConsentFlow();

    /// <summary>Lets the player change an earlier answer.</summary>
    public virtual void OpenManageConsentLink() => Browser.Open(ConsentLinks.Manage);

    /// <summary>Tells the service what the player has answered.</summary>
    public virtual void ReportConsentStatus() { }

    /// <summary>The answer in a word for the counted events.</summary>
    public abstract string GetAnalyticsUserStatus();

    /// <summary>Whether the player allows it; none when nobody has asked for that.</summary>
    public abstract bool? GetConsentStatus(ConsentType type);

    /// <summary>For the log: the state, and nothing that tells who plays.</summary>
    public abstract string DebugOutput();
}
