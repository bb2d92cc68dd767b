namespace BrakmorTolvin.Game;

/// <summary>
/// Gives something on its object another look for each rarity of a room. Bind <see cref="RefreshRarity"/> to the room's event. The game
/// itself doesn't use it.
/// </summary>
public abstract class RaritySwap<T> : Component
{
    /// <summary>The looks from bronze to platinum.</summary>
    public IReadOnlyList<T> Looks { get; set; } = [];

    public void RefreshRarity(GeneratorLevel current)
    {
        int rarity = (int)current.Rarity;
        if (rarity >= 0 && rarity < Looks.Count)
        {
            Apply(Looks[rarity]);
        }
    }

    protected override void OnCreated()
    {
        if (Looks.Count > 0)
        {
            Apply(Looks[0]);
        }
    }

    protected abstract void Apply(T look);
}
