namespace BrakmorTolvin.Rules;

/// <summary>
/// A special visitor as the backend describes him: nothing but values, so that a download can't bring code. What he looks like is one
/// of the game's own figures.
/// </summary>
public sealed record VisitorData
{
    private const int MostTaps = 50;

    /// <summary>The name of his figure.</summary>
    public required string Figure { get; init; }

    public string AnalyticsEventName { get; init; } = "";

    /// <summary>Taps until he goes. Each pays, the last one <see cref="FinalTapMultiplier"/> times as much.</summary>
    public int NumTaps { get; init; } = 1;

    /// <summary><see cref="Prize.None"/> for what critters pay.</summary>
    public Prize PrizeType { get; init; }

    /// <summary>Seconds of income, a share of the investors, gold or event currency; 0 for what critters pay.</summary>
    public float PrizeAmount { get; init; }

    public int FinalTapMultiplier { get; init; } = 3;

    public string HitAudio { get; init; } = "";

    public string DeathAudio { get; init; } = "";

    public string WalkInAudio { get; init; } = "";

    public float Volume { get; init; } = .075f;

    /// <summary>Critters' squeaks go with his own sounds.</summary>
    public bool OverlayWithStandardHit { get; init; }

    /// <summary>The key of the text on the card that he leaves.</summary>
    public string PopupText { get; init; } = "";

    /// <summary>Where the card leads.</summary>
    public string PopupURL { get; init; } = "";

    /// <summary>He leaves a card only when it has a text and a safe link.</summary>
    public bool HasPopup => PopupText != "" && TryGetLink(out _);

    /// <summary>The link, if it is an ordinary https address; no other leaves the game.</summary>
    public bool TryGetLink([System.Diagnostics.CodeAnalysis.NotNullWhen(true)] out Uri? link) =>
        Uri.TryCreate(PopupURL, UriKind.Absolute, out link) && link is { Scheme: "https", UserInfo: "" } && link.Host != "";

    /// <summary>Reads one visitor of a download. Values out of bounds are brought back into them.</summary>
    /// <exception cref="FormatException">He has no figure, or an unknown prize.</exception>
    public static VisitorData Read(ValueMap map) => new()
    {
        Figure = map.GetText("Figure") is { Length: > 0 } figure ? figure : throw new FormatException("A visitor has no figure."),
        AnalyticsEventName = map.GetText("AnalyticsEventName"),
        NumTaps = Math.Clamp(map.GetInt("NumTaps", 1), 1, MostTaps),
        PrizeType = map.GetEnum("PrizeType", Prize.Cash),
        PrizeAmount = (float)Math.Max(map.GetDouble("PrizeAmount"), 0),
        FinalTapMultiplier = Math.Clamp(map.GetInt("FinalTapMultiplier", 3), 1, MostTaps),
        HitAudio = map.GetText("HitAudio"),
        DeathAudio = map.GetText("DeathAudio"),
        WalkInAudio = map.GetText("WalkInAudio"),
        OverlayWithStandardHit = map.GetBool("OverlayWithStandardHit"),
        PopupText = map.GetText("PopupText"),
        PopupURL = map.GetText("PopupURL"),
    };
}
