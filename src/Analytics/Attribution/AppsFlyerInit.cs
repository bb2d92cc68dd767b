namespace BrakmorTolvin.Telemetry;

/// <summary>Starts attribution with what the player has consented to.</summary>
public sealed class AppsFlyerInit
{
    public Task<bool> Init(InitSettings initSettings) => AppsFlyerManager.Instance.Init(initSettings);

    /// <summary>The player's consent, and how long to wait for answers.</summary>
    public sealed class InitSettings
    {
        public int initDelaySecs = 2;
        public int conversionWaitSecs = 10;

        /// <summary>The consent was asked for by an approved platform.</summary>
        public bool isApprovedCMP;

        public bool isGDPR;
        public bool? dataUsage;
        public bool? personalisedAds;

        public string DebugOutput() => $"AppsFlyer InitSettings: [isApprovedCMP:{isApprovedCMP}, isGDPR:{isGDPR}, "
            + $"dataUsage?:{Text(dataUsage)}, personalisedAds?:{Text(personalisedAds)}]";

        private static string Text(bool? value) => value?.ToString() ?? "null";
    }
}
