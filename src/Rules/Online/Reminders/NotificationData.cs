using BrakmorTolvin.Localisation;
using BrakmorTolvin.Notifications;

namespace BrakmorTolvin.Rules;

/// <summary>A reminder for a player who has agreed to be called.</summary>
/// <param name="texts">How the keys of its texts begin.</param>
/// <param name="hasAlternate">Half of the time it says something else.</param>
public abstract class NotificationData(string texts, bool hasAlternate = false) : ANotification
{
    public override bool ShouldShow => TutorialManager.Instance.IsComplete(TutorialType.EnableNotifications);

    public override string Title => LocalisationManager.Instance.Translate(texts + "_Title");

    public override string Body => LocalisationManager.Instance.Translate(
        texts + (hasAlternate && RandomSource.Shared.Next(2) == 0 ? "_Message_Alternate" : "_Message"));
}
