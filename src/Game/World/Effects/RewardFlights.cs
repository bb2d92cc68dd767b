/*
 * Plays payouts as coins that hop out of a source and fly to Target, with a rising text for the
 * amount. All sprites and labels are made once in OnCreated and reused; whether an object is
 * active tells whether its slot is taken. Launch fills free slots, OnFrame moves what is active
 * and switches it off when its time is over. Target has to be set before a launched coin is moved.
 */
using System.Numerics;
using BrakmorTolvin.Art;
using BrakmorTolvin.UI;

namespace BrakmorTolvin.Game;

/// <summary>Lets coins spring from what has paid and fly to the player's cash, under a text that says how much it was.</summary>
public sealed class CoinFlights() : RewardFlights<CoinFlights>(Icon.Coin);

/// <summary>The same with gold. It also flies over popups.</summary>
public sealed class GoldFlights() : RewardFlights<GoldFlights>(Icon.GoldBars);

public abstract class RewardFlights<T>(Icon icon) : SingletonInstance<T> where T : RewardFlights<T>
{
    private const int MostCoins = 32;
    private const int MostTexts = 5;
    private const int CoinsPerPayOut = 6;
    private const float CoinSize = 28;
    private const float CoinSeconds = .9f;
    private const float TextSeconds = 1.1f;

    // Units a second.
    private const float TextSpeed = 34;
    /// <summary>
    /// Seconds between the starts of two coins of one launch.
    /// </summary>
    private const float Delay = .05f;

    /// <summary>
    /// An array of structs, so the slots are changed in place through an index or a ref; a copy
    /// would lose the change.
    /// </summary>
    private readonly Coin[] m_coins = new Coin[MostCoins];

    private readonly Amount[] m_texts = new Amount[MostTexts];

    /// <summary>Where the coins go; it swells when one arrives.</summary>
    public SceneObject Target { get; set; } = null!;

    /// <param name="from">The coins begin at its origin, also when it scrolls away meanwhile.</param>
    public void Launch(SceneObject from, double amount, int coins = CoinsPerPayOut)
    {
        Source source = new(from, Object.ToLocal(from.WorldPosition));
        ShowAmount(source, amount);
        int launched = 0;
        // Takes free slots only, so coins in flight are never cut short. When 30 of the 32 are
        // flying, a launch of 6 gets 2, while the text still tells the whole amount.
        for (int index = 0; index < MostCoins && launched < coins; index++)
        {
            if (!m_coins[index].Sprite.Object.Active)
            {
                // A negative age is a wait: the third coin begins at -.1 s, and until it reaches 0
                // its progress and its scale stay 0.
                m_coins[index].Age = -launched * Delay;
                m_coins[index].Source = source;
                // Spreads the coins evenly about the source at three heights. With 6 coins x runs
                // from -42.5 to 42.5 in steps of 17, and y repeats -18, -27, -36.
                m_coins[index].Hop = new Vector2((launched - (coins - 1) / 2f) * 17, -18 - launched % 3 * 9);
                m_coins[index].Sprite.Object.Active = true;
                launched++;
            }
        }
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        Picture coin = Icons.Picture(icon, CoinSize);
        for (int index = 0; index < MostCoins; index++)
        {
            m_coins[index].Sprite = Object.Picture(0, 0, coin);
            m_coins[index].Sprite.Object.Active = false;
        }

        for (int index = 0; index < MostTexts; index++)
        {
            TextStyle style = new(26, Theme.GoldOnDark, TextAnchor.MiddleCentre) { Rim = 0x5A2A10 };
            m_texts[index].Label = Object.AddRect("Amount", static rect => rect.Place(0, 0, 200, 32).PivotAt(.5f, .5f)).WriteText("",
                style);
            m_texts[index].Label.Object.Active = false;
        }
    }

    protected override void OnFrame()
    {
        for (int index = 0; index < MostCoins; index++)
        {
            if (m_coins[index].Sprite.Object.Active)
            {
                Move(ref m_coins[index]);
            }
        }

        for (int index = 0; index < MostTexts; index++)
        {
            ref Amount text = ref m_texts[index];
            if (text.Label.Object.Active)
            {
                text.Age += Time.Delta;
                Place(ref text);
                // Full until the last quarter of a second, then fading: at 1 s of 1.1 the alpha is
                // .4.
                text.Label.Alpha = Math.Clamp((TextSeconds - text.Age) * 4, 0, 1);
                // Switching the label off also frees its slot for ShowAmount.
                text.Label.Object.Active = text.Age < TextSeconds;
            }
        }
    }

    private void Place(ref Amount text) =>
        text.Label.Object.Position = Follow(ref text.Source) + new Vector2(40, -14 - TextSpeed * text.Age);

    /// <summary>What is gone leaves its place behind.</summary>
    private Vector2 Follow(ref Source source)
    {
        // The place is written back into the slot's own source, so when the object dies or is
        // hidden the last place seen stays in use.
        if (source.Object.IsAlive() && source.Object.ActiveInHierarchy)
        {
            source.Place = Object.ToLocal(source.Object.WorldPosition);
        }

        return source.Place;
    }

    private void Move(ref Coin coin)
    {
        coin.Age += Time.Delta;
        float progress = Math.Clamp(coin.Age / CoinSeconds, 0, 1);
        // The hop is done after a third of the time, at .3 s, but the flight already begins at a
        // quarter, .225 s, so the two blend without a stop.
        float hop = Ease.Out(MathF.Min(progress * 3, 1));
        float flight = Ease.In(MathF.Max(progress - .25f, 0) / .75f);
        // Asked anew each frame, so the coins still arrive when the target moves.
        Vector2 target = Object.ToLocal(Target.WorldPosition);
        coin.Sprite.Object.Position = Vector2.Lerp(Follow(ref coin.Source) + coin.Hop * hop, target, flight);
        coin.Sprite.Object.Scale = new Vector2(MathF.Min(hop * 2, 1));
        if (progress >= 1)
        {
            coin.Sprite.Object.Active = false;
            Target.Scale = new Vector2(1.12f);
            Target.ScaleTo(1, .2f, Ease.Out);
        }
    }

    private void ShowAmount(Source source, double amount)
    {
        // Uses the first free label, or else the one shown longest. With ages .2, .9, .5, .7 and
        // .1 the second label is taken over.
        int oldest = 0;
        for (int index = 0; index < MostTexts; index++)
        {
            if (!m_texts[index].Label.Object.Active)
            {
                oldest = index;
                break;
            }

            oldest = m_texts[index].Age > m_texts[oldest].Age ? index : oldest;
        }

        ref Amount text = ref m_texts[oldest];
        Span<char> characters = stackalloc char[64];
        // The sign takes the first character, so the amount is written behind it and its length
        // grows by 1.
        characters[0] = '+';
        text.Label.SetText(characters[..(1 + TolvinHelpers.WriteAmount(amount, characters[1..]))]);
        (text.Source, text.Age) = (source, 0);
        // Placed before it is switched on, so that it doesn't appear where it was last used.
        Place(ref text);
        text.Label.Object.Active = true;
    }

    private record struct Source(SceneObject Object, Vector2 Place);

    private struct Amount
    {
        public Label Label;
        public Source Source;
        public float Age;
    }

    private struct Coin
    {
        public Sprite Sprite;
        public Source Source;
        public Vector2 Hop;
        public float Age;
    }
}
