using BrakmorTolvin.Art;
using BrakmorTolvin.UI;

namespace BrakmorTolvin.Game;

/// <summary>A bubble that answers a press in a few words, with its tail on what was pressed.</summary>
public sealed class Note : SingletonInstance<Note>
{
    private const int LongestNumber = 64;
    private const float Margin = 24;
    private const float MostWidth = Theme.Page.Width - Theme.Page.Margin * 2;

    /// <summary>How far the tail's tip lies beside and below its root.</summary>
    private const float TailReach = 27;

    public Label Text { get; set; } = null!;

    /// <summary>The part of the bubble that points.</summary>
    public SceneObject Tail { get; set; } = null!;

    public ClipPlayer Animation { get; set; } = null!;

    /// <param name="about">The bubble appears above it.</param>
    /// <param name="key">Of the string tables.</param>
    public void Show(SceneObject about, string key, params IReadOnlyList<object?> values)
    {
        Text.SetText(key, values);
        CanvasRect bubble = Animation.Object.Rect!;
        float width = MathF.Min(Text.PreferredWidth + Margin * 2, MostWidth);
        Box place = about.Rect!.BoxIn(Object);
        Box page = Object.Rect!.Box.Grown(-Theme.Page.Margin);
        float left = Math.Clamp(place.Centre.X - width / 2, page.Left, page.Right - width);
        bubble.SetWidth(width);
        Animation.Object.Position = new(left + width / 2, place.Top - TailReach);
        Tail.Rect!.Place(Math.Clamp(place.Centre.X - left + TailReach, TailReach * 2, width - TailReach), bubble.Height, 0, 0);
        Animation.Stop();
        Animation.Play();
    }

    /// <summary>Says how much cash the player still needs for a price.</summary>
    public void ShowMissing(SceneObject about, double price) =>
        Show(about, "Room_Missing", Write(price - TolvinGameController.Instance.CurrentCashTotal));

    public static string Write(double amount)
    {
        Span<char> text = stackalloc char[LongestNumber];
        return text[..TolvinHelpers.WriteAmount(amount, text)].ToString();
    }

    /// <summary>What it points at has moved away, or the player has gone on and its number may be an old one.</summary>
    protected override void OnFrame()
    {
        if (Animation.IsPlaying && (Pointer.WasPressed || Pointer.IsDragging || Pointer.Wheel != default))
        {
            Animation.Stop();
            Animation.Object.Scale = default;
        }
    }
}
