/*
 * Builds the popup of the wheel once, from top to bottom: the stage, the status card, the row of
 * buttons and the pressure. The helper methods create the scene objects and hand them to the
 * components that move them, namely PressureGauge, AdBoostLightController, WheelWin and
 * BoostStatus. Compose then joins these in AdBoostController, so the wheel and the pressure have
 * to exist before it. Many labels start empty, and the disc starts without a picture, because the
 * components fill them at run time.
 */
using BrakmorTolvin.Art;
using BrakmorTolvin.UI;

namespace BrakmorTolvin.Game;

/// <summary>Composes the wheel's screen: the theatre with the wheel, the running boost, the buttons and the pressure.</summary>
internal static class WheelLayout
{
    private const float Width = 652;
    private const float Height = 1008;
    private const float Left = 20;
    /// <summary>
    /// 652 less 20 on either side gives 612, the width of the card, the row of buttons and the
    /// pressure.
    /// </summary>
    private const float Inner = Width - Left * 2;
    private const float StageLeft = 16;
    private const float StageTop = 12;
    private const float StatusTop = StageTop + WheelStage.Height + 14;
    /// <summary>
    /// The card of ComposeStatus is 132 high, which leaves a gap of 14. Change both together.
    /// </summary>
    private const float ButtonTop = StatusTop + 146;
    private const float ButtonHeight = 104;
    /// <summary>
    /// From StatusTop to the lower edge of the pressure it takes 146 + 104 + 18 + 70 = 338, so a
    /// higher stage or card needs a greater Height.
    /// </summary>
    private const float PressureTop = ButtonTop + ButtonHeight + 18;
    private const float WheelX = WheelStage.Width / 2;
    private const float WheelY = 286;

    /// <param name="layer">The canvas that holds the popups.</param>
    public static void Compose(SceneObject layer)
    {
        (Popup popup, Window window) = layer.Popup(PopupNames.Wheel, Width, Height, "Wheel_Title", Icon.Wheel, -2);
        SceneObject page = window.Page;
        SceneObject stage = page.AddRect("Stage", StageLeft, StageTop, WheelStage.Width, WheelStage.Height);
        (PressureGauge gauge, AdBoostLightController lights) = ComposeWheel(stage);
        ComposeStatus(page);
        (ProgressBar pressure, Label pressureText) = ComposePressure(page);
        AdBoostController controller = popup.Object.Add<AdBoostController>(controller =>
        {
            (controller.Popup, controller.PressureGauge, controller.Lights) = (popup, gauge, lights);
            (controller.Pressure, controller.PressureText) = (pressure, pressureText);
            controller.Win = ComposeWin(stage);
            // Starts 170 from the right edge and is 158 wide, which leaves 12, as much as above
            // it.
            controller.UpgradeButton = stage.Button(WheelStage.Width - 170, 12, 158, 54, Theme.Purple, "Wheel4x_Name",
                controller.OnUpgradeClicked, null, 18);
            controller.Extend = page.DoubleButton(Left, ButtonTop, 236, ButtonHeight, Theme.Purple, Icon.Video, 30,
                controller.OnWatchAdForExtendClicked);
            // Begins on the same spot as the extend button. ShowSpin moves it to one of the
            // SpinPlaces at the first refresh.
            controller.Spin = page.DoubleButton(Left, ButtonTop, Inner, ButtonHeight, Theme.Green, Icon.Video, 42, controller.OnSpinClicked);
            controller.Extend.Button.WithCallToAction(Theme.Purple);
            // No click sound, because StartSpin plays the sound of the wheel itself.
            controller.Spin.Button.WithCallToAction().WithoutSound();
            // Boxes hold edges, not sizes. Alone the button runs from 20 to 632; beside the other
            // it starts at 272, which is 16 past the end of the extend button at 20 + 236 = 256.
            controller.SpinPlaces = (new(Left, ButtonTop, Left + Inner, ButtonTop + ButtonHeight),
                new(Left + 252, ButtonTop, Left + Inner, ButtonTop + ButtonHeight));
        });
    }

