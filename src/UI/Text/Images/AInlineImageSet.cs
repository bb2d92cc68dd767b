using System.Numerics;
using BrakmorTolvin.Core;
using BrakmorTolvin.Engine;

namespace BrakmorTolvin.UI;

/// <summary>Pictures that rich text shows among its letters, each under a key.</summary>
public abstract class AInlineImageSet : DataAsset
{
    public event Action? OnImageSetChanged;

    public abstract int Count { get; }

    public abstract InlineImageInfo this[int index] { get; }

    public abstract InlineImageInfo? GetByKey(string key);

    public abstract void RebuildDictionary();

    public void RebuildDictionary(bool triggerEvent)
    {
        RebuildDictionary();
        if (triggerEvent)
        {
            OnImageSetChanged?.Invoke();
        }
    }

    /// <summary>A picture with the way in which it stands in a line.</summary>
    public sealed class InlineImageInfo
    {
        public string? Key { get; set; }

        public Picture? Image { get; set; }

        /// <summary>The font size beside which the picture has its own size.</summary>
        public int MatchingGlyphHeight { get; set; } = 10;

        /// <summary>The point that stands on the baseline, as shares of the picture from its top left corner.</summary>
        public Vector2 Pivot { get; set; } = new(0, 1);

        /// <summary>Room after the picture.</summary>
        public int AdvanceOffset { get; set; } = 2;

        /// <summary>Takes the colour of the text around it.</summary>
        public bool InheritColour { get; set; }

        /// <summary>Its place in the set.</summary>
        public int Index { get; internal set; }

        private Vector2 Size => Image?.Bounds.Size ?? Vector2.Zero;

        public float GetSpriteWidth(int glyphHeight) => (Size.X + AdvanceOffset) * glyphHeight / MatchingGlyphHeight;

        /// <summary>The picture's place around the pen.</summary>
        public Box GetBox(int glyphHeight)
        {
            Vector2 size = Size * glyphHeight / MatchingGlyphHeight;
            return Box.Of(-size * Pivot, size);
        }

        public void CopyFrom(InlineImageInfo other)
        {
            Key = other.Key;
            Image = other.Image;
            MatchingGlyphHeight = other.MatchingGlyphHeight;
            Pivot = other.Pivot;
            AdvanceOffset = other.AdvanceOffset;
            InheritColour = other.InheritColour;
        }

        public override string ToString() => Key ?? "";
    }
}

/// <summary>A set that can be part of a group. The game itself doesn't use it.</summary>
public abstract class ASubsetInlineImageSet : AInlineImageSet;
