/*
 * Tests the workers in a room, both how they look and what they say. The game runs with its
 * screens, and Buy(0) brings the workers that FindWorkers then looks up in room 0. The sound bank
 * is replaced by one that only notes the names asked for, so m_said holds the spoken lines in
 * order.
 */
namespace BrakmorTolvin.Game.Tests;

/// <summary>The people on the page.</summary>
public sealed class CharacterTests : IDisposable
{
    private readonly PlayedGame m_game = new(hasScreens: true);
    private readonly List<string> m_said = [];

    public CharacterTests()
    {
        SoundManager.Instance.Open(new SoundBank(
            name =>
            {
                m_said.Add(name);
                return [];
            },
            static _ => null));
        // Forgets whatever was asked for while the sounds were being opened.
        m_said.Clear();
    }

    public void Dispose() => m_game.Dispose();

    [Fact]
    public void Workers_celebrate_their_new_room_and_change_with_the_world()
    {
        m_game.Buy(0);
        List<RoomCharacters> workers = FindWorkers();
        Assert.Equal(2, workers.Count);
        CharacterBuilder rig = workers[0].CharacterRig!;
        ClipPlayer player = rig.Get<ClipPlayer>()!;
        Assert.True(player.IsPlayingClip("celebration"));
        m_game.Play(2);
        Assert.True(player.IsPlayingClip("idle"));

        Assert.Equal(["Normal"], Looks());
        EvolutionManager.Instance.GenerateEvolutions();
        // Single also checks that one look has replaced the other, rather than being shown on top
        // of it.
        Assert.DoesNotContain("Normal", Assert.Single(Looks()));

        IEnumerable<string> Looks() => rig.Root.Children.Where(static look => look.Active).Select(static look => look.Name);
    }

    [Fact]
    public void Lines_come_in_random_order_first_and_then_the_set_ones()
    {
        m_game.Buy(0);
        CharacterAudio audio = FindWorkers()[0].CharacterRig!.Get<CharacterAudio>()!;
        audio.MaxNumRandomClips = 2;
        audio.Character = audio.Character! with
        {
            RandomVoiceClips = [new("a", 0), new("b", 0), new("c", 0)],
            SetVoiceClips = [new("1", 0), new("2", 0)],
        };
        m_said.Clear();
        // A round is two random lines and then both set ones, so eight taps make two rounds.
        for (int tap = 0; tap < 8; tap++)
        {
            audio.OnClick();
        }

        Assert.Equal(["1", "2", "1", "2"], m_said.Where(static line => char.IsDigit(line[0])));
        Assert.NotEqual("a", m_said[0]);
        // Within a round, a random line doesn't come twice in a row.
        Assert.NotEqual(m_said[0], m_said[1]);
        Assert.Equal("1", m_said[2]);

        audio.Enabled = false;
        audio.OnClick();
        // A click on the disabled component adds no ninth line.
        Assert.Equal(8, m_said.Count);
    }

    private static List<RoomCharacters> FindWorkers() => Sector.Instance.Builder.Rooms[0].Object.GetAllBelow<RoomCharacters>(true);
}
