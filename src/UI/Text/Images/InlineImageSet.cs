/*
 * Serves a fixed array of pictures by position and by key. The key table is built on the first
 * lookup and afresh by RebuildDictionary, which also writes each picture's position into its
 * Index.
 */
namespace BrakmorTolvin.UI;

/// <summary>An image set with a fixed list of pictures. Of those with one key the first counts.</summary>
public sealed class InlineImageSet(params AInlineImageSet.InlineImageInfo[] images) : ASubsetInlineImageSet
{
    private Dictionary<string, InlineImageInfo>? m_inlineImageDict;

    public override int Count => images.Length;

    public IReadOnlyDictionary<string, InlineImageInfo> InlineImageDict
    {
        get
        {
            if (m_inlineImageDict is null)
            {
                RebuildDictionary();
            }

            return m_inlineImageDict!;
        }
    }

    public override InlineImageInfo this[int index] => images[index];

    public override InlineImageInfo? GetByKey(string key) => InlineImageDict.GetValueOrDefault(key);

    public override void RebuildDictionary()
    {
        m_inlineImageDict = [];
        for (int index = 0; index < images.Length; index++)
        {
            images[index].Index = index;
            if (!string.IsNullOrEmpty(images[index].Key))
            {
                // The first picture keeps a repeated key: with keys a, b, a the table leads to 0
                // and 1, and picture 2 is reached by position alone.
                m_inlineImageDict.TryAdd(images[index].Key!, images[index]);
            }
        }
    }
}
