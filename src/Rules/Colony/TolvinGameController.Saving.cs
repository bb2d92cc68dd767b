using BrakmorTolvin.Localisation;

namespace BrakmorTolvin.Rules;

/// <content>
/// Writes the profile: one JSON text in the journal store, which has it in its file when <see cref="SaveData"/> returns.
/// </content>
public sealed partial class TolvinGameController
{
    private const double SecondsBetweenFlushes = 30;
    private const double SecondsBetweenCloudSaves = 1;

    private readonly Lineage m_lineage = new();
    private bool m_safeToSave;
    private bool m_isChanging;
    private bool m_isSaveDirty;
    private bool m_isCloudDirty;
    private double m_lastFlushTime;
    private double m_lastCloudSaveTime;

    /// <summary>The copy of the profile elsewhere; none by default.</summary>
    public static ICloudProfile? Cloud { get; set; }

    /// <summary>Names the profile as it was last saved.</summary>
    public string ProfileGUID { get; private set; } = "";

    /// <summary>The program is ending, and nothing is saved any more.</summary>
    public bool Quitting { get; set; }

    /// <summary>The profile is there and may be written.</summary>
    public bool CanSave => m_safeToSave && !m_isResetting && !Quitting && GoodToGo;

    /// <summary>
    /// Makes a change that the profile has to hold whole or not at all, and saves it. Until it is complete nothing is saved, whoever asks.
    /// </summary>
    public void ChangeAtOnce(Action change)
    {
        m_isChanging = true;
        try
        {
            change();
        }
        finally
        {
            m_isChanging = false;
            SaveAction(true);
        }
    }

    /// <summary>Saves what the player has just done, and counts it.</summary>
    /// <inheritdoc cref="SaveData"/>
    public void SaveAction(bool forceFlush = false)
    {
        SaveableActions++;
        m_lineage.NoteDeed();
        SaveData(forceFlush);
    }

    /// <summary>The player prefers the colony that is played here to another.</summary>
    public void Supersede(Lineage other)
    {
        m_lineage.Supersede(other);
        SaveData(false);
    }

    /// <summary>Saves the whole profile. Refused until it has been restored and the player welcomed.</summary>
    /// <param name="forceFlush">Has the journal forced to the storage device as well.</param>
    public void SaveData(bool forceFlush)
    {
        if (!CanSave || m_isChanging)
        {
            return;
        }

        SavedProfiles.Write(JSON.Serialise(ToDictionary()));
        m_isSaveDirty = true;
        m_isCloudDirty = true;
        Flush(forceFlush);
        SaveToCloud();
    }

    private ValueMap ToDictionary()
    {
        ProfileGUID = Guid.NewGuid().ToString();
        ValueMap profile = m_savedValues.Save();
        Profile.SaveTo(profile);
        m_lineage.SaveTo(profile);
        profile["ProfileGUID"] = ProfileGUID;
        return profile;
    }

    private void Flush(bool forceFlush)
    {
        if (!forceFlush && !(m_isSaveDirty && Time.SinceStart > m_lastFlushTime + SecondsBetweenFlushes))
        {
            return;
        }

        m_lastFlushTime = Time.SinceStart;
        m_isSaveDirty = false;
        KeyValueStorage.TempForceSave();
    }

    private void SaveToCloud(bool atOnce = false)
    {
        if (Cloud is null || !m_isCloudDirty || (!atOnce && Time.SinceStart <= m_lastCloudSaveTime + SecondsBetweenCloudSaves))
        {
            return;
        }

        m_lastCloudSaveTime = Time.SinceStart;
        m_isCloudDirty = false;
        InvestorManager investors = InvestorManager.Instance;
        var stats = new ProfileStats(
            LifeTimeEarnings,
            investors.LifeTimeInvestorsEarned,
            investors.InvestorsGainedOnRestart,
            CurrentSessionCashTotal,
            LifeTimeResets,
            SaveableActions);
        string mutants = TolvinHelpers.DescribeAmount(InvestorManager.Count(stats.LifetimeMutants), false);
        Cloud.Save(SavedProfiles.Text ?? "", stats, $"{LocalisationManager.Instance.Translate("About_Total_Shares")}: {mutants}");
    }
}
