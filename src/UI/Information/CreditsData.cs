/*
 * Loads the asset with the credits and turns its lists of names into text.
 */
using BrakmorTolvin.Core;
using BrakmorTolvin.Engine;

namespace BrakmorTolvin.UI;

/// <summary>The names of those who have made something, in four lists.</summary>
public sealed class CreditsData : DataAsset
{
    /// <summary>
    /// Runs before the first use of a static member or instance, so the type is registered by the
    /// time LoadFromResources asks for the asset.
    /// </summary>
    static CreditsData() => DataAssetReader.Register<CreditsData>();

    public List<string> CoreTeam { get; init; } = [];

    public List<string> Management { get; init; } = [];

    public List<string> SupportAndPublishing { get; init; } = [];

    public List<string> SpecialThanks { get; init; } = [];

    /// <summary>
    /// Null, after an error in the log, when the asset can't be loaded; callers have to check.
    /// </summary>
    public static CreditsData? LoadFromResources()
    {
        CreditsData? credits = Resources.Load<CreditsData>("Credits");
        if (credits is null)
        {
            Log.Error(LogID.UI, "Unable to load credits assets! Make sure you have run Corvane/Import Credits!");
        }

        return credits;
    }

    /// <summary>A line for each name.</summary>
    public static string BlockFormat(IReadOnlyList<string> list) => string.Concat(list.Select(static name => name + "\n"));
}
