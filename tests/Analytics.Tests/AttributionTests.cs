/*
 * Tests that starting attribution comes to an end whatever the service does, and that the service
 * is sent the converted events alone. AppsFlyerManager gets a Service whose Answer decides how the
 * start goes, and AppsFlyerInit then runs it. Handler turns one analytics event into the events
 * meant for the service, which writes them down as text.
 */
namespace BrakmorTolvin.Telemetry.Tests;

public sealed class AttributionTests : PlatformTest
{
    [Theory]
    [InlineData("silent", "Unknown")]
    [InlineData("broken", "Unknown")]
    [InlineData("{\"media_source\":\"poster\",\"campaign_id\":\"7\"}", "poster")]
    [InlineData("no JSON", "Unknown")]
    [InlineData("\"\\u12\"", "Unknown")]
    public async Task Every_start_ends(string answer, string source)
    {
        new SceneObject("Attribution").Add<AppsFlyerManager>(manager => manager.Service = new Service { Answer = answer });
        Task<bool> start = new AppsFlyerInit().Init(new());
        // The silent service never calls back, so the start has to give up by itself within these
        // 14 seconds.
        RunFrames(14, 1);
        Assert.True(start.IsCompletedSuccessfully);
        // A throwing service makes the start return false, yet the manager still counts as ready
        // and initialised, so nothing waits for it forever.
        Assert.Equal(answer != "broken", await start);
        Assert.True(AppsFlyerManager.IsReady && AppsFlyerManager.IsInitialised);
        Assert.Equal(source, AppsFlyerManager.Instance.MediaSource);
    }

    [Fact]
    public void It_hears_only_of_what_counts()
    {
        var service = new Service { Answer = "{}" };
        new SceneObject("Attribution").Add<AppsFlyerManager>(manager => manager.Service = service);
        var provider = new AppsFlyerAnalyticsProvider { EventHandler = new Handler() };
        provider.Send(new AnalyticEvent("Open", false));
        new AppsFlyerInit().Init(new()).Forget();
        provider.Send(new AnalyticEvent("Open", false).AddDouble("Half", .5));
        provider.Send(new AnalyticEvent("Other", false));
        // The first "Open" came before the start and is dropped, and "Other" converts to nothing.
        // The second "Open" gives two events: the one made with true carries the attributes, the
        // other has none and ends in a bare space.
        Assert.Equal(["app_opening Half=0.5", "first "], service.Events);
    }

    private sealed class Handler : UAAppEventHandler
    {
        public override bool ProcessAppEvent(AnalyticEvent appEvent, List<UAAnalyticEvent> convertedEvents)
        {
            if (appEvent.Name == "Open")
            {
                convertedEvents.AddRange([new(AppsFlyerEventIDs.APP_OPENING, true), new("first", false)]);
            }

            return convertedEvents.Count > 0;
        }
    }

    private sealed class Service : IAttributionService
    {
        public required string Answer { get; init; }

        public List<string> Events { get; } = [];

        public string DeviceId => "";

        public void Start(AppsFlyerConfig config, AppsFlyerInit.InitSettings consent, IAttributionReceiver receiver)
        {
            switch (Answer)
            {
                case "silent":
                    break;
                case "broken":
                    throw new InvalidOperationException();
                default:
                    // Answers inside Start, before the call returns.
                    receiver.onConversionDataSuccess(Answer);
                    break;
            }
        }

        public void SendEvent(string name, IReadOnlyDictionary<string, string> values) =>
            Events.Add($"{name} {string.Join(',', values.Select(static item => $"{item.Key}={item.Value}"))}");
    }
}
