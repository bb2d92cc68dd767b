/*
 * Checks resolution caps, picture rotation, sleep suppression and screenshots against a headless
 * display. Screen and ScreenUtils hold static state, so Dispose sets the size and the display
 * again for the tests that follow.
 */
using System.Numerics;
using BrakmorTolvin.Engine;
using BrakmorTolvin.Tests;

namespace BrakmorTolvin.Core.Tests;

public sealed class ScreenTests : EngineTest
{
    public override void Dispose()
    {
        base.Dispose();
        Screen.SetSize(720, 1280);
        ScreenUtils.Display = new HeadlessDisplay();
    }

    [Fact]
    public void A_resolution_cap_is_counted_from_the_native_size()
    {
        Screen.SetSize(2400, 1080, 320);
        int changes = 0;
        Action count = () => changes++;
        ScreenUtils.OnScreenResolutionChanged += count;

        // A cap equal to the native width changes nothing and raises no event. The caps of 1200,
        // 1800 and then 540 in height, followed by the reset, make four changes.
        ScreenUtils.SetMaxWidthScreenResolution(2400);
        Assert.Equal(0, changes);
        ScreenUtils.SetMaxWidthScreenResolution(1200);
        Assert.Equal((new Vector2(1200, 540), 160f), (Screen.Size, ScreenUtils.DPI));
        // The factor is taken from the native 2400 and not from the current 1200: 1800 / 2400 is
        // 0.75, and 0.75 of 1080 is 810.
        ScreenUtils.SetMaxWidthScreenResolution(1800);
        Assert.Equal(new Vector2(1800, 810), Screen.Size);
        ScreenUtils.SetMaxHeightScreenResolution(540);
        Assert.Equal(new Vector2(1200, 540), Screen.Size);
        ScreenUtils.ResetToNativeResolution();
        Assert.Equal((new Vector2(2400, 1080), 320f, 4), (Screen.Size, ScreenUtils.DPI, changes));

        ScreenUtils.SetMaxWidthScreenResolution(1200);
        // A new size from outside becomes the native one and ends the cap. The cap before it was
        // change 5, and this is change 6.
        Screen.SetSize(1000, 1000, 320);
        Assert.Equal((1000, 320f, 6), (ScreenUtils.NativeWidth, ScreenUtils.DPI, changes));
        ScreenUtils.OnScreenResolutionChanged -= count;
    }

    [Fact]
    public void A_picture_turns_by_a_quarter()
    {
        // Each letter group is one pixel of four bytes, in rows "a b c" and "d e f". The last
        // column, c and f, becomes the first row of the turned picture.
        var picture = new Screenshot(3, 2, [.. "aaaabbbbccccddddeeeeffff"u8]);
        Screenshot turned = picture.Turn();
        Assert.Equal((2, 3), (turned.Width, turned.Height));
        Assert.Equal("ccccffffbbbbeeeeaaaadddd"u8.ToArray(), turned.Pixels);
    }

    [Fact]
    public void The_display_stays_on_until_the_last_scope_ends()
    {
        var display = new HeadlessDisplay { SleepTimeout = 60 };
        ScreenUtils.Display = display;
        using (new SleepSupressionScope())
        {
            using (new SleepSupressionScope())
            {
                Assert.Equal(-1, display.SleepTimeout);
            }

            Assert.Equal(-1, display.SleepTimeout);
        }

        Assert.Equal(60, display.SleepTimeout);
        // A Pop with no open scope must not drive the count below zero, or the next scope would
        // fail to keep the display on.
        SleepSupressionScope.Pop();
        using (new SleepSupressionScope())
        {
            Assert.Equal(-1, display.SleepTimeout);
        }
    }

    /// <summary>
    /// Ratio is width over height, and 0 keeps the full picture. The screen is about 1.78, so ratio
    /// 1 cuts the width to 1080, while ratio 4 cuts the height to 1920 / 4 = 480.
    /// </summary>
    [Theory]
    [InlineData(0, 1920, 1080)]
    [InlineData(1, 1080, 1080)]
    [InlineData(4, 1920, 480)]
    public void A_screenshot_is_taken_after_drawing_and_cut_to_its_ratio(float ratio, int width, int height)
    {
        Screen.SetSize(1920, 1080);
        Screenshot? taken = null;
        AreaScreenshot.GetScreenShot(Box.Of(Vector2.Zero, Vector2.One), ratio, texture => taken = texture);
        // Running the frame alone takes no picture. The callback has been called only after the
        // frame has ended and another has run.
        MainLoop.RunFrame();
        Assert.Null(taken);
        MainLoop.EndFrame();
        RunFrame();
        Assert.Equal((width, height), (taken!.Width, taken.Height));
    }
}
