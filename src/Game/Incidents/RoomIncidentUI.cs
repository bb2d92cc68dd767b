/*
 * Writes an incident's figures into the label and bar it is given, whenever its owner calls for a
 * refresh.
 */
using BrakmorTolvin.UI;

namespace BrakmorTolvin.Game;

/// <summary>Tells which room is closed and how many taps it still takes.</summary>
public sealed class RoomIncidentUI : Component
{
    private const int LongestText = 16;

    public Label RoomName { get; set; } = null!;

    public Label HealthValue { get; set; } = null!;

    public ProgressBar HealthSlider { get; set; } = null!;

    public void Refresh(CurrencyGenerator generator) => RoomName.SetText(generator.ItemName);

    public void RefreshHealth(Incident incident)
    {
        Span<char> text = stackalloc char[LongestText];
        // "12/40" takes five characters. A text longer than the buffer gives a length of 0 and so
        // an empty label.
        text.TryWrite($"{incident.Health}/{incident.MaxHealth}", out int length);
        HealthValue.SetText(text[..length]);
        // Without the cast, 3 of 4 would be divided as integers and give 0 instead of .75.
        HealthSlider.Amount = (float)incident.Health / incident.MaxHealth;
    }
}
