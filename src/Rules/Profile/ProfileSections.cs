namespace BrakmorTolvin.Rules;

/// <summary>
/// The parts of the saved profile that managers keep. What nobody has registered for is carried along as it was loaded, so that a
/// profile loses nothing in a build that lacks a feature.
/// </summary>
public sealed class ProfileSections
{
    private static readonly string[] s_inSavedOrder =
    [
        "CasinoData", "InvestorData", "UpgradeData", "LevelupObjectData", "BoostData", "ShopData", "TutorialData", "FriendCapsule",
        "RavozorData", "Incidents", "PiggybankData", "DogCompanionData", "StoreData", "EventModeData", "InboxData",
        "RavozorSocialNotifications", "MissionManager",
    ];

    // Rooms come before the upgrades that act on them, and before the incidents that stop them.
    private static readonly string[] s_inLoadingOrder =
    [
        "CasinoData", "LevelupObjectData", "InvestorData", "UpgradeData", "BoostData", "ShopData", "FriendCapsule", "RavozorData",
        "Incidents", "StoreData", "EventModeData", "InboxData", "TutorialData", "RavozorSocialNotifications", "PiggybankData",
        "DogCompanionData", "MissionManager",
    ];

    private readonly Dictionary<string, Section> m_sections = [];
    private readonly ValueMap m_unclaimed = [];

    /// <param name="onNewProfile">Called in place of <paramref name="load"/> when there is nothing to load.</param>
    public void Register(string key, Func<ValueMap> save, Action<ValueMap> load, Action? onNewProfile = null)
    {
        if (!s_inSavedOrder.Contains(key))
        {
            throw new ArgumentException($"The profile has no part \"{key}\".");
        }

        m_sections.Add(key, new Section(save, load, onNewProfile));
    }

    public void SaveTo(ValueMap profile)
    {
        foreach (string key in s_inSavedOrder)
        {
            if (m_sections.TryGetValue(key, out Section? section))
            {
                profile[key] = section.Save();
            }
            else if (m_unclaimed.TryGetValue(key, out object? carried))
            {
                profile[key] = carried;
            }
        }
    }

    /// <summary>Restores every manager. A bad part comes from the last sound profile instead, or is lost alone.</summary>
    /// <returns>Whether all parts were sound.</returns>
    public bool LoadFrom(ValueMap profile, ValueMap? lastSound)
    {
        m_unclaimed.Clear();
        bool isSound = true;
        foreach (string key in s_inLoadingOrder)
        {
            object? saved = profile.GetValueOrDefault(key);
            if (m_sections.TryGetValue(key, out Section? section))
            {
                if (!TryLoad(section, key, saved))
                {
                    isSound = false;
                    TryLoad(section, key, lastSound?.GetValueOrDefault(key));
                }
            }
            else if (saved is not null)
            {
                m_unclaimed[key] = saved;
            }
        }

        return isSound;
    }

    private static bool TryLoad(Section section, string key, object? saved)
    {
        try
        {
            if (saved is ValueMap map)
            {
                section.Load(map);
                return true;
            }

            if (saved is null)
            {
                section.OnNewProfile?.Invoke();
                return true;
            }

            Log.Error(GameLog.SAVE_DATA, "\"{0}\" of the saved profile is of the wrong kind.", key);
            return false;
        }
        catch (Exception exception)
        {
            Log.Error(GameLog.SAVE_DATA, "\"{0}\" of the saved profile can't be restored: {1}", key, exception.Message);
            return false;
        }
    }

    private sealed record Section(Func<ValueMap> Save, Action<ValueMap> Load, Action? OnNewProfile);
}
