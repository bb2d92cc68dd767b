/*
 * Builds a figure with a speech bubble in front of a room and shows it while an unlocked oddball
 * belongs to that still unopened room. Compose creates the scene objects and hands them to the
 * component. From then on four events lead to one method, which works out everything anew from the
 * managers and keeps no state of its own.
 */
using BrakmorTolvin.Art;

namespace BrakmorTolvin.Game;

/// <summary>An oddball that stands before its room until that is opened. The first of them says so.</summary>
public sealed class WaitingOddball : Component
{
    private const float X = 548;
    private const float Size = .66f;

    public Room Room { get; set; } = null!;

    /// <summary>The oddball, and what it says.</summary>
    public Sprite RavozorNotificationIcon { get; set; } = null!;

    public SceneObject RavozorNotificationText { get; set; } = null!;

    public static void Compose(SceneObject view, Room room)
    {
        SceneObject place = view.AddRect("WaitingOddball", X, Theme.Room.CardTop + 3, 0, 0);
        SceneObject bubble = place.Plate(-196, -132, 152, 56, SpeechBubbles.Bubble);
        // The negative horizontal scale mirrors the tail.
        bubble.Picture(122, 56, SpeechBubbles.Tail).Object.Scale = new(-.7f, .7f);
        bubble.Label(8, 0, 136, 54, "Oddball_Waiting", new TextStyle(21, Theme.Ink).Centred);
        SceneObject figure = new("Figure", place) { Scale = new(Size) };
        Sprite icon = figure.Add<Sprite>();
        place.Add<WaitingOddball>(item =>
            (item.Room, item.RavozorNotificationIcon, item.RavozorNotificationText) = (room, icon, bubble));
    }

    /// <summary>
    /// Subscribed here and not on enabling, because the update switches this very object off and a
    /// later event has to switch it on again.
    /// </summary>
    protected override void OnCreated()
    {
        Room.OnControllerSet += _ => UpdateRavozorNotifications();
        RavozorManager.Instance.OnRavozorAdded += _ => UpdateRavozorNotifications();
        RavozorManager.Instance.OnRavozorRemoved += _ => UpdateRavozorNotifications();
        CurrencyGeneratorManager.Instance.OnCurrencyGeneratorPurchasedEvent += _ => UpdateRavozorNotifications();
        UpdateRavozorNotifications();
    }

    private void UpdateRavozorNotifications()
    {
        RavozorManager oddballs = RavozorManager.Instance;
        // A room without a controller, an opened room, or one whose generator list isn't purchased
        // yields null, which hides figure and bubble together.
        Ravozor? oddball = Room.Controller is { IsPurchased: false, GeneratorList.IsPurchased: true } room
            ? oddballs.GetRavozorForRoom(room.GeneratorListIndex, Room.RoomIndex)
            : null;
        bool isWaiting = oddball is { IsUnlocked: true, IsValid: true };
        Object.Active = isWaiting;
        if (isWaiting)
        {
            RavozorNotificationIcon.Picture = RavozorResourceLibrary.GetSprite(oddball!.Data!, true);
            RavozorNotificationText.Active = oddballs.AreAllPriorRavozorsUnlocked(oddball);
        }
    }
}
