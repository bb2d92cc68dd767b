using BrakmorTolvin.Core;
using BrakmorTolvin.Engine;
using BrakmorTolvin.Game;
using BrakmorTolvin.Tests;

namespace BrakmorTolvin.Preview;

/// <summary>The start of a game whose backend wants the player's consent.</summary>
internal static class ConsentScene
{
    public static void Register() => Scenes.Register("Consent", static () =>
    {
        new FakeBackend { Consent = FakeConsent.Gdpr }.Connect();
        ConfigManager.Instance.SetConfig(new LinkSettings { PrivacyPolicyAddress = "https://example.org/privacy" });
        Scenes.Load(GameScenes.Bootstrap, additive: true);
    });
}
