using BrakmorTolvin.Art;
using BrakmorTolvin.Localisation;
using BrakmorTolvin.UI;

namespace BrakmorTolvin.Game;

/// <summary>
/// Shows whenever it opens which achievements the player has reached. Those come first until they are the greater part; from then on
/// what is left to do does.
/// </summary>
internal sealed class AchievementList : Component
{
    private static readonly Plate s_reached = Panels.Card(Theme.ReadyCard);
    private static readonly Plate s_waiting = Panels.Card(Theme.WaitingCard);

    public IReadOnlyList<AchievementCard> Cards { get; set; } = [];

    public ProgressBar Progress { get; set; } = null!;

    protected override void OnEnabled()
    {
        int reached = 0;
        for (int index = 0; index < Cards.Count; index++)
        {
            bool isReached = LocalSocialPlatform.IsReached(Achievement.All[index].Id);
            Refresh(Cards[index], Achievement.All[index], isReached);
            reached += isReached ? 1 : 0;
        }

        // Each keeps its place among its like.
        int place = 0;
        bool areReachedFirst = reached * 2 <= Cards.Count;
        foreach (AchievementCard card in Cards.OrderBy(card => card.Tick.Active != areReachedFirst))
        {
            card.Card.SiblingIndex = place++;
        }

        Progress.Amount = reached / (float)Cards.Count;
        Progress.Label.Text = LocalisationManager.Instance.TranslateWithParameter("Settings_Achievements_Reached",
            $"{reached} / {Cards.Count}");
    }

    private static void Refresh(AchievementCard card, Achievement item, bool isReached)
    {
        card.Card.Fill(isReached ? s_reached : s_waiting);
        card.Name.Text = item.Name;
        card.Text.Text = item.Text;
        card.Text.Colour = isReached ? Theme.GainOnCream : Theme.MutedText;
        card.Tick.Active = isReached;
    }
}

/// <summary>The parts of an achievement's card.</summary>
/// <param name="Tick">There when the player has reached it.</param>
internal sealed record AchievementCard(SceneObject Card, Label Name, Label Text, SceneObject Tick);
