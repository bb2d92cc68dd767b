/*
 * Draws one pressable cell per world plus one for the space base, and keeps the ring and the locks
 * in step with the game. OnCreated builds the cells, OnStarted subscribes to the events and sets
 * the first state, and Go answers a press. Places count along the row, with the space base at
 * SpacePlace, while the scroller has its own index for it; Go and Show translate between the two.
 */
using BrakmorTolvin.Art;

namespace BrakmorTolvin.Game;

/// <summary>
/// All places in a row, the space base last, with a ring around the present one and a lock on each that is still out of reach. A press on
/// the present one leads up to its first room.
/// </summary>
public sealed class WorldRow : Component
{
    private const float Size = 34;
    private const float FirstPlace = Theme.Dock.WorldPitch / 2;
    private const int SpacePlace = TolvinConstants.NumEnvironments;

    private readonly List<(SceneObject Item, SceneObject Lock)> m_places = [];

    private SceneObject m_ring = null!;

    public CasinoUISelector Selector { get; set; } = null!;

    public HomeButton Home { get; set; } = null!;

    /// <summary>
    /// m_places holds the zero-size middle of a cell, so its parent is the whole cell. It can be
    /// read only after OnCreated has filled the list.
    /// </summary>
    public SceneObject SpaceBase => m_places[SpacePlace].Item.Parent!;

    private float Middle => Object.Rect!.Height / 2;

    protected override void OnCreated()
    {
        m_ring = Object.Picture(FirstPlace, Middle, DockPieces.WorldRing).Object;
        for (int index = 0; index <= SpacePlace; index++)
        {
            AddPlace(index);
        }
    }

    protected override void OnStarted()
    {
        Selector.ScrollingContent.PlaceShown += Show;
        TolvinGameController controller = TolvinGameController.Instance;
        controller.SectorPurchased += _ => RefreshLocks();
        controller.ProfileLoaded += RefreshLocks;
        TutorialManager.Instance.OnTutorialStarted += _ => RefreshLocks();
        TutorialManager.Instance.OnTutorialEnded += _ => RefreshLocks();
        controller.GameDataReset += RefreshLocks;
        // The events tell only of later changes, so the present place and the locks are set here
        // by hand.
        Show(Selector.ScrollingContent.CurrentIndex);
        RefreshLocks();
    }

    private void AddPlace(int index)
    {
        float x = FirstPlace + index * Theme.Dock.WorldPitch;
        SceneObject item = Object.AddRect("World", x - Theme.Dock.WorldPitch / 2, 0, Theme.Dock.WorldPitch, Object.Rect!.Height);
        item.Add<Button>(button => button.Clicked += () => Go(index));
        SceneObject middle = item.AddRect("Middle", static rect => rect.Centre(0, 0));
        // The icon is picked by its distance from Burrow, so the enum must list the places' icons
        // from there on in the row's order.
        middle.Icon(0, 0, Size, Icon.Burrow + index);
        SceneObject locked = middle.AddRect("Lock", 0, 0, 0, 0);
        locked.Picture(0, 0, DockPieces.WorldShade);
        locked.Icon(0, 0, 19, Icon.Lock);
        m_places.Add((middle, locked));
    }

    private void Go(int place)
    {
        int index = ItemScrollAnimation.WrapIndex(place);
        if (index == Selector.ScrollingContent.CurrentIndex)
        {
            // A press on the space base while it is the present place does nothing.
            if (place != SpacePlace)
            {
                Home.OnHomePressed();
            }
        }
        else if (!TutorialManager.Instance.IsUnlocked(Unlockable.Enviroments)
            || (place == SpacePlace && !TutorialManager.Instance.IsKnown(TutorialType.UnlockSpace)))
        {
            SceneObject item = m_places[place].Item;
            item.Refuse();
            Note.Instance.Show(item, "Hud_Locked");
        }
        else
        {
            Selector.GoTo(index).Forget();
        }
    }

    private void RefreshLocks()
    {
        // The space base stays outside the loop: its lock follows a tutorial, the others' the
        // purchase of their generator list.
        for (int index = 0; index < SpacePlace; index++)
        {
            m_places[index].Lock.Active = !CurrencyGeneratorManager.Instance.GetGeneratorList(index)!.IsPurchased;
        }

        m_places[SpacePlace].Lock.Active = !TutorialManager.Instance.IsKnown(TutorialType.UnlockSpace);
    }

    private void Show(int place)
    {
        place = place == ItemScrollAnimation.SpaceBaseIndex ? SpacePlace : place;
        // Place 0 has its centre half a pitch in, place 2 two and a half pitches.
        m_ring.MoveTo(new(FirstPlace + place * Theme.Dock.WorldPitch, Middle), .2f, Ease.Out);
    }
}
