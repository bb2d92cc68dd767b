namespace BrakmorTolvin.Game;

/// <summary>
/// Lends oddballs to the rooms on the page. Each is drawn when its room is first seen, and waits here, switched off, while another
/// environment is shown.
/// </summary>
public sealed class RavozorPool : VisualsPool<RavozorPool>
{
    private readonly Dictionary<Ravozor, RavozorVisual> m_visuals = [];

    /// <summary>The oddball that lives in a room, if the player has met it.</summary>
    public RavozorVisual? GetResource(int environment, int room)
    {
        if (RavozorManager.Instance.GetRavozorForRoom(environment, room) is not { IsUnlocked: true } oddball)
        {
            return null;
        }

        if (!m_visuals.TryGetValue(oddball, out RavozorVisual? visual))
        {
            visual = m_visuals[oddball] = new(oddball, Build(oddball.Data!));
        }

        return visual;
    }

    public void ReturnResource(RavozorVisual? visual) => visual?.Rig.Object.Reparent(Container);

    private CharacterBuilder Build(RavozorData data)
    {
        CharacterBuilder rig = CharacterRigLayout.Compose(Container!);
        Character character = RavozorResourceLibrary.GetDefinition(data);
        rig.Build(character, EvoState.Normal);
        rig.Get<CharacterAudio>()!.Character = character;
        CharacterAnimation animation = rig.Get<CharacterAnimation>()!;
        animation.IgnoresIncidents = true;
        animation.Initialise();
        return rig;
    }
}

/// <summary>An oddball as it stands in its room.</summary>
public sealed record RavozorVisual(Ravozor Ravozor, CharacterBuilder Rig);
