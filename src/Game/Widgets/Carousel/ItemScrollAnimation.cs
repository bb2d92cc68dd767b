namespace BrakmorTolvin.Game;

/// <summary>
/// Goes round the places of the game one by one, with a slide of the screen: the six environments, which share a screen, and the
/// space base.
/// </summary>
public sealed class ItemScrollAnimation : Component
{
    public const int SpaceBaseIndex = -1;

    /// <summary>Raised by both slides when the new place comes into view, and at their ends.</summary>
    public const string SwapEvent = "SwapScreens";
    public const string EndEvent = "OnAnimationComplete";

    private bool m_isBlocking;

    /// <summary>Another place comes into view, and its screen has to be filled.</summary>
    public event Action<int>? PlaceShown;

    /// <summary>On the object that holds both screens, beside a <see cref="ScreenSlide"/>.</summary>
    public ClipPlayer ScreenAnimation { get; set; } = null!;

    public int DefaultIndex { get; set; }

    public SceneObject SpaceBase { get; set; } = null!;

    public SceneObject Environment { get; set; } = null!;

    /// <summary>An environment from 0 to 5, or the space base.</summary>
    public int CurrentIndex { get; private set; }

    public int PreviousIndex { get; private set; }

    /// <summary>The space base lies behind the last environment, once it is known.</summary>
    public bool CanScrollNext => CurrentIndex != TolvinConstants.NumEnvironments - 1 || IsSpaceOpen;

    public bool CanScrollPrevious => CurrentIndex != DefaultIndex || IsSpaceOpen;

    private static bool IsSpaceOpen => TutorialManager.Instance.IsKnown(TutorialType.UnlockSpace);

    public static int WrapIndex(int index) => index switch
    {
        >= TolvinConstants.NumEnvironments => SpaceBaseIndex,
        < SpaceBaseIndex => TolvinConstants.NumEnvironments - 1,
        _ => index,
    };

    /// <summary>False when there is nowhere to go, or the last slide is still running.</summary>
    public bool Next() => CanScrollNext && Step(1, CarouselClips.Forwards);

    public bool Previous() => CanScrollPrevious && Step(-1, CarouselClips.Backwards);

    /// <summary>Back to the first place at once.</summary>
    public void ResetPosition()
    {
        ScreenAnimation.Stop();
        Unblock();
        CurrentIndex = PreviousIndex = DefaultIndex;
        ShowPlace();
    }

    protected override void OnCreated()
    {
        CurrentIndex = PreviousIndex = DefaultIndex;
        ScreenAnimation.Add(CarouselClips.Backwards);
        ScreenAnimation.Add(CarouselClips.Forwards);
        ScreenAnimation.Events.Add(SwapEvent, ShowPlace);
        ScreenAnimation.Events.Add(EndEvent, () => UnblockSoon().Forget());
    }

    /// <summary>By now all that fills the screen has woken.</summary>
    protected override void OnStarted() => ShowPlace();

    protected override void OnDisabled() => Unblock();

    private bool Step(int delta, Clip clip)
    {
        if (ScreenAnimation.IsPlaying || !ScreenAnimation.Play(clip.Name))
        {
            return false;
        }

        PreviousIndex = CurrentIndex;
        CurrentIndex = WrapIndex(CurrentIndex + delta);
        if (TolvinUIController.Exists && !m_isBlocking)
        {
            m_isBlocking = true;
            TolvinUIController.Instance.BlockInput();
        }

        return true;
    }

    private void ShowPlace()
    {
        SpaceBase.Active = CurrentIndex == SpaceBaseIndex;
        Environment.Active = CurrentIndex != SpaceBaseIndex;
        PlaceShown?.Invoke(CurrentIndex);
    }

    /// <summary>The new screen gets a moment to settle.</summary>
    private async Task UnblockSoon()
    {
        await Wait.EndOfFrame();
        await Wait.EndOfFrame();
        Unblock();
    }

    private void Unblock()
    {
        if (m_isBlocking)
        {
            m_isBlocking = false;
            TolvinUIController.Instance.UnblockInput();
        }
    }
}
