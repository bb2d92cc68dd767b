namespace BrakmorTolvin.Talvex.Deprecated.V0_1;

/// <summary>The first remote configuration, with a path of its own.</summary>
public sealed class RemoteConfigService : ARemoteConfigService
{
    public int AppVersionForConfigs { get; set; }

    protected override string Call => "/app_config/get";

    protected override object AppVersion => AppVersionForConfigs;
}
