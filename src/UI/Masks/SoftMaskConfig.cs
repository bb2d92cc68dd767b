using BrakmorTolvin.Core;
using BrakmorTolvin.Engine;

namespace BrakmorTolvin.UI;

/// <summary>Says which shader masks softly what another one draws.</summary>
public sealed class SoftMaskConfig : DataAsset
{
    public const string ASSET_NAME = "SoftMaskConfig";
    internal const string DefaultShader = "sprite";
    private const string DefaultReplacement = "Hidden/UI Default (Soft Masked)";

    static SoftMaskConfig() => DataAssetReader.Register<SoftMaskConfig>();

    /// <summary>The one from the resources, or one that knows the plain sprite shader.</summary>
    public static SoftMaskConfig Instance
    {
        get
        {
            SoftMaskConfig config = Resources.LoadOrPut<SoftMaskConfig>(ASSET_NAME);
            if (config.ShaderReplacements.Count == 0)
            {
                config.AddReplacementPair(DefaultShader, DefaultReplacement);
            }

            return config;
        }
    }

    public List<ShaderReplacement> ShaderReplacements { get; init; } = [];

    public string? FindReplacementShader(string shader) => ShaderReplacements.Find(pair => pair.Original == shader).Replacement;

    /// <summary>Each shader has one replacement, the last one given.</summary>
    public void AddReplacementPair(string original, string replacement)
    {
        ShaderReplacements.RemoveAll(pair => pair.Original == original);
        ShaderReplacements.Add(new ShaderReplacement(original, replacement));
    }

    /// <summary>A shader and the one that takes its place below a soft mask.</summary>
    public readonly record struct ShaderReplacement(string Original, string Replacement);
}
