/*
 * Shares a tiny picture with a fake destination that throws, refuses or accepts. Failure keeps the
 * popup open with a message and raises no Shared event; success closes it and names the place.
 */
using BrakmorTolvin.UI;

namespace BrakmorTolvin.Game.Tests;

public sealed class SharePlaceTests : PlayedScreen
{
    [Fact]
    public void A_picture_that_can_t_be_posted_stays_and_the_player_is_told()
    {
        GetSocialPopup popup = SocialShareManager.Instance.Popup;
        popup.LaunchPopup(new Screenshot(1, 1, new byte[4]).ToPicture("share", 100));
        Game.Play(1);
        List<string> places = [];
        SocialShareManager.Instance.Shared += (_, place) => places.Add(place);
        // An exception and a plain false must look the same to the player.
        popup.ShareWith(new Square(() => throw new IOException())).Forget();
        popup.ShareWith(new Square(() => false)).Forget();
        Game.Play(1);
        Assert.True(popup.Popup.IsOpen);
        Assert.Equal("The picture couldn't be sent.", popup.Result.Text);
        Assert.Empty(places);

        popup.ShareWith(new Square(() => true)).Forget();
        Game.Play(1);
        Assert.False(popup.Popup.IsOpen);
        Assert.Equal(["Square"], places);
    }

    private sealed class Square(Func<bool> post) : IShareDestination
    {
        public string Name => "Square";

        /// <summary>
        /// The delegate runs before a task exists, so its exception leaves Post directly and not
        /// through a faulted task.
        /// </summary>
        public Task<bool> Post(Screenshot picture, string text, string link) => Task.FromResult(post());
    }
}
