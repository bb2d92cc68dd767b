using BrakmorTolvin.Art;
using BrakmorTolvin.Localisation;
using BrakmorTolvin.UI;

namespace BrakmorTolvin.Game;

/// <summary>
/// A banner with a trophy: the shown environment has reached another rarity, and earns more for it. The player goes on meanwhile.
/// </summary>
public sealed class EnvironmentRarityPopup : SingletonInstance<EnvironmentRarityPopup>
{
    private const string RarityBonusTrophy = "rarity_bonus_trophy";

    public static readonly Clip Banner = new Clip(RarityBonusTrophy, 2.6f)
        .Scale("", [(0, .3f), (.35f, 1, Ease.OutBack), (2.3f, 1), (2.6f, .6f, Ease.InBack)])
        .Alpha("", [(0, 0), (.15f, 1), (2.4f, 1), (2.6f, 0)]);

    /// <summary>Seconds until the banner is shown.</summary>
    public float AnimationDelay { get; set; } = .6f;

    public ClipPlayer Container { get; set; } = null!;

    public Sprite Trophy { get; set; } = null!;

    public Label BonusText { get; set; } = null!;

    /// <param name="bonus">The factor on the income; 2 is shown as 100 %.</param>
    public void PlayAnimation(Rarity rarity, double bonus)
    {
        if (rarity is not (Rarity.Silver or Rarity.Gold or Rarity.Platinum))
        {
            return;
        }

        Trophy.Picture = Trophies.Of((Metal)rarity, 130);
        BonusText.Text = LocalisationManager.Instance.TranslateWithParameter($"Rarity_Bonus_{rarity}", Math.Round((bonus - 1) * 100));
        Show().Forget();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        Container.Finished.Add(RarityBonusTrophy, () => Container.Object.Active = false);
    }

    private async Task Show()
    {
        await Wait.Seconds(AnimationDelay);
        Container.Object.Active = true;
        Container.Stop();
        Container.Play(RarityBonusTrophy);
    }
}
