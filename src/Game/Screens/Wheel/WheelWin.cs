/*
 * Shows the prize of a spin and hides it again by itself, or at once when the stage is disabled.
 */
using BrakmorTolvin.Art;
using BrakmorTolvin.UI;

namespace BrakmorTolvin.Game;

/// <summary>Throws what the wheel has won into the middle of the stage; the best comes with confetti.</summary>
public sealed class WheelWin : Component
{
    private const float ShowSeconds = 1.5f;

    public SceneObject Prize { get; set; } = null!;

    public Label Text { get; set; } = null!;

    public SceneObject Confetti { get; set; } = null!;

    public void Show(int multiplier, bool isBest)
    {
        Text.SetText($"x{multiplier}");
        Text.Look = Text.Look with { Rim = Theme.RimOf(LuckyWheel.ColourOf(multiplier)) };
        Confetti.Active = isBest;
        Prize.Active = true;
        Play().Forget();
    }

    protected override void OnDisabled() => Hide();

    /// <summary>
    /// Takes .5 + 1.5 + .2 = 2.2 seconds. AdBoostController waits only 1.6, so the player can act
    /// again before the prize has gone.
    /// </summary>
    private async Task Play()
    {
        // The last run left the scale at 0, so each one sets its own start.
        Prize.Scale = new(.2f);
        await Prize.ScaleTo(1, .5f, Ease.OutBack);
        await Wait.Seconds(ShowSeconds);
        await Prize.ScaleTo(0, .2f, Ease.InBack);
        Hide();
    }

    private void Hide()
    {
        Prize.Active = false;
        Confetti.Active = false;
    }
}
