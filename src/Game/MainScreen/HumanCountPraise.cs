using BrakmorTolvin.Localisation;
using BrakmorTolvin.UI;

namespace BrakmorTolvin.Game;

/// <summary>Says in the text on its object how many humans each room brings, as long as there are new rooms.</summary>
public sealed class HumanCountPraise : Component
{
    protected override void OnEnabled()
    {
        int humans = InvestorManager.HumansAwardedPerRoom;
        Get<TextGraphic>()!.Content = InvestorManager.Instance.HasNewRooms
            ? LocalisationManager.Instance.TranslateWithParameter(humans == 1 ? "Human_Count_Single" : "Human_Count_Plural", humans)
            : "";
    }
}
