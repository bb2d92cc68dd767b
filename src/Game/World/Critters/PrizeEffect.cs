using System.Numerics;
using BrakmorTolvin.Art;
using BrakmorTolvin.UI;

namespace BrakmorTolvin.Game;

/// <summary>A prize bursts out of its present, and a text that says how much rises above it.</summary>
internal static class PrizeEffect
{
    private const float Seconds = 1.5f;
    private const float Rise = 44;
    private const float TextHeight = 40;

    /// <summary>Where it starts, over the middle of the present.</summary>
    private const float Above = 8;

    /// <param name="isLarge">For prizes of special visitors.</param>
    public static void Show(SceneObject container, Vector2 worldPosition, PaidPrize prize, bool isLarge)
    {
        SceneObject item = container.AddRect("Prize", 0, 0, 0, 0);
        item.WorldPosition = worldPosition;
        FigureView.Create(item, Gifts.Burst(GiftOf(prize.Prize), isLarge).StartingAt(Time.Now));
        if (prize.Text != "")
        {
            Write(item, prize.Text, isLarge ? 40 : 32);
        }

        item.Add<DestroyAfterTimer>(static timer => timer.LifeSpan = Seconds);
    }

    private static Gift GiftOf(Prize prize) => prize switch
    {
        Prize.Shares => Gift.Mutants,
        Prize.Gold => Gift.Gold,
        Prize.Video => Gift.Video,
        Prize.Event => EventLook.Current.Currency,
        _ => Gift.Cash,
    };

    /// <summary>Held in the window and below the world's name, however near the present was to them.</summary>
    private static void Write(SceneObject item, string text, float size)
    {
        SceneObject place = item.AddRect("Text", static rect => rect.Centre(0, TextHeight, 0, -Above));
        Label label = place.WriteText(text, new TextStyle(size, Theme.GoldOnDark) { Rim = Theme.DeepPlum }.Centred);
        float half = (label.PreferredWidth + 16) / 2;
        place.Rect!.SetWidth(half * 2);
        Box window = item.GetAbove<Canvas>()!.Object.Rect!.WorldBox;
        float scale = item.WorldPlacement.Scale.X;
        float x = item.WorldPosition.X;
        float inside = Math.Clamp(x, window.Left + half * scale, Math.Max(window.Right - half * scale, window.Left + half * scale));
        float highest = window.Top + (Theme.Hud.Sign.Bottom + Rise + TextHeight / 2 + Above) * scale;
        place.Position += new Vector2(inside - x, Math.Max(highest - item.WorldPosition.Y, 0)) / scale;
        Tween.Run(place, (Place: place, From: place.Position, Label: label), Seconds, static (rise, progress) =>
        {
            rise.Place.Position = rise.From - new Vector2(0, Rise * Ease.Out(progress));
            rise.Label.Alpha = MathF.Min((1 - progress) * 3, 1);
        }, Ease.Linear);
    }
}
