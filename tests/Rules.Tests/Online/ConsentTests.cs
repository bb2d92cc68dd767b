using BrakmorTolvin.Talvex;

namespace BrakmorTolvin.Rules.Tests;

public sealed class ConsentTests : BackendTest
{
    private readonly Flow m_flow = new();

    /// <summary>What the law asks for, what the player says, and what becomes of it.</summary>
    [Theory]
    [InlineData("GDPR", "set_consent", "opt_in", null, ConsentFlowResult.Accepted, true, "opt_in")]
    [InlineData("GDPR", "set_consent", "opt_in", null, ConsentFlowResult.Declined, false, "rejected")]
    [InlineData("GDPR", "set_consent", "opt_in", null, ConsentFlowResult.None, false, "rejected")]
    [InlineData("GDPR", "set_consent", "opt_in", "rejected", null, false, null)]
    [InlineData("GDPR", "none", "opt_in", null, ConsentFlowResult.Declined, false, "rejected")]
    [InlineData("CCPA", "set_do_not_sell", "opt_out", null, null, true, "opt_in")]
    [InlineData("CCPA", "set_do_not_sell", "opt_out", "opt_out", null, false, null)]
    public void A_refusal_is_a_refusal_everywhere(
        string scheme, string ads, string type, string? earlier, ConsentFlowResult? answer, bool isAllowed, string? reported)
    {
        Backend.Consent = FakeConsent.Describe(scheme, ads, type, earlier);
        LogIn();
        // Null stands for a player who must not be asked: if the popup opens all the same, Flow
        // fails on the missing answer.
        m_flow.Answer = answer;
        ConsentManager consent = Gather();
        Assert.Equal(isAllowed, consent.CanShowPersonalisedAds);
        // A refusal has to show in each place that ads or tracking read from. DoNotSell has the
        // opposite sense, so it is true here.
        if (!isAllowed)
        {
            Assert.False(consent.GetConsentStatus(ConsentType.PersonalisedAds));
            Assert.False(consent.GetConsentStatus(ConsentType.DataUsage));
            Assert.True(consent.GetConsentStatus(ConsentType.DoNotSell));
            Assert.True(FacebookConsentManager.SetLDU);
            Assert.Equal("null", ConsentManager.AdvertisingIDProcessed);
        }

        Assert.Equal(answer is null ? 0 : 1, m_flow.Questions);
        if (reported is not null)
        {
            // The report reaches the backend some time after Gather returns. Rows with null expect
            // no particular action.
            Until(() => Backend.Consent.GetValueOrDefault("action") as string == reported);
        }
    }

    [Fact]
    public void A_backend_that_can_t_tell_counts_as_a_no_and_nobody_waits_for_it()
    {
        LogIn();
        Backend.Consent = FakeConsent.Describe("GDPR", "set_consent", "opt_in", null);
        Backend.Consent["status"] = "in a strange mood";
        Assert.False(Gather().CanShowPersonalisedAds);
        // Puts back a valid status, so that the refused request is the only reason left for a no.
        Backend.Consent["status"] = "needed";
        Backend.Refuse("/consent/v1/check", Error.InternalError);
        Assert.False(Gather().CanShowPersonalisedAds);
        Backend.Mend();

        // The request works again, and now the popup throws. Initialisation must still finish,
        // with a no as the result.
        m_flow.IsBroken = true;
        Assert.False(Gather().CanShowPersonalisedAds);
        Assert.True(ConsentManager.Instance.IsInitialised);
    }

    [Fact]
    public void An_earlier_yes_that_is_lost_on_its_way_comes_back_while_the_game_runs()
    {
        Backend.Consent = FakeConsent.Describe("GDPR", "set_consent", "opt_in", "opt_in");
        LogIn();
        Backend.Refuse("/consent/v1/check", Error.InternalError);
        ConsentManager consent = Gather();
        // Keeps trying in the background after the failed check, so the task is held and not
        // awaited yet.
        Task later = consent.TakeUpLater();
        // The second request is refused as well, which proves that a repeated failure neither ends
        // the attempts nor turns into a yes.
        Until(() => Backend.CountOf("/consent/v1/check") == 2);
        Assert.False(consent.CanShowPersonalisedAds);
        Backend.Mend();
        // Frames drive the waiting between attempts, and the short sleep leaves time for the
        // request itself. The limit of 1000 rounds keeps a failure from hanging the test.
        for (int i = 0; i < 1000 && !later.IsCompleted; i++)
        {
            RunFrame(1);
            Thread.Sleep(1);
        }

        Run(later);
        Assert.True(consent.CanShowPersonalisedAds);
    }

