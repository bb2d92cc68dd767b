/*
 * Builds and rebuilds the visible content of a room. Events of the room and OnEnabled lead to
 * Refresh, which compares the environment and the open state with those last built and, if either
 * differs, clears the object and puts up an open or a closed version. The open version hands its
 * rarity-dependent parts to RoomProps, which switches them, so a change of rarity alone rebuilds
 * nothing here.
 */
using BrakmorTolvin.Art;

namespace BrakmorTolvin.Game;

/// <summary>
/// What is seen of a room: the furnished box with its people, or a dark one behind tape until it is opened. It is put together when
/// the room first comes into sight, in the style of the environment that it stands in.
/// </summary>
public sealed class RoomModel : Component
{
    private static readonly Metal[] s_metals = [Metal.Bronze, Metal.Silver, Metal.Gold, Metal.Platinum];

    private Room m_room = null!;

    /// <summary>
    /// The environment last built; null means that nothing stands, which makes the next Refresh
    /// build.
    /// </summary>
    private Scenery? m_world;

    /// <summary>
    /// Set only while an open room stands, as m_padlock is only for a closed one, so Answer reaches
    /// one or the other.
    /// </summary>
    private SceneObject? m_life;

    private SceneObject? m_padlock;

    private bool m_isOpen;
    private bool m_isMoving = true;

    /// <summary>Nothing in the room moves.</summary>
    public bool IsStill { get; set; }

    /// <summary>The pictures of a room as the player has it now.</summary>
    internal static IEnumerable<Picture> PicturesOf(CurrencyGenerator room)
    {
        Scenery world = Worlds.All[room.GeneratorListIndex];
        RoomArt art = Rooms.All[(int)room.ItemTopic];
        // The cast relies on Rarity and Metal using the same numbers.
        var metal = (Metal)room.CurrentLevel.Rarity;
        return room.IsPurchased
            ? [art.Box(world, metal), .. art.Living(world, metal).AllPictures(), .. RoomFrame.Figure(metal).AllPictures()]
            : [art.Box(world, Metal.Bronze)];
    }

    /// <summary>
    /// Emptying the props first keeps RoomProps from switching objects that are destroyed here.
    /// </summary>
    public void Clear()
    {
        m_world = null;
        m_life = m_padlock = null;
        Get<RoomProps>()?.Props = [];
        Object.DestroyChildrenNow();
    }

    /// <summary>Everybody in the room jumps; a closed one rattles its lock.</summary>
    public void Answer()
    {
        m_padlock?.Refuse();
        foreach (CharacterAnimation person in m_life?.GetAllBelow<CharacterAnimation>() ?? [])
        {
            person.Play();
        }
    }

    /// <summary>
    /// The wish is kept even while there is no life in the room, and BuildOpen applies it to what
    /// it creates.
    /// </summary>
    public void SetMoving(bool isMoving)
    {
        m_isMoving = isMoving;
        foreach (FigureView view in m_life?.GetAllBelow<FigureView>(true) ?? [])
        {
            view.Enabled = isMoving && !IsStill;
        }
    }

    protected override void OnCreated()
    {
        m_room = Object.GetAbove<Room>()!;
        m_room.OnControllerSet += _ => Refresh();
        m_room.OnPurchaseStateChanged += (_, _) => Refresh();
        m_room.OnDataResetEvent += Refresh;
    }

    protected override void OnEnabled() => Refresh();

    private void Refresh()
    {
        // Events are ignored while the object is inactive; OnEnabled catches up with them.
        if (m_room.Controller is not { } room || !IsActiveAndEnabled)
        {
            return;
        }

        Scenery world = Worlds.All[room.GeneratorListIndex];
        if (m_world == world && m_isOpen == room.IsPurchased)
        {
            return;
        }

        // Past the check above, an equal environment means that only the open state changed, for
        // example by a purchase. This has to be read before Clear sets m_world to null.
        bool isNew = m_world == world;
        Clear();
        m_world = world;
        m_isOpen = room.IsPurchased;
        RoomArt art = Rooms.All[m_room.RoomIndex];
        if (m_isOpen)
        {
            BuildOpen(world, art, isNew);
        }
        else
        {
            FigureView.Create(Object, Joint.Group(
                RoomFrame.Shadow(), ClosedRoom.Figure(art, world), RoomFrame.Figure(Metal.Silver), ClosedRoom.Strips()));
            m_padlock = FigureView.Create(Object, ClosedRoom.Padlock());
            m_padlock.Position = ClosedRoom.PadlockPlace;
        }
    }

    private void BuildOpen(Scenery world, RoomArt art, bool isNew)
    {
        FigureView.Create(Object, Joint.Group(RoomFrame.Shadow(), world.Fringe(m_room.RoomIndex)));
        // One box shows at each of the four rarities: Bronze and Silver share the first, Gold and
        // Platinum have their own.
        Prop[] props =
        [
            Add(new Joint(art.Box(world, Metal.Bronze), Stance.Origin), Metal.Bronze, Metal.Silver),
            Add(new Joint(art.Box(world, Metal.Gold), Stance.Origin), Metal.Gold),
            Add(new Joint(art.Box(world, Metal.Platinum), Stance.Origin), Metal.Platinum),
        ];
        m_life = new SceneObject("Life", Object);
        AddLife(m_life, art.Moving(world), isNew);

        // An incident has a light of its own.
        FigureView.Create(m_life, world.RoomLight(m_room.RoomIndex)).Add<RoomIncidentDisabledObject>();
        SetMoving(m_isMoving);
        Object.GetOrAdd<RoomProps>().Props =
        [
            .. props,
            Add(art.Shine(Metal.Gold), Metal.Gold),
            Add(art.Shine(Metal.Platinum), Metal.Platinum),
            .. s_metals.Select(metal => Add(RoomFrame.Figure(metal), metal)),
        ];
    }

    /// <summary>Machines and lights are one figure as far as no worker stands between them.</summary>
    private static void AddLife(SceneObject life, IReadOnlyList<Joint> pieces, bool isNew)
    {
        // A machine, a light, a worker and another machine become a figure of two pieces, Worker1
        // and a figure of one piece, so the order of the pieces is kept.
        List<Joint> together = [];
        int workers = 0;
        foreach (Joint piece in pieces)
        {
            if (piece.Worker is not { } worker)
            {
                together.Add(piece);
                continue;
            }

            Flush();
            var place = new SceneObject($"Worker{++workers}", life) { Placement = worker.Place.Placement };
            place.Add<RoomCharacters>(character => (character.LocatorID, character.Celebrates) = (workers, isNew));
        }

        Flush();

        // Does nothing while the list is empty, so neighbouring workers get no empty figure
        // between them.
        void Flush()
        {
            if (together.Count > 0)
            {
                FigureView.Create(life, Joint.Group([.. together]));
                together.Clear();
            }
        }
    }

    /// <summary>
    /// A metal that is not named switches the part off: Gold alone gives false, false, true, false.
    /// </summary>
    private Prop Add(Joint figure, params ReadOnlySpan<Metal> metals) => new(
        FigureView.Create(Object, figure),
        metals.Contains(Metal.Bronze),
        metals.Contains(Metal.Silver),
        metals.Contains(Metal.Gold),
        metals.Contains(Metal.Platinum));
}
