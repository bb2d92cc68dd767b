using System.Numerics;

namespace BrakmorTolvin.Game;

/// <summary>
/// The page that shows one environment with its ten rooms. There is one, and whichever environment the player goes to is bound into
/// it; nothing is bound before the profile is there.
/// </summary>
public sealed class Sector : SingletonInstance<Sector>
{
    public static readonly string UPGRADESILVERID = AchievementIds.OfRooms(Rarity.Silver);
    public static readonly string UPGRADEGOLDID = AchievementIds.OfRooms(Rarity.Gold);
    public static readonly string UPGRADEGREENID = AchievementIds.OfRooms(Rarity.Platinum);

    /// <summary>How far each environment is scrolled.</summary>
    private readonly Vector2[] m_places = new Vector2[TolvinConstants.NumEnvironments];

    private bool m_sectorInitialised;
    private bool m_profileLoaded;

    /// <summary>Another environment is shown; its rooms are bound already.</summary>
    public event Action<int>? OnSectorIndexChangedEvent;

    public SectorBuilder Builder { get; set; } = null!;

    public SectorUI SectorUI { get; set; } = null!;

    /// <summary>Where presents appear, an anchor for each environment; only that of the shown one is on.</summary>
    public IReadOnlyList<SceneObject> PresentLocators { get; set; } = [];

    /// <summary>Where the special visitor appears.</summary>
    public SceneObject? SpecialPresentLocator { get; set; }

    /// <summary>The environment that the special visitor comes to; none by default.</summary>
    public int SpecialPresentSector { get; set; } = -1;

    /// <summary>Where the video drone appears, in the first environment only.</summary>
    public SceneObject? IviLocator { get; set; }

    /// <summary>Holds the effects of presents; they go with the environment.</summary>
    public SceneObject? PresentParticlesContainer { get; set; }

    public SproingyScrollRect ScrollRect { get; set; } = null!;

    public RarityTrophyController? trophyController { get; set; }

    /// <summary>The shown environment, from 0 to 5.</summary>
    public int SectorIndex { get; private set; }

    public CurrencyGeneratorList? CurrencyGeneratorList => CurrencyGeneratorManager.Instance.GetGeneratorList(SectorIndex);

    /// <summary>Shows an environment. Any other place, such as the space base, leaves the page as it is.</summary>
    public void Initialise(int sectorIndex)
    {
        if (sectorIndex is < 0 or >= TolvinConstants.NumEnvironments)
        {
            return;
        }

        CanvasRect content = ScrollRect.Content!;
        m_places[SectorIndex] = content.AnchoredPosition;
        SectorIndex = sectorIndex;
        ScrollRect.StopMovement();
        content.AnchoredPosition = m_places[SectorIndex];
        m_sectorInitialised = true;
        FireOnSectorChanged();
    }

    /// <summary>Brings a room into the middle of what is in sight.</summary>
    public void ScrollTo(int room)
    {
        CanvasRect content = ScrollRect.Content!;
        CanvasRect view = ScrollRect.ViewRect;
        float middle = Builder.Rooms[room].Object.Rect!.BoxIn(content.Object).Centre.Y - content.Box.Top;
        float window = Builder.Rooms[room].Get<RoomCullIfOffscreen>()!.Canvas.BoxIn(view.Object).Centre.Y - view.Box.Top;
        ScrollRect.GlideTo(1 - (middle - window) / (content.Height - view.Height));
    }

    public void OnProfileLoaded()
    {
        m_profileLoaded = true;
        FireOnSectorChanged();
    }

    public void FireOnSectorChanged()
    {
        if (!m_profileLoaded || !m_sectorInitialised)
        {
            return;
        }

        SectorUI.OnSectorIndexChanged();
        foreach (Room room in Builder.Rooms)
        {
            room.OnSectorIndexChanged();
        }

        for (int index = 0; index < PresentLocators.Count; index++)
        {
            PresentLocators[index].Active = index == SectorIndex;
        }

        SpecialPresentLocator?.Active = SectorIndex == SpecialPresentSector;
        RefreshTrophies();
        IviLocator?.Active = SectorIndex == 0;
        foreach (SceneObject effect in PresentParticlesContainer?.Children ?? [])
        {
            effect.Destroy();
        }

        OnSectorIndexChangedEvent?.Invoke(SectorIndex);
    }

    internal void RefreshTrophies()
    {
        trophyController?.SetupTrophies(SectorIndex, Count(Rarity.Silver, UPGRADESILVERID), Count(Rarity.Gold, UPGRADEGOLDID),
            Count(Rarity.Platinum, UPGRADEGREENID));

        int Count(Rarity rarity, string achievement)
        {
            int rooms = CurrencyGeneratorManager.Instance.CountCurrencyGeneratorOfRarity(rarity, SectorIndex, true);
            if (rooms >= TolvinConstants.NumRooms)
            {
                TolvinGameController.Instance.ReportAchievement(achievement, 100);
            }

            return rooms;
        }
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        TolvinGameController.Instance.ProfileLoaded += OnProfileLoaded;
        TolvinGameController.Instance.GameDataReset += () =>
        {
            Array.Clear(m_places);
            ScrollRect.VerticalNormalizedPosition = 1;
        };
    }
}
