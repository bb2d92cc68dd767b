using BrakmorTolvin.Art;

namespace BrakmorTolvin.Game;

/// <summary>How a thing answers a press that has nothing else to show for it.</summary>
public static class Answers
{
    private const float Seconds = .45f;

    /// <summary>Shakes its head: this can't be done now.</summary>
    public static void Refuse(this SceneObject item) => Tween.Run(item, item, Seconds,
        static (item, progress) => item.Angle = MathF.Sin(progress * MathF.PI * 5) * (1 - progress) * 5, Ease.Linear);

    /// <summary>Jumps up: press here.</summary>
    public static void Beckon(this SceneObject item) => Tween.Run(item, item, Seconds,
        static (item, progress) => item.Scale = new(1 + Timing.Swell(progress) * .12f), Ease.Linear);
}
