/*
 * Checks what the game writes about a session and what an attribution processor picks out of it.
 * The first test plays under a foreign culture, restarts so that the session is closed, and reads
 * the event file line by line as JSON. The second feeds hand-made events to the processor and
 * compares the names it lets through. Both also check what must stay out: the receipt text, the
 * device identifier and copied attributes.
 */
using System.Globalization;
using BrakmorTolvin.Store;
using BrakmorTolvin.Telemetry;

namespace BrakmorTolvin.Game.Tests;

public sealed class CountedEventTests
{
    [Fact]
    public void Events_stay_in_a_file_and_tell_what_happened_and_not_who_plays()
    {
        CultureInfo before = CultureInfo.CurrentCulture;
        // This culture has a calendar of its own, with years beginning with 14 at present. A
        // timestamp written with the current culture would fail the check for "20" below.
        CultureInfo.CurrentCulture = new CultureInfo("ar-SA");
        try
        {
            string[] lines = [];
            bool isOver = false;

            // On a busy machine the last event may come later than the game waits for it.
            using var game = new PlayedGame(_ => SpinWait.SpinUntil(
                () => (lines = ReadEvents()).Any(static line => line.Contains("SessionStop")) || !isOver, 60_000));
            game.Buy(0);
            game.Buy(1);
            game.Controller.AddGold(12.5);
            TolvinAnalytics.Instance.ReportCurrencyGained(1.5, "INBOX", TolvinAnalytics.Gold);
            TolvinAnalytics.Instance.ReportCTAEvent(true, "Drone IVI", "IVI", "Premium");
            new PurchaseReport("Small", "gold", 1.99f, "1,99", "EUR", "secret", false) { Attributes = { ["Gold"] = 70 } }.Send();
            // The 90 seconds lie between impression and conversion and must reappear as
            // SecondsSincePriorImpression. They also bring the active minute to 2.
            game.Play(90);
            TolvinAnalytics.Instance.ReportCTAEvent(false, "Drone IVI", "IVI", "Premium");
            Assert.Equal(2, TolvinAnalytics.Instance.ActiveMinute);
            // Until now the start callback returned at once. From here on it waits, for up to a
            // minute, until SessionStop is in the file, and leaves what it read in lines.
            isOver = true;
            game.Restart();

            ValueMap[] events = [.. lines.Select(static line => (ValueMap)JSON.Deserialise(line)!)];
            // The restart opens a second session, so a second start may be in the file already,
            // but only the first session has stopped.
            Assert.Contains(events, static item => item["event"] is "SessionStart");
            Assert.Single(events, static item => item["event"] is "SessionStop");
            Assert.Single(events, static item => item["event"] is "funnel.room");
            Assert.Single(events, static item => item["event"] is "User Info");
            Assert.Contains(lines, static line => line.Contains("\"INBOX\"") && line.Contains("\"Amount\":1.5"));
            Assert.Contains(lines, static line => line.Contains("\"Conversion\"") && line.Contains("\"ov:ImpressionCount\":1")
                && line.Contains("\"SecondsSincePriorImpression\":90"));
            Assert.Contains(lines, static line => line.Contains("\"Small\"") && line.Contains("\"Amount\":70"));
            Assert.DoesNotContain(lines, static line => line.Contains("secret"));
            Assert.All(events, static item => Assert.StartsWith("20", (string)item["time"]!));
            Assert.DoesNotContain(lines, static line => line.Contains(Parameters.UDID));

            // Session count and active minute carry on across the restart instead of beginning
            // anew.
            Assert.Equal(2, TolvinAnalytics.Instance.SessionCount);
            Assert.Equal(2, TolvinAnalytics.Instance.ActiveMinute);
        }
        finally
        {
            // Restored even when an assertion fails, so that the culture doesn't leak into
            // whatever runs next on this thread.
            CultureInfo.CurrentCulture = before;
        }
    }

    [Fact]
    public void Attribution_hears_of_few_events_and_only_their_names()
    {
        using var game = new PlayedGame();
        var processor = new QVAppsFlyerProcessor { IsAllowed = static () => true };
        List<UAAnalyticEvent> found = [];
        // Seven events give three names: step 11 is passed over, step 12 counts the first time
        // only, and of the purchases just the first offer is reported. "Gatcha" is dropped.
        foreach (AnalyticEvent report in (AnalyticEvent[])
        [
            new AnalyticEvent("funnel.nuf", true).AddInt("Progression", 11),
            new AnalyticEvent("funnel.nuf", true).AddInt("Progression", 12),
            new AnalyticEvent("funnel.nuf", true).AddInt("Progression", 12),
            new AnalyticEvent("Real Purchase Success", true).AddString("IAP_Name", "FirstOffer"),
            new AnalyticEvent("Real Purchase Success", true).AddString("IAP_Name", "GoldPack"),
            new AnalyticEvent("IVICompleted", true), new AnalyticEvent("Gatcha", true),
        ])
        {
            processor.ProcessAppEvent(report, found);
        }

        Assert.Equal(["nufcompleted", "first_time_offer", "IVICompleted"], found.Select(static item => item.Name));
        Assert.All(found, static item => Assert.False(item.ShouldCopyAttributes));
        // Without an IsAllowed of its own, a processor takes not even an event that passed above.
        Assert.False(new QVAppsFlyerProcessor().ProcessAppEvent(new AnalyticEvent("IVICompleted", true), found));
    }

    /// <summary>
    /// Gives an empty array while the file does not exist yet, so the waiting callback can poll it
    /// from the beginning.
    /// </summary>
    private static string[] ReadEvents() =>
        Path.Combine(DataFolder.Path, "events.jsonl") is var file && File.Exists(file) ? File.ReadAllLines(file) : [];
}
