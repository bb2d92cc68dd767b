#if DEBUG
using BrakmorTolvin.Adverts;
using BrakmorTolvin.Engine;
using BrakmorTolvin.Game;

namespace BrakmorTolvin.Preview;

/// <summary>The game with the developer menu open, and the adverts that it offers for tests.</summary>
internal static class DebugMenuScene
{
    public static void Register()
    {
        Scenes.Register(DebugMenuLayout.PopupName, static () =>
        {
            Scenes.Load(GameScenes.Game, additive: true);
            Open().Forget();
        });
        Scenes.Register("FakeAd", static () => new FakeAdScreens().ShowAd("Video DefaultRewardedVideo", 25, static _ => { }));
        Scenes.Register("FakeOfferwall", static () =>
        {
            FakeAdScreens.TakeOver();
            Advertising.ShowOfferwall();
            Advertising.LoadBanner(Banner.AdPosition.Bottom, Banner.AdSize.Size_320x90);
        });
    }

    private static async Task Open()
    {
        await Wait.Frames(2);
        DebugMenuLayout.Open();
    }
}
#endif
