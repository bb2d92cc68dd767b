namespace BrakmorTolvin.Game;

/// <summary>The movements that buttons share.</summary>
internal static class ButtonClips
{
    /// <summary>Swells twice, then rests.</summary>
    public static readonly Clip Ready = new Clip("btn_ready", 1.6f, isLoop: true)
        .Scale("", [(0, 1), (.18f, 1.07f, Ease.Out), (.36f, 1, Ease.Smooth), (.54f, 1.05f, Ease.Out), (.75f, 1, Ease.Smooth), (1.6f, 1)]);
}
