using System.Numerics;

namespace BrakmorTolvin.Engine;

/// <summary>The everyday tweens: from where a thing is now to where it shall be.</summary>
public static class Tweens
{
    /// <summary>Moves an object within its parent; one on a canvas moves by its rectangle's anchored position.</summary>
    public static Tween MoveTo(this SceneObject item, Vector2 position, float seconds, Func<float, float>? ease = null) =>
        Tween.Run(item, (Item: item, From: item.Place, To: position), seconds,
            static (move, progress) => move.Item.Place = Vector2.Lerp(move.From, move.To, progress), ease);

    public static Tween ScaleTo(this SceneObject item, Vector2 scale, float seconds, Func<float, float>? ease = null) =>
        Tween.Run(item, (Item: item, From: item.Scale, To: scale), seconds,
            static (move, progress) => move.Item.Scale = Vector2.Lerp(move.From, move.To, progress), ease);

    public static Tween ScaleTo(this SceneObject item, float scale, float seconds, Func<float, float>? ease = null) =>
        item.ScaleTo(new Vector2(scale), seconds, ease);

    public static Tween TurnTo(this SceneObject item, float angle, float seconds, Func<float, float>? ease = null) =>
        Tween.Run(item, (Item: item, From: item.Angle, To: angle), seconds,
            static (move, progress) => move.Item.Angle = float.Lerp(move.From, move.To, progress), ease);

    public static Tween FadeTo<T>(this T item, float alpha, float seconds, Func<float, float>? ease = null) where T : EngineObject,
        IFadable =>
        Tween.Run(item, (Item: item, From: item.Alpha, To: alpha), seconds,
            static (fade, progress) => fade.Item.Alpha = float.Lerp(fade.From, fade.To, progress), ease);

    /// <summary>Runs a number from one value to another, to be shown by <paramref name="show"/>.</summary>
    public static Tween Count<T>(
        this T item, double from, double to, float seconds, Action<T, double> show, Func<float, float>? ease = null) where T
            : EngineObject =>
        Tween.Run(item, (Item: item, From: from, To: to, Show: show), seconds,
            static (count, progress) =>
                count.Show(count.Item, progress >= 1 ? count.To : count.From + (count.To - count.From) * progress), ease);
}

internal static class PlaceExtensions
{
    extension(SceneObject item)
    {
        /// <summary>
        /// The position within the parent, on a canvas counted from the anchors, so that it means the same at any window size.
        /// </summary>
        public Vector2 Place
        {
            get => item.Rect?.AnchoredPosition ?? item.Position;
            set
            {
                if (item.Rect is { } rect)
                {
                    rect.AnchoredPosition = value;
                }
                else
                {
                    item.Position = value;
                }
            }
        }
    }
}
