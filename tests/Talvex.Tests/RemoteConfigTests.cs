/*
 * Checks that remote settings and their downloaded archives reach RemoteConfigService, stay usable
 * offline, and that failed downloads are reported. Backend.Publish has to come before the request;
 * RequestLatestConfig then fetches the resource list, saves it and downloads the payloads, which
 * ReadTables opens. A restart is played by creating a second service and calling Start, so that it
 * finds what the first one saved.
 */
using BrakmorTolvin.Tests;

namespace BrakmorTolvin.Talvex.Tests;

public sealed class RemoteConfigTests : BackendTest
{
    [Fact]
    public void Resources_and_downloads_are_there_at_the_next_start_without_a_network()
    {
        Backend.Publish("Shop", new() { ["price"] = "5" });
        Backend.Publish("GameData", archive: ("game_data.json", "the tables"));
        Connect();
        RemoteConfigService config = Service<RemoteConfigService>();
        Assert.True(Run(config.RequestLatestConfig(false)));
        Assert.True(config.ConfigLoadedFromServer);
        Assert.Equal("5", config.GetResource("Shop")!.GetResourceValue("price"));
        Assert.Equal("the tables", ReadTables(config));

        // From here on nothing can be fetched, so the new service lives on what the first one
        // saved: the resource list at Start and the archive when payloads are asked for.
        Backend.Break("", Fault.Offline);
        config = new RemoteConfigService();
        config.Start(CoreObjectManager.ServerConnection!, Manager);
        Assert.Equal(RemoteConfigResource.ResourceState.LoadedOffline, config.GetResource("Shop")!.State);
        Assert.True(Run(config.DownloadConfigPayloads()));
        Assert.Equal("the tables", ReadTables(config));
        Assert.False(Run(config.RequestLatestConfig(false)));
        Assert.Equal(2, config.Resources.Count);
    }

    [Fact]
    public void What_the_backend_leaves_out_goes_and_what_is_unchanged_is_not_fetched_again()
    {
        Backend.Publish("Old");
        ValueMap resource = Backend.Publish("GameData", archive: ("game_data", "1"));
        Connect();
        RemoteConfigService config = Service<RemoteConfigService>();
        Run(config.RequestLatestConfig(false));
        PayloadDownload download = config.GetResource("GameData")!.Payload!;
        // The answer lacks Old and carries two entries that aren't resources, 5 and an empty map,
        // which are passed over.
        Backend.Answers["/remote_app_config/v2/get"] = _ => new() { ["resources"] = new List<object?> { resource, 5, new ValueMap() } };
        Run(config.RequestLatestConfig(false));
        Assert.Equal(["Old", "GameData"], Backend.Last("/remote_app_config/v2/get").Object("resource_versions").Keys);
        // The same object means the unchanged archive wasn't downloaded again.
        Assert.Same(download, config.GetResource("GameData")!.Payload);
        Assert.Null(config.GetResource("Old"));
    }

    [Fact]
    public void Two_requests_at_once_leave_each_other_the_resources()
    {
        Backend.Publish("GameData", archive: ("game_data", "1"));
        Connect();
        RemoteConfigService config = Service<RemoteConfigService>();
        Task<bool> first = config.RequestLatestConfig(false);
        Task<bool> second = config.RequestLatestConfig(false);
        Assert.True(Run(first));
        // The second request may still be open here; either way the list saved by the first must
        // not be emptied.
        Assert.Contains("GameData", DefaultSave.Instance.GetString("talx:rc:r"), StringComparison.Ordinal);
        Assert.True(Run(second));
        Assert.Equal("1", ReadTables(config));
    }

    /// <summary>
    /// One row breaks the checksum, the others point to a local file and to an address where no
    /// server is expected. They end in the same state: false, Error and no archive to open.
    /// </summary>
    [Theory]
    [InlineData("crc", 5)]
    [InlineData("url", "file:///etc/passwd")]
    [InlineData("url", "http://127.0.0.1:1/nobody.zip")]
    public void A_download_that_is_not_what_was_told_counts_as_failed(string key, object value)
    {
        ((ValueMap)Backend.Publish("GameData", archive: ("game_data", "1"))["payload"]!)[key] = value;
        Connect();
        RemoteConfigService config = Service<RemoteConfigService>();
        Assert.False(Run(config.RequestLatestConfig(false)));
        Assert.Equal(RemoteConfigResource.PayloadState.Error, config.GetResource("GameData")!.PayloadLoadedState);
        Assert.Null(config.GetResource("GameData")!.Payload!.OpenArchive());
    }

    [Fact]
    public void A_download_without_an_end_is_given_up_and_leaves_nothing_behind()
    {
        Backend.Publish("GameData", archive: ("game_data", "1"));
        Backend.Break("/files/GameData.zip", Fault.Endless);
        Connect();
        RemoteConfigService config = Service<RemoteConfigService>();
        Assert.False(Run(config.RequestLatestConfig(false)));
        // The part already received is removed together with its folder.
        Assert.False(Directory.Exists(Path.Combine(DataFolder.Path, "downloads")));

        Backend.Break("/files/GameData.zip", Fault.Silent);
        Task<bool> waiting = config.RequestLatestConfig(false);
        // The server stays silent and the timeout runs on Clock, so time has to be pushed on, a
        // second for each look, until the request gives up.
        Until(() =>
        {
            Clock.Advance(TimeSpan.FromSeconds(1));
            return waiting.IsCompleted;
        });
        Assert.False(Run(waiting));
    }

    [Fact]
    public void The_first_version_has_a_path_of_its_own()
    {
        Backend.Publish("Shop");
        Connect(("RemoteConfig", "0.1"));
        Deprecated.V0_1.RemoteConfigService config = Service<Deprecated.V0_1.RemoteConfigService>();
        config.AppVersionForConfigs = 3;
        Assert.True(Run(config.RequestLatestConfig(true)));
        Assert.Equal(["app_version_num", "platform", "app_version", "nonce"], Backend.Last("/app_config/get").Message.Keys);
        Assert.Single(config.Resources);
    }

    /// <summary>
    /// Finds the entry without its extension, so game_data also reads game_data.json. Throws when
    /// the resource, its payload or the archive is missing.
    /// </summary>
    private static string? ReadTables(RemoteConfigService config)
    {
        using AssetArchive? archive = config.GetResource("GameData")!.Payload!.OpenArchive();
        return archive!.ReadText("game_data");
    }
}
