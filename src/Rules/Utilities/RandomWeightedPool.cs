namespace BrakmorTolvin.Rules;

/// <summary>Draws objects in proportion to their weights.</summary>
public sealed class RandomWeightedPool<T> where T : notnull
{
    private readonly RandomSource? m_chance;
    private readonly List<WeightedElement<T>> m_list;
    private readonly Dictionary<T, WeightedElement<T>> m_dictionary;

    /// <param name="seed">The same seed of 1 or more gives the same draws; with less the shared chance decides.</param>
    public RandomWeightedPool(int seed = 0, int size = 0)
        : this(seed > 0 ? new RandomSource((ulong)seed) : null, size)
    {
    }

    /// <param name="chance">The shared one when there is none.</param>
    public RandomWeightedPool(RandomSource? chance, int size = 0)
    {
        m_chance = chance;
        m_list = new List<WeightedElement<T>>(Math.Max(size, 0));
        m_dictionary = new Dictionary<T, WeightedElement<T>>(Math.Max(size, 0));
    }

    public int Count => m_list.Count;

    public float WeightSum
    {
        get
        {
            float sum = 0;
            foreach (WeightedElement<T> element in m_list)
            {
                sum += element.Weight;
            }

            return sum;
        }
    }

    public WeightedElement<T> this[int i] => m_list[i];

    public WeightedElement<T> this[T t] => m_dictionary[t];

    public WeightedElement<T>? this[string str] => m_list.Find(element => element.SaveKey == str);

    public bool Add(T obj, float weight, float weightIncrement = 0, int missedRolls = 1, string saveKey = "")
    {
        var element = new WeightedElement<T>(obj, weight, weightIncrement, missedRolls, saveKey);
        if (!m_dictionary.TryAdd(obj, element))
        {
            return false;
        }

        m_list.Add(element);
        return true;
    }

    public bool Contains(T obj) => m_dictionary.ContainsKey(obj);

    public bool ContainsSaveKey(string saveKey) => this[saveKey] is not null;

    public bool Remove(T obj) => m_dictionary.Remove(obj, out WeightedElement<T>? element) && m_list.Remove(element);

    public void Reset(T obj) => m_dictionary[obj].ResetChance();

    public void ResetAll() => m_list.ForEach(static element => element.ResetChance());

    public void Clear()
    {
        m_list.Clear();
        m_dictionary.Clear();
    }

    /// <summary>Records that an object was chosen: its chance starts anew, and that of all others grows.</summary>
    public void UpdateWeights(T obj)
    {
        WeightedElement<T> chosen = m_dictionary[obj];
        chosen.ResetChance();
        foreach (WeightedElement<T> element in m_list)
        {
            element.ClearBonusWeight();
            if (element != chosen)
            {
                element.IncreaseChance();
            }
        }
    }

    /// <summary>Null only when no weight is positive. An infinite weight wins without a draw.</summary>
    public WeightedElement<T>? GetRandom(bool autoUpdateWeights = true)
    {
        WeightedElement<T>? chosen = m_list.Find(static element => float.IsPositiveInfinity(element.Weight)) ?? Draw();
        if (chosen is not null && autoUpdateWeights)
        {
            UpdateWeights(chosen.Object);
        }

        return chosen;
    }

    private WeightedElement<T>? Draw()
    {
        float sum = 0;
        foreach (WeightedElement<T> element in m_list)
        {
            sum += element.Weight > 0 ? element.Weight : 0;
        }

        if (sum <= 0)
        {
            return null;
        }

        float draw = (float)(m_chance ?? RandomSource.Shared).NextDouble();
        float reached = 0;
        WeightedElement<T>? last = null;
        foreach (WeightedElement<T> element in m_list)
        {
            if (element.Weight > 0)
            {
                last = element;
                reached += element.Weight / sum;
                if (draw <= reached)
                {
                    break;
                }
            }
        }

        // The shares may add up to a little less than 1; then a draw beyond them belongs to the last element.
        return last;
    }
}
