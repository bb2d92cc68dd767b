/*
 * Shows rewards one at a time, each with a growing figure, a line of thanks, a sound and, if there
 * is gold, a running count. A reward event puts the reward in the queue and starts a short wait;
 * after it, the popup opens unless it is still active. The end of its exit animation starts the
 * same wait again, which is how the rest of the queue gets its turn. Several waits may overlap,
 * since a wait that finds the popup active or the queue empty does nothing.
 */
using BrakmorTolvin.Art;
using BrakmorTolvin.Localisation;
using BrakmorTolvin.UI;

namespace BrakmorTolvin.Game;

/// <summary>Celebrates what the player has got for a purchase, one thing after another.</summary>
public sealed class PurchasePopup : SingletonInstance<PurchasePopup>
{
    private const float CountSeconds = .9f;
    private const float FigureHeight = 250;

    /// <summary>
    /// Holds rewards that have yet to be shown; they leave in the order in which they came.
    /// </summary>
    private readonly Queue<PurchaseReward> m_waiting = [];

    public Popup Popup { get; set; } = null!;

    /// <summary>Where the prize stands.</summary>
    public SceneObject Stage { get; set; } = null!;

    public Label BuyGoldAmount { get; set; } = null!;

    public Label Title { get; set; } = null!;

    /// <summary>Shows a reward now, or after those that the player looks at.</summary>
    public void OpenPurchasePopup(PurchaseReward reward)
    {
        m_waiting.Enqueue(reward);
        ShowSoon().Forget();
    }

    public void PlayDogCompanionBark() => WorldSounds.Play("dogBark", .2f);

    protected override void OnCreated()
    {
        base.OnCreated();
        PurchaseRewards.Instance.Rewarded += OpenPurchasePopup;
        Popup.OnExitAnimationEnd += () => ShowSoon().Forget();
    }

    /// <summary>A pig that is bursting has the stage for itself.</summary>
    private async Task ShowSoon()
    {
        // The event or exit callback that led here returns before anything opens.
        await Wait.NextFrame();
        await Wait.Until(static () => !PiggybankPopup.Instance.Popup.Object.Active);
        ShowNext();
    }

    private void ShowNext()
    {
        // The active check comes first, so a reward is not taken off the queue while another is on
        // show.
        if (Popup.Object.Active || !m_waiting.TryDequeue(out PurchaseReward? reward))
        {
            return;
        }

        Popup.OpenPopup();
        // Without this the last prize would still stand behind the new one.
        Stage.DestroyChildrenNow();

        (Joint figure, float height) = FigureOf(reward.Trigger);
        // Brings figures of different height to 250: the dog, 96 high, is scaled by about 2.6.
        SceneObject prize = Stage.Figure(0, 0, figure, FigureHeight / height);
        // The growth runs on the parent, so it does not overwrite the scale that fits the figure.
        prize.Parent!.Scale = new(.2f);
        prize.Parent.ScaleTo(1, .6f, Ease.OutBack);
        BuyGoldAmount.Object.Active = reward.Gold > 0;
        Title.SetText(reward.Trigger == "dog" ? "Store_Dog_Moved_In" : "Store_Thanks");
        BuyGoldAmount.Count(0, reward.Gold, CountSeconds,
            static (label, gold) => label.Text = $"+{TolvinHelpers.DescribeCount(Math.Floor(gold))}!", Ease.Out);
        PlaySound(reward.Trigger);
    }

    private static (Joint Figure, float Height) FigureOf(string trigger) => trigger switch
    {
        "dog" => (Dog.Idle, 96),
        "gold_stash" => (new Joint(GoldPacks.Of("XLarge"), Stance.Origin), 150),
        "pack2" => Pack("Small"),
        "pack3" => Pack("Medium"),
        "pack4" => Pack("Large"),
        "pack5" => Pack("XLarge"),
        _ => Pack("XSmall"),
    };

    /// <summary>
    /// One height for all sizes gives them one scale, 250 / 150, so a small pack still looks
    /// smaller than a large one.
    /// </summary>
    private static (Joint Figure, float Height) Pack(string size) => (new Joint(GoldPacks.Of(size), Stance.Origin), 150);

    private void PlaySound(string trigger)
    {
        if (trigger == "dog")
        {
            TolvinSound.celebration.Play(.2f);
            PlayDogCompanionBark();
        }
        else
        {
            TolvinSound.storePurchase.Play(.175f);
        }
    }
}
