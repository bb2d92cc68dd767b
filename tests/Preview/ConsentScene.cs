/*
 * Shows the start of the game against a fake backend that demands consent, once with the usual
 * message and once with a very long one. The backend and the link settings are set before the
 * bootstrap scene loads, so that the start finds them.
 */
using BrakmorTolvin.Core;
using BrakmorTolvin.Engine;
using BrakmorTolvin.Game;
using BrakmorTolvin.Tests;
using ValueMap = System.Collections.Generic.Dictionary<string, object?>;

namespace BrakmorTolvin.Preview;

/// <summary>The start of a game whose backend wants the player's consent.</summary>
internal static class ConsentScene
{
    public static void Register()
    {
        Scenes.Register("Consent", static () => Compose(FakeConsent.Gdpr));
        Scenes.Register("LongConsent", static () =>
        {
            ValueMap consent = FakeConsent.Gdpr;
            // Forty numbered sentences make one text, to show how the screen copes with more than
            // it can hold.
            string text = string.Concat(Enumerable.Range(1, 40).Select(static number => $"{number}. What the law wants to be said here goes on. "));
            // Replaces the whole list, leaving the long text as the only message, under the
            // default key.
            consent["messages"] = new List<object?>
            {
                new ValueMap { ["message_type"] = Talvex.Consent.DEFAULT_MESSAGE_KEY, ["message"] = text },
            };
            Compose(consent);
        });
    }

    private static void Compose(ValueMap consent)
    {
        new FakeBackend { Consent = consent }.Connect();
        ConfigManager.Instance.SetConfig(new LinkSettings
        {
            PrivacyPolicyAddress = "https://example.org/privacy",
            PrivacyChoicesAddress = "https://example.org/choices",
        });
        Scenes.Load(GameScenes.Bootstrap, additive: true);
    }
}
