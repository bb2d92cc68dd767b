using BrakmorTolvin.Art;

namespace BrakmorTolvin.Preview;

/// <summary>The decorations, scenes and icons of timed events.</summary>
internal static class EventSheets
{
    public static Joint Compose() => Joint.Group(
        [.. new[] { Season.Christmas, Season.Halloween }.SelectMany(static (season, row) => new[]
        {
            new Joint(EventStages.Of(season), new Stance(34, 10 + row * 400)),
            new Joint(null, new Stance(0, 930 + row * 160), EventDecorations.OnHorizon(season)),
            new Joint(null, new Stance(0, 1120 + row * 50), EventDecorations.Garland(season, Theme.Page.Width)),
        }),
        .. new[] { Icon.Snowflake, Icon.Bauble, Icon.Sweet, Icon.Lantern }.Select(static (icon, i) =>
            new Joint(Icons.Picture(icon, 96), new Stance(90 + i * 130, 1220)))]);
}
