namespace BrakmorTolvin.Game;

/// <summary>Ends the call to action of the button or toggle on its object with the first use.</summary>
public sealed class SingleUseCTA : Component
{
    protected override void OnEnabled()
    {
        Get<QVButton>()?.Clicked += OnClicked;
        Get<QVToggle>()?.ValueChanged += OnValueChanged;
    }

    protected override void OnDisabled()
    {
        Get<QVButton>()?.Clicked -= OnClicked;
        Get<QVToggle>()?.ValueChanged -= OnValueChanged;
    }

    private void OnClicked()
    {
        if (Get<QVButton>() is { CallToActionEnabled: true } button)
        {
            button.CallToActionEnabled = false;
        }
    }

    private void OnValueChanged(bool isOn)
    {
        if (Get<QVToggle>() is { CallToActionEnabled: true } toggle)
        {
            toggle.CallToActionEnabled = false;
        }
    }
}
