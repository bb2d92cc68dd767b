using BrakmorTolvin.Localisation;

namespace BrakmorTolvin.Game;

/// <summary>
/// Asks the player now and then to rate the game, ever more rarely and never again after that. It is silent where there is no page for it.
/// </summary>
public sealed class RateGamePopup : SingletonInstance<RateGamePopup>
{
    private const string HasRated = "HasRatedGame";
    private const string Count = "RateGameCount";
    private const string Next = "RateGameNext";

    private bool m_RateGameShown;
    private int m_RateGameCounter;
    private int m_RateGameNext;

    /// <summary>The question is there.</summary>
    public event Action? Asked;

    /// <summary>The player will rate the game, or not now.</summary>
    public event Action? Answered;

    /// <summary>New worlds that the player opens from one question to the next.</summary>
    public IReadOnlyList<int> ShowPopupOnCount { get; } = [1, 3, 5, 10, 20];

    public MessageBox Box { get; set; } = null!;

    private static LocalisationManager Texts => LocalisationManager.Instance;

    /// <summary>Something nice has happened, which counts as an occasion.</summary>
    public void ShowRateGame()
    {
        if (m_RateGameShown || !Links.HasShortLinks)
        {
            return;
        }

        m_RateGameCounter++;
        if (m_RateGameCounter >= m_RateGameNext)
        {
            m_RateGameCounter = 0;
            m_RateGameNext = ShowPopupOnCount.FirstOrDefault(count => count > m_RateGameNext, m_RateGameNext);
            KeyValueStorage.SetValue(Next, m_RateGameNext);
            Box.Show(() => new Message(
                Texts.Translate("Settings_Rate"),
                Texts.Translate("Tutorial_ShowRateGame_1"),
                new Answer(Texts.Translate("Settings_Rate"), OnRateGamePressed),
                new Answer(Texts.Translate("Video_Drone_Later"), () => Answered?.Invoke())));
            Asked?.Invoke();
        }

        KeyValueStorage.SetValue(Count, m_RateGameCounter);
    }

    /// <summary>Opens the page.</summary>
    /// <returns>False when the machine is offline, which the player is told.</returns>
    public bool DoRateGame()
    {
        if (ViewHelpers.ShowErrorIfOffine())
        {
            return false;
        }

        m_RateGameShown = true;
        KeyValueStorage.SetValue(HasRated, true);
        Browser.Open(Links.RateGame());
        return true;
    }

    protected override void OnStarted()
    {
        m_RateGameShown = KeyValueStorage.TryGetValue(HasRated, out bool hasRated) && hasRated;
        m_RateGameCounter = KeyValueStorage.TryGetValue(Count, out int count) ? count : 0;
        m_RateGameNext = KeyValueStorage.TryGetValue(Next, out int next) ? next : 1;
        Sector.Instance.SectorUI.PurchaseEnjoyed += ShowRateGame;
    }

    private void OnRateGamePressed()
    {
        Answered?.Invoke();
        if (DoRateGame())
        {
            Box.Show(static () => new Message(
                Texts.Translate("Doc_Name"),
                Texts.Translate("Tutorial_RateGameThanks_1"),
                new Answer(Texts.Translate("Misc_Ok"))));
        }
    }
}
