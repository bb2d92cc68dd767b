/*
 * Copies the controller's gold total into a rolling number: enabling subscribes to
 * GoldChangedEvent and then shows the current total at once, because changes made while disabled
 * were not heard.
 */
namespace BrakmorTolvin.Game;

/// <summary>Shows how much gold the player has.</summary>
public sealed class GoldDisplay : Component
{
    public RollingNumber GoldText { get; set; } = null!;

    public void OnGoldChanged(double newValue) => GoldText.Show(newValue);

    protected override void OnEnabled()
    {
        TolvinGameController.Instance.GoldChangedEvent += OnGoldChanged;
        OnGoldChanged(TolvinGameController.Instance.CurrentGoldTotal);
    }

    protected override void OnDisabled() => TolvinGameController.Instance.GoldChangedEvent -= OnGoldChanged;
}
