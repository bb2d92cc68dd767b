#if DEBUG
using BrakmorTolvin.Localisation;
using BrakmorTolvin.UI;

namespace BrakmorTolvin.Game;

/// <summary>Changes the state of the game directly, for developers.</summary>
public sealed partial class DebugMenu : Component
{
    private const float MostCoins = 999;
    private const float MostThousands = 33;

    public Scrollbar CoinSlider { get; set; } = null!;

    /// <summary>Multiplies the coins by a power of a thousand.</summary>
    public Scrollbar CoinMultiplier { get; set; } = null!;

    public Label CoinSuffix { get; set; } = null!;

    public Label LanguageLabel { get; set; } = null!;

    /// <summary>How much the commands below give.</summary>
    public double Amount => Math.Pow(1000, MathF.Round(CoinMultiplier.Value * MostThousands)) * MathF.Round(CoinSlider.Value * MostCoins);

    private static TolvinGameController Controller => TolvinGameController.Instance;

    public void AddCoins() => Controller.AddCash(Amount);

    public void AddGold() => Controller.AddGold(Amount);

    public void AddMutants() => InvestorManager.Instance.AddSharesBonus(Amount);

    public void ZeroCoins() => Controller.RemoveCash(Controller.CurrentCashTotal);

    public void IncrementLanguage() => StepLanguage(1).Forget();

    public void DecrementLanguage() => StepLanguage(-1).Forget();

    /// <summary>Asks first.</summary>
    public void ResetProfile() =>
        MessagePopup.ShowWarning("Dialog_Hard_Reset_Message", "Dialog_Hard_Reset_Title", "Settings_Reset", Controller.HardResetGame);

    /// <summary>Leaves nothing of the player on this machine, and ends the game.</summary>
    public void HardReset()
    {
        Controller.HardResetGame();
        Preferences.Clear();
        KeyValueStorage.Clear();
        KeyValueStorage.Flush();
        MainLoop.RequestQuit();
    }

    protected override void OnEnabled()
    {
        CoinSlider.ValueChanged += ShowAmount;
        CoinMultiplier.ValueChanged += ShowAmount;
        ShowAmount(0);
        ShowLanguage();
    }

    protected override void OnDisabled()
    {
        CoinSlider.ValueChanged -= ShowAmount;
        CoinMultiplier.ValueChanged -= ShowAmount;
    }

    private void ShowAmount(float changed) => CoinSuffix.Text = "+ " + TolvinHelpers.PrettyPrintDouble(Amount, 2, false);

    private void ShowLanguage() => LanguageLabel.Text = LocalisationManager.Instance.CurrentLanguageDetails.Title;

    private async Task StepLanguage(int step)
    {
        LocalisationManager texts = LocalisationManager.Instance;
        string[] languages = [.. texts.SupportedLanguages];
        int next = Array.IndexOf(languages, texts.CurrentLanguage) + step;
        await texts.ChangeLanguage(languages[(next + languages.Length) % languages.Length]);
        ShowLanguage();
    }
}
#endif
