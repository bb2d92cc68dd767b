/*
 * Checks when a remembered window place may be used again, how large a first window becomes, and
 * which saved texts count as a place. The monitors are plain rectangles, so no screen is needed.
 */
using BrakmorTolvin.Engine;

namespace BrakmorTolvin.Desktop.Tests;

public class WindowPlaceTests
{
    private static readonly WindowPlace s_main = new(0, 0, 1920, 1080);
    /// <summary>
    /// Lies to the left of the main monitor, so its left edge is negative.
    /// </summary>
    private static readonly WindowPlace s_left = new(-1280, 0, 1280, 1024);

    /// <summary>
    /// At -450 a window 522 wide reaches only 72 pixels into the main monitor, too little alone,
    /// but the left monitor holds the rest. At 1850 just 70 pixels are left. A top edge above the
    /// monitor, or a window taller than it, is refused as well.
    /// </summary>
    [Theory]
    [InlineData(500, 60, 580, 928, true, true)]
    [InlineData(-900, 60, 522, 928, false, true)]
    [InlineData(-450, 60, 522, 928, false, true)]
    [InlineData(1850, 60, 522, 928, false, false)]
    [InlineData(500, 1050, 522, 928, false, false)]
    [InlineData(500, -40, 522, 928, false, false)]
    [InlineData(0, 0, 1080, 1920, false, false)]
    public void Window_comes_back_where_it_can_be_taken_hold_of(int left, int top, int width, int height, bool alone, bool both)
    {
        var place = new WindowPlace(left, top, width, height);

        Assert.Equal(alone, place.IsReachableOn([s_main]));
        Assert.Equal(both, place.IsReachableOn([s_main, s_left]));
    }

    /// <summary>
    /// On 1920 by 1080 the window is 522 by 928, a shape of 9 to 16. The narrow monitor limits the
    /// width to 600, and 600 * 16 / 9 gives 1066 without its fraction.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 1920, 1080, 522, 928)]
    [InlineData(1920, 0, 3840, 2160, 1044, 1857)]
    [InlineData(0, 0, 600, 1920, 600, 1066)]
    public void First_window_takes_the_same_share_of_every_monitor(int left, int top, int width, int height, int ownWidth, int ownHeight)
    {
        var monitor = new WindowPlace(left, top, width, height);
        var place = WindowPlace.Within(monitor);

        Assert.Equal((ownWidth, ownHeight), (place.Width, place.Height));
        Assert.True(place.IsReachableOn([monitor]));
    }

    /// <summary>
    /// A place needs four whole numbers and a size above zero, while a negative left edge is
    /// allowed.
    /// </summary>
    [Theory]
    [InlineData("", false)]
    [InlineData("10 20 500", false)]
    [InlineData("10 20 0 900", false)]
    [InlineData("a b c d", false)]
    [InlineData("-10 20 500 900", true)]
    public void Only_a_whole_place_is_read(string saved, bool isThere)
    {
        Preferences.Open(null);
        Preferences.SetText("Window", saved);

        Assert.Equal(isThere ? new WindowPlace(-10, 20, 500, 900) : null, WindowPlace.Saved);
    }
}
