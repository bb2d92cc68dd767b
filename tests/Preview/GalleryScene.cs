/*
 * Lays out the building blocks of the screens on one page, to be judged by eye. Compose makes the
 * page and passes it to the Add methods, which fill it in bands from top to bottom. The positions
 * are plain numbers and nothing flows, so a band that grows must have those below it moved by
 * hand. The handlers are empty; states such as pressed are brought about by Hold.
 */
using BrakmorTolvin.Art;
using BrakmorTolvin.Engine;
using BrakmorTolvin.Game;

namespace BrakmorTolvin.Preview;

/// <summary>Every building block of the screens, in all its states.</summary>
internal static class GalleryScene
{
    private static readonly uint[] s_colours = [Theme.Green, Theme.Purple, Theme.Red, Theme.Amber, Theme.Blue];

    public static void Compose()
    {
        SceneObject page = Ui.Page("Gallery").Fill(Panels.Card(Theme.Cream));
        AddButtons(page);
        AddToggles(page);
        AddTexts(page);
        AddBars(page);
        AddSurfaces(page);
        AddFigures(page);
        AddList(page);
    }

    private static void AddButtons(SceneObject page)
    {
        for (int index = 0; index < s_colours.Length; index++)
        {
            uint colour = s_colours[index];
            // Rows are 66 apart, so the fifth starts at 280 and ends at 336, clear of the row at
            // 360.
            float y = 16 + index * 66;
            page.Button(16, y, 120, 56, colour, "Misc_Ok");
            // Across a row the same button is at rest, highlighted, pressed and disabled, followed
            // by one with a price.
            Hold(page.Button(146, y, 120, 56, colour, "Misc_Ok"), SelectionState.Highlighted);
            Hold(page.Button(276, y, 120, 56, colour, "Misc_Ok"), SelectionState.Pressed);
            page.Button(406, y, 120, 56, colour, "Misc_Ok").Interactable = false;
            // Short and long prices alternate, to show how the text fits the same width.
            page.Button(536, y, 168, 56, colour, null, null, Icon.Coin).SetText(index % 2 == 0 ? "850 B" : "1,234,567,890 T");
        }

        page.Button(26, 360, 160, 64, Theme.Green, "Misc_Yes").WithCallToAction().CallToActionEnabled = true;
        QVButton ready = page.Button(216, 360, 160, 64, Theme.Green, "Misc_Yes").WithCallToAction().WithReadyAnimation();
        (ready.CallToActionEnabled, ready.ReadyEnabled) = (true, true);
        page.IconButton(406, 360, 54, 54, Theme.Red, Icon.Close);
        page.IconButton(476, 360, 40, 32, Theme.Green, Icon.Plus);
        page.Button(536, 354, 168, 64, Theme.Launcher, "Misc_Ok").Object.Badge(162, 6).Count = 4;
        // Three digits, to show the badge with a wide number beside the single digit above.
        page.Badge(536, 360).Count = 120;
    }

    private static void AddToggles(SceneObject page)
    {
        page.Switch(16, 448, true);
        page.Switch(104, 448, false);
        // Switched on but disabled, to tell this look from the two before it.
        page.Switch(192, 448, true).Interactable = false;
        page.Tabs(290, 442, 414, 52, static _ => { }, (Icon.Coin, "Game1_Games"), (Icon.GoldBars, "Game2_Games"),
            (Icon.Mutant, "Game9_Games"));
    }

    private static void AddTexts(SceneObject page)
    {
        page.Label(16, 504, 160, 30, "Game1_Games", TextStyle.Name);
        page.Label(186, 504, 160, 30, "Location1_Description", TextStyle.Body);
        // The same text as its neighbour, but wrapping in twice the height; "with" makes a copy,
        // so the shared style keeps its setting.
        page.Label(356, 504, 160, 60, "Location1_Description", TextStyle.Gain with { Wraps = true });
        page.Number(526, 504, 178, 40, new TextStyle(Theme.Type.Title, Theme.GoldOnCream).AtRight).Show(1234567);
    }

    private static void AddBars(SceneObject page)
    {
        ProgressBar cycle = page.Bar(16, 540, 320, 38, Theme.CycleBar);
        cycle.SlideTo(.6f);
        cycle.Label.Text = "00:12";
        page.Bar(16, 586, 320, 15, Theme.LevelBar, Theme.DarkSand).Amount = .4f;
        // Amounts are fractions of the full length, so 1 shows the finished bar.
        page.Bar(356, 576, 348, 30, Theme.DoneBar).Amount = 1;
    }

    private static void AddSurfaces(SceneObject page)
    {
        page.Card(16, 616, 130, 90).Tile(45, 43, 60, Icon.Leaf, Theme.Green);
        page.Well(156, 616, 130, 90).Icon(65, 45, 56, Icon.Chest);
        page.Plate(306, 622, 110, 76, Panels.Card(Theme.ReadyCard));
        // Takes the same rectangle as the card before it and is added later, so the edge lies over
        // that card.
        page.Plate(306, 622, 110, 76, Panels.GoldenEdge());
        page.Pill(436, 630, 130, 38).Text(0, 0, 130, 38, "x2  1:42", TextStyle.On(Theme.Plum, Theme.Type.Body));
        page.Plate(586, 620, 118, 76, SpeechBubbles.Bubble);
    }

    private static void AddFigures(SceneObject page)
    {
        page.Figure(630, 940, Raccoon.Figure(RaccoonPose.Greeting), .7f);
        Window window = page.Window(500, 220, "Game1_Games", Icon.Gear, static () => { }, 190);
        // Moves the window from its own position to this band, where it ends at 940, just above
        // the list at 956.
        window.Frame.Rect!.Place(16, 720, 500, 220);
        window.Page.Label(24, 20, 452, 90, "Location1_Description", TextStyle.Name with { Wraps = true });
    }

    private static void AddList(SceneObject page)
    {
        SproingyScrollRect list = page.ScrollList(16, 956, 688, 308);
        for (int index = 0; index < 6; index++)
        {
            // Adding the index takes the icons that follow Leaf in the enum, so reordering the
            // enum changes the rows. The five colours start over at the sixth row: 5 % 5 = 0.
            ListRow row = list.Content!.Object.Row(664, Icon.Leaf + index, s_colours[index % s_colours.Length]);
            (row.Name.Text, row.Gain.Text, row.Detail.Text) = ("Talking Tomatoes", "Greenhouse income x3", "They ask to be picked.");
            row.Button.SetText("1.60 T");
            // Only the second row is disabled, so that both looks stand next to each other.
            row.Button.Interactable = index != 1;
        }
    }

    /// <summary>Shows a button as it looks under the pointer or the finger.</summary>
    private static void Hold(QVButton button, SelectionState state)
    {
        // A press needs the pointer to enter first. No exit or release follows, so the button
        // keeps the look.
        button.OnPointerEnter();
        if (state == SelectionState.Pressed)
        {
            button.OnPointerDown();
        }
    }
}
