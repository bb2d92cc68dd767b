/*
 * Runs the album: keeps the current page and fills the one shared set of places with that page's
 * oddballs. Opening, tabs and swipes all lead to CurrentIndex and then RefreshEnvironment, which
 * asks the managers anew each time. Tabs and CurrentIndex drive each other, and the index check in
 * TurnTo ends that circle. The layout must have filled Tabs, Locks, Items and Places before a page
 * is shown.
 */
using System.Numerics;
using BrakmorTolvin.Art;
using BrakmorTolvin.Localisation;
using BrakmorTolvin.UI;

namespace BrakmorTolvin.Game;

/// <summary>The album: a page for each environment, with a place for the oddball of each of its rooms.</summary>
public sealed class RavozorUICollectionPopup : Component
{
    private const float MusicVolumeScale = 3;

    private const float SlideWay = 60;

    private int m_currentIndex;
    private Vector2 m_restingPlace;

    public Popup Popup { get; set; } = null!;

    public Label EnvironmentText { get; set; } = null!;

    /// <summary>How many of the page the player has met.</summary>
    public ProgressBar PageProgress { get; set; } = null!;

    public Label Total { get; set; } = null!;

    /// <summary>A tab for each page.</summary>
    public IReadOnlyList<QVToggle> Tabs { get; set; } = [];

    public IReadOnlyList<SceneObject> Locks { get; set; } = [];

    public IReadOnlyList<RavozorUICollectionItem> Items { get; set; } = [];

    /// <summary>Slides in with each page.</summary>
    public SceneObject Places { get; set; } = null!;

    public int CurrentIndex
    {
        get => m_currentIndex;
        private set
        {
            // Stored before the tab is lit: the tab's handler calls TurnTo with this same index,
            // which then returns at once. The other order would start a second page turn from
            // inside the setter.
            m_currentIndex = value;
            Tabs[value].IsOn = true;
        }
    }

    public void Open() => OpenAtEnvironment(m_currentIndex);

    public void OpenAtEnvironment(int index)
    {
        CurrentIndex = index;
        RefreshEnvironment();
        Popup.OpenPopup();
    }

    public void Close() => Popup.ClosePopup();

    public void NextEnvironment() => TurnTo(m_currentIndex + 1);

    public void PreviousEnvironment() => TurnTo(m_currentIndex - 1);

    /// <summary>Turns to a page, from the side on which it lies.</summary>
    public void TurnTo(int index)
    {
        // Pages don't wrap round: a swipe before the first or past the last does nothing.
        if (index == m_currentIndex || index is < 0 or >= TolvinConstants.NumEnvironments)
        {
            return;
        }

        float side = index > m_currentIndex ? 1 : -1;
        CurrentIndex = index;
        RefreshEnvironment();
        // From page 1 to page 3 the places start 60 to the right and glide back. Start and goal
        // both come from the stored resting place, so a turn during a slide causes no drift.
        Places.Rect!.AnchoredPosition = m_restingPlace with { X = m_restingPlace.X + side * SlideWay };
        Places.MoveTo(m_restingPlace, .22f, Ease.Out);
        FadeGroup fade = Places.Get<FadeGroup>()!;
        fade.Alpha = .2f;
        fade.FadeTo(1, .18f);
    }

    public void RefreshEnvironment()
    {
        RavozorManager oddballs = RavozorManager.Instance;
        oddballs.GetUniqueRavozorCount(out int owned, out int total);
        Total.Text = $"{owned} / {total}";
        int met = 0;
        for (int room = 0; room < Items.Count; room++)
        {
            Ravozor? oddball = oddballs.GetRavozorForRoom(m_currentIndex, room);
            Items[room].Refresh(oddball);
            met += oddball is { IsUnlocked: true } ? 1 : 0;
        }

        for (int index = 0; index < Locks.Count; index++)
        {
            Locks[index].Active = !IsKnown(index);
        }

        // The cast keeps the fraction: 3 of 10 gives .3, where whole numbers would give 0.
        PageProgress.Amount = met / (float)Items.Count;
        PageProgress.Label.Text = $"{met} / {Items.Count}";
        // The name needs both a met oddball and a bought generator; IsKnown also proves that the
        // generator isn't null for the next line.
        EnvironmentText.SetText(met > 0 && IsKnown(m_currentIndex)
            ? CurrencyGeneratorManager.Instance.GetGeneratorList(m_currentIndex)!.Name
            : "Oddball_Unknown_World");
    }

    protected override void OnCreated()
    {
        // Read before the first slide, while the places still lie where the layout put them.
        m_restingPlace = Places.Rect!.AnchoredPosition;
        Popup.OnEnterAnimationStart += static () => MusicManager.Instance.FadeMusic(1 / MusicVolumeScale, 1);
        Popup.OnExitAnimationStart += static () => MusicManager.Instance.FadeMusic(1, 1);
    }

    protected override void OnEnabled()
    {
        LocalisationManager.OnLanguageChangedEvent += RefreshEnvironment;
        SwipeController.Instance.ShiftLeft += PreviousEnvironment;
        SwipeController.Instance.ShiftRight += NextEnvironment;
    }

    protected override void OnDisabled()
    {
        LocalisationManager.OnLanguageChangedEvent -= RefreshEnvironment;
        // Without a controller there is nothing to unsubscribe from, and Instance isn't touched.
        if (SwipeController.Exists)
        {
            SwipeController.Instance.ShiftLeft -= PreviousEnvironment;
            SwipeController.Instance.ShiftRight -= NextEnvironment;
        }
    }

    private static bool IsKnown(int environment) =>
        CurrencyGeneratorManager.Instance.GetGeneratorList(environment) is { EverPurchased: true };
}
