/*
 * Ties each incident id to its art, sounds and behaviour, and hands the result out as Library.
 * RoomIncident looks a kind up there by id and calls its Content3D and Content2D delegates, which
 * lead to IncidentLayout. Nothing is composed until those delegates run, but the art is looked up
 * while Library is built.
 */
using BrakmorTolvin.Art;

namespace BrakmorTolvin.Game;

/// <summary>What is seen and heard of the game's own incidents.</summary>
public static class IncidentKinds
{
    /// <summary>What inhabitants do who stay while there is trouble: they jump on the spot.</summary>
    private static readonly Clip s_panic = new Clip("panic", .5f, isLoop: true).Y("Root",
        [(0, 0), (.25f, -9, Ease.Out), (.5f, 0, Ease.In)]);

    /// <summary>
    /// Static initialisers run in the order they are written, so s_panic has to stay above this
    /// property, or each kind would store a null clip.
    /// </summary>
    public static IncidentsResourceLibrary Library { get; } = new(new Dictionary<string, IncidentsResource>(
    [
        Create<FireIncident>("Incident_Fire", new("fireStart", "fireHit", "fireDeath", "FireIncident")),
        Create<JungleIncident>("Incident_Jungle", new("jungleStart", "jungleHit", "jungleDeath", "JungleIncident")),
        Create<SpiderIncident>("Incident_Spider", new("spiderStart", "spiderHit", "spiderDeath", "SpiderIncident")),
        Create<SlimeIncident>("Incident_Slime", new("zombieStart", "zombieHit", "zombieDeath", "ZombieIncident")),
        Create<GhostIncident>("Incident_Ghosts", new("ghostsStart", "ghostsHit", "ghostsDeath", "FireWorksIncident")),
        Create<FrostIncident>("Incident_Frost", new("elvesStart", "elvesHit", "elvesDeath", "XMasElvesSong"), freezes: true),
    ]))
    {
        // A maker's index here is the environment number given to GetEnvironmentOverlay, so the
        // order follows Worlds.All. The parent must lie below a Room, whose index picks the
        // traces.
        EnvironmentOverlay =
        [
            .. Worlds.All.Select<Scenery, Func<SceneObject, SceneObject>>(static world => parent =>
                FigureView.Create(parent, IncidentPieces.Traces(world, parent.GetAbove<Room>()!.RoomIndex))),
        ],
    };

    /// <param name="id">Also begins the keys of its texts.</param>
    private static KeyValuePair<string, IncidentsResource> Create<T>(string id, IncidentSounds sounds, bool freezes = false) where T
        : IncidentArt
    {
        // First throws if no art of type T is listed, which would make the whole class fail to
        // initialise.
        IncidentArt art = Art.Incidents.All.OfType<T>().First();
        return new(id, new IncidentsResource
        {
            Art = art,
            Content3D = parent => IncidentLayout.ComposeRoom(parent, art),
            Content2D = parent => IncidentLayout.ComposeCard(parent, art, sounds, id),
            CharacterEffect = freezes ? null : static parent => FigureView.Create(parent, IncidentPieces.Worry()),
            StopsRoomAnimation = freezes,
            StopsCharacterAnimation = freezes,
            PlaysIncidentAnimation = !freezes,
            IncidentAnimationClip = freezes ? null : s_panic,
            Sounds = sounds,
        });
    }
}
