namespace BrakmorTolvin.Game;

/// <summary>How a room's panel moves: it gleams while it is golden or better, and swells with every new level.</summary>
internal static class RoomPanelClips
{
    public const string NoIdle = "NoIdle";
    public const string GoldIdle = "GoldIdle";
    public const string PlatinumIdle = "PlatinumIdle";
    public const string UpgradePip = "UpgradePip";

    public static readonly string[] Idles = [NoIdle, GoldIdle, PlatinumIdle];

    private const string Still = "Still";
    private const string Medallion = "Purchased/Medallion";
    private const string Glint = Medallion + "/Glint";

    public static readonly AnimatorDefinition Panel = new(
        new AnimatorLayer(
            [new(NoIdle, new Clip(NoIdle, 0).Scale(Glint, [(0, 0)])), new(GoldIdle, Gleam(GoldIdle, 4)),
                new(PlatinumIdle, Gleam(PlatinumIdle, 2))],
            [.. Idles.Select(static idle => new AnimatorTransition(idle, Trigger: idle))]),
        new AnimatorLayer(
            [
                new(Still),
                new(UpgradePip, new Clip(UpgradePip, .4f).Scale(Medallion, [(0, 1), (.12f, 1.25f, Ease.Out), (.4f, 1, Ease.OutBack)])),
            ],
            [new(UpgradePip, Trigger: UpgradePip), new(Still, From: UpgradePip, AtEnd: true)]));

    /// <summary>A star that flares up on the rim again and again.</summary>
    private static Clip Gleam(string name, float pause) => new Clip(name, pause, isLoop: true)
        .Scale(Glint, [(0, 0), (.3f, 1, Ease.Out), (.8f, 0, Ease.In), (pause, 0)])
        .Angle(Glint, [(0, 0), (.8f, 90), (pause, 90)]);
}
