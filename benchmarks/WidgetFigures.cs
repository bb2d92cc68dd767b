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
        ScrollView scroll = view.Add<ScrollView>(scroll => scroll.Content = content.Rect);
        view.Add<ScrollGrid>(grid =>
        {
            grid.ScrollArea = scroll;
            grid.SetColumnPreferences(new AScrollGridBase.ColumnPreference(1));
            grid.Provider = new Numbers(view);
        });
        Figures.AtMost("Laying out a grid of 10,000 items", Once(window.RunFrame), "ms", 50);
        Scroll(30);
        int cells = content.Children.Count;
        double spent = Figures.Time(Frames, () => Scroll(1));
        long before = GC.GetAllocatedBytesForCurrentThread();
        Scroll(Frames);
        long scrolled = GC.GetAllocatedBytesForCurrentThread() - before;
        Figures.AtMost("Scrolling it, a frame", spent, "ms", 8);
        Figures.AtMost("Scrolling it, memory allocated in a frame", scrolled / (double)Frames, "bytes", 0);
        Figures.AtMost("Cells made while scrolling", content.Children.Count - cells, "", 0);
        Figures.AtMost("Live cells for 10,000 items", content.Children.Count, "", 24);
        MainLoop.Stop();

        void Scroll(int frames)
        {
            for (int frame = 0; frame < frames; frame++)
            {
                content.Rect!.AnchoredPosition -= new Vector2(0, 37);
                window.RunFrame();
            }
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
            field.characterLimit = Characters * 2;
            field.text = string.Concat(Enumerable.Repeat("The raccoon digs on, and on.\n", Characters / 29 + 1));
        });
        field.ActivateInputField();
        window.RunFrame();
        field.caretPosition = Characters / 2;
        double typed = Figures.Time(50, () =>
        {
            Keyboard.Feed(new KeyEvent(Key.None, 'x'));
            window.RunFrame();
        });
        Figures.AtMost("Typing into 100,000 characters, a frame", typed, "ms", 16);
        Figures.AtMost("100,000 characters at rest, a frame", Figures.Time(Frames, window.RunFrame), "ms", 4);
        MainLoop.Stop();
    }

    private static double Once(Action action)
    {
        long start = System.Diagnostics.Stopwatch.GetTimestamp();
        action();
        return System.Diagnostics.Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }

    private sealed class Numbers : IScrollGridProvider
    {
        private readonly ScrollGridObject m_template;

        public Numbers(SceneObject parent)
        {
            SceneObject template = parent.AddRect("Template", 0, 0, 700, 80);
            template.Active = false;
            template.Add<Label>();
            m_template = template.Add<ScrollGridObject>();
        }

        public int ScrollGridItemCount() => Items;

        public ScrollGridObject ScrollGridTemplate(int index) => m_template;

        public void UpdateScrollGridObject(ScrollGridObject obj, int itemIndex)
        {
            Span<char> text = stackalloc char[8];
            itemIndex.TryFormat(text, out int length, default, CultureInfo.InvariantCulture);
            obj.Get<Label>()!.SetText(text[..length]);
        }
    }
}
