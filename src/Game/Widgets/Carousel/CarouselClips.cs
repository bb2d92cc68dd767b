namespace BrakmorTolvin.Game;

/// <summary>The slides between two places: the new one pushes an image of the old one out of the window.</summary>
public static class CarouselClips
{
    private const float Seconds = .42f;

    /// <summary>Leaves one frame for the image.</summary>
    private const float SwapTime = .001f;

    public static Clip Backwards { get; } = Slide("screen_left_to_right", 1);

    public static Clip Forwards { get; } = Slide("screen_right_to_left", -1);

    private static Clip Slide(string name, float end) => new Clip(name, Seconds)
        .Set<ScreenSlide>("", static slide => slide.Progress, static (slide, value) => slide.Progress = value,
            [(0, 0), (Seconds, end, Ease.Smooth)])
        .Event(SwapTime, ItemScrollAnimation.SwapEvent)
        .Event(Seconds, ItemScrollAnimation.EndEvent);
}
