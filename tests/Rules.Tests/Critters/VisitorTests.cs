/*
 * Checks the visitors that take several taps: when they come, what their taps pay, which links
 * they may show, and how invitations and asset bundles replace the game's own list.
 * SpecialEnemyMessageHandler receives both the invitations and the bundle, and the outcome is read
 * from the Templates in SpecialEnemyParams. Guests need a current invitation and a processed
 * bundle, in either order. The constructor buys a room and marks the free gold as given, so that
 * taps pay measurable cash.
 */
namespace BrakmorTolvin.Rules.Tests;

public sealed class VisitorTests : IDisposable
{
    /// <summary>
    /// Two entries, of which the second, "dragon", is not accepted, so processing this bundle
    /// yields one guest.
    /// </summary>
    private const string Bundle = """
        [{"Figure": "char_visitor_mimic", "NumTaps": 3, "PrizeAmount": 5, "PopupText": "Misc_Ok", "PopupURL": "https://games.example.com/new?from=game"}, {"Figure": "dragon"}]
        """;

    private readonly PlayedGame m_game = new();

    public VisitorTests()
    {
        m_game.Buy(0);
        m_game.Controller.HasFreeFairyGold = true;
    }

    private static FairieManager Critters => FairieManager.Instance;

    private static SpecialEnemyMessageHandler Handler => SpecialEnemyMessageHandler.Instance;

    private static IReadOnlyList<PresentTemplate> Guests => Critters.SpecialEnemyParams.Templates;

    public void Dispose() => m_game.Dispose();

    [Fact]
    public void Without_a_backend_the_games_own_visitors_come_every_few_hours()
    {
        Assert.Equal(2, Guests.Count);
        Assert.False(Critters.ShouldSpawnSpecialEnemy());
        // Three hours since the last visit are long enough for another one to be due.
        m_game.Controller.SpecialEnemyLastSeen = Time.LocalNow.AddHours(-3);
        Assert.True(Critters.ShouldSpawnSpecialEnemy());
        Critters.SpawnFairiesInSector(0, 1);
        Assert.Single(Critters.Presents, static present => present is SpecialEnemy);
        Assert.True(Critters.SpecialEnemyParams.IsSpecialEnemyOnScreen);
        // A visitor on screen holds back the next one, and the reset below clears that flag along
        // with the visitor.
        Assert.False(Critters.ShouldSpawnSpecialEnemy());
        m_game.Controller.SharesSold();
        Assert.False(Critters.SpecialEnemyParams.IsSpecialEnemyOnScreen);
    }

    [Fact]
    public void Every_tap_pays_and_the_last_one_three_times()
    {
        SpecialEnemy visitor = Invite();
        double income = m_game.Room(0).ValuePerSecond;
        List<double> paid = [];
        for (int tap = 0; tap < 4; tap++)
        {
            double cash = m_game.Cash;
            visitor.OnTapPrize();
            paid.Add(Math.Round((m_game.Cash - cash) / income));
        }

        // PrizeAmount is 5 seconds of income. The third of the three taps pays 3 * 5 = 15, and a
        // fourth finds the visitor done and pays nothing. Rounding removes what the divisions
        // leave behind.
        Assert.Equal([5, 5, 15, 0], paid);
        double total = m_game.Cash;
        m_game.Kill();
        Assert.Equal(total, m_game.Cash, .5);
    }

    /// <summary>
    /// What stands before an @ in an address is user information, so the fourth link leads to
    /// elsewhere.example and not to games.example.com.
    /// </summary>
    [Theory]
    [InlineData("http://games.example.com", false)]
    [InlineData("file:///etc/passwd", false)]
    [InlineData("javascript:alert(1)", false)]
    [InlineData("https://games.example.com@elsewhere.example", false)]
    [InlineData("games.example.com", false)]
    [InlineData("", false)]
    [InlineData("https://games.example.com/", true)]
    public void Only_ordinary_safe_links_count(string url, bool isGood) =>
        Assert.Equal(isGood, new VisitorData { Figure = "x", PopupText = "Misc_Ok", PopupURL = url }.HasPopup);

    [Fact]
    public void A_backend_invites_and_sends_away()
    {
        DateTime now = new(2030, 1, 1);
        var invitation = new VisitorInvitation("A", now, now.AddDays(1), 2);
        // The invitation that starts in two days is listed first and must be passed over for the
        // current one, whose 2 becomes a spawn frequency of 120.
        Handler.HandleSpecialEnemyMessages([invitation with { GUID = "B", StartAt = now.AddDays(2) }, invitation], now);
        Assert.Equal(120, Critters.SpecialEnemyParams.SpecialEnemySpawnFrequency);
        // An invitation alone brings no guests; they appear once the bundle is processed.
        Assert.Empty(Guests);
        Handler.ProcessAssetBundle(Bundle);
        Assert.Single(Guests);
        Handler.ProcessAssetBundle("[{\"NumTaps\": 5}]");
        Handler.ProcessAssetBundle("nonsense");
        // An entry without a figure and text that is not JSON both leave the earlier guest in
        // place.
        Assert.Single(Guests);

        Handler.HandleSpecialEnemyMessages([], now);
        Assert.Empty(Guests);
        Handler.HandleSpecialEnemyMessages([invitation], now);
        // Inviting "A" again after it was withdrawn does not bring its guests back, and "C" below
        // has already ended by the fifth day.
        Assert.Empty(Guests);
        Handler.HandleSpecialEnemyMessages([invitation with { GUID = "C" }], now.AddDays(5));
        Assert.Empty(Guests);
    }

    private static SpecialEnemy Invite()
    {
        Handler.ProcessAssetBundle(Bundle);
        DateTime now = new(2030, 1, 1);
        Handler.HandleSpecialEnemyMessages([new("A", now, now.AddDays(1), null)], now);
        // Makes the single spawn below a visitor, which Single() relies on.
        Critters.SpecialEnemyParams.OnlySpawnSpecialEnemy = true;
        Critters.SpawnFairiesInSector(0, 1);
        return Critters.Presents.OfType<SpecialEnemy>().Single();
    }
}
