using BrakmorTolvin.Localisation;
using BrakmorTolvin.UI;

namespace BrakmorTolvin.Game;

/// <summary>Says in the text on its object how many humans each room brings.</summary>
public sealed class HumanCountPraise : Component
{
    protected override void OnEnabled()
    {
        int humans = InvestorManager.HumansAwardedPerRoom;
        Get<TextGraphic>()!.Content = LocalisationManager.Instance.TranslateWithParameter(humans == 1 ? "Human_Count_Single"
            : "Human_Count_Plural", humans);
    }
}
