/*
 * Fills in events for games with levels, without keeping any state: one method adds the game's
 * progress figures to an event that the caller owns, the other makes a new event about the
 * machine, without common segmentation, and leaves the sending to the caller.
 */
namespace BrakmorTolvin.Telemetry;

/// <summary>Ready-made values and events for games with levels.</summary>
public static class AnalyticsHelper
{
    /// <summary>
    /// A null world or level progress is logged as an error and left out, while a zero is added
    /// like any number.
    /// </summary>
    public static void SetAppSegmentationParams(
        AnalyticEvent e, int levelEnds, int levelStarts, int playerProgress, IConvertible worldProgress, IConvertible levelProgress,
        int totalIVIsCompleted) => e
        .AddInt(ParameterIDs.OverallIDs.OV_LEVEL_ENDS, levelEnds)
        .AddInt(ParameterIDs.OverallIDs.OV_LEVEL_STARTS, levelStarts)
        .AddInt(ParameterIDs.OverallIDs.OV_PLAYER_PROGRESS, playerProgress)
        .Add(ParameterIDs.OverallIDs.OV_WORLD_PROGRESS, worldProgress)
        .Add(ParameterIDs.OverallIDs.OV_LEVEL_PROGRESS, levelProgress)
        .AddInt(ParameterIDs.OverallIDs.OV_IVIS_COMPLETED, totalIVIsCompleted);

    /// <summary>Tells what the game runs on, and nothing of who plays it.</summary>
    public static AnalyticEvent UserInfoEvent() => new AnalyticEvent(EventIDs.USER_INFO, false)
        .Add(ParameterIDs.TIMEZONE, TimeZoneInfo.Local.StandardName)
        .Add(ParameterIDs.DEVICE, Parameters.DeviceName)
        .Add(ParameterIDs.FORM_FACTOR, Parameters.DeviceType);
}
