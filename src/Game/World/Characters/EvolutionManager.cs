using static BrakmorTolvin.Rules.TolvinConstants;

namespace BrakmorTolvin.Game;

/// <summary>
/// Decides after every end of the world what has become of everybody. The player's own seed keeps the pattern: with each end more
/// people of the same order are changed further.
/// </summary>
public sealed class EvolutionManager : SingletonInstance<EvolutionManager>
{
    public event Action? OnSeedRegenerated;

    /// <summary>By the number of ends, lowest first.</summary>
    public IReadOnlyList<EvolutionProportion> Proportions
    {
        get;
        set => field = [.. value.OrderBy(static row => row.NumResets)];
    } = [];

    /// <summary>The state of one place of a shuffled list. What the rounded shares don't reach wears a mask.</summary>
    public static EvoState GetEvoState(EvolutionProportion? proportion, int locatorID, int numLocators)
    {
        int end = 0;
        for (int state = proportion?.Proportions.Count ?? 0; state > 0; state--)
        {
            end += (int)MathF.Round(proportion!.Proportions[state - 1] * numLocators);
            if (locatorID < end)
            {
                return (EvoState)state;
            }
        }

        return EvoState.GasMask;
    }

    /// <summary>The last row that the player has reached, or the very last when he has reached none.</summary>
    public EvolutionProportion? GetEvolutionProportion() =>
        Proportions.LastOrDefault(static row => row.NumResets <= TolvinGameController.Instance.LifeTimeResets)
            ?? Proportions.LastOrDefault();

    public void GenerateEvolutions()
    {
        EvolutionProportion? row = GetEvolutionProportion();
        for (int environment = 0; environment < NumEnvironments; environment++)
        {
            var chance = new RandomSource(unchecked((ulong)TolvinGameController.Instance.EvolutionManagerSeed));
            List<CharacterVisual> people = [.. CharacterPool.Instance.GetResource(environment)!];
            people.Shuffle(chance);
            for (int index = 0; index < people.Count; index++)
            {
                people[index].EvolutionState = GetEvoState(row, index, people.Count);
            }
        }

        OnSeedRegenerated?.Invoke();
    }

    /// <summary>Before the first end of the world nobody has changed.</summary>
    public void OnLifeTimeResetsChanged()
    {
        if (TolvinGameController.Instance.LifeTimeResets > 0)
        {
            GenerateEvolutions();
            return;
        }

        CharacterPool.Instance.Initialise();
        OnSeedRegenerated?.Invoke();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        TolvinGameController.Instance.LifeTimeResetsChanged += OnLifeTimeResetsChanged;
    }
}
