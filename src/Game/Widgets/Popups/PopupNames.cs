/*
 * Holds object names for finding popups: PopupManager.Get compares such a name with Object.Name,
 * case included, and gives null when none matches, so a value must change together with its
 * object's name.
 */
namespace BrakmorTolvin.Game;

/// <summary>The names of the popups that buttons open.</summary>
public static class PopupNames
{
    public const string Settings = "Settings";
    public const string Languages = "Languages";
    public const string Wheel = "Wheel";
    public const string Upgrades = "Upgrades";
    /// <summary>
    /// The value is what counts in the search, so this constant finds an object named Investors.
    /// </summary>
    public const string Brakmor = "Investors";
    public const string Store = "Store";
    public const string Piggybank = "PiggybankPopup";
    public const string Achievements = "Achievements";
    public const string Credits = "Credits";
    public const string Album = "RavozorCollectionPopup";
    public const string Oddball = "RavozorIndividualPopup";
    public const string OddballResult = "RavozorResultPopUp";
    public const string Share = "GetSocialPopup";
    public const string Event = "EventModePopup";
    public const string EventIntro = "EventIntroObject";
    public const string Inbox = "QVInboxPopup";
    public const string SavedGames = "SavedGames";
    public const string Missions = "MascotMissionsPopup";
}
