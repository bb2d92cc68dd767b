/*
 * Measures a scrolling grid of 10,000 items and an input field of about 100,000 characters, one
 * after the other in the same window. Each measurement builds its own scene between MainLoop.Start
 * and Stop and passes its figures to Figures.AtMost. Numbers supplies the grid with its template
 * and the text of each cell. Some figures come from Update, which runs a frame without the window,
 * and others from the window's own RunFrame.
 */
using System.Globalization;
using System.Numerics;
using BrakmorTolvin.Core;
using BrakmorTolvin.Desktop;
using BrakmorTolvin.UI;

namespace BrakmorTolvin.Benchmarks;

/// <summary>A list and a text far longer than any that the game has.</summary>
internal static class WidgetFigures
{
    private const int Items = 10_000;
    private const int Characters = 100_000;
    private const int Frames = 300;

    public static void Run()
    {
        using var window = new GameWindow(720, 1280);
        MeasureGrid(window);
        MeasureField(window);
    }

    private static void MeasureGrid(GameWindow window)
    {
        MainLoop.Start();
        new SceneObject("Pools").Add<ObjectPoolManager>();
        SceneObject view = Canvas.Create("Top").AddRect("View", 0, 0, 720, 1280);
        SceneObject content = view.AddRect("Content");
        // The scroll view has to exist before the grid, whose setup refers to it.
        ScrollView scroll = view.Add<ScrollView>(scroll => scroll.Content = content.Rect);
        ScrollGrid grid = view.Add<ScrollGrid>(grid =>
        {
            grid.ScrollArea = scroll;
            grid.SetColumnPreferences(new AScrollGridBase.ColumnPreference(1));
            grid.Provider = new Numbers(view);
        });
        // Held in one delegate, since naming window.RunFrame anew in each call would allocate and
        // spoil the memory figure.
        Action draw = window.RunFrame;
        draw();
        Figures.AtMost("Laying out a grid of 10,000 items", Figures.Time(20, () =>
        {
            grid.ResetAll(true);
            Update();
        }), "ms", 4);
        // Lets the grid make the cells it needs for scrolling before they are counted. From then
        // on a cell that leaves must serve again, so the count may not grow.
        Scroll(200);
        int cells = content.Children.Count;
        Figures.AtMost("Scrolling it, update and batch", Figures.Time(Frames, () => Move(Update)), "ms", 1);
        Figures.AtMost("Scrolling it, memory allocated in a frame", FrameFigures.MeasureMemory(() => Move(draw), Frames), "bytes", 0);
        Figures.AtMost("Cells made while scrolling", content.Children.Count - cells, "", 0);
        // Children of the content are the cells; the template hangs under the view and isn't
        // counted.
        Figures.AtMost("Live cells for 10,000 items", content.Children.Count, "", 24);
        MainLoop.Stop();

        void Scroll(int frames)
        {
            for (int frame = 0; frame < frames; frame++)
            {
                Move(draw);
            }
        }

        // Shifts the content first and then runs the given frame, so that this same frame has to
        // deal with the new position.
        void Move(Action run)
        {
            // More than a row, so that every frame has a cell to fill anew.
            content.Rect!.AnchoredPosition -= new Vector2(0, 97);
            run();
        }
    }

    private static void MeasureField(GameWindow window)
    {
        MainLoop.Start();
        SceneObject box = Canvas.Create("Top").AddRect("Field", 0, 0, 720, 1280);
        box.Add<ClipRect>();
        SmartText label = box.AddRect("Label").Add<SmartText>(static text => text.fontSize = 20);
        SmartTextInputField field = box.Add<SmartTextInputField>(field =>
        {
            (field.textComponent, field.textViewport, field.lineType) = (label, box.Rect, SmartTextInputField.LineType.MultiLineNewline);
            // Room for the text and for what is typed: the sentence has 29 characters and is
            // repeated 100,000 / 29 + 1 = 3449 times, which makes 100,021.
            field.characterLimit = Characters * 2;
            field.text = string.Concat(Enumerable.Repeat("The raccoon digs on, and on.\n", Characters / 29 + 1));
        });
        field.ActivateInputField();
        window.RunFrame();
        // Typing in the middle leaves some 50,000 characters on either side of each new letter.
        field.caretPosition = Characters / 2;
        double typed = Figures.Time(50, () =>
        {
            // One letter for each timed frame, fed before the frame so that its cost falls into
            // it.
            Keyboard.Feed(new KeyEvent(Key.None, 'x'));
            Update();
        });
        Figures.AtMost("Typing into 100,000 characters", typed, "ms", 8);
        Figures.AtMost("100,000 characters at rest", Figures.Time(Frames, Update), "ms", 0.5);
        MainLoop.Stop();
    }

    /// <summary>
    /// One frame by direct calls: the loop runs, its changes are composed, and then the frame is
    /// ended. What the window does in its own RunFrame stays out of the figure.
    /// </summary>
    private static void Update()
    {
        MainLoop.RunFrame();
        Graphics.Compose();
        MainLoop.EndFrame();
    }

    private sealed class Numbers : IScrollGridProvider
    {
        private readonly ScrollGridObject m_template;

        public Numbers(SceneObject parent)
        {
            SceneObject template = parent.AddRect("Template", 0, 0, 700, 80);
            // Inactive, because it serves as the pattern for cells and isn't an item itself.
            template.Active = false;
            // UpdateScrollGridObject looks for the label on the cell's own object, so it must sit
            // beside the ScrollGridObject.
            template.Add<Label>();
            m_template = template.Add<ScrollGridObject>();
        }

        public int ScrollGridItemCount() => Items;

        public ScrollGridObject ScrollGridTemplate(int index) => m_template;

        public void UpdateScrollGridObject(ScrollGridObject obj, int itemIndex)
        {
            // Eight characters are enough for the highest index, 9999. The text goes to the label
            // as a span, without a string for each cell that is filled.
            Span<char> text = stackalloc char[8];
            itemIndex.TryFormat(text, out int length, default, CultureInfo.InvariantCulture);
            obj.Get<Label>()!.SetText(text[..length]);
        }
    }
}
