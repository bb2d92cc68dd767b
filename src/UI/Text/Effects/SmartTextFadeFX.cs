using System.Numerics;
using BrakmorTolvin.Engine;

namespace BrakmorTolvin.UI;

/// <summary>Lets a text appear and go away letter by letter, as one value runs from 0 to 1.</summary>
public class SmartTextFadeFX : UIMaterialModifierHandler, ISubMeshModifier
{
    public SmartTextFadeFX() => Shader = "fade";

    /// <summary>How many letters are on their way in at a time.</summary>
    public float FadeInLength { get; set; } = 4;

    public float FadeOutLength { get; set; } = 4;

    /// <summary>From 0, nothing yet, over <see cref="FullyVisibleOffset"/> to 1, nothing any more.</summary>
    public float FadeOffset { get; set => field = Math.Clamp(value, 0, 1); }

    public int CharacterCount
    {
        get
        {
            Text.EnsureLaidOut();
            return Text.cachedSmartTextGenerator.CharacterCount;
        }
    }

    public float FullyVisibleOffset
    {
        get
        {
            float count = MathF.Max(1, CharacterCount);
            return (FadeInLength + count) / (FadeInLength + FadeOutLength + 2 * count);
        }
    }

    [field: NotStored]
    private TextGraphic Text => field ??= Get<TextGraphic>()!;

    public void ModifySubMesh(SubmeshVertexHelper helper)
    {
        float share = 1f / Math.Max(1, CharacterCount);
        Span<DrawVertex> corners = helper.Vertices;
        for (int quad = 0; quad < corners.Length; quad += 4)
        {
            ModifyLetter(corners.Slice(quad, 4), corners[quad].Extra.X * share);
        }
    }

    /// <param name="place">The letter's place in the text, from 0 to 1.</param>
    protected virtual void ModifyLetter(Span<DrawVertex> corners, float place)
    {
        foreach (ref DrawVertex corner in corners)
        {
            corner.Extra.X = place;
        }
    }

    protected override void Write(Material material)
    {
        // An edge without a length is as sharp as the shader can tell.
        float count = MathF.Max(1, CharacterCount);
        float fadeIn = MathF.Max(FadeInLength, 0.001f) / count;
        float fadeOut = MathF.Max(FadeOutLength, 0.001f) / count;
        float progress = FadeOffset * (fadeIn + fadeOut + 2);
        material.Set("_fadeRange", new Vector4(progress - fadeIn - fadeOut - 1, 1 / fadeOut, progress - fadeIn, 1 / fadeIn));
    }

    protected override void OnEnabled() => Text.SetVerticesDirty();

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Text.SetVerticesDirty();
    }
}