    [Theory]
    [InlineData("opt_in", "opt_in", ATTConsentManager.AuthorisationStatus.Authorized, "opt_in")]
    [InlineData("opt_in", "opt_in", ATTConsentManager.AuthorisationStatus.Denied, "rejected")]
    [InlineData("opt_out", null, ATTConsentManager.AuthorisationStatus.Authorized, "opt_in")]
    [InlineData("opt_out", null, ATTConsentManager.AuthorisationStatus.Denied, "rejected")]
    public void A_system_that_asks_itself_asks_once_and_has_the_last_word(
        string type, string? earlier, ATTConsentManager.AuthorisationStatus answer, string reported)
    {
        Backend.Consent = FakeConsent.Describe("GDPR", "set_consent", type, earlier);
        LogIn();
        Preferences.Open(null);
        int questions = 0;
        ATTConsentManager.RequiresATT = true;
        // Counts the prompts: Gather runs twice below, but the system may ask only once.
        ATTConsentManager.Prompt = () =>
        {
            questions++;
            return Task.FromResult(answer);
        };
        try
        {
            Gather();
            // The system's answer beats the backend's: an earlier "opt_in" with Denied ends as
            // "rejected".
            Assert.Equal(answer == ATTConsentManager.AuthorisationStatus.Authorized, Gather().CanShowPersonalisedAds);
            Assert.Equal(1, questions);
            Until(() => Backend.Consent.GetValueOrDefault("action") as string == reported);
        }
        finally
        {
            // Both are static, so they are put back even after a failed assertion; otherwise later
            // tests would meet this prompt.
            ATTConsentManager.RequiresATT = false;
            ATTConsentManager.Prompt = null;
        }
    }

    [Fact]
    public void A_yes_taken_back_in_the_form_is_a_no_at_once()
    {
        LogIn();
        var form = new Form();
        ConsentManagementPlatform_Google.Form = form;
        try
        {
            ConsentManager consent = Gather();
            Assert.True(consent.CanShowPersonalisedAds && consent.CanManageConsent);
            form.AllowsPersonalisedAds = false;
            // ShowOptions of the form calls back at once, so the withdrawn permission must count
            // as soon as this returns.
            consent.OpenManageConsentLink();
            Assert.False(consent.CanShowPersonalisedAds);
            Assert.True(FacebookConsentManager.SetLDU);
        }
        finally
        {
            ConsentManagementPlatform_Google.Form = null;
        }
    }

    /// <summary>
    /// Works on the shared instance, so a second call in one test repeats the gathering with what
    /// the first one left. Initialise has to finish before the form is shown.
    /// </summary>
    private ConsentManager Gather()
    {
        ConsentManager consent = ConsentManager.Instance;
        Run(consent.Initialise([new ConsentManagementPlatform_Google(), new ConsentManagementPlatform_Corvane(m_flow)]));
        Run(consent.ShowConsentForm());
        return consent;
    }

    private sealed class Form : IConsentForm
    {
        public bool IsGDPR => true;

        public bool AllowsPersonalisedAds { get; set; } = true;

        public string PurposeConsents => "1111111111";

        /// <summary>
        /// Consent counts as obtained from the start; what it allows is decided by
        /// AllowsPersonalisedAds alone.
        /// </summary>
        public Task<ConsentGatheringStatus> Initialise() => Show();

        public Task<ConsentGatheringStatus> Show() => Task.FromResult(ConsentGatheringStatus.OBTAINED);

        public void ShowOptions(Action<ConsentGatheringStatus> changed) => changed(ConsentGatheringStatus.OBTAINED);
    }

    private sealed class Flow : IConsentFlow
    {
        public ConsentFlowResult? Answer { get; set; }

        public bool IsBroken { get; set; }

        public int Questions { get; private set; }

        public Task<ConsentFlowResult> DoConsentFlow(ConsentContext context)
        {
            // Counted before anything can throw, so a broken popup counts as a question too.
            Questions++;
            // Throws straight from the call instead of returning a failed task, so the caller has
            // to cope before it has anything to await.
            return IsBroken ? throw new InvalidOperationException("No popup.") : Task.FromResult(Answer!.Value);
        }
    }
}
