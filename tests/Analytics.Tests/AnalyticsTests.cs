/*
 * Tests what the Analytics component sends to its providers and what it keeps between starts. Most
 * tests start it with a Recorder, move the game clock with Play and Leave, and then read the
 * counts off the last event received. Restart begins the game anew with its saved data, which
 * shows whether sessions, play time and offer counts survive. Two tests read the event files on
 * disk instead.
 */
using System.Globalization;

namespace BrakmorTolvin.Telemetry.Tests;

public sealed class AnalyticsTests : PlatformTest
{
    private readonly Recorder m_recorder = new();

    private AnalyticEvent LastEvent => m_recorder.Events[^1];

    [Fact]
    public void A_failing_provider_holds_up_nobody()
    {
        // A failing provider on each side of the recorder shows that neither an earlier nor a
        // later failure keeps calls from it.
        Start(new FailingProvider(), m_recorder, new FailingProvider());
        MainLoop.SetHidden(true);
        MainLoop.SetHidden(false);
        new AnalyticEvent("Something", true).AddInt("Number", 3).Send();
        Assert.Equal(["initialise", "pause", "resume"], m_recorder.Calls);
        Assert.Equal("3", LastEvent.Attributes["Number"].ToString(CultureInfo.InvariantCulture));
        // Making the purchase event is enough to record the sale; the event itself is not sent
        // here.
        Assert.NotNull(PurchaseAnalytics.ProductPurchasedEvent("gold", 4.99f, "€4.99", "EUR"));
        Assert.Single(m_recorder.Sales);
        Assert.Empty(Errors);
    }

    [Fact]
    public void Sessions_days_and_play_time_are_counted_across_starts()
    {
        Start(m_recorder);
        // Before BootFlowComplete there is no session, so the event goes out without the session
        // attributes.
        new AnalyticEvent("Early", true).Send();
        Assert.DoesNotContain("ov:Sessions", LastEvent.Attributes.Keys);

        Analytics.Instance.BootFlowComplete();
        string session = Analytics.Instance.Session.SessionId;
        Play(100);
        Leave(seconds: 60);
        Play(20);
        // The 60 seconds away count neither as play, 100 + 20 = 120, nor as the start of a new
        // session.
        AssertCounts(playTime: 120, sessions: 1, activeDays: 1);

        // The machine falls asleep and never says so.
        RunFrame(8 * 3600);
        // The single frame of eight hours is taken for an absence: play time grows by these 10
        // seconds alone and a second session begins. The clock started at 12:00 and now stands
        // shortly after 20:00, so it is still the first active day.
        Play(10);
        AssertCounts(130, 2, 1);

        MainLoop.Quit();
        Restart();
        Clock.Advance(TimeSpan.FromSeconds(30));
        Start(m_recorder);
        Analytics.Instance.BootFlowComplete();
        // After 30 seconds the restart continues the second session as far as the count goes,
        // though the session id is new.
        AssertCounts(130, 2, 1);
        Assert.NotEqual(session, Analytics.Instance.Session.SessionId);

        Leave(86400);
        // A whole day away brings the third session and the second active day, while the cohort
        // keeps the time of the first start.
        AssertCounts(130, 3, 2);
        Assert.Equal("2030-05-01 12:00:00.000", LastEvent.Attributes["ov:Cohort"]);
    }

    /// <summary>
    /// A cut-off object, an array in place of an object, and a start time holding the largest long.
    /// </summary>
    [Theory]
    [InlineData("{")]
    [InlineData("[1]")]
    [InlineData("""{"SessionId":"a","StartTime":{"value":9223372036854775807},"TotalSession":4}""")]
    public void A_damaged_record_never_holds_up_the_start(string record)
    {
        DefaultSave.Instance.SetString("analytics_session", record);
        Start(m_recorder);
        Analytics.Instance.BootFlowComplete();
        Assert.True(Analytics.Instance.Session.TotalSessions > 0);
        Assert.Empty(Errors);
    }

