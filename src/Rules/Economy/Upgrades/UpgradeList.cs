using System.Collections;

namespace BrakmorTolvin.Rules;

/// <summary>The upgrades of one game-data table, in its order. A screen shows the first that aren't bought.</summary>
public sealed class UpgradeList : IReadOnlyList<QVListItem>
{
    /// <summary>How many a screen offers at once.</summary>
    public const int CellAmountToShow = 15;

    private QVListItem[] m_items = [];

    /// <summary>Something was bought, restored or reset.</summary>
    public event Action? Changed;

    public int Count => m_items.Length;

    public int NumPurchased => m_items.Count(static item => item.IsPurchased);

    public bool IsAllBought => Count > 0 && NumPurchased == Count;

    /// <summary>What a screen offers.</summary>
    public IEnumerable<QVListItem> Offered => m_items.Where(static item => !item.IsPurchased).Take(CellAmountToShow);

    public QVListItem this[int index] => m_items[index];

    public QVListItem? Find(string objectId) => Array.Find(m_items, item => item.ObjectId == objectId);

    /// <exception cref="FormatException">A row is bad, and the list stays as it was.</exception>
    public void Setup(GameTable table)
    {
        QVListItem[] items = [.. table.Select(static (row, index) => new QVListItem(row, index))];
        if (items.DistinctBy(static item => item.ObjectId).Count() < items.Length)
        {
            throw new FormatException("Two upgrades share an ObjectId.");
        }

        m_items = items;
        Changed?.Invoke();
    }

    public void MarkPurchased(QVListItem item)
    {
        item.IsPurchased = true;
        Changed?.Invoke();
    }

    public void Reset()
    {
        foreach (QVListItem item in m_items)
        {
            item.IsPurchased = false;
        }

        Changed?.Invoke();
    }

    public ValueMap ToDictionary() =>
        m_items.ToDictionary(static item => item.ObjectId, static object? (item) => new ValueMap { ["IsPurchased"] = item.IsPurchased });

    /// <summary>Restores what was bought; upgrades that no longer exist are ignored.</summary>
    /// <param name="apply">Brings the effect of each bought one back.</param>
    public void FromDictionary(ValueMap data, Action<QVListItem> apply)
    {
        foreach (QVListItem item in m_items)
        {
            item.IsPurchased = data.GetMap(item.ObjectId)?.GetBool("IsPurchased") == true;
            if (item.IsPurchased)
            {
                apply(item);
            }
        }

        Changed?.Invoke();
    }

    public IEnumerator<QVListItem> GetEnumerator() => ((IEnumerable<QVListItem>)m_items).GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
