/*
 * Checks the wheel with its spins, its videos and the time it adds. The constructor opens the
 * wheel through its HUD button and keeps the controller. Tests act either on the buttons or
 * straight on the AdBoostManager, which holds the state, and compare that with the wheel on
 * screen. UnderNeedle reads the result from the angle of the disc, so picture and multiplier are
 * checked independently.
 */
namespace BrakmorTolvin.Game.Tests;

public sealed class WheelScreenTests : PlayedScreen
{
    private readonly AdBoostController m_wheel;

    public WheelScreenTests()
    {
        Press(Controls.Buttons[(int)HudScreen.Wheel]);
        Game.Play(1);
        m_wheel = PopupManager.Instance.Get(PopupNames.Wheel)!.Get<AdBoostController>()!;
    }

    private static AdBoostManager Boosts => AdBoostManager.Instance;

    [Fact]
    public void The_first_spin_is_free_and_shows_its_result_when_the_wheel_stands_still()
    {
        Press(m_wheel.Spin.Button);
        Game.Play(2);
        // The multiplier is still 1 while the disc turns: the result counts only when the wheel
        // stands still, and input is blocked until then.
        Assert.Equal((true, true, 1), (m_wheel.IsSpinning, Controls.IsInputBlocked, Boosts.CurrentMultiplier));
        Game.Play(60);
        Assert.Equal((false, false, 4), (m_wheel.IsSpinning, Controls.IsInputBlocked, Boosts.CurrentMultiplier));
        Assert.Equal(4, UnderNeedle().GetRealValue());
    }

    [Fact]
    public void A_video_pays_for_a_spin_and_for_more_time()
    {
        // Uses up the free spin without turning the wheel, so that the next one has to be paid for
        // with a video.
        Boosts.StartSpin();
        Boosts.FinishSpin();
        Boosts.SetMultiplier(2);
        Game.Play(1);
        // There is boost time to extend, but no adverts yet, so the button stays closed.
        Assert.False(m_wheel.Extend.Button.Interactable);

        AdvertisingManager.Adverts = new FakeAdverts();
        Game.Play(1);
        double left = Boosts.BoostTimeRemaining;
        Press(m_wheel.Extend.Button);
        Game.Play(10);
        // A video adds 7200. The clock ran on during the 10 played, so the tolerance of 12 takes
        // that up; written as 12.0 it is a tolerance and not a number of decimals.
        Assert.Equal(left + 7200, Boosts.BoostTimeRemaining, 12.0);

        Press(m_wheel.Spin.Button);
        Game.Play(60);
        Assert.Equal((2, Boosts.CurrentMultiplier), (Boosts.TimesSpun, UnderNeedle().GetRealValue()));
    }

    [Fact]
    public void A_video_that_breaks_off_brings_nothing_and_holds_nothing_up()
    {
        AdvertisingManager.Adverts = new FakeAdverts { IsRewarding = false };
        Boosts.StartSpin();
        Boosts.FinishSpin();
        Boosts.ProgressComplete();
        Game.Play(1);
        Press(m_wheel.Spin.Button);
        Game.Play(10);
        // The count stays at 1 from the spin made by hand above; the broken video must not count
        // as one.
        Assert.Equal((1, false, false), (Boosts.TimesSpun, Boosts.ShowedAd, Controls.IsInputBlocked));
        Assert.True(MessagePopup.Instance.Popup.IsOpen);
        Assert.True(m_wheel.Spin.Button.Interactable);
    }

    [Fact]
    public void While_the_drone_works_the_wheel_rests()
    {
        AdvertisingManager.Adverts = new FakeAdverts();
        Boosts.SetMultiplier(3);
        Boosts.SetExtraMultiplier(15, 20);
        Game.Play(1);
        Assert.Equal((false, false), (m_wheel.Spin.Button.Interactable, m_wheel.Extend.Button.Interactable));
        // With the 1 played before this makes 21, just past the 20 given to the drone.
        Game.Play(20);
        Assert.Equal((true, true), (m_wheel.Spin.Button.Interactable, m_wheel.Extend.Button.Interactable));
    }

    private SpinWheelData UnderNeedle()
    {
        // The disc turns under a fixed needle, so its angle is negated and brought into 0 to 360.
        // The remainder keeps its sign in C#, hence the added 360: an angle of 90 gives -90, then
        // 270. Single demands that exactly one zone holds the result.
        float angle = (-m_wheel.PressureGauge.Disc.Object.Angle % 360 + 360) % 360;
        return WheelZones.All.Single(zone => zone.InZone(angle));
    }
}
