using BrakmorTolvin.Core;
using BrakmorTolvin.Engine;

namespace BrakmorTolvin.UI;

/// <summary>
/// Asks for a blurred picture of what lies behind its graphic. Give it a shader that draws "_FullScreenBlurTex" where there is one. The
/// game itself doesn't use it.
/// </summary>
public sealed class UIBackgroundBlur : UIMaterialModifierHandler
{
    public Colour BlurTint { get; set; } = Colour.White;

    public bool VertexAlphaIsTransparency { get; set; }

    protected override void Write(Material material)
    {
        material.Set("_BlurTint", BlurTint);
        material.SetKeyword("VERTEX_ALPHA_IS_TRANSPARENCY", VertexAlphaIsTransparency);
    }

    protected override void OnEnabled() => FullScreenBlurHandler.Instance.PushBlurUsage();

    protected override void OnDisabled()
    {
        base.OnDisabled();
        if (FullScreenBlurHandler.Exists)
        {
            FullScreenBlurHandler.Instance.PopBlurUsage();
        }
    }
}

/// <summary>Counts who needs the blurred screen, so that it is made only while somebody does.</summary>
public sealed class FullScreenBlurHandler : SimpleSingleton<FullScreenBlurHandler>
{
    public const string FullScreenBlurTexture = "_FullScreenBlurTex";
    public const string FullScreenBlurHandleScale = "_FullScreenBlurHandleScale";

    public int Users { get; private set; }

    public void PushBlurUsage() => Users++;

    public void PopBlurUsage() => Users--;
}
