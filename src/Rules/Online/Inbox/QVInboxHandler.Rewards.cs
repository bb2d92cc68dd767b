/*
 * Pays out inbox messages and a one-time gift for certain devices. HandOut passes unread messages
 * one by one to HandleRegularMessage, which picks a handler by SubType. Both handlers wait until
 * the controller can save, check again that the message is unread, then mark and pay inside one
 * ChangeAtOnce. The mark in m_readMessages prevents a second payment even when the backend has
 * missed MarkAsRead, which RepeatLostMarks sends again at a later poll.
 */
using BrakmorTolvin.Talvex;

namespace BrakmorTolvin.Rules;

/// <content>
/// Pays. The player sees what there is before it is paid; the payment and the mark that it was made are in the same saved profile.
/// </content>
public sealed partial class QVInboxHandler
{
    private const int XperiaGold = 1150;

    private readonly ReadMessages m_readMessages = new();
    private bool m_hasReceivedXperiaGift;
    /// <summary>
    /// Not saved: it only covers the time while one gift is being shown and paid.
    /// </summary>
    private bool m_isGivingXperiaGift;

    /// <summary>
    /// The backend sends these numbers as "SubType", so they must keep their values. A number
    /// without a case is ignored.
    /// </summary>
    private enum MessageSubtype
    {
        CurrencyReward = 0,
        RavozorReward = 1,
    }

    /// <summary>Shows the player a reward and ends when it has been taken. Without it rewards are paid unseen.</summary>
    public Func<InboxReward, Task> ShowReward { get; set; } = static _ => Task.CompletedTask;

    /// <summary>Shows the player an oddball that they have just got.</summary>
    public Action<Ravozor>? ShowRavozor { get; set; }

    /// <summary>A reward was paid, and it is saved.</summary>
    public event Action<InboxReward>? RewardPaid;

    private static TolvinGameController Controller => TolvinGameController.Instance;

    /// <summary>
    /// Either mark is enough: the local one covers a backend that wasn't reached, the backend's one
    /// a profile that has no mark of its own.
    /// </summary>
    public bool IsMarkedRead(Message message) => m_readMessages.Contains(message) || message.IsRead;

    private bool CanReceiveXperiaGift => !m_hasReceivedXperiaGift && TutorialManager.Instance.IsComplete(TutorialType.BrakmorIntro)
        && (Parameters.DeviceName.Contains("xperia", StringComparison.OrdinalIgnoreCase)
            || Parameters.DeviceName.Contains("sony", StringComparison.OrdinalIgnoreCase));

    /// <summary>
    /// Failures end here, so HandOut goes on to the next message. One that fails before its mark is
    /// set stays unread and is tried again at the next poll.
    /// </summary>
    private async Task HandleRegularMessage(Message message)
    {
        try
        {
            if (!Helpers.TryGetTypedValue(message.Data, "SubType", out int type))
            {
                return;
            }

            switch ((MessageSubtype)type)
            {
                case MessageSubtype.CurrencyReward:
                    await HandleCurrencyRewardMessage(message);
                    break;
                case MessageSubtype.RavozorReward:
                    await HandleRavozorRewardMessage(message);
                    break;
            }
        }
        catch (Exception exception)
        {
            Log.Error(GameLog.ONLINE, "Message {0} is passed over: {1}", message.GUID, exception.Message);
        }
    }

    private async Task HandleCurrencyRewardMessage(Message message)
    {
        var reward = InboxReward.Read(message.Data);
        if (reward.IsEmpty)
        {
            return;
        }

        await ShowReward(reward);
        await Wait.Until(static () => Controller.CanSave);

        // Another profile may have been loaded meanwhile, one that has it already.
        if (!IsMarkedRead(message))
        {
            Pay(reward, () => m_readMessages.Add(message));
            // Not awaited: the local mark is already set, so a slow backend doesn't hold up the
            // next message.
            MarkAsRead(message).Forget();
        }
    }

