namespace BrakmorTolvin.Core;

/// <summary>Tells which platform this is, and names sets of platforms.</summary>
public static class PlatformUtility
{
    public const int TotalPlatformCount = 9;

    private const int ALL_PLATFORMS = (1 << TotalPlatformCount) - 1;

    /// <summary>The platforms that stored settings can name, as flags.</summary>
    [Flags]
    public enum Platform
    {
        Unknown = 0,
        Android = 1,
        iOS = 2,
        XBoxOne = 4,
        PS4 = 8,
        PC = 16,
        Switch = 32,
        tvOS = 64,
        PS5 = 128,
        XBoxSeries = 256,
        Everything = -1,
    }

    public static Platform GetActivePlatform() => Platform.PC;

    public static bool IsValidForActivePlatform(Platform target) => target.HasFlag(GetActivePlatform());

    public static bool IsAllPlatform(Platform target) => ((int)target & ALL_PLATFORMS) == ALL_PLATFORMS;

    public static bool IsNoPlatform(Platform target) => ((int)target & ALL_PLATFORMS) == 0;

    public static string ToString(Platform target) => target == Platform.Unknown
        ? nameof(Platform.Unknown)
        : string.Join(", ", Enumerable.Range(0, TotalPlatformCount).Select(static bit => (Platform)(1 << bit)).Where(bit =>
            target.HasFlag(bit)));

    /// <summary>Marks a field in which an editor offers a single platform.</summary>
    [AttributeUsage(AttributeTargets.Field)]
    public sealed class ExclusivePlatformAttribute : Attribute;
}
