/*
 * Multiplies the income factors of the levels that a room has just gained and shows the product
 * beside a coin over the room. Show builds the praise anew on each call, a ClipPlayer runs the
 * shared clip on it, and a DestroyAfterTimer set to the clip's length removes it.
 */
using BrakmorTolvin.Art;
using BrakmorTolvin.UI;

namespace BrakmorTolvin.Game;

/// <summary>Says over a room that has reached another level what that has multiplied its income by.</summary>
internal static class LevelUpPraise
{
    private const string Name = "LevelUpPraise";
    private const float Seconds = 1.7f;
    private const float Top = 96;

    private static readonly Clip s_rise = new Clip("rise", Seconds)
        .Scale("", [(0, .2f), (.3f, 1, Ease.OutBack), (Seconds, 1)])
        .Y("", [(0, Top), (.5f, Top), (Seconds, Top - 46, Ease.Smooth)])
        .Alpha("", [(0, 1), (Seconds - .4f, 1), (Seconds, 0)]);

    /// <param name="locator">The room's top left corner.</param>
    public static void Show(SceneObject locator, GeneratorLevel before, GeneratorLevel now)
    {
        // The level that was left doesn't count, the one reached does: from 3 to 5 the factors of
        // 4 and 5 are multiplied. If no level was gained the loop doesn't run and the text says
        // x1.
        double factor = 1;
        for (int level = before.Level + 1; level <= now.Level; level++)
        {
            factor *= CurrencyGeneratorManager.Instance.GetLevel(level).IncomeFactor;
        }

        // Quick buyers see the newest only.
        locator.Find(Name)?.Destroy();
        SceneObject praise = locator.AddRect(Name, Theme.Room.Width / 2, Top, 0, 0);
        praise.Add<FadeGroup>();
        praise.Figure(0, 0, Lights.Glow(0, 0, 150, 62, 0xFFE9B0, .8f));
        praise.Icon(-42, 0, 58, Icon.Coin);
        praise.Text(-8, -34, 160, 68, $"x{factor:0}", new TextStyle(54, Theme.GoldOnDark) { Rim = Theme.DeepPlum });
        praise.Add<ClipPlayer>(static player => (player.Main, player.PlaysOnEnable) = (s_rise, true));
        praise.Add<DestroyAfterTimer>(static timer => timer.LifeSpan = Seconds);
    }
}
