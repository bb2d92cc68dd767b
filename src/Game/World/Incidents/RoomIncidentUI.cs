using BrakmorTolvin.Localisation;
using BrakmorTolvin.UI;

namespace BrakmorTolvin.Game;

/// <summary>Tells which room is closed and how many taps it still takes.</summary>
public sealed class RoomIncidentUI : Component
{
    private const int LongestText = 16;

    public Label RoomName { get; set; } = null!;

    public Label HealthValue { get; set; } = null!;

    public ProgressBar HealthSlider { get; set; } = null!;

    public void Refresh(CurrencyGenerator generator) => RoomName.SetText("Incident_Closed", new TranslatedName(generator.ItemName));

    public void RefreshHealth(Incident incident)
    {
        Span<char> text = stackalloc char[LongestText];
        text.TryWrite($"{incident.Health}/{incident.MaxHealth}", out int length);
        HealthValue.SetText(text[..length]);
        HealthSlider.Amount = (float)incident.Health / incident.MaxHealth;
    }

    /// <summary>Follows the language like the text around it.</summary>
    private sealed class TranslatedName(string key)
    {
        public override string ToString() => LocalisationManager.Instance.Translate(key);
    }
}
