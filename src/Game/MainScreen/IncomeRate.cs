using BrakmorTolvin.Localisation;
using BrakmorTolvin.UI;

namespace BrakmorTolvin.Game;

/// <summary>Says in the label on its object what all rooms earn in a second.</summary>
public sealed class IncomeRate : Component
{
    private const float SecondsBetweenRefreshes = .5f;

    private float m_timer;

    protected override void OnEnabled() => m_timer = 0;

    protected override void OnFrame()
    {
        m_timer -= Time.UnscaledDelta;
        if (m_timer > 0)
        {
            return;
        }

        m_timer = SecondsBetweenRefreshes;
        Show(CurrencyGeneratorManager.Instance.TotalValuePerSecond());
    }

    private void Show(double rate)
    {
        // The invisible mark keeps the plus in front of its number where the unit is Hebrew or Arabic.
        const string Sign = "\u200E+";
        Span<char> text = stackalloc char[80];
        Sign.CopyTo(text);
        int length = Sign.Length + TolvinHelpers.WriteAmount(rate, text[Sign.Length..]);
        text[length..].TryWrite($" /{LocalisationManager.Instance.Translate("Misc_Sec")}", out int unit);
        Get<Label>()!.SetText(text[..(length + unit)]);
    }
}
