using BrakmorTolvin.Localisation;
using BrakmorTolvin.UI;

namespace BrakmorTolvin.Game;

/// <summary>Writes a number into characters and gives their count.</summary>
public delegate int NumberWriter(double value, Span<char> characters);

/// <summary>Rolls the number in the label on its object from the old value to the new one.</summary>
public sealed class RollingNumber : Component
{
    private const float RollSeconds = .6f;
    private const int LongestNumber = 64;

    private double m_shown = double.NaN;

    private Label? m_label;

    private Tween m_roll;

    /// <summary>Whole numbers in groups of three, unless the game has another way for this one.</summary>
    public NumberWriter Writer { get; set; } = TolvinHelpers.WriteCount;

    public double Value { get; private set; }

    /// <summary>Rolls to a value; the first one is shown at once.</summary>
    public void Show(double value)
    {
        if (value == Value && !double.IsNaN(m_shown))
        {
            return;
        }

        m_roll.Stop();
        Value = value;
        if (double.IsNaN(m_shown) || !IsActiveAndEnabled)
        {
            Write(value);
            return;
        }

        m_roll = this.Count(m_shown, value, RollSeconds, static (number, shown) => number.Write(shown), Ease.Out);
    }

    /// <summary>Shows a value without rolling.</summary>
    public void Set(double value)
    {
        m_roll.Stop();
        Value = value;
        Write(value);
    }

    /// <summary>Languages differ in how they write numbers.</summary>
    protected override void OnEnabled()
    {
        LocalisationManager.OnLanguageChangedEvent += Rewrite;
        Rewrite();
    }

    protected override void OnDisabled() => LocalisationManager.OnLanguageChangedEvent -= Rewrite;

    private void Rewrite()
    {
        if (!double.IsNaN(m_shown))
        {
            Write(m_shown);
        }
    }

    private void Write(double value)
    {
        m_shown = value;
        Span<char> characters = stackalloc char[LongestNumber];
        (m_label ??= Get<Label>())?.SetText(characters[..Writer(value, characters)]);
    }
}
