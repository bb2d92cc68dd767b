using BrakmorTolvin.Art;

namespace BrakmorTolvin.Game;

/// <summary>Gives the oddballs of the game data their looks and voices.</summary>
public static class RavozorResourceLibrary
{
    private static readonly Dictionary<string, Character> s_definitions = [];

    /// <summary>Somebody who can stand in a room or on a card.</summary>
    public static Character GetDefinition(RavozorData data)
    {
        if (!s_definitions.TryGetValue(data.ResourcesName, out Character? character))
        {
            var look = new CharacterDefinition(data.ResourcesName, EvoState.Normal, () => Art.Oddballs.Get(data.ResourcesName).Figure);
            character = s_definitions[data.ResourcesName] = Inhabitants.Create([look], data.Environment, (int)data.Room * 5 + 3);
        }

        return character;
    }

    /// <summary>The same character, who lands just now and says hello.</summary>
    public static Character GetGreeting(RavozorData data, double delay)
    {
        Joint greeting = Art.Oddballs.Get(data.ResourcesName).Greeting.StartingAt(Time.Now + delay);
        return GetDefinition(data) with { Definitions = [new CharacterDefinition(data.ResourcesName, EvoState.Normal, () => greeting)] };
    }

    /// <summary>The dark outline of somebody whom the player hasn't met.</summary>
    public static Picture GetSprite(RavozorData data, bool isMet) =>
        isMet ? Art.Oddballs.Get(data.ResourcesName).Portrait : Art.Oddballs.Get(data.ResourcesName).Shadow;
}
