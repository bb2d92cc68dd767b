namespace BrakmorTolvin.Game;

/// <summary>The slides between two places. The screen fades while it moves, so that a short way serves windows of any width.</summary>
public static class CarouselClips
{
    private const float Distance = 300;
    private const float Half = .2f;

    public static Clip Backwards { get; } = Slide("screen_left_to_right", Distance);

    public static Clip Forwards { get; } = Slide("screen_right_to_left", -Distance);

    private static Clip Slide(string name, float distance) => new Clip(name, Half * 2)
        .X("", [(0, 0), (Half, distance, Ease.In), (Half, -distance), (Half * 2, 0, Ease.Out)])
        .Alpha("", [(0, 1), (Half, 0, Ease.In), (Half * 2, 1, Ease.Out)])
        .Event(Half, ItemScrollAnimation.SwapEvent)
        .Event(Half * 2, ItemScrollAnimation.EndEvent);
}
