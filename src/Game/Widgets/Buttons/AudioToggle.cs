namespace BrakmorTolvin.Game;

/// <summary>Keeps the toggle on its object in step with a setting, such as sound or music, that lives elsewhere.</summary>
public sealed class AudioToggle : Component
{
    public Func<bool> IsEnabled { get; set; } = static () => true;

    /// <summary>The player may change it now.</summary>
    public Func<bool> IsChangeable { get; set; } = static () => true;

    /// <summary>Flips the setting.</summary>
    public Action? ToggleSetting { get; set; }

    protected override void OnEnabled()
    {
        if (Get<Toggle>() is { } toggle)
        {
            toggle.IsOn = IsEnabled();
            toggle.ValueChanged += Toggle;
        }
    }

    protected override void OnDisabled() => Get<Toggle>()?.ValueChanged -= Toggle;

    /// <summary>A key may change the same thing.</summary>
    protected override void OnFrame()
    {
        if (Get<Toggle>() is not { } toggle)
        {
            return;
        }

        toggle.Interactable = IsChangeable();
        if (toggle.IsOn != IsEnabled())
        {
            toggle.SetQuietly(IsEnabled());
        }
    }

    private void Toggle(bool isOn)
    {
        if (isOn != IsEnabled())
        {
            ToggleSetting?.Invoke();
        }
    }
}
