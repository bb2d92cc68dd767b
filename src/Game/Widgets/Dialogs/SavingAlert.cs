using BrakmorTolvin.Localisation;

namespace BrakmorTolvin.Game;

/// <summary>
/// Tells the player when progress can't be saved, while something can still be done about it, and when it is safe again. Also tells once
/// when its copy can't be written to the folder of saved games.
/// </summary>
public sealed class SavingAlert : Component
{
    /// <summary>A nearly full disk takes some saves and refuses others; only a lasting peace is good news.</summary>
    private const double SecondsOfPeace = 15;

    private const string FolderWarningKey = "SavedGamesWarned";

    private AlertView m_alert = null!;

    private bool m_hasWarned;

    private double m_lastFailure;

    private bool? m_isFolderWritable;

    protected override void OnCreated() => m_alert = new AlertView(Object);

    protected override void OnFrame()
    {
        CheckFolder();
        if (KeyValueStorage.IsBehind)
        {
            m_lastFailure = Time.UnscaledNow;
            if (!m_hasWarned)
            {
                m_hasWarned = true;
                Show("Dialog_Saving_Failed_Title", "Dialog_Saving_Failed_Message");
            }
        }
        else if (m_hasWarned && Time.UnscaledNow > m_lastFailure + SecondsOfPeace)
        {
            m_hasWarned = false;
            Show("Dialog_Saving_Works_Title", "Dialog_Saving_Works_Message");
        }
    }

    /// <summary>A disk that is often elsewhere doesn't deserve a warning at every start.</summary>
    private void CheckFolder()
    {
        bool? isWritable = CloudSaveManager.Exists ? CloudSaveManager.Instance.IsFolderWritable : null;
        if (isWritable == m_isFolderWritable)
        {
            return;
        }

        m_isFolderWritable = isWritable;
        if (isWritable == true)
        {
            Preferences.Remove(FolderWarningKey);
        }
        else if (isWritable == false && Preferences.GetText(FolderWarningKey).Length == 0)
        {
            Preferences.SetText(FolderWarningKey, "1");
            if (PopupManager.Instance.Get(PopupNames.SavedGames) is not { IsOpen: true })
            {
                Show("CloudSave_SaveDialogTitle", "CloudSave_Failing");
            }
        }
    }

    private void Show(string title, string message)
    {
        LocalisationManager texts = LocalisationManager.Instance;
        string folder = StartNotice.Breakable(DataFolder.Path);
        m_alert.Show(texts.Translate(title), texts.Translate(message).Replace("{0}", folder), texts.Translate("Misc_Ok"));
    }
}
