/*
 * Covers links in both directions: web pages the game opens and deep links that open the game.
 * Browser.Launch is replaced by a recorder, so no real browser starts. The page tests check the
 * ends and query strings of the addresses that Links builds, and the last test follows deep links
 * to a component in the scene.
 */
using BrakmorTolvin.Engine;

namespace BrakmorTolvin.Core.Tests;

public sealed class LinkTests : PlatformTest
{
    /// <summary>
    /// Launch is static and shared with other tests, so Dispose has to put the old one back.
    /// </summary>
    private readonly Func<Uri, bool> m_launchBefore = Browser.Launch;

    public override void Dispose()
    {
        base.Dispose();
        Browser.Launch = m_launchBefore;
    }

    [Theory]
    [InlineData("https://example.com/a b?c=\"d\"", true)]
    [InlineData("http://example.com", true)]
    [InlineData("file:///etc/passwd", false)]
    [InlineData("javascript:alert(1)", false)]
    [InlineData("/usr/bin/env", false)]
    [InlineData("--help", false)]
    [InlineData("example.com", false)]
    [InlineData("", false)]
    [InlineData(null, false)]
    public void The_browser_gets_whole_web_addresses_only(string? address, bool isOpened)
    {
        List<Uri> opened = [];
        // Only absolute http and https addresses may get this far. Returning true stands for a
        // successful start, so a false from Open in these cases means the address was refused.
        Browser.Launch = url =>
        {
            opened.Add(url);
            return true;
        };
        Assert.Equal(isOpened, Browser.Open(address));
        // The result alone is not enough: a refused address must not have reached the launcher at
        // all.
        Assert.Equal(isOpened ? 1 : 0, opened.Count);
    }

    [Fact]
    public void Pages_carry_the_short_name()
    {
        Assert.EndsWith("/moregames/play?games=brakmortolvin", Links.MoreGames());
        Assert.EndsWith("/play/brakmortolvin", Links.RateGame());
        Assert.EndsWith("/brakmortolvin/manageplaysub", Links.ManageSubscriptions());
    }

    [Fact]
    public void Support_is_told_about_machine_build_and_whatever_others_add()
    {
        Links.RegisterSupportInfoProvider(new Account());
        // Cuts off the leading character, so that the first key is plain "os".
        string query = Links.CustomerSupport()[1..];
        string[] keys = ["os", "osversion", "device", "locale", "appname", "bundleversion", "datetime", "account"];
        Assert.Equal(keys, query.Split('&').Select(static item => item.Split('=')[0]));
        // The provider replaced a value that was already there, which keeps its first place. Its &
        // and = are escaped, or they would split the query into false items.
        Assert.StartsWith("os=a%26b%3D%20c&", query);
        Assert.Contains("&appname=BrakmorTolvin&bundleversion=1.2.3&datetime=01-05-2030%2012%3A00&", query);
    }

    [Fact]
    public void A_deep_link_reaches_receivers_that_come_later_and_none_that_are_gone()
    {
        DeepLinks.Activate("game://open?token=1");
        // The first link came before there was any receiver, so it has to be kept and handed over
        // when one is added.
        Receiver receiver = new SceneObject("receiver").Add<Receiver>();
        DeepLinks.Activate("game://second");
        // Once destroyed, the receiver must hear nothing of the next call, so the list stays at
        // two.
        receiver.Object.DestroyNow();
        DeepLinks.Activate("");
        Assert.Equal(["game://open?token=1", "game://second"], receiver.Urls);
    }

    private sealed class Account : ISupportInfoProvider
    {
        public void AppendSupportArgs(IDictionary<string, string> argsDictionary)
        {
            argsDictionary["os"] = "a&b= c";
            argsDictionary["account"] = "7";
        }
    }

    private sealed class Receiver : DeepLinkReceiver
    {
        public List<string> Urls { get; } = [];

        protected override void ProcessURL(string url) => Urls.Add(url);
    }
}
