/*
 * Runs one draw from the purchase to the moment the button works again. OnPurchaseRavozorClicked
 * buys, DoGatcha dresses the scene and sets the animator's triggers, and from there events of the
 * animation call the result card, the rocket, the prizes and the end. A traded duplicate goes
 * through DoGatcha a second time. Skipping and OnDisabled take shorter ways, but both finish in
 * OnGatchaAnimationComplete, which clears m_isShowing.
 */
using BrakmorTolvin.Art;
using Parts = BrakmorTolvin.Game.SpaceBaseAnimation.Parts;

namespace BrakmorTolvin.Game;

/// <content>From the press to the moment at which the player can press again.</content>
public sealed partial class SpaceBaseController
{
    private const float Volume = .2f;
    /// <summary>
    /// The music fades to 1/3 during a show and back to 1 at its end.
    /// </summary>
    private const float MusicVolumeScale = 3;

    /// <summary>
    /// Null until the first draw. It is kept after the show, so that the album can open where the
    /// last oddball belongs.
    /// </summary>
    private GatchaDraw? m_draw;

    /// <summary>
    /// True from DoGatcha to OnGatchaAnimationComplete. It stops a second purchase and tells a card
    /// that closes late that its show is over.
    /// </summary>
    private bool m_isShowing;

    private bool m_isBlocking;

    /// <summary>This draw may still be traded for another one.</summary>
    public bool CanRetry { get; private set; }

    public void OnPurchaseRavozorClicked()
    {
        if (m_isShowing)
        {
            return;
        }

        // A button that is not interactable still leads here, because the layout connects its
        // Refused event to this method too.
        if (!Oddballs.CanPayForDraw)
        {
            TolvinUIController.Instance.OpenIAPStore();
            GatchaCostContainer.Refuse();
            return;
        }

        // A null draw starts no show.
        if (Oddballs.BuyDraw() is { } draw)
        {
            CanRetry = true;
            DoGatcha(draw);
        }
    }

    /// <summary>The first click shows who it is, the next one ends the show. Nothing is lost by it.</summary>
    public void OnSkipAnimationClicked()
    {
        string state = GatchaAnimator.CurrentState();
        if (state == SpaceBaseAnimation.Spin)
        {
            // DoGatcha set one of these triggers in advance. Left set, it could still fire after
            // the jump to the result.
            GatchaAnimator.ResetTrigger(SpaceBaseAnimation.RavozorNew);
            GatchaAnimator.ResetTrigger(SpaceBaseAnimation.RavozorDuplicate);
            TolvinSound.spaceBaseGatchaCreate.Stop();
            GatchaAnimator.Play(m_draw!.IsDuplicate ? SpaceBaseAnimation.ResultDupe : SpaceBaseAnimation.ResultNew);
        }
        else if (state is SpaceBaseAnimation.Launch or SpaceBaseAnimation.LaunchIdle or SpaceBaseAnimation.Dupe)
        {
            TolvinSound.spaceBaseGatchaRocket.Stop();
            TolvinSound.spaceBaseGatchaDuplicate.Stop();
            GatchaAnimator.Play(SpaceBaseAnimation.Idle);
            // The jump to Idle leaves out the rest of the animation, so its two closing steps are
            // called by hand, prizes before the end.
            OnDuplicationAnimationComplete();
            OnGatchaAnimationComplete();
        }
    }

    private void DoGatcha(GatchaDraw draw)
    {
        m_draw = draw;
        m_isShowing = Oddballs.GatchaActive = true;
        RefreshGatchaCost();
        var metal = (Metal)draw.Ravozor.Data!.Rarity;
        Capsule.Find("Ball")!.Get<Sprite>()!.Picture = Capsules.Large(metal);
        Capsule.Find("Lid")!.Get<Sprite>()!.Picture = Capsules.Lid(metal);
        Capsule.Find("Bowl")!.Get<Sprite>()!.Picture = Capsules.Bowl;
        // Guest place and rocket window both get the figure now, so the launch needs no
        // preparation.
        foreach (SceneObject locator in RavozorLocators)
        {
            FigureView.Create(locator, Art.Oddballs.Get(draw.Ravozor.Data.ResourcesName).Figure);
        }

        Shield(true);
        // A PopupClose left over from an earlier show could carry this one past its card.
        GatchaAnimator.ResetTrigger(SpaceBaseAnimation.PopupClose);
        GatchaAnimator.SetTrigger(SpaceBaseAnimation.GetRavozor);
        // Set together with GetRavozor, so the outcome is already known when the animation has to
        // branch.
        GatchaAnimator.SetTrigger(draw.IsDuplicate ? SpaceBaseAnimation.RavozorDuplicate : SpaceBaseAnimation.RavozorNew);
        MusicManager.Instance.FadeMusic(1 / MusicVolumeScale, 1);
        TolvinSound.spaceBaseGatchaCreate.Play(Volume);
    }

