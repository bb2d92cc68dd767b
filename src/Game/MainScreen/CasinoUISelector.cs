namespace BrakmorTolvin.Game;

/// <summary>
/// The arrows that lead from one environment to the next, and the rockets that take their place where space lies. An arrow swells
/// while the environment that it leads to can be bought.
/// </summary>
public sealed class CasinoUISelector : Component
{
    private const double SecondsUntilRefresh = .5;

    /// <summary>The player has come to the first environment: a moment for an offer.</summary>
    public event Action? CameHome;

    /// <summary>The player has arrived at the space base (true) or left it.</summary>
    public event Action<bool>? SpaceBaseVisited;

    public ItemScrollAnimation ScrollingContent { get; set; } = null!;

    public QVButton PreviousButton { get; set; } = null!;

    public QVButton NextButton { get; set; } = null!;

    /// <summary>Left of the first environment.</summary>
    public QVButton RocketButton { get; set; } = null!;

    /// <summary>Right of the last environment.</summary>
    public QVButton RightRocketButton { get; set; } = null!;

    public QVToggle? MascotMissionsButton { get; set; }

    private static bool IsSpaceOpen => TutorialManager.Instance.IsKnown(TutorialType.UnlockSpace);

    private bool IsAtFirst => ScrollingContent.CurrentIndex == ScrollingContent.DefaultIndex;

    private bool IsAtLast => ScrollingContent.CurrentIndex == TolvinConstants.NumEnvironments - 1;

    public void ShiftLeft() => Shift(!IsAtFirst || IsSpaceOpen, ScrollingContent.Previous);

    public void ShiftRight() => Shift(!IsAtLast || IsSpaceOpen, ScrollingContent.Next);

    /// <summary>Steps on until a place is reached; to and from the space base the shorter way round.</summary>
    public async Task GoTo(int index)
    {
        while (ScrollingContent.CurrentIndex != index)
        {
            int before = ScrollingContent.CurrentIndex;
            bool isSpaceConcerned = Math.Min(index, before) == ItemScrollAnimation.SpaceBaseIndex;
            if ((isSpaceConcerned ? FindWay(index) : index - before) > 0)
            {
                ShiftRight();
            }
            else
            {
                ShiftLeft();
            }

            if (ScrollingContent.CurrentIndex == before)
            {
                return;
            }

            await Wait.Until(() => !ScrollingContent.ScreenAnimation.IsPlaying);
        }
    }

    public void ResetToStartingPosition()
    {
        ScrollingContent.ResetPosition();
        NoticeSpaceBase();
        RefreshButtonState();
    }

    public void RefreshButtonState()
    {
        PreviousButton.Object.Active = !IsAtFirst;
        NextButton.Object.Active = !IsAtLast;
        CheckForSpaceBaseCTA();
        RefreshMissionButton();
        CheckForIncidentCTA();
    }

    /// <summary>Lets an arrow call for the player when it is the shorter way to trouble.</summary>
    public void CheckForIncidentCTA()
    {
        bool isBehind = false;
        bool isAhead = false;
        foreach (Incident incident in IncidentsManager.Instance.Incidents)
        {
            if (incident.CurrentState != Incident.State.Ended)
            {
                int way = FindWay(incident.Environment);
                isBehind |= way < 0;
                isAhead |= way > 0;
            }
        }

        Call(isBehind, isAhead);
    }

    public void CheckForSpaceBaseCTA()
    {
        RocketButton.Object.Active = IsSpaceOpen && IsAtFirst;
        RightRocketButton.Object.Active = IsSpaceOpen && IsAtLast;
    }

    /// <summary>The button calls while there is something new on its screen.</summary>
    public void RefreshMissionButton()
    {
        if (MascotMissionsButton is { } button)
        {
            button.Interactable = TutorialManager.Instance.IsKnown(TutorialType.Missions);
            button.CallToActionEnabled = button.Interactable && MissionManager.Instance.DoCTA;
        }
    }

    protected override void OnStarted()
    {
        TutorialManager.Instance.OnTutorialEnded += tutorial =>
        {
            if (tutorial.Type is TutorialType.UnlockEnvironment or TutorialType.UnlockSpace or TutorialType.GoToSpace or TutorialType.Missions)
            {
                RefreshButtonState();
                NextButton.CallToActionEnabled |= tutorial.Type is TutorialType.UnlockEnvironment;
            }
        };
        TutorialManager.Instance.OnTutorialStarted += _ => RefreshMissionButton();
        IncidentsManager.Instance.OnIncidentStateChanged += _ => RefreshButtonState();
        MissionManager.Instance.MissionsChanged += RefreshMissionButton;
        RefreshButtonState();
    }

    protected override void OnFrame()
    {
        int place = ScrollingContent.CurrentIndex - ScrollingContent.DefaultIndex;
        PreviousButton.Interactable = ScrollingContent.CanScrollPrevious;
        NextButton.Interactable = ScrollingContent.CanScrollNext;
        PreviousButton.ReadyEnabled = CanBeBought(place - 1);
        NextButton.ReadyEnabled = CanBeBought(place + 1);
    }

    private static bool CanBeBought(int environment) =>
        CurrencyGeneratorManager.Instance.GetGeneratorList(environment) is { IsPurchased: false, IsPurchaseable: true };

    private void Call(bool back, bool ahead)
    {
        PreviousButton.CallToActionEnabled = RocketButton.CallToActionEnabled = back;
        NextButton.CallToActionEnabled = RightRocketButton.CallToActionEnabled = ahead;
    }

    /// <summary>Steps to an environment, backwards below 0. The space base makes the places a ring.</summary>
    private int FindWay(int environment)
    {
        const int Places = TolvinConstants.NumEnvironments + 1;
        int way = environment - (ScrollingContent.CurrentIndex - ScrollingContent.DefaultIndex);
        return !IsSpaceOpen || Math.Abs(way) <= Places / 2 ? way : way - Math.Sign(way) * Places;
    }

    private void Shift(bool isPossible, Func<bool> step)
    {
        if (!isPossible || !step())
        {
            return;
        }

        Call(false, false);
        RefreshLater().Forget();
        if (!NoticeSpaceBase() && IsAtFirst)
        {
            CameHome?.Invoke();
        }
    }

    /// <summary>Lets the game know when the player has come to the space base or left it.</summary>
    private bool NoticeSpaceBase()
    {
        TolvinGameController controller = TolvinGameController.Instance;
        bool isInSpace = ScrollingContent.CurrentIndex < ScrollingContent.DefaultIndex;
        if (isInSpace == (controller.MainState == GameMainState.SpaceBase))
        {
            return false;
        }

        controller.MainState = isInSpace ? GameMainState.SpaceBase : GameMainState.Earth;
        SpaceBaseVisited?.Invoke(isInSpace);
        return true;
    }

    private async Task RefreshLater()
    {
        await Wait.Seconds(SecondsUntilRefresh);
        RefreshButtonState();
    }
}
