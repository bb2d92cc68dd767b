using BrakmorTolvin.Core;
using BrakmorTolvin.Engine;

namespace BrakmorTolvin.UI;

/// <summary>The sizes that portraits are drawn in.</summary>
public sealed class PortraitSizeProfiles : DataAsset
{
    public const string ASSET_NAME = "PortraitSizeProfiles";

    public List<PortraitProfile> PortraitSizes { get; init; } = [];

    /// <param name="Width">In pixels.</param>
    /// <param name="MaxUnusedCacheCount">How many portraits stay when nobody shows them.</param>
    public sealed record PortraitProfile(string Name, int Width, int Height, int MaxUnusedCacheCount = 0);
}

/// <summary>A portrait that has been asked for. Its texture is there at once; the picture comes when <see cref="Ready"/> is set.</summary>
public sealed class PortraitTextureData(int width, int height)
{
    public event Action? OnPortraitReady;

    public Texture Texture { get; } = new(width, height, TextureUse.Target);

    public bool Ready
    {
        get;
        internal set
        {
            field = value;
            if (value)
            {
                OnPortraitReady?.Invoke();
            }
        }
    }
}

/// <summary>Says what a portrait shows. Smaller ones are drawn first.</summary>
public interface IPortraitVisualData<in TVisualData, out THash> : IComparable<TVisualData>
{
    THash GetHash();
}
