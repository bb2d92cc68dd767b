using BrakmorTolvin.Art;

namespace BrakmorTolvin.Game;

/// <summary>Tracks for stages with many parts. One that is added later has the last word.</summary>
internal static class ClipExtensions
{
    public static Clip Show(this Clip clip, string part, bool isOn) =>
        clip.Set<SceneObject>(part, static item => item.Active ? 1 : 0, static (item, value) => item.Active = value > .5f,
            [(0, isOn ? 1 : 0)]);

    /// <summary>Places a part by the seconds since the clip's beginning.</summary>
    public static Clip Follow(this Clip clip, string part, Func<double, Stance> way) =>
        clip.Set<SceneObject>(part, static _ => 0, (item, time) => item.Placement = way(time).Placement, Curve.Of(static time => time));
}
