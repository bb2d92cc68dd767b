/*
 * Checks when the two offers that open by themselves may do so: the welcome gift and the dog. Both
 * have to wait until the player is on the main screen and at rest, so the tests let time pass in
 * states where nothing may open and then in one where the offer must.
 */
using System.Numerics;

namespace BrakmorTolvin.Game.Tests;

public sealed class OfferTests : PlayedScreen
{
    /// <summary>
    /// A point on the screen where the test clicks only to show that the player is busy.
    /// </summary>
    private static readonly Vector2 s_nowhere = new(5, 640);

    private static Popup Gift => FTOPopup.Instance.Popup;

    private static Popup Dog => DogCompanionPopup.Instance.Popup;

    [Fact]
    public void The_welcome_gift_waits_for_the_end_of_the_journey_and_of_all_clicks()
    {
        for (int world = 0; world < 2; world++)
        {
            Game.Controller.SharesSold();
        }

        Press(Controls.arrowSelector!.NextButton);
        Game.Play(2);
        Press(Controls.arrowSelector.PreviousButton);
        // Eight clicks half a second apart hold the gift back for four seconds. Three seconds
        // without a click then suffice, so it's the quiet that counts and not the time since the
        // journey.
        for (int click = 0; click < 8; click++)
        {
            Game.Play(.5);
            Feed(s_nowhere, true);
            Feed(s_nowhere, false);
            Assert.False(Gift.IsOpen);
        }

        Game.Play(3);
        Assert.True(Gift.IsOpen);
        GoBack();
        Game.Play(1);
        Assert.False(PopupManager.Instance.IsAnyOpen);
    }

    [Fact]
    public void The_dog_introduces_itself_when_the_player_is_back_from_a_screen()
    {
        Press(Controls.Buttons[(int)HudScreen.Upgrades]);
        // Five seconds on another screen don't count towards the wait, which starts when the
        // player is back: one second is too short, four are enough.
        Game.Play(5);
        Assert.False(Dog.IsOpen);
        GoBack();
        Game.Play(1);
        Assert.False(Dog.IsOpen);
        Game.Play(3);
        Assert.True(Dog.IsOpen);
    }
}
