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

    /// <summary>The player can change an earlier answer.</summary>
    public virtual bool CanManageConsent => ConsentLinks.Manage.Length > 0;

    /// <summary>Lets the player change an earlier answer. What is changed on a page counts from the next start on.</summary>
    /// <param name="changed">Called when it counts at once.</param>
    public virtual void OpenManageConsentLink(Action changed) => ConsentLinks.Open(ConsentLinks.Manage);

    /// <summary>Tells the service what the player has answered.</summary>
    public virtual void ReportConsentStatus() { }

    /// <summary>The answer in a word for the counted events.</summary>
    public abstract string GetAnalyticsUserStatus();

    /// <summary>Whether the player allows it; none when nobody has asked for that.</summary>
    public abstract bool? GetConsentStatus(ConsentType type);

    /// <summary>Whether the player allows a certain advertiser to use their data, by its number in the advertisers' own list.</summary>
    public virtual bool GetConsentForVendor(int vendorId) => false;

    /// <summary>The same for those that the list doesn't have; they have numbers of their own.</summary>
    public virtual bool GetConsentForAdditional(int vendorId) => false;

    /// <summary>For the log: the state, and nothing that tells who plays.</summary>
    public abstract string DebugOutput();
}