    private async Task ShowGatchaResultPopup()
    {
        RavozorUIResultPopup card = PopupManager.Instance.Get(PopupNames.OddballResult)!.Get<RavozorUIResultPopup>()!;
        GatchaDraw draw = m_draw!;
        // A trade is offered only for a duplicate that has not been traded yet, with a video ready
        // and some oddball still locked.
        bool isOffered = draw.IsDuplicate && CanRetry && AdvertisingManager.Instance.VideoAvailable && !Oddballs.IsAllUnlocked();
        Shield(false);
        ClickChoice choice = await card.OpenPopupWaitForChoice(draw.Ravozor, draw.IsDuplicate, isOffered, false);
        if (choice == ClickChoice.VIDEO)
        {
            card.SetVideoButtonInteractable(false);
            card.SetRecycleButtonInteractable(false);
            // Both must succeed: the video and the new draw. Otherwise the card opens again and
            // the player keeps the first draw.
            if (await AdvertisingManager.Instance.ShowVideo() && Oddballs.DrawAgain() is { } other)
            {
                card.Popup.ClosePopup();
                CanRetry = false;
                // DoGatcha adds figures without removing old ones, so the places must be empty
                // first.
                ClearFigures();
                DoGatcha(other);
                return;
            }

            await card.OpenModalPopup(draw.Ravozor, true, false, true);
        }

        // OnDisabled may have settled and ended the show while the card was open. Going on would
        // raise the shield again with no show left to lower it.
        if (!m_isShowing)
        {
            return;
        }

        Accept(draw);
    }

    private void Accept(GatchaDraw draw)
    {
        Shield(true);
        GatchaAnimator.SetTrigger(SpaceBaseAnimation.PopupClose);
        if (draw.IsDuplicate)
        {
            // Coins give 0, mutants 1, anything else 2. With no coins and 5 mutants pending, the
            // wheel is set for prize 1.
            int prize = Oddballs.PendingCoinReward > 0 ? 0 : Oddballs.PendingMutantReward > 0 ? 1 : 2;
            WheelTurn.Angle = PrizeWheel.AngleOf(prize, RandomSource.Shared.Next(2));
            Oddballs.AcceptDuplicate();
            TolvinSound.spaceBaseGatchaDuplicate.Play(Volume);
        }
        else
        {
            TolvinSound.spaceBaseGatchaRocket.Play(Volume);
        }

        Oddballs.GatchaActive = false;
    }

    private void LaunchRocket()
    {
        SceneObject cloud = Object.Find(Parts.Cloud)!;
        // Each launch starts with an empty cloud object, so clouds of earlier launches do not pile
        // up.
        cloud.DestroyChildrenNow();

        FigureView.Create(cloud, MoonRocket.Cloud.StartingAt(Time.Now));
        cloud.Active = true;
    }

    private void OnDuplicationAnimationComplete()
    {
        SceneObject place = Object.Find(Parts.Capsule)!;
        Show(Prize.Cash, Oddballs.PendingCoinReward);
        Show(Prize.Shares, Oddballs.PendingMutantReward);
        Show(Prize.Gold, Oddballs.PendingGoldReward);
        // Comes last, so that the effects read the amounts while they are still pending.
        Settle();

        void Show(Prize prize, double amount)
        {
            if (amount > 0)
            {
                PrizeEffect.Show(Object.Find("Page")!, place.WorldPosition, new PaidPrize(prize, Prizes.Describe(prize, amount)), true);
                TolvinSound.spaceBaseGoldCollect.Play(Volume);
            }
        }
    }

    /// <summary>Pays what is still owed for a duplicate.</summary>
    private void Settle()
    {
        // Repeats the call in Accept, because a screen disabled while the card is open gets here
        // without Accept.
        Oddballs.AcceptDuplicate();
        if (Oddballs.PendingCoinReward > 0 || Oddballs.PendingMutantReward > 0 || Oddballs.PendingGoldReward > 0)
        {
            Oddballs.CommitPendingRewards();
            TolvinGameController.Instance.SaveAction();
        }
    }

    private void OnGatchaAnimationComplete()
    {
        // The animation, a skip and OnDisabled can all lead here; only the first arrival in a show
        // has an effect.
        if (!m_isShowing)
        {
            return;
        }

        m_isShowing = Oddballs.GatchaActive = false;
        Shield(false);
        ClearFigures();
        RefreshGatchaCollection();
        RefreshFriends();
        GatchaCollectionBar.Object.Beckon();
        TutorialManager.Instance.StartTutorial(TutorialType.SpaceOddball);
        MusicManager.Instance.FadeMusic(1, 1);
    }

    private void ClearFigures()
    {
        // The array is a copy, so destroying figures cannot disturb the enumeration of the
        // children.
        foreach (SceneObject figure in RavozorLocators.SelectMany(static locator => locator.Children).ToArray())
        {
            figure.Destroy();
        }
    }

    /// <summary>Keeps the player from everything but the click that hurries.</summary>
    private void Shield(bool isUp)
    {
        SkipAnimationButton.Active = isUp;
        // Block and unblock calls stay in pairs. If the show ends while the card is open, the
        // shield is already down, and the second Shield(false) does not unblock again.
        if (m_isBlocking != isUp)
        {
            m_isBlocking = isUp;
            if (isUp)
            {
                TolvinUIController.Instance.BlockInput();
            }
            else
            {
                TolvinUIController.Instance.UnblockInput();
            }
        }
    }
}
