/*
 * Checks the effects that can be added to a SmartText: a fade, the controller that drives it over
 * time, and a shadow. The text is made once per test on the canvas of the base class.
 */
using System.Numerics;
using BrakmorTolvin.Engine;

namespace BrakmorTolvin.UI.Tests;

public sealed class TextEffectTests : CanvasTest
{
    private readonly SmartText m_text;

    public TextEffectTests()
    {
        Atlas.PaintsAtOnce = true;
        m_text = Top.AddRect("Text", 0, 0, 300, 50).Add<SmartText>(static text => text.text = "ten chars");
    }

    [Fact]
    public void A_fade_runs_from_hidden_over_shown_to_gone()
    {
        SmartTextFadeFX fade = m_text.Object.Add<SmartTextFadeFX>();
        // The text has nine characters including the blank; the count is one higher.
        Assert.Equal((10, .5f), (fade.CharacterCount, fade.FullyVisibleOffset));
        Assert.All([(0f, 0f), (.5f, 1f), (1f, 0f)], at =>
        {
            fade.FadeOffset = at.Item1;
            Vector4 range = fade.GetModifiedMaterial(null)!.Get("_fadeRange");
            // Works out a letter's visibility from the range: Z and W bring it in, X and Y take it
            // out again. A letter that is fully in and not yet out gives 1 * (1 - 0) = 1.
            Assert.All([0f, .5f, .95f], letter => Assert.Equal(at.Item2,
                Math.Clamp((range.Z - letter) * range.W + 1, 0, 1) * (1 - Math.Clamp((range.X - letter) * range.Y + 1, 0, 1)), 1e-4f));
        });
        fade.Shader = null;
        Assert.Null(fade.GetModifiedMaterial(null));
    }

    [Theory]
    [InlineData(SmartTextFadeController.TimingMode.CharactersPerSecond, 2)]
    [InlineData(SmartTextFadeController.TimingMode.CompleteInSeconds, 5)]
    public void The_controller_shows_and_hides(SmartTextFadeController.TimingMode mode, float seconds)
    {
        SmartTextFadeFX fade = m_text.Object.Add<SmartTextFadeFX>();
        SmartTextFadeController controller = m_text.Object.Add<SmartTextFadeController>(controller =>
            (controller.FadeFX, controller.ShowTimingMode) = (fade, mode));
        controller.ShowFade();
        // Half of the time leads halfway to the fully visible offset of .5, so .25.
        RunFrame(seconds / 2);
        Assert.Equal(.25f, fade.FadeOffset, 1e-3f);
        // Together the three frames last one and a half times as long as needed, so the offset
        // must stop at .5.
        RunFrames(2, seconds / 2);
        Assert.Equal(.5f, fade.FadeOffset);
        controller.HideFade();
        // Eight seconds are longer than either mode took to show the text.
        RunFrames(4, 2);
        Assert.Equal(0, fade.FadeOffset);
        controller.StopFade(true);
        Assert.Equal(.5f, fade.FadeOffset);
    }

    [Fact]
    public void A_shadow_lies_behind_the_letters()
    {
        Graphics.Compose();
        // Copied now, because the next Compose replaces the frame.
        DrawVertex[] letters = Graphics.Frame.Vertices.ToArray();
        SmartTextShadow shadow = m_text.Object.Add<SmartTextShadow>(static shadow => shadow.EffectDistance = new Vector2(1000, 2));
        // The distance is limited to 600 across, while the small second part is kept.
        Assert.Equal(new Vector2(600, 2), shadow.EffectDistance);
        Graphics.Compose();
        DrawVertex[] all = Graphics.Frame.Vertices.ToArray();
        Assert.Equal(letters.Length * 2, all.Length);
        Assert.Equal(letters[0].Position + new Vector2(600, 2), all[0].Position);
        Assert.Equal(0x80000000, all[0].Colour);
        // The shadow's vertices come first and are drawn first; the letters follow unchanged.
        Assert.Equal(letters[0], all[letters.Length]);
    }
}
