/*
 * Turns the slots, the count of paid missions, the one-time names and DoCTA into a map and back.
 * OnCreated registers both directions with the profile under one name.
 */
namespace BrakmorTolvin.Rules;

/// <content>The missions in the saved profile.</content>
public sealed partial class MissionManager
{
    public ValueMap ToDictionary()
    {
        ValueMap saved = [];
        for (int slot = 0; slot < MAX_MISSIONS; slot++)
        {
            saved[KeyOf(slot)] = m_slots[slot].ToDictionary();
        }

        ValueMap oneTimeMissions = [];
        foreach (string name in CompletedOneTimeMissions)
        {
            oneTimeMissions[name] = "1";
        }

        saved["MissionsCompleted"] = MissionsCompleted;
        saved["CompletedOneTimeMissions"] = oneTimeMissions;
        saved["DoCTA"] = DoCTA;
        return saved;
    }

    public void FromDictionary(ValueMap saved)
    {
        // A slot without a record keeps its present mission and waiting time.
        for (int slot = 0; slot < MAX_MISSIONS; slot++)
        {
            if (saved.GetMap(KeyOf(slot)) is { } record)
            {
                m_slots[slot].LoadSlot(record, s_missionTypes);
            }
        }

        MissionsCompleted = Math.Max(saved.GetInt("MissionsCompleted", MissionsCompleted), 0);
        CompletedOneTimeMissions.Clear();
        // Only the keys matter; the "1" written beside each name is never read.
        CompletedOneTimeMissions.AddRange((saved.GetMap("CompletedOneTimeMissions") ?? []).Keys);
        DoCTA = saved.GetBool("DoCTA", DoCTA);
        // From here on OnFrame may pay and fill slots even while GoodToGo is false.
        IsInitialised = true;
        MissionsChanged?.Invoke();
    }

    /// <summary>
    /// Saved keys count from 1: slot 0 is "Slot1".
    /// </summary>
    private static string KeyOf(int slot) => $"Slot{slot + 1}";
}
