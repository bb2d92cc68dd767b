/*
 * Builds two separate views of the piggy bank. Compose makes the popup: ComposeStage and
 * ComposePig draw the scene, the numbers, progress bar and buttons go below it, and PiggybankPopup
 * receives the parts it works with. ComposeSlideout makes the small panel with the pig's head for
 * PiggybankSlideout. What is added later lies in front, so the order of the calls is part of the
 * picture.
 */
using BrakmorTolvin.Art;
using BrakmorTolvin.UI;

namespace BrakmorTolvin.Game;

/// <summary>Composes the piggy bank's own screen, and the pig that looks out from behind the upgrades.</summary>
internal static class PiggybankLayout
{
    private const float Width = 652;
    private const float Height = 960;
    private const float Left = 20;
    private const float Inner = Width - Left * 2;
    private const float StageLeft = 16;
    private const float StageTop = 12;
    /// <summary>
    /// Follows the stage's height, so a taller stage pushes the number, sum, bar and source row
    /// down together, while ButtonTop stays tied to the window's lower edge.
    /// </summary>
    private const float NumberTop = StageTop + PiggybankStage.Height + 6;
    private const float ButtonTop = Height - Theme.Window.TitleHeight - 130;
    private const float Ground = 390;
    private const float PigX = 322;

    /// <summary>From the pig's middle to the slot in its back, and down to its feet.</summary>
    private const float SlotX = 41;
    private const float SlotHeight = 306;

    private const float PanelWidth = 350;
    private const float PanelHeight = 120;

    /// <summary>How far the ears rise above the panel: without savings nothing of the pig is seen.</summary>
    private const float EarHeight = 28;

    /// <summary>
    /// The last key of each track equals its first, so the loop closes without a jump. "Head" is
    /// the name that ComposePig gives to the head's object; both must match.
    /// </summary>
    private static readonly Clip s_breath = new Clip("piggy_breath", 2.4f, isLoop: true)
        .ScaleY("", [(0, 1), (1.2f, 1.014f), (2.4f, 1)])
        .Angle("Head", [(0, -1), (1.2f, 1.2f), (2.4f, -1)]);

    /// <param name="layer">The canvas that holds the popups.</param>
    public static void Compose(SceneObject layer)
    {
        (Popup popup, Window window) = layer.Popup(PopupNames.Piggybank, Width, Height, "Piggybank_Title", Icon.GoldBars, 10);
        SceneObject page = window.Page;
        SceneObject stage = ComposeStage(page);
        (SceneObject pig, Sprite savings) = ComposePig(stage);
        // Added after the pig, so the shards fly in front of it, from a point 164 above the
        // ground.
        PiggybankBurst burst = stage.AddRect("Burst", PigX, Ground - 164, 0, 0).Add<PiggybankBurst>();
        SceneObject number = page.AddRect("Gold", Left, NumberTop, Inner, 84);
        RollingNumber gold = number.IconText(Icon.GoldBars, null, new TextStyle(58, Theme.GoldOnCream)).Object.Add<RollingNumber>();
        Label sum = page.Label(Left, NumberTop + 78, Inner, 28, "", TextStyle.Body.Centred with { Size = 19 });
        ProgressBar level = page.Bar(Left, NumberTop + 116, Inner, 44, Theme.Amber);
        level.Label.Object.Add<UILocalise>();
        SceneObject source = page.Well(Left, NumberTop + 174, Inner, 76);
        source.Icon(52, 38, 52, Icon.Upgrades);
        source.Label(96, 0, Inner - 220, 76, "Piggybank_Source", TextStyle.Name);
        source.Icon(Inner - 84, 38, 38, Icon.GoldBars);
        Label perUpgrade = source.Text(Inner - 58, 0, 48, 76, "", new TextStyle(25, Theme.GoldOnCream));
        popup.Object.Add<PiggybankPopup>(item =>
        {
            (item.Popup, item.Pig, item.Savings, item.Burst) = (popup, pig, savings, burst);
            (item.Gold, item.Sum, item.Level, item.PerUpgrade) = (gold, sum, level, perUpgrade);
            // The buttons are made in here because they call methods of the new PiggybankPopup.
            // With the gap they fill the inner width: 214 + 18 + 380 = 612.
            page.Button(Left, ButtonTop, 214, 104, Theme.Purple, "Piggybank_Keep", item.Close, null, 26);
            item.BuyButton = page.DoubleButton(Left + 232, ButtonTop, Inner - 232, 104, Theme.Green, Icon.Hammer, 36, item.OnPurchase);
            item.BuyButton.Button.WithCallToAction();
        });
    }

