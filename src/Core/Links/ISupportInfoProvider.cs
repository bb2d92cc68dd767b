using BrakmorTolvin.Engine;

namespace BrakmorTolvin.Core;

/// <summary>Tells the support page something about the player's game. A later one may replace what an earlier one said.</summary>
public interface ISupportInfoProvider
{
    void AppendSupportArgs(IDictionary<string, string> argsDictionary);
}

/// <summary>Describes the machine and the build.</summary>
public sealed class DefaultSupportInfoProvider : ISupportInfoProvider
{
    public void AppendSupportArgs(IDictionary<string, string> argsDictionary)
    {
        argsDictionary["os"] = Parameters.OS;
        argsDictionary["osversion"] = Parameters.OsVersion;
        argsDictionary["device"] = Parameters.DeviceName;
        argsDictionary["locale"] = Parameters.Locale;
        argsDictionary["appname"] = Parameters.AppShortName;
        argsDictionary["bundleversion"] = Parameters.AppVersion;
        argsDictionary["datetime"] = Time.LocalNow.ToString("dd-MM-yyyy HH:mm");
    }
}
