namespace BrakmorTolvin.Game;

/// <summary>Shows one of two pictures, for something that is on or off. The game itself doesn't use it.</summary>
public sealed class TolvinButtonColor : Component
{
    public Sprite? ButtonSprite { get; set; }

    public Picture? OnSprite { get; set; }

    public Picture? OffSprite { get; set; }

    public bool IsOn { get; private set; }

    public void ChangeButtonState() => Set(!IsOn);

    public void ForceOff() => Set(false);

    protected override void OnStarted() => Set(false);

    private void Set(bool isOn)
    {
        if (ButtonSprite is not null)
        {
            IsOn = isOn;
            ButtonSprite.Picture = isOn ? OnSprite : OffSprite;
        }
    }
}
