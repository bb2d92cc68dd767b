using BrakmorTolvin.Localisation;
using BrakmorTolvin.UI;

namespace BrakmorTolvin.Game;

/// <summary>Counts up what the end of the world has brought, and shows what it changes.</summary>
public sealed class BrakmorReward : Component
{
    private const float CountSeconds = 2;
    private const int Ticks = 16;

    private Tween m_count;

    private double m_gain;
    private int m_tick;

    /// <summary>The player begins to see it, and may share it.</summary>
    public event Action? Shown;

    /// <summary>The gain; it ends as what the screen promised.</summary>
    public Label DetonationGainPraise { get; set; } = null!;

    /// <summary>The investors and the income that they add, before and after.</summary>
    public Label InvestorsBefore { get; set; } = null!;

    public Label InvestorsAfter { get; set; } = null!;

    public Label BonusBefore { get; set; } = null!;

    public Label BonusAfter { get; set; } = null!;

    /// <summary>Swells with every tick and jumps at the end.</summary>
    public SceneObject Number { get; set; } = null!;

    public double Gain => m_gain;

    /// <summary>Takes the gain and what the player has, which the end of the world changes.</summary>
    public void Prepare()
    {
        m_count.Stop();
        InvestorManager investors = InvestorManager.Instance;
        m_gain = investors.WholeGain;
        double after = investors.WholeInvestors + m_gain;
        WriteGain(m_gain);
        Write(InvestorsBefore, investors.WholeInvestors);
        Write(InvestorsAfter, after);

        // Upgrades of what each investor brings last for one run, and would make the richer world look poorer.
        double bonus = SettingsManager.Instance.StartingInvestorBonus;
        WriteBonus(BonusBefore, investors.WholeInvestors * bonus);
        WriteBonus(BonusAfter, after * bonus);
    }

    /// <param name="pace">2 counts twice as fast.</param>
    public void CountUp(float pace)
    {
        Shown?.Invoke();
        m_tick = 0;
        m_count = Tween.Run(this, this, CountSeconds / pace, static (reward, progress) => reward.Show(progress), Ease.Out);
    }

    /// <summary>Leaps to the end of a count under way.</summary>
    public void Finish()
    {
        if (m_count.IsRunning)
        {
            m_count.Stop();
            Show(1);
        }
    }

    private void WriteGain(double value) => DetonationGainPraise.Text = "+" + BrakmorScreenController.Write(value, false);

    private static void Write(Label label, double value) => label.Text = BrakmorScreenController.Write(value, true);

    private static void WriteBonus(Label label, double percent) =>
        label.Text = "+" + LocalisationManager.Instance.TranslateWithParameter("Misc_Percent",
            BrakmorScreenController.Write(percent, true));

    private void Show(float progress)
    {
        WriteGain(progress >= 1 ? m_gain : Math.Floor(m_gain * progress));
        int tick = (int)(progress * Ticks);
        if (tick == m_tick)
        {
            return;
        }

        m_tick = tick;
        bool isLast = tick == Ticks;
        Number.Scale = new(isLast ? 1.35f : 1.07f);
        Number.ScaleTo(1, isLast ? .5f : .12f, isLast ? Ease.OutBack : Ease.Out);
        if (isLast)
        {
            BrakmorSounds.Celebrate();
        }
        else
        {
            BrakmorSounds.Count(progress);
        }
    }
}
