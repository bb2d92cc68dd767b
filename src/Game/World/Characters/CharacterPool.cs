using static BrakmorTolvin.Rules.TolvinConstants;

namespace BrakmorTolvin.Game;

/// <summary>Everybody who lives in the complex.</summary>
public sealed class CharacterPool : SingletonInstance<CharacterPool>
{
    private readonly Dictionary<string, CharacterVisual> m_sortedDefinitions = [];
    private readonly List<CharacterVisual>[] m_environmentDefinitions =
        [.. Enumerable.Range(0, NumEnvironments).Select(static _ => new List<CharacterVisual>())];

    public IReadOnlyList<RoomCharacterDefinition> Definitions { get; set; } = [];

    /// <summary>
    /// "env01_room01_locator01" for the first place of the first room; environments and rooms count from 0, places from 1.
    /// </summary>
    public static string NameOf(int environment, int room, int locator) => $"env{environment + 1:D2}_room{room + 1:D2}_locator{locator:D2}";

    /// <summary>Everybody is as he was born.</summary>
    public void Initialise()
    {
        m_sortedDefinitions.Clear();
        Array.ForEach(m_environmentDefinitions, static list => list.Clear());
        foreach (RoomCharacterDefinition definition in Definitions.OrderBy(static definition => definition.Name, StringComparer.Ordinal))
        {
            var visual = new CharacterVisual(definition);
            m_sortedDefinitions.Add(definition.Name, visual);
            m_environmentDefinitions[definition.Environment].Add(visual);
        }
    }

    public CharacterVisual? GetResource(int environment, int room, int locator) =>
        m_sortedDefinitions.GetValueOrDefault(NameOf(environment, room, locator));

    /// <summary>Everybody of an environment by name, or null for another place.</summary>
    public IReadOnlyList<CharacterVisual>? GetResource(int environment) =>
        environment is >= 0 and < NumEnvironments ? m_environmentDefinitions[environment] : null;

    protected override void OnCreated()
    {
        base.OnCreated();
        Initialise();
    }
}
