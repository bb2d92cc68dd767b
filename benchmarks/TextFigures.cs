/*
 * Measures what 200 labels cost in time and allocated memory, and hands each figure with its limit
 * to Figures.AtMost. Run fills s_labels before anything is timed, because Change and Translate
 * write to those labels, and it does all its work between MainLoop.Start and Stop. Both methods
 * end with Graphics.Compose, so their cost includes it, and the standing texts are measured on
 * labels that have already been composed.
 */
using System.Globalization;
using BrakmorTolvin.Engine;
using BrakmorTolvin.UI;

namespace BrakmorTolvin.Benchmarks;

/// <summary>The cost of texts: standing, changing, and all at once in another language.</summary>
internal static class TextFigures
{
    private const int Labels = 200;
    private const string Russian = "Съешь ещё этих мягких французских булок, да выпей чаю";
    private const string Chinese = "教授在彗星到来之前需要一个更大的实验室收集利润升级房间获得免费钻石每天领取奖励解锁全新环境幸存者工作速度提高现在购买设置语言音乐声效关闭继续等待时间完成任务成就排行榜商店";

    private static readonly Label[] s_labels = new Label[Labels];
    private static int s_count;

    public static void Run()
    {
        MainLoop.Start();
        Screen.SetSize(720, 1280);
        SceneObject top = Canvas.Create("Top");
        // Four columns of 180 fill the width of 720, and 50 rows of 25 reach down to 1250 of 1280,
        // so all labels lie on the screen. Index 7 stands at 540, 25.
        for (int index = 0; index < Labels; index++)
        {
            SceneObject item = top.AddRect("Text", index % 4 * 180, index / 4 * 25, 180, 25);
            s_labels[index] = item.Add<Label>(static label => label.Look = new LetterLook(0x3B2354, 2));
        }

        Figures.AtMost("200 changed texts, layout and drawing", Figures.Time(300, Change), "ms", 2);
        Figures.AtMost("Memory allocated for 200 changed texts", AllocatedByChange(), "bytes", 0);
        Figures.AtMost("200 standing texts", Figures.Time(300, Graphics.Compose), "ms", 0.2);

        double slowest = 0;
        foreach (string language in (string[])[Russian, Chinese])
        {
            // Each language is timed in a single call, as a repeat would no longer be the first
            // time; the slower one counts.
            slowest = Math.Max(slowest, Once(() => Translate(language)));
        }

        Figures.AtMost("Another language for 200 texts, first time", slowest, "ms", 100);
        MainLoop.Stop();
    }

    private static void Change()
    {
        Span<char> text = stackalloc char[24];
        foreach (Label label in s_labels)
        {
            // Goes on from the last call, so that a label gets a new number each time: 200 steps
            // of 7919 modulo 99991 move it by 83935. The first text is "79.19 Million"; the
            // longest, such as "999.90 Million", has 14 characters and fits into the 24.
            s_count = (s_count + 7919) % 99991;
            (s_count / 100f).TryFormat(text, out int length, "0.00", CultureInfo.InvariantCulture);
            " Million".CopyTo(text[length..]);
            label.SetText(text[..(length + " Million".Length)]);
        }

        Graphics.Compose();
    }

    /// <summary>The least of some calls, since now and then a letter comes to a new place between two pixels and is painted.</summary>
    private static long AllocatedByChange() => Enumerable.Range(0, 20).Min(static _ =>
    {
        // Counts this thread's allocations alone; the text buffer in Change lies on the stack and
        // adds nothing.
        long before = GC.GetAllocatedBytesForCurrentThread();
        Change();
        return GC.GetAllocatedBytesForCurrentThread() - before;
    });

    private static void Translate(string letters)
    {
        for (int index = 0; index < Labels; index++)
        {
            // Keeps the 12 letters inside the string, which must be longer than 12. With 53
            // letters the remainder is taken by 41, so index 9 starts at 45 % 41 = 4.
            int start = index * 5 % (letters.Length - 12);
            s_labels[index].Text = letters.Substring(start, 12);
        }

        Graphics.Compose();
    }

    private static double Once(Action action)
    {
        long start = System.Diagnostics.Stopwatch.GetTimestamp();
        action();
        return System.Diagnostics.Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }
}
