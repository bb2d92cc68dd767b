/*
 * Follows the piggy bank on the upgrades popup from hidden to filled, broken and hidden again. The
 * constructor enables it before it opens the popup, and each step is given played time to show its
 * effect.
 */
namespace BrakmorTolvin.Game.Tests;

public sealed class PiggybankScreenTests : PlayedScreen
{
    private readonly PiggybankSlideout m_pig;

    public PiggybankScreenTests()
    {
        PiggybankManager.Instance.IsEnabledForAll = true;
        Popup upgrades = PopupManager.Instance.Get(PopupNames.Upgrades)!;
        upgrades.OpenPopup();
        Game.Play(1);
        // The pig is still hidden here, so the search has to include inactive objects.
        m_pig = upgrades.Object.GetBelow<PiggybankSlideout>(true)!;
    }

    private static PiggybankManager Bank => PiggybankManager.Instance;

    [Fact]
    public void The_pig_comes_out_with_its_first_gold_and_goes_when_it_was_broken()
    {
        Assert.False(m_pig.IsVisible);
        Bank.AddGold(30);
        Game.Play(1);
        Assert.True(m_pig.IsVisible);

        // The offer carries the claim as its action, so buying pays without a real store.
        PiggybankPopup.Instance.SetOffer("3", Bank.Claim);
        Press(m_pig.BreakButton);
        Game.Play(1);
        Assert.True(PiggybankPopup.Instance.Popup.IsOpen);
        Press(PiggybankPopup.Instance.BuyButton.Button);
        Game.Play(4);
        // Only 30 gold were put in, yet breaking the pig pays 130.
        Assert.Equal((130, false, false), (Game.Controller.CurrentGoldTotal, PiggybankPopup.Instance.Popup.IsOpen, m_pig.IsVisible));
        Assert.False(Controls.IsInputBlocked);
    }
}
