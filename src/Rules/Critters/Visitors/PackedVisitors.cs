namespace BrakmorTolvin.Rules;

/// <summary>The visitors that come with the game. They leave no card, because they have nothing to sell.</summary>
internal static class PackedVisitors
{
    public static IReadOnlyList<VisitorData> All { get; } =
    [
        new()
        {
            Figure = "char_visitor_mimic",
            AnalyticsEventName = "Mimic",
            NumTaps = 5,
            PrizeType = Prize.Cash,
            PrizeAmount = 30,
            OverlayWithStandardHit = true,
            DeathAudio = "celebration",
        },
        new()
        {
            Figure = "char_visitor_gnome",
            AnalyticsEventName = "SackGnome",
            NumTaps = 3,
            PrizeType = Prize.Shares,
            PrizeAmount = .02f,
            OverlayWithStandardHit = true,
            DeathAudio = "celebration",
        },
    ];
}
