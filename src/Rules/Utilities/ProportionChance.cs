namespace BrakmorTolvin.Rules;

/// <summary>Picks one of a few keys in proportion to the chance of each, with the game's shared chance.</summary>
public sealed class ProportionChance<T>
{
    public List<T> Keys { get; set; } = [];

    public List<float> Chances { get; set; } = [];

    public float Total { get; set; }

    public void Add(T key, float proportion)
    {
        Keys.Add(key);
        Chances.Add(proportion);
        Total += proportion;
    }

    public T GetRandom(T defaultValue)
    {
        float draw = RandomSource.Shared.Next(0f, Total);
        float reached = 0;
        for (int index = 0; index < Chances.Count; index++)
        {
            reached += Chances[index];
            if (draw <= reached)
            {
                return Keys[index];
            }
        }

        return defaultValue;
    }

    public void Clear()
    {
        Keys.Clear();
        Chances.Clear();
        Total = 0;
    }
}
