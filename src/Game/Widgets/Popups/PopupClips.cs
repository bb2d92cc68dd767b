namespace BrakmorTolvin.Game;

/// <summary>How popups come and go: the window springs in over the darkened game.</summary>
internal static class PopupClips
{
    private const string Window = "Window";
    private const string Shade = "Shade";

    public static readonly Clip Enter = new Clip("popup_enter", .34f)
        .Alpha(Shade, [(0, 0), (.2f, 1)])
        .Alpha(Window, [(0, 0), (.12f, 1)])
        .Scale(Window, [(0, .7f), (.34f, 1, Ease.OutBack)]);

    public static readonly Clip Exit = new Clip("popup_exit", .18f)
        .Alpha(Shade, [(0, 1), (.18f, 0)])
        .Alpha(Window, [(0, 1), (.06f, 1), (.18f, 0)])
        .Scale(Window, [(0, 1), (.18f, .8f, Ease.InBack)]);

    /// <summary>A nod, for a popup that shows something new.</summary>
    public static readonly Clip Reopen = new Clip("popup_reopen", .26f)
        .Alpha(Shade, [(0, 1)])
        .Alpha(Window, [(0, 1)])
        .Scale(Window, [(0, 1), (.1f, 1.04f, Ease.Out), (.26f, 1)]);
}