    /// <param name="upgrades">The window of the upgrades is added to it later, and covers the pig.</param>
    public static void ComposeSlideout(SceneObject upgrades)
    {
        SceneObject place = upgrades.AddRect("Piggybank", 26, 0, PanelWidth, PanelHeight);
        SceneObject panel = place.AddRect("Panel", 0, EarHeight, PanelWidth, PanelHeight).Fill(Panels.Card(Theme.Plum, 24, throwsShadow: true));
        panel.Add<Touchable>();
        // The head is drawn from the pig's feet, as in ComposePig, so its origin lies at 146,
        // which is 26 below the panel's lower edge.
        SceneObject head = panel.AddRect("Pig", 116, 146, 0, 0);
        head.Scale = new(.52f);
        head.Picture(0, 0, Piggybank.Head);
        panel.Icon(130, 42, 44, Icon.GoldBars);
        RollingNumber gold = panel.Number(158, 12, 104, 60, new TextStyle(30, Theme.GoldOnDark));
        Label plus = panel.Text(158, -30, 104, 40, "", new TextStyle(30, Theme.GoldOnDark) { Rim = Theme.DeepPlum });
        place.Add<PiggybankSlideout>(item =>
        {
            (item.Panel, item.GoldLabel, item.PlusGoldTextLabel, item.Distance) = (panel, gold, plus, EarHeight + 86);
            item.BreakButton = panel.IconButton(PanelWidth - 80, 12, 64, 60, Theme.Amber, Icon.Hammer, item.OnBreakButtonClicked)
                .WithCallToAction(Theme.Green);
        });
    }

    private static SceneObject ComposeStage(SceneObject page)
    {
        SceneObject stage = page.AddRect("Stage", StageLeft, StageTop, PiggybankStage.Width, PiggybankStage.Height);
        // Cuts off the rays and the flying shards at the stage's edge.
        stage.Add<ClipRect>();
        stage.Picture(0, 0, PiggybankStage.Room);
        stage.Figure(PigX, 224, Effects.Rays(330, 0xFFE0B0, .6f));
        return stage;
    }

    private static (SceneObject Pig, Sprite Savings) ComposePig(SceneObject stage)
    {
        // Stands on the ground with no size: body, savings, porthole and head share its origin at
        // the feet and so fit together at 0, 0.
        SceneObject pig = stage.AddRect("Pig", PigX, Ground, 0, 0);
        pig.Figure(0, 4, Lights.Shadow(0, 0, 210, 24, .6f));
        // Drawn before the body, which hides the ingot as it drops through the slot.
        pig.Figure(SlotX, -SlotHeight, new Joint(Ingots.Single, static time =>
        {
            float fall = Timing.Loop(time, 1.6f);
            // The square makes the ingot speed up: at fall 0 it hangs 70 above the slot, tilted by
            // 14 and invisible; at .5 it is 45 above, tilted by 7. It is opaque from 1/6 on.
            return new(0, -70 + fall * fall * 100, 14 - fall * 14, Alpha: MathF.Min(fall * 6, 1));
        }));
        pig.Picture(0, 0, Piggybank.Body);
        // Has to lie between body and porthole, and is returned so that Compose can hand it to
        // PiggybankPopup.
        Sprite savings = pig.Picture(0, 0, Piggybank.SavingsOf(0));
        pig.Picture(0, 0, Piggybank.Porthole);
        pig.Figure(0, 0, Effects.Sparkles(new(0, -220, 130, -70), 6));
        pig.Picture(0, 0, Piggybank.Head).Object.Name = "Head";
        pig.Add<ClipPlayer>(static player => (player.Main, player.PlaysOnEnable) = (s_breath, true));
        return (pig, savings);
    }
}
