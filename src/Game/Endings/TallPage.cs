using System.Numerics;
using BrakmorTolvin.Art;

namespace BrakmorTolvin.Game;

/// <summary>Enlarges scenery that is drawn for the page until it fills a window that is taller.</summary>
public sealed class TallPage : Component
{
    protected override void OnEnabled()
    {
        Screen.Resized += Fit;
        Fit();
    }

    protected override void OnDisabled() => Screen.Resized -= Fit;

    private void Fit() => Object.Scale = new Vector2(MathF.Max(1, Screen.Size.Y / Screen.Scale / Theme.Page.Height));
}
