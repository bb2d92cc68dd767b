/*
 * Checks the carousel that slides between the places, and the swipes that can drive it. The
 * constructor builds a carousel with a space base and an environment, and notes in m_places what
 * PlaceShown reports. Tests then call Next or Previous and run 40 frames for a slide to end.
 * Meanwhile input is blocked and further steps are refused.
 */
namespace BrakmorTolvin.Game.Tests;

public sealed class CarouselTests : ScreenTest
{
    private readonly List<int> m_places = [];
    private readonly ItemScrollAnimation m_carousel;

    public CarouselTests()
    {
        Top.Add<TutorialManager>();
        SceneObject screens = Top.AddRect("Screens");
        screens.Add<ScreenSlide>();
        m_carousel = screens.Add<ItemScrollAnimation>(carousel =>
        {
            carousel.ScreenAnimation = screens.Add<ClipPlayer>();
            (carousel.SpaceBase, carousel.Environment) = (screens.AddRect("Space"), screens.AddRect("Earth"));
            // Subscribed while the carousel is being set up, so the place shown at the start is
            // noted too.
            carousel.PlaceShown += m_places.Add;
        });
        RunFrame();
    }

    [Fact]
    public void Goes_round_all_places_once_space_is_known()
    {
        for (int step = 0; step < 7; step++)
        {
            Assert.True(m_carousel.Next());
            // A second step during the slide is refused, so quick presses can't skip a place or
            // stack up blocks.
            Assert.False(m_carousel.Next());
            Assert.True(IsBlocked);
            RunFrames(40);
            Assert.False(IsBlocked);
        }

        // The start at 0 plus seven steps make eight entries. The space base is -1 and lies
        // between the last world and the first.
        Assert.Equal([0, 1, 2, 3, 4, 5, -1, 0], m_places);
        Assert.True(m_carousel.Previous());
        RunFrames(40);
        Assert.True(m_carousel.SpaceBase.Active);
        Assert.False(m_carousel.Environment.Active);
    }

    [Fact]
    public void Stops_at_both_ends_before()
    {
        // Until space is explained the ring is open: there is nothing before 0, and Next returns
        // false at 5, which also ends the loop below.
        TutorialManager.Instance.Forget(TutorialType.UnlockSpace);
        Assert.False(m_carousel.Previous());
        while (m_carousel.Next())
        {
            RunFrames(40);
        }

        Assert.Equal(5, m_carousel.CurrentIndex);
    }

    [Fact]
    public void A_reset_or_a_hidden_screen_in_mid_slide_leaves_no_block()
    {
        m_carousel.Next();
        RunFrame();
        m_carousel.ResetPosition();
        Assert.False(IsBlocked);
        Assert.Equal(0, m_carousel.CurrentIndex);

        // Hiding the screen stops the slide before its end, so the block has to be lifted there
        // and not only on arrival.
        m_carousel.Next();
        m_carousel.Object.Active = false;
        Assert.False(IsBlocked);
    }

    /// <summary>
    /// Holds the limits from both sides: 144 sideways is too short and 145 enough, with 145
    /// sideways a height of 100 passes and 120 doesn't, and 3.5 seconds are too slow.
    /// </summary>
    [Theory]
    [InlineData(144, 0, "")]
    [InlineData(145, 0, "left")]
    [InlineData(-145, 100, "right")]
    [InlineData(-145, 120, "")]
    [InlineData(145, 0, "", 3.5)]
    public void Swipes_are_quick_and_sideways(float x, float y, string direction, double seconds = .2)
    {
        string swipes = "";
        SwipeGesture.SwipeEnabled = SwipeController.GlobalSwipeEnabled = true;
        // The finger's way and the shift are opposite: moving to the right calls ShiftLeft, as it
        // pulls the place on the left into view.
        Top.Add<SwipeGesture>(gesture => (gesture.ShiftLeft, gesture.ShiftRight) = (() => swipes += "left", () => swipes += "right"));
        Point(300, 300, true);
        // The time passes between press and movement, so it counts as part of the swipe.
        Clock.Advance(TimeSpan.FromSeconds(seconds));
        Point(300 + x, 300 + y, true);
        Point(300 + x, 300 + y);
        Assert.Equal(direction, swipes);
    }
}