    private static (PressureGauge Gauge, AdBoostLightController Lights) ComposeWheel(SceneObject stage)
    {
        stage.Picture(0, 0, WheelStage.Theatre);
        SceneObject light = stage.AddRect("Light");
        light.Add<ClipRect>();
        light.Figure(WheelX, WheelY, Effects.Rays(330, 0xFFC8F0, .55f));
        stage.Figure(62, 516, Folk.Figure(new FolkLook(0xFFC42B) { Mask = true }, FolkGesture.Cheer()), 1.15f);
        // The negative width mirrors the figure, so that both face the wheel from their own side;
        // the height repeats the 1.15 of the other one.
        stage.Figure(562, 516, Folk.Figure(new FolkLook(0x5CC24A) { Skin = FolkLook.MutantSkin, Antennae = true }, FolkGesture.Cheer(1)),
            1.15f).Scale = new(-1.15f, 1.15f);

        // Has no size, so its origin is the middle of the wheel and the parts below are placed
        // around 0, 0.
        SceneObject wheel = stage.AddRect("Wheel", WheelX, WheelY, 0, 0);
        wheel.Figure(0, 226, Lights.Shadow(0, 0, 170, 22, .6f));
        wheel.Picture(0, 0, LuckyWheel.Stand);
        // The parts go in from back to front: stand, disc, rim, bulbs and needle. Only the disc
        // turns.
        var disc = new SceneObject("Disc", wheel);
        Sprite face = disc.Add<Sprite>();
        // A child of the disc, so it turns along with the field that it lights.
        Sprite beam = new SceneObject("Beam", disc).Add<Sprite>(static beam => beam.Alpha = 0);
        wheel.Picture(0, 0, LuckyWheel.Rim);
        // The array has to follow the circle, since the light patterns treat neighbouring indexes
        // as neighbouring bulbs.
        AdBoostLightController lights = wheel.Add<AdBoostLightController>(lights => lights.Lights = [.. Enumerable.Range(0, LuckyWheel.Bulbs)
            .Select(bulb => AddBulb(wheel, bulb * MathF.Tau / LuckyWheel.Bulbs))]);
        var needle = new SceneObject("Needle", wheel) { Position = new(0, -LuckyWheel.NeedleHeight) };
        needle.Add<Sprite>(static sprite => sprite.Picture = LuckyWheel.Needle);
        PressureGauge gauge = wheel.Add<PressureGauge>(gauge => (gauge.Disc, gauge.Beam, gauge.Needle) = (face, beam, needle));
        return (gauge, lights);
    }

    private static Sprite AddBulb(SceneObject wheel, float angle)
    {
        (float sin, float cos) = MathF.SinCos(angle);
        // Angle 0 is the top, as y grows downwards: sine 0 and cosine 1 give (0, -radius). A
        // quarter turn gives (radius, 0), so the bulbs run clockwise.
        return wheel.Picture(LuckyWheel.BulbRadius * sin, -LuckyWheel.BulbRadius * cos, LuckyWheel.Bulb);
    }

    private static WheelWin ComposeWin(SceneObject stage)
    {
        SceneObject confetti = stage.AddRect("Confetti");
        confetti.Add<ClipRect>();
        confetti.Figure(0, 0, Effects.Confetti(new Box(0, -20, WheelStage.Width, WheelStage.Height), 60));
        // Without a size again, so that the prize grows and shrinks around the middle of the
        // wheel. The text fits this: it is 400 by 180 and starts at -200, -90.
        SceneObject prize = stage.AddRect("Prize", WheelX, WheelY, 0, 0);
        prize.Figure(0, 0, Art.Lights.Glow(0, 0, 190, Colours.Night, .1f));
        prize.Figure(0, 0, Art.Lights.Glow(0, 0, 210, 0xFFE08A, .9f));
        Label text = prize.Text(-200, -90, 400, 180, "", TextStyle.On(Theme.Amber, 130));
        confetti.Active = prize.Active = false;
        // Sits on the stage and not on the prize, because it switches the prize and the confetti
        // on and off itself.
        return stage.Add<WheelWin>(win => (win.Confetti, win.Prize, win.Text) = (confetti, prize, text));
    }

    private static void ComposeStatus(SceneObject page)
    {
        const float TextLeft = 140;
        SceneObject card = page.Card(Left, StatusTop, Inner, 132);
        // The pivot in the middle lets the tile bounce evenly when BoostStatus scales it.
        SceneObject tile = card.AddRect("Tile", rect => rect.Place(16, 16, 98, 98).PivotAt(.5f, .5f));
        Label tileText = tile.AddRect("Text", static rect => rect.Stretch(9, 0, 9, 6)).WriteText("", TextStyle.On(Theme.Blue, 46));
        Label longest = card.Label(Inner - 180, 22, 160, 32, "", TextStyle.Body.AtRight);
        card.Add<BoostStatus>(status =>
        {
            (status.Tile, status.TileText, status.Longest) = (tile, tileText, longest);
            // Is 612 - 140 - 190 = 282 wide and ends at 422, just 10 before the label with the
            // longest time. A longer text needs room from there.
            status.Effect = card.Label(TextLeft, 20, Inner - TextLeft - 190, 34, "", TextStyle.Name with { Size = 25 });
            // Ends at 592, flush with the right edge of the label above.
            status.Bar = card.Bar(TextLeft, 66, Inner - TextLeft - 20, 40, Theme.Blue);
        });
    }

    private static (ProgressBar Bar, Label Text) ComposePressure(SceneObject page)
    {
        SceneObject well = page.Well(Left, PressureTop, Inner, 70);
        well.Icon(40, 35, 44, Icon.Bolt);
        Label text = well.Label(78, 6, Inner - 98, 28, "", new TextStyle(Theme.Type.Body + 1, Theme.Ink));
        // The label takes 6 to 34 and the bar 38 to 58 of the well's 70; both are 514 wide.
        return (well.Bar(78, 38, Inner - 98, 20, Theme.Red), text);
    }
}