    [Fact]
    public void Events_hold_no_secret_and_read_the_same_in_every_culture()
    {
        CultureInfo before = CultureInfo.CurrentCulture;
        // Thai culture uses the Buddhist calendar, in which 2030 is 2573, so a date formatted with
        // the current culture would show up at once.
        CultureInfo.CurrentCulture = new CultureInfo("th-TH");
        try
        {
            Start(new AmazonAnalyticsProvider());
            Analytics.Instance.BootFlowComplete();
            // The three attributes holding 4711 must be left out because of their names. JSON has
            // no number for infinity, so that value is expected as text. The 600 characters are
            // split over several attributes, of which Long2 holds the last 90.
            new AnalyticEvent("Test", true).AddString("TalvexID", "4711").AddString("receipt", "4711").Add("AdvertizingID", "4711")
                .AddDouble("Half", -0.5).AddDouble("Endless", double.PositiveInfinity).Add("Yes", true)
                .AddString("Long", new string('x', 600)).Send();
            PurchaseAnalytics.ProductPurchasedEvent("gold", 4.99f, "4,99 €", "EUR")!.Send();
        }
        finally
        {
            CultureInfo.CurrentCulture = before;
        }

        // Stop comes before reading so that the events have reached the file.
        MainLoop.Stop();
        string text = File.ReadAllText(Path.Combine(DataFolder.Path, "events.jsonl"));
        Assert.DoesNotContain("4711", text);
        Assert.Contains("\"time\":\"2030-05-01T12:00:00.000Z\"", text);
        Assert.Contains("\"ov:Cohort\":\"2030-05-01 12:00:00.000\"", text);
        Assert.Contains("\"Half\":-0.5", text);
        Assert.Contains("\"Endless\":\"Infinity\"", text);
        Assert.Contains($"\"Long2\":\"{new string('x', 90)}\"", text);
        Assert.Contains("\"ov:PurchaseCount\":1", text);
    }

    [Fact]
    public void The_event_file_stays_small()
    {
        var file = new EventFile(DataFolder.Path);
        // The text alone comes to 3000 × 250 = 750,000 bytes, yet two files within the limit must
        // be all that is left.
        for (int index = 0; index < 3000; index++)
        {
            var cloudEvent = new CloudEvent("Full");
            cloudEvent.Attributes["Text"] = new string('x', 250);
            file.Record(cloudEvent);
        }

        file.Stop();
        long[] sizes = [.. Directory.GetFiles(DataFolder.Path, "events*").Select(static name => new FileInfo(name).Length)];
        Assert.Equal(2, sizes.Length);
        Assert.All(sizes, static size => Assert.InRange(size, 1, EventFile.MostBytes));
    }

    [Fact]
    public void Offers_are_counted_across_starts()
    {
        Start(m_recorder);
        Offer(CountType.Impression);
        Offer(CountType.Conversion);
        Restart();
        Start(m_recorder);
        // Generating an event is what counts it, as none is sent here. The totals survive the
        // restart, while the count for the session begins again at 0.
        AnalyticEvent click = Offer(CountType.Click);
        Assert.Equal(1, click.Attributes["ov:ImpressionCount"]);
        Assert.Equal(1, click.Attributes["ov:ConversionCount"]);
        Assert.Equal(0, click.Attributes["ImpressionsThisSession"]);

        static AnalyticEvent Offer(CountType type) =>
            CTAAnalytics.GenerateCTAEvent("Wheel", CTACategory.Ads, "Video", type, FlowPlacement.InGame, "Main", "Normal");
    }

    private static void Start(params AnalyticsProvider[] providers) =>
        new SceneObject("Analytics").Add<Analytics>(analytics => analytics.Providers = [.. providers]);

    /// <summary>
    /// Plays in frames of one second, since one long frame would pass for an absence.
    /// </summary>
    private void Play(int seconds) => RunFrames(seconds, 1);

    private void Leave(int seconds)
    {
        MainLoop.SetHidden(true);
        RunFrame(seconds);
        MainLoop.SetHidden(false);
    }

    /// <summary>
    /// Sends an event of its own and reads the counts from it, so the recorder must be among the
    /// providers.
    /// </summary>
    private void AssertCounts(long playTime, int sessions, int activeDays)
    {
        new AnalyticEvent("Count", true).Send();
        Assert.Equal(
            (playTime, sessions, activeDays),
            ((long)LastEvent.Attributes["ov:PlayTime"], (int)LastEvent.Attributes["ov:Sessions"],
                (int)LastEvent.Attributes["ov:ActiveDays"]));
    }

    private sealed class Recorder : AnalyticsProvider
    {
        public List<string> Calls { get; } = [];

        public List<AnalyticEvent> Events { get; } = [];

        public List<Sale> Sales { get; } = [];

        public override void Initialise() => Calls.Add("initialise");

        public override void PauseSession() => Calls.Add("pause");

        public override void ResumeSession() => Calls.Add("resume");

        public override void Send(AnalyticEvent analyticEvent) => Events.Add(analyticEvent);

        public override void MonetisationEvent(Sale sale) => Sales.Add(sale);
    }

    private sealed class FailingProvider : AnalyticsProvider
    {
        public override void Initialise() => throw new InvalidOperationException();

        public override void PauseSession() => throw new InvalidOperationException();

        public override void ResumeSession() => throw new InvalidOperationException();

        public override void Send(AnalyticEvent analyticEvent) => throw new InvalidOperationException();

        public override void MonetisationEvent(Sale sale) => throw new InvalidOperationException();

        public override void Shutdown() => throw new InvalidOperationException();
    }
}
