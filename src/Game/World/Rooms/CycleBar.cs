/*
 * Lets one value drive a cropped picture and the light at its cut edge: setting Amount crops the
 * filling, then moves the light to the filling's X plus its width times Amount.
 */
namespace BrakmorTolvin.Game;

/// <summary>A bar whose filling has a light at its end.</summary>
public sealed class CycleBar : Component
{
    public CroppedSprite Filling { get; set; } = null!;

    public SceneObject Tip { get; set; } = null!;

    public float Amount
    {
        get => Filling.Amount;
        set
        {
            if (Filling.Amount == value)
            {
                return;
            }

            Filling.Amount = value;
            Tip.Position = Tip.Position with { X = Filling.Object.Position.X + Filling.Picture!.Bounds.Width * value };
        }
    }
}
