using System.Numerics;
using BrakmorTolvin.Engine;
using BrakmorTolvin.Engine.Tests;

namespace BrakmorTolvin.Core.Tests;

public sealed class ScreenTests : EngineTest
{
    public override void Dispose()
    {
        base.Dispose();
        ScreenUtils.Screen = new HeadlessScreen();
    }

    [Fact]
    public void A_resolution_cap_is_counted_from_the_native_size()
    {
        var screen = new HeadlessScreen(2400, 1080, 320);
        ScreenUtils.Screen = screen;
        int changes = 0;
        Action count = () => changes++;
        ScreenUtils.OnScreenResolutionChanged += count;

        ScreenUtils.SetMaxWidthScreenResolution(2400);
        Assert.Equal(0, changes);
        ScreenUtils.SetMaxWidthScreenResolution(1200);
        Assert.Equal((1200, 540, 160f), (screen.Width, screen.Height, ScreenUtils.DPI));
        ScreenUtils.SetMaxWidthScreenResolution(1800);
        Assert.Equal((1800, 810), (screen.Width, screen.Height));
        ScreenUtils.SetMaxHeightScreenResolution(540);
        Assert.Equal((1200, 540), (screen.Width, screen.Height));
        ScreenUtils.ResetToNativeResolution();
        Assert.Equal((2400, 1080, 320f, 4), (screen.Width, screen.Height, ScreenUtils.DPI, changes));
        ScreenUtils.OnScreenResolutionChanged -= count;
    }

    [Fact]
    public void The_display_stays_on_until_the_last_scope_ends()
    {
        var screen = new HeadlessScreen { SleepTimeout = 60 };
        ScreenUtils.Screen = screen;
        using (new SleepSupressionScope())
        {
            using (new SleepSupressionScope())
            {
                Assert.Equal(-1, screen.SleepTimeout);
            }

            Assert.Equal(-1, screen.SleepTimeout);
        }

        Assert.Equal(60, screen.SleepTimeout);
        SleepSupressionScope.Pop();
        using (new SleepSupressionScope())
        {
            Assert.Equal(-1, screen.SleepTimeout);
        }
    }

    [Theory]
    [InlineData(0, 1920, 1080)]
    [InlineData(1, 1080, 1080)]
    [InlineData(4, 1920, 480)]
    public void A_screenshot_is_taken_after_drawing_and_cut_to_its_ratio(float ratio, int width, int height)
    {
        ScreenUtils.Screen = new HeadlessScreen(1920, 1080);
        ScreenTexture? taken = null;
        Screenshot.Instance.GetScreenShot(Box.Of(Vector2.Zero, Vector2.One), ratio, texture => taken = texture);
        MainLoop.RunFrame();
        Assert.Null(taken);
        MainLoop.EndFrame();
        RunFrame();
        Assert.Equal((width, height), (taken!.Width, taken.Height));
    }
}
