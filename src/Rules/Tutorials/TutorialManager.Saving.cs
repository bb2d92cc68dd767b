/*
 * Turns tutorial progress into a map for the profile and back. The constructor leaves everything
 * open, so Load and OnNewProfile both go through BeginProfile first, which closes it all once.
 * Load then restores what was saved, while OnNewProfile completes most tutorials for a player who
 * already has upgrades, resets or earnings. OnCreated registers these callbacks with the profile.
 */
using static BrakmorTolvin.Rules.TutorialType;

namespace BrakmorTolvin.Rules;

/// <content>What the player has been told is part of the profile.</content>
public sealed partial class TutorialManager
{
    /// <summary>Profiles from before there were tutorials know everything but these, which came later.</summary>
    private static readonly TutorialType[] s_newToVeterans =
        [UnlockPressureGauge, UsePressureGauge, EnableNotifications, UnlockShop, Sale, UnlockSpace, GoToSpace, SpaceOddball, SpaceFacebook, Missions];

    /// <summary>
    /// Once set it stays set, so a later load adds to the unlockables already there instead of
    /// replacing them.
    /// </summary>
    private bool m_hasProfile;

    private ValueMap ToDictionary()
    {
        ValueMap tutorials = [];
        foreach (Tutorial tutorial in Tutorials)
        {
            // Only completion is kept: a tutorial broken off halfway starts again at its first
            // part.
            tutorials[tutorial.ObjectID] = new ValueMap { ["Complete"] = tutorial.Complete };
        }

        return new ValueMap
        {
            ["Tutorials"] = tutorials,
            ["Unlockables"] = m_unlockables.Select(static unlockable => (object?)unlockable.ToString()).ToList(),
        };
    }

    private void Load(ValueMap saved)
    {
        if (!BeginProfile())
        {
            return;
        }

        if (saved.GetValueOrDefault("Tutorials") is ValueMap tutorials)
        {
            foreach (Tutorial tutorial in Tutorials)
            {
                if (tutorials.GetValueOrDefault(tutorial.ObjectID) is ValueMap state)
                {
                    tutorial.Complete = state.GetBool("Complete", tutorial.Complete);
                }
            }
        }

        if (saved.GetValueOrDefault("Unlockables") is IEnumerable<object?> names)
        {
            foreach (object? name in names)
            {
                // Array.Find gives 0, which is None, for an unknown name, so that and a saved
                // "None" are both dropped.
                if (Array.Find(Enum.GetValues<Unlockable>(), unlockable => unlockable.ToString() == name as string) is var known and not 0)
                {
                    m_unlockables.Add(known);
                }
            }
        }

        // Has to follow the loop above, which may already have opened the shop. ForceComplete
        // raises no event and doesn't save.
        if (!m_unlockables.Contains(Unlockable.ShopScreen) && Player.CurrentGoldTotal > 0)
        {
            ForceComplete(Find(UnlockShop));
        }
    }

    /// <summary>Who has played before isn't sent back to school.</summary>
    private void OnNewProfile()
    {
        // BeginProfile stands first so that a real newcomer, with all three totals at 0, still
        // gets the game closed.
        if (!BeginProfile() || Player is { LifeTimeUpgrades: 0, LifeTimeResets: 0, LifeTimeEarnings: 0 })
        {
            return;
        }

        foreach (Tutorial tutorial in Tutorials)
        {
            if (!s_newToVeterans.Contains(tutorial.Type))
            {
                ForceComplete(tutorial);
            }
        }
    }

    /// <summary>Closes the game for the first profile, which then opens what it knows.</summary>
    /// <returns>False when there is nobody to guide.</returns>
    private bool BeginProfile()
    {
        if (!IsGuiding || Stage is null)
        {
            return false;
        }

        if (!m_hasProfile)
        {
            m_hasProfile = true;
            m_unlockables.Clear();
            Forget(Enum.GetValues<TutorialType>());
        }

        return true;
    }
}
