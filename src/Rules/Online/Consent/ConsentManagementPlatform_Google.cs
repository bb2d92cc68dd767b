namespace BrakmorTolvin.Rules;

/// <summary>Leaves the question to the system's own form, which keeps the answer. A desktop has none, and requires nothing.</summary>
public sealed class ConsentManagementPlatform_Google : AConsentManagementPlatform
{
    /// <summary>A form that never says it was closed counts as not answered.</summary>
    private const double MostSecondsForForm = 300;

    /// <summary>Storing things on the device, and measuring.</summary>
    private static readonly int[] s_dataPurposes = [1, 7];

    /// <summary>The advertisers and counting services that such games work with.</summary>
    private static readonly int[] s_vendors = [262, 333, 458, 755, 867];
    private static readonly int[] s_additionalVendors = [89, 1301, 1423, 2577, 2878, 2898, 3100, 3234];

    private ConsentGatheringStatus m_consentStatus;

    /// <summary>None where the system has no such form.</summary>
    public static IConsentForm? Form { get; set; }

    public override bool IsApprovedCMP => true;

    public override string ActiveConsentType => "gdpr";

    public override ConsentGatheringStatus ConsentStatus => m_consentStatus;

    public override async Task RequestLatestConsentInformation()
    {
        if (RequestResult)
        {
            // The form keeps its answer, also when only the backend has to be asked again.
            return;
        }

        m_consentStatus = ConsentGatheringStatus.NOT_REQUIRED;
        ATTConsentManager.SetGooglePlatform(null);
        if (Form is { } form)
        {
            m_consentStatus = await form.Initialise();

            // Where that law doesn't hold, the form isn't the one to ask. It only explains what the system asks.
            RequestResult = form.IsGDPR || m_consentStatus != ConsentGatheringStatus.REQUIRED;
            ATTConsentManager.SetGooglePlatform(RequestResult ? null : this);
        }
    }

    public override async Task DoConsentFlow()
    {
        Task<ConsentGatheringStatus> answer = Form!.Show();
        await Task.WhenAny(answer, Wait.RealSeconds(MostSecondsForForm));
        m_consentStatus = answer.IsCompleted ? await answer : m_consentStatus;
    }

    public override bool CanManageConsent => Form is not null;

    public override void OpenManageConsentLink(Action changed) => Form?.ShowOptions(status =>
    {
        m_consentStatus = status;
        changed();
    });

    public override bool? GetConsentStatus(ConsentType type) => (m_consentStatus, type) switch
    {
        (not ConsentGatheringStatus.OBTAINED, _) => null,
        (_, ConsentType.DataUsage) => HasConsentFor(s_dataPurposes),
        (_, ConsentType.PersonalisedAds) => Form!.AllowsPersonalisedAds,
        _ => null,
    };

    public override string GetAnalyticsUserStatus() => m_consentStatus != ConsentGatheringStatus.OBTAINED ? "None"
        : "OptIn~" + (GetConsentStatus(ConsentType.PersonalisedAds) == true ? "Authorized" : "Rejected");

    public override bool GetConsentForVendor(int vendorId) => Form?.AllowsVendor(vendorId) == true;

    public override bool GetConsentForAdditional(int vendorId) => Form?.AllowsAdditionalVendor(vendorId) == true;

    public override string DebugOutput() => $"""
        ===GooglePlatform Details | IABTCF key/values===
        IABTCF_gdprApplies: {Form?.IsGDPR == true}
        IABTCF_PurposeConsents: {Form?.PurposeConsents}
        IABTCF_VendorConsents: {string.Join(", ", s_vendors.Select(id => $"{id} {GetConsentForVendor(id)}"))}
        IABTCF_AddtlConsent: {string.Join(", ", s_additionalVendors.Select(id => $"{id} {GetConsentForAdditional(id)}"))}
        """;

    /// <summary>The form writes one character for each purpose, from 1 on.</summary>
    private static bool HasConsentFor(int[] purposes)
    {
        string consents = Form!.PurposeConsents;
        return Array.TrueForAll(purposes, purpose => consents.Length >= purpose && consents[purpose - 1] == '1');
    }
}

/// <summary>The system's form for the player's consent. The game itself has none.</summary>
public interface IConsentForm
{
    /// <summary>The law asks for it where the player lives.</summary>
    bool IsGDPR { get; }

    bool AllowsPersonalisedAds { get; }

    /// <summary>"1" for each purpose that the player allows.</summary>
    string PurposeConsents { get; }

    /// <summary>The player allows it to an advertiser of the advertisers' own list.</summary>
    bool AllowsVendor(int id) => false;

    /// <summary>The player allows it to an advertiser that the list doesn't have.</summary>
    bool AllowsAdditionalVendor(int id) => false;

    Task<ConsentGatheringStatus> Initialise();

    /// <summary>Ends when the player has closed the form.</summary>
    Task<ConsentGatheringStatus> Show();

    /// <summary>Lets the player change an earlier answer, and tells what has come of it.</summary>
    void ShowOptions(Action<ConsentGatheringStatus> changed);
}
