/*
 * Merges the keyed pictures of several sets into one list of copies, numbered without gaps, and a
 * key table that leads to the same copies. Construction, adding, a successful removal and a
 * member's OnImageSetChanged event lead to a rebuild, in which Merge picks the winners and Copy
 * fills the list. Because the group numbers its own copies, the members' Index values stay as they
 * are.
 */
namespace BrakmorTolvin.UI;

/// <summary>
/// Several image sets as one. Where keys meet, sets added later win, and those added while the game runs win over the fixed ones.
/// </summary>
public sealed class InlineImageSetGroup : AInlineImageSet
{
    private readonly ASubsetInlineImageSet[] m_inlineImageSets;
    private readonly List<ASubsetInlineImageSet> m_realtimeInlineImageSets = [];
    private readonly List<InlineImageInfo> m_cachedInlineImageList = [];
    private readonly Dictionary<string, InlineImageInfo> m_cachedInlineImageDict = [];

    public InlineImageSetGroup(params ASubsetInlineImageSet[] sets)
    {
        m_inlineImageSets = sets;
        foreach (ASubsetInlineImageSet set in sets)
        {
            set.OnImageSetChanged += OnMemberChanged;
        }

        RebuildDictionary();
    }

    public override int Count => m_cachedInlineImageList.Count;

    public override InlineImageInfo this[int index] => m_cachedInlineImageList[index];

    public override InlineImageInfo? GetByKey(string key) => m_cachedInlineImageDict.GetValueOrDefault(key);

    public void AddRealtimeInlineImageSet(ASubsetInlineImageSet imageSet)
    {
        m_realtimeInlineImageSets.Add(imageSet);
        imageSet.OnImageSetChanged += OnMemberChanged;
        RebuildDictionary(true);
    }

    public void RemoveRealtimeInlineImageSet(ASubsetInlineImageSet imageSet)
    {
        if (m_realtimeInlineImageSets.Remove(imageSet))
        {
            imageSet.OnImageSetChanged -= OnMemberChanged;
            RebuildDictionary(true);
        }
    }

    public override void RebuildDictionary()
    {
        m_cachedInlineImageDict.Clear();
        // The first set to claim a key keeps it, so the sets that are to win are merged first.
        Merge(m_realtimeInlineImageSets);
        Merge(m_inlineImageSets);
        int count = m_cachedInlineImageDict.Count;
        // Copies past the new count are left from a larger merge: after 5 pictures and now 3,
        // entries 3 and 4 go, so that Count and the table agree.
        m_cachedInlineImageList.RemoveRange(count, m_cachedInlineImageList.Count - count);
    }

    private void Merge(IReadOnlyList<ASubsetInlineImageSet> sets)
    {
        for (int set = sets.Count - 1; set >= 0; set--)
        {
            for (int index = 0; index < sets[set].Count; index++)
            {
                InlineImageInfo source = sets[set][index];
                if (!string.IsNullOrEmpty(source.Key) && !m_cachedInlineImageDict.ContainsKey(source.Key))
                {
                    // The table's count before the addition is the next free number, so list
                    // positions and Index values run in step.
                    m_cachedInlineImageDict.Add(source.Key, Copy(source, m_cachedInlineImageDict.Count));
                }
            }
        }
    }

    private InlineImageInfo Copy(InlineImageInfo source, int index)
    {
        if (index == m_cachedInlineImageList.Count)
        {
            m_cachedInlineImageList.Add(new InlineImageInfo());
        }

        // Objects are reused between rebuilds, so a reference kept from before may show another
        // picture afterwards.
        InlineImageInfo copy = m_cachedInlineImageList[index];
        copy.CopyFrom(source);
        copy.Index = index;
        return copy;
    }

    private void OnMemberChanged() => RebuildDictionary(true);
}