    private async Task HandleRavozorRewardMessage(Message message)
    {
        if (!Helpers.TryGetTypedValue(message.Data, "RavozorID", out int index))
        {
            return;
        }

        RavozorManager manager = RavozorManager.Instance;
        await Wait.Until(() => !manager.GatchaActive && Controller.CanSave);
        // Checked after the wait, since the profile may have changed. The index comes from the
        // message, so its range is tested before it is used: with 3 entries, 0 to 2 pass.
        if (index < 0 || index >= manager.Ravozors.Count || manager.Ravozors[index] is not { IsValid: true } ravozor || IsMarkedRead(message))
        {
            return;
        }

        // Unlike a currency reward, the oddball is given before anything is shown.
        Controller.ChangeAtOnce(() =>
        {
            m_readMessages.Add(message);
            Give(() => manager.AddRavozor(ravozor));
        });
        MarkAsRead(message).Forget();
        var announcement = InboxReward.Read(message.Data);
        // Only title and text are passed on, because amounts in the data aren't paid for this
        // subtype.
        await ShowReward(new InboxReward(announcement.Title, announcement.Text));
        ShowRavozor?.Invoke(ravozor);
    }

    private async Task GiveXperiaGift()
    {
        if (m_isGivingXperiaGift || !CanReceiveXperiaGift)
        {
            return;
        }

        // Set before the first await, so a call from BrakmorHappened during a poll's gift returns
        // at once. The finally block releases it even if showing fails.
        m_isGivingXperiaGift = true;
        try
        {
            var gift = new InboxReward("Xperia_Title", "Xperia_Message", Gold: XperiaGold);
            await ShowReward(gift);
            await Wait.Until(static () => Controller.CanSave);
            if (CanReceiveXperiaGift)
            {
                Pay(gift, () => m_hasReceivedXperiaGift = true);
            }
        }
        finally
        {
            m_isGivingXperiaGift = false;
        }
    }

    private void Pay(InboxReward reward, Action remember)
    {
        // Carried out of the change so that the celebration follows it. It stays null if the
        // reward has no dog or the claim throws.
        PurchaseReward? dog = null;
        Controller.ChangeAtOnce(() =>
        {
            // Runs first and outside Give: if the mark can't be set, the exception skips the
            // payments below.
            remember();
            Give(() => Controller.AddCash(reward.Cash));
            Give(() => Controller.AddGold(reward.Gold));
            Give(() => InvestorManager.Instance.AddSharesBonus(reward.Mutants));
            if (reward.Product == MessageIAPReward.DogCompanion)
            {
                Give(() => dog = DogCompanionManager.Instance.Claim());
            }
        });
        if (dog is not null)
        {
            PurchaseRewards.Instance.Celebrate(dog);
        }

        RewardPaid?.Invoke(reward);
    }

    /// <summary>A listener that fails when it hears of one part doesn't cost the player the others.</summary>
    private static void Give(Action part)
    {
        try
        {
            part();
        }
        catch (Exception exception)
        {
            Log.Error(GameLog.ONLINE, "After a reward of the inbox: {0}", exception);
        }
    }

    private static async Task MarkAsRead(Message message)
    {
        try
        {
            await message.MarkMessageRead();
        }
        catch (Exception exception)
        {
            Log.Warning(GameLog.ONLINE, "The backend doesn't know yet that message {0} was read: {1}", message.GUID, exception.Message);
        }
    }

    /// <summary>Tells the backend again about messages whose mark it has missed.</summary>
    private void RepeatLostMarks(IReadOnlyList<Message> messages)
    {
        foreach (Message message in messages)
        {
            if (message is { IsUserMessage: true, IsRead: false } && m_readMessages.Contains(message))
            {
                MarkAsRead(message).Forget();
            }
        }
    }

    /// <summary>
    /// These keys are in saved profiles. Under a new name the old marks wouldn't be found, and the
    /// gift could be paid again.
    /// </summary>
    private ValueMap ToDictionary() => new()
    {
        ["XperiaReceived"] = m_hasReceivedXperiaGift,
        ["QVI_AppMsgs"] = m_readMessages.Save(),
    };

    /// <summary>
    /// Also called with an empty map to reset the profile, so absent keys have to be acceptable
    /// here.
    /// </summary>
    private void FromDictionary(ValueMap data)
    {
        m_hasReceivedXperiaGift = data.GetBool("XperiaReceived");
        m_readMessages.Load(data.GetList("QVI_AppMsgs"));
    }
}
