using System.Numerics;

namespace BrakmorTolvin.Game;

/// <summary>A component that prepares its object before a <see cref="StaticLinearLayout"/> measures it.</summary>
public abstract class StaticLinearLayoutListener : Component
{
    public abstract void PreLayout();
}

/// <summary>Sizes its object as a share of another rectangle.</summary>
public sealed class ProportionalDimensions : StaticLinearLayoutListener
{
    public CanvasRect? Parent { get; set; }

    /// <summary>Of the other rectangle's width and height.</summary>
    public Vector2 Proportion { get; set; } = Vector2.One;

    public override void PreLayout() => SetDimensions();

    public void SetDimensions()
    {
        if (Parent is not null)
        {
            Object.Rect!.SetSize(Parent.Size * Proportion);
        }
    }

    protected override void OnCreated() => SetWhenSized().Forget();

    private async Task SetWhenSized()
    {
        await Wait.Until(() => IsDestroyed || (Parent is not null && Parent.Size != Vector2.Zero));
        if (!IsDestroyed)
        {
            SetDimensions();
        }
    }
}
