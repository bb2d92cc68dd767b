using BrakmorTolvin.Core;
using BrakmorTolvin.Engine;

namespace BrakmorTolvin.UI;

/// <summary>Looks that rich text calls by name.</summary>
public sealed class CustomStylesList : DataAsset
{
    private readonly Dictionary<string, CustomStyle> m_customStylesDictionaryCache = [];

    /// <summary>The list among the game's settings, or null when they have none.</summary>
    public static CustomStylesList? Instance => ConfigManager.Instance.GetConfig<CustomStylesList>();

    public List<CustomStyle> CustomStyles { get; init; } = [];

    public void InitDictionaryCache(bool forced)
    {
        if (!forced && m_customStylesDictionaryCache.Count > 0)
        {
            return;
        }

        m_customStylesDictionaryCache.Clear();
        foreach (CustomStyle style in CustomStyles)
        {
            m_customStylesDictionaryCache.TryAdd(style.Key, style);
        }
    }

    /// <summary>Needed whenever named colours get another value.</summary>
    public void InvalidateColourCache() => CustomStyles.ForEach(static style => style.ForgetColour());

    public (FontStyle FontStyle, float FontScale, Colour Colour, bool OverrideAlpha) GetStyle(string key)
    {
        InitDictionaryCache(false);
        return m_customStylesDictionaryCache.TryGetValue(key, out CustomStyle? style)
            ? (style.FontStyle, style.FontScale, style.Colour, style.OverrideAlpha)
            : (FontStyle.Normal, 1, 0xFF00FF, false);
    }

    /// <param name="FontScale">A factor on the text's own size.</param>
    /// <param name="ColourText">A colour as web pages write it, or the name of a master colour.</param>
    public sealed record CustomStyle(string Key, FontStyle FontStyle, float FontScale, string ColourText)
    {
        private Colour? m_colourCache;

        public bool OverrideAlpha { get; private set; }

        public Colour Colour => m_colourCache ??= Resolve();

        internal void ForgetColour() => m_colourCache = null;

        public override string ToString() => Key;

        private Colour Resolve()
        {
            OverrideAlpha = false;
            if (HtmlColour.TryParse(ColourText, out Colour colour))
            {
                return colour;
            }

            if (MasterColourList.Instance is not { } colours)
            {
                return 0xFF00FF;
            }

            MasterColourList.MasterColour master = colours.GetColour(ColourText);
            OverrideAlpha = master.OverrideAlpha;
            return master.Colour;
        }
    }
}
