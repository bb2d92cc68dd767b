namespace BrakmorTolvin.Rules;

/// <summary>Tells the social network how little it may do with what it learns.</summary>
public static class FacebookConsentManager
{
    private const string LimitedDataUse = "LDU";

    /// <summary>Takes the options, a country and a region, where 0 means that the network finds out itself. None on a desktop.</summary>
    public static Action<IReadOnlyList<string>, int, int>? SetFacebookDataProcessingOptions { get; set; }

    /// <summary>What was told last.</summary>
    public static bool? SetLDU { get; private set; }

    public static void SetFacebookLimitDataUsageFlag(bool limitDataUsage)
    {
        SetLDU = limitDataUsage;
        SetFacebookDataProcessingOptions?.Invoke(limitDataUsage ? [LimitedDataUse] : [], 0, 0);
    }
}
