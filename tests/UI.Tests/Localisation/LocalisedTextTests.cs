/*
 * Checks components that write translated text, countdowns and language-dependent looks into scene
 * objects. Make puts a text graphic and its localiser on one object; a test then sets a key or a
 * timer and reads the graphic back. The expected texts show a key as "#" followed by the key
 * itself. The tests share the LocalisationManager and TimerManager instances, so what is
 * registered there has to be taken out again.
 */
using BrakmorTolvin.Core;
using BrakmorTolvin.Engine;
using BrakmorTolvin.Localisation;

namespace BrakmorTolvin.UI.Tests;

public sealed class LocalisedTextTests : CanvasTest
{
    public LocalisedTextTests()
    {
        // The save in memory is set before the manager is asked for, so that a manager created
        // here finds it. The instance is read only to bring it into being.
        DefaultSave.SetCustomDefaultSave(new KeyValueSaveMemoryStream("Test"));
        _ = LocalisationManager.Instance;
    }

    /// <summary>
    /// The value of {a} contains {b}, which is filled too although {b} was added first: "x{b}"
    /// becomes "x&lt;b&gt;y&lt;/b&gt;". Adding a replacement leaves the shown text alone until
    /// Localise runs, and an empty token is ignored. Capitals spare a proper pair of tags, but
    /// "&lt;b&gt;x&lt;/i&gt;" doesn't match and is raised like plain letters.
    /// </summary>
    [Fact]
    public void Texts_are_translated_filled_and_written_in_capitals()
    {
        LocaliseSmartText text = Make<LocaliseSmartText, SmartText>();
        int completed = 0;
        text.OnLocalisationCompletedAction += () => completed++;
        text.Key = "{a}";
        text.AddReplacement("{b}", "<b>y</b>");
        text.AddReplacement("{a}", "x{b}");
        text.AddReplacement("", "never");
        Assert.Equal("#{a}", text.Get<SmartText>()!.text);
        text.Capitalise = true;
        text.Localise();
        Assert.Equal("#X<b>Y</b>", text.Get<SmartText>()!.text);
        text.Key = "";
        Assert.Equal(("", 3), (text.Get<SmartText>()!.text, completed));
        Assert.Equal("<B>X</I>", RichTextCapitalise.ToUpperRichText("<b>x</i>"));
        Assert.Null(RichTextCapitalise.ToUpperRichText(null));
    }

    /// <summary>
    /// The assigned label gets the text and the component's own stays empty. Once the assigned one
    /// is destroyed, the next key goes to the own label.
    /// </summary>
    [Fact]
    public void The_text_of_another_object_can_be_translated()
    {
        LocaliseText text = Make<LocaliseText, Label>();
        Label other = Top.AddRect("Other").Add<Label>();
        text.TextComponent = other;
        text.Key = "a";
        Assert.Equal(("", "#a"), (text.Get<Label>()!.Text, other.Text));
        other.Object.Destroy();
        RunFrame();
        text.Key = "b";
        Assert.Equal("#b", text.Get<Label>()!.Text);
    }

    [Fact]
    public void Timers_count_whole_seconds()
    {
        TimerLocaliseText timer = Make<TimerLocaliseText, SmartText>();
        timer.Mode = TimerLocaliseText.TimerUIMode.GlyphPrefix;
        int completed = 0;
        timer.OnTimerCompleted += () => completed++;
        RunFrame();
        // Completions from the frame before a timer was set must not count.
        completed = 0;
        SmartText text = timer.Get<SmartText>()!;
        timer.SetTimer(new OfflineTimeModel(Time.UtcNow.ToEpochTimestamp() + 75));
        string first = text.text;
        Assert.StartsWith("<img=Timer/>1", first);
        RunFrame(.25);
        // The very same string instance shows that no new text is built within a second.
        Assert.Same(first, text.text);
        // A callback that throws must not keep the other timers from moving on.
        TimerManager.Instance.RegisterTimer(this, static () => throw new IOException());
        RunFrame(1);
        Assert.NotEqual(first, text.text);
        // Eighty seconds outlast the 75 of the timer, which still completes just once.
        RunFrames(40, 2);
        Assert.Equal((1, "<img=Timer/>"), (completed, text.text));
        TimerManager.Instance.UnregisterTimer(this);
        // The manager switches off only when nothing is registered, so the finished timer must
        // have left by itself.
        Assert.False(TimerManager.Instance.Enabled);
    }

    [Fact]
    public void Sides_turn_with_the_reading_direction()
    {
        Assert.Equal(TextAnchor.MiddleRight, JustifyByLanguageDirection.SwitchSide(TextAnchor.MiddleCentre, false));
        SceneObject item = Top.AddRect("Arrow");
        item.Scale = new(-2, 1);
        item.Add<MirrorForRtl>();
        Assert.Equal(2, item.Scale.X);
        // With no languages listed the object is hidden. LanguageChanged is called by hand because
        // nothing here changes the language.
        ShowForSpecificLanguage shown = item.Add<ShowForSpecificLanguage>();
        Assert.False(item.Active);
        shown.WhichLanguages = [LocalisationManager.Instance.CurrentLanguage];
        shown.LanguageChanged();
        Assert.True(item.Active);
    }

    private T Make<T, TText>() where T : LocaliseTextBase, new() where TText : TextGraphic, new()
    {
        SceneObject item = Top.AddRect("Text", 0, 0, 300, 40);
        // The graphic goes first, so it is already there when the localiser is added.
        item.Add<TText>();
        return item.Add<T>();
    }
}
