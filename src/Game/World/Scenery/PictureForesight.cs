/*
 * Preloads pictures into the atlas in the background, starting over at each change of sector. A
 * change cancels the running task and starts another, which rests, waits until the atlas has
 * nothing waiting, frees distant environments and then works through its groups in order of need.
 * Each group goes through the second Paint in small batches.
 */
using BrakmorTolvin.Art;
using static BrakmorTolvin.Rules.TolvinConstants;

namespace BrakmorTolvin.Game;

/// <summary>
/// Has painted, a few at a time, what the player will see next: the rooms further down, then the environments to both sides.
/// Environments further away give their place in the memory back.
/// </summary>
public sealed class PictureForesight : Component
{
    private const int PicturesAtOnce = 4;

    /// <summary>Rooms of an environment that are seen on arrival.</summary>
    private const int FirstRooms = 3;

    private const double SecondsOfRest = .6;

    private CancellationTokenSource? m_work;

    /// <summary>
    /// Null until the first sector change. A cancelled or failed task counts as completed, so
    /// IsBusy is false for it as well.
    /// </summary>
    private Task? m_painting;

    public Sector Sector { get; set; } = null!;

    /// <summary>There is still something to be painted ahead.</summary>
    public bool IsBusy => m_painting is { IsCompleted: false };

    protected override void OnCreated() => Sector.OnSectorIndexChangedEvent += index =>
    {
        m_work?.Cancel();
        // Each run gets its own source, because a cancelled one can't be used again.
        m_work = new CancellationTokenSource();
        m_painting = Paint(index, m_work.Token);
        m_painting.Forget();
    };

    protected override void OnDestroyed() => m_work?.Cancel();

    private async Task Paint(int index, CancellationToken cancellation)
    {
        // What is on show comes first.
        await Wait.RealSeconds(SecondsOfRest, cancellation);
        await Wait.Until(static () => Atlas.Waiting == 0, cancellation);
        if (Atlas.PageCount == 0)
        {
            // Nobody is looking, as in tests.
            return;
        }

        for (int other = 0; other < NumEnvironments; other++)
        {
            // Keeps the current environment and its direct neighbours: at index 3, those at 2, 3
            // and 4 stay and the rest are freed.
            if (Math.Abs(other - index) > 1)
            {
                Atlas.Free(Worlds.All[other].Name);
            }
        }

        // An environment not yet purchased can be opened next, so the pictures of its opening go
        // before its rooms.
        if (CurrencyGeneratorManager.Instance.GetGeneratorList(index) is { IsPurchased: false })
        {
            await Paint(WorldOpening.PicturesOf(index), cancellation);
        }

        await Paint(RoomsOf(index, NumRooms), cancellation);
        // The following environment goes before the previous one. At index 0 the previous would be
        // -1, which the range check skips.
        foreach (int neighbour in (int[])[index + 1, index - 1])
        {
            if (neighbour is >= 0 and < NumEnvironments)
            {
                await Paint(SceneryOf(neighbour), cancellation);
                await Paint(RoomsOf(neighbour, FirstRooms), cancellation);
            }
        }

        if (TutorialManager.Instance.IsKnown(TutorialType.UnlockSpace))
        {
            await Paint(SpaceBaseLayout.PicturesToForesee(), cancellation);
        }
    }

    private static async Task Paint(IEnumerable<Picture> pictures, CancellationToken cancellation)
    {
        // Pictures sharing a name are requested once. Each batch is awaited before the next, so
        // ten names go as 4, 4 and 2, and other requests don't face the whole list at once.
        foreach (Picture[] some in pictures.DistinctBy(static picture => picture.Name).Chunk(PicturesAtOnce))
        {
            await Atlas.Preload(some, null, cancellation);
        }
    }

    /// <summary>
    /// Evaluated lazily: a room's generator is looked up only when the batches reach that room.
    /// </summary>
    private static IEnumerable<Picture> RoomsOf(int environment, int count) =>
        Enumerable.Range(0, count).SelectMany(room =>
            RoomModel.PicturesOf(CurrencyGeneratorManager.Instance.GetGenerator(environment, room)));

    private static IEnumerable<Picture> SceneryOf(int environment)
    {
        Scenery world = Worlds.All[environment];
        bool isDug = CurrencyGeneratorManager.Instance.GetGeneratorList(environment)!.IsPurchased;
        // The same count with which the pool builds its scenery, so that the pictures prepared
        // here are the ones it will ask for.
        int neighbours = EnvironmentVisualsPool.CountNeighbours();
        // Rows start at -1, the ground above the first room; with FirstRooms at 3 they run from -1
        // to 3. Growth, walker and fringe are taken for the first two rooms only.
        return Joint.Group(
        [
            world.Header(neighbours),
            .. Enumerable.Range(-1, FirstRooms + 2).Select(row => isDug ? world.Finds(row, neighbours) : world.Wilderness(row, neighbours)),
            .. Enumerable.Range(0, 2).Select(room => Joint.Group(world.Growth(room), world.Walker(room), world.Fringe(room))),
            world.Air(neighbours),
        ]).AllPictures().Concat([world.DepthStrip, world.LayersTile]);
    }
}
