using System.Numerics;
using BrakmorTolvin.Engine;

namespace BrakmorTolvin.UI;

/// <summary>Scales and moves an object so that the part of it that matters fills its parent. The game itself doesn't use it.</summary>
public sealed class ImageContentFitter : Component
{
    [NotStored]
    private Vector2 m_cachedParentSize = new(float.NaN);

    /// <summary>What has to fit.</summary>
    public enum FitMode
    {
        None,
        FitHeight,
        FitWidth,

        /// <summary>As small as covers the parent.</summary>
        Shrink,

        /// <summary>As large as fits into the parent.</summary>
        Expand,
    }

    public FitMode ContentFitMode { get; set => Change(ref field, value); }

    /// <summary>The part, in the object's own coordinates.</summary>
    public Box ContentRect { get; set => Change(ref field, value); }

    protected override void OnEnabled() => UpdateRect();

    protected override void OnLateFrame()
    {
        if (ParentSize != m_cachedParentSize)
        {
            UpdateRect();
        }
    }

    private Vector2 ParentSize => Object.Parent?.Rect?.Size ?? Vector2.Zero;

    private void Change<T>(ref T field, T value)
    {
        if (!EqualityComparer<T>.Default.Equals(field, value))
        {
            field = value;
            m_cachedParentSize = new Vector2(float.NaN);
        }
    }

    private void UpdateRect()
    {
        m_cachedParentSize = ParentSize;
        if (ContentFitMode == FitMode.None)
        {
            return;
        }

        float byWidth = ContentRect.Width == 0 ? 1 : m_cachedParentSize.X / ContentRect.Width;
        float byHeight = ContentRect.Height == 0 ? 1 : m_cachedParentSize.Y / ContentRect.Height;
        float scale = ContentFitMode switch
        {
            FitMode.FitHeight => byHeight,
            FitMode.FitWidth => byWidth,
            FitMode.Shrink => MathF.Max(byWidth, byHeight),
            _ => MathF.Min(byWidth, byHeight),
        };
        Object.Scale = new Vector2(scale);
        Object.Rect!.AnchoredPosition = -ContentRect.Centre * scale;
    }
}
