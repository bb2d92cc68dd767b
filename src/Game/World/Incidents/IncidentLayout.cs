/*
 * Builds the two object trees of an incident: the scene in the room and the card with health,
 * prize and tap area over it. RoomIncident calls both composers through the delegates in
 * IncidentKinds and expects RoomIncidentAnimations on each returned root, and RoomIncidentUI and
 * RoomIncidentAudio on the card's. Object names matter, since the clips find their targets by
 * them. Each Animator is made before the RoomIncidentAnimations that subscribes to its events.
 */
using System.Numerics;
using BrakmorTolvin.Art;
using BrakmorTolvin.UI;

namespace BrakmorTolvin.Game;

/// <summary>Composes what is seen of incidents. 0, 0 is the room's top left corner.</summary>
internal static class IncidentLayout
{
    private const float Middle = Theme.Room.Width / 2;

    public static SceneObject ComposeRoom(SceneObject parent, IncidentArt art)
    {
        var item = new SceneObject("Content3D", parent);
        // Falls back to Bronze without a room or controller. The cast goes by number, so Rarity
        // and Metal must keep matching values.
        var metal = (Metal)(parent.GetAbove<Room>()?.Controller?.CurrentLevel.Rarity ?? Rarity.Bronze);
        FigureView.Create(item, art.Trouble());
        // The clips move Ringleader within Spot, so the placement from the art stays untouched,
        // and hit marks placed on Spot don't follow the ringleader's motion.
        var spot = new SceneObject("Spot", item) { Placement = art.Spot.Placement };
        FigureView.Create(new SceneObject("Ringleader", spot), art.Ringleader());
        FigureView.Create(item, art.People());
        FigureView.Create(item, RoomFrame.Figure(metal));
        FigureView.Create(item, art.Spill());
        // Starts loading the farewell's pictures early, without waiting, because they are needed
        // at the very start of the ending.
        Atlas.Preload(art.Farewell().AllPictures()).Forget();
        Animator animator = item.Add<Animator>(animator => animator.Definition = IncidentClips.Room(art));
        animator.Events.Add(IncidentClips.Hurt, () => ShowHit(spot));
        // The dust hangs on parent and not on item, because Kill3DContent switches item off .45
        // seconds into the ending, and the dust must outlast that.
        animator.Events.Add(IncidentClips.Farewell, () =>
        {
            // The dust hides how the rest disappears, and settles after that.
            SceneObject dust = FigureView.Create(parent, art.Farewell().StartingAt(Time.Now));
            dust.Add<DestroyAfterTimer>(static timer => timer.LifeSpan = IncidentArt.ExitSeconds);
        });
        item.Add<RoomIncidentAnimations>(animations => (animations.Animators, animations.AcceptIntroTrigger) = ([animator], true));
        return item;
    }

    public static SceneObject ComposeCard(SceneObject parent, IncidentArt art, IncidentSounds sounds, string id)
    {
        SceneObject item = parent.AddRect("Content2D");
        SceneObject closed = item.AddRect("Closed");
        closed.Add<FadeGroup>();
        Label name = ComposeClosedCard(closed, parent.GetAbove<Room>()!, id);
        (ProgressBar slider, Label value) = ComposeHealth(closed, art, id + "_Name");
        // Lies beside Closed and not in it, so the prize stays visible when the ending fades
        // Closed out in its first .25 seconds.
        item.AddRect("Prize", Middle, 96, 0, 0).Add<RoomIncidentPrize>();
        // Reaches 20 above the room and ends level with the card's bottom edge: -20 + (CardTop +
        // CardHeight + 20) = CardTop + CardHeight.
        SceneObject tap = item.AddRect("Tap", 0, -20, Theme.Room.Width, Theme.Room.CardTop + Theme.Room.CardHeight + 20);
        // Must come before RoomIncidentTrigger, which looks for the Button on this object as soon
        // as it is created.
        tap.Add<Button>();
        tap.Add<RoomIncidentTrigger>();

        item.Add<RoomIncidentUI>(ui => (ui.RoomName, ui.HealthSlider, ui.HealthValue) = (name, slider, value));
        item.Add<RoomIncidentAudio>(audio => audio.Sounds = sounds);
        Animator animator = item.Add<Animator>(static animator => animator.Definition = IncidentClips.Card);
        // The card refuses hits because its Hit clip is empty, and leaving Intro before .3 seconds
        // would skip Activate3DContent. Health still reaches it and brings on the ending.
        item.Add<RoomIncidentAnimations>(animations =>
            (animations.Animators, animations.AcceptIntroTrigger, animations.AcceptHitTrigger) = ([animator], true, false));
        return item;
    }

    /// <summary>Where a tap has hurt.</summary>
    private static void ShowHit(SceneObject spot)
    {
        // Random offsets keep quick taps from stacking their marks. Negative y lies above the
        // spot's origin.
        var place = new SceneObject("Hit", spot)
        {
            Position = new Vector2(RandomSource.Shared.Next(-44f, 44f), RandomSource.Shared.Next(-96f, -30f)),
        };
        FigureView.Create(place, Blasts.Hit(.8f).StartingAt(Time.Now));
        place.Add<DestroyAfterTimer>(static timer => timer.LifeSpan = .5f);
    }

    /// <summary>
    /// Returns the name label empty; RoomIncidentUI.Refresh fills it with the room's name once
    /// RoomIncident has created the content.
    /// </summary>
    private static Label ComposeClosedCard(SceneObject closed, Room room, string id)
    {
        const float Top = Theme.Room.CardTop;
        closed.Plate(-4, Top, 638, Theme.Room.CardHeight, RoomCards.Card, (Colour)IncidentPieces.Card);
        closed.Picture(0, Top + 2, IncidentPieces.Tape);
        closed.Icon(40, Top + 44, 44, Rooms.All[room.RoomIndex].Icon);
        Label name = closed.Label(76, Top + 18, 350, 28, "", new TextStyle(Theme.Type.Name, Theme.Ink));
        closed.Label(76, Top + 44, 350, 24, id + "_Order", new TextStyle(Theme.Type.Body, IncidentPieces.OrderText));
        Box reward = IncidentPieces.Reward;
        SceneObject well = closed.Plate(reward.Left, reward.Top, reward.Width, reward.Height, Panels.Well(IncidentPieces.RewardWell, 17));
        // The kind that pays in the running event's currency shows that one icon, the others show
        // the three ordinary prizes.
        Icon[] prizes = EventModeManager.Instance.PayingIncident?.ID == id
            ? [EventLook.Current.CurrencyIcon]
            : [Icon.Coin, Icon.Mutant, Icon.GoldBars];
        foreach ((int index, Icon prize) in prizes.Index())
        {
            // Spaces the icons evenly: three stand at 1/4, 2/4 and 3/4 of the width, a single one
            // at 1/2.
            well.Icon(reward.Width * (index + 1) / (prizes.Length + 1), reward.Height / 2, 34, prize);
        }

        return name;
    }

    private static (ProgressBar Slider, Label Value) ComposeHealth(SceneObject closed, IncidentArt art, string nameKey)
    {
        Box tab = IncidentPieces.HealthTab;
        Box bar = IncidentPieces.HealthBar;
        closed.Pill(tab.Left, tab.Top, tab.Width, tab.Height, Theme.DeepPlum);
        ProgressBar slider = closed.Bar(bar.Left, bar.Top, bar.Width, bar.Height, Theme.Red);
        var style = TextStyle.On(Theme.Red, 18);
        closed.Label(bar.Left + 8, bar.Top, bar.Width - 90, bar.Height, nameKey, style with { Anchor = TextAnchor.MiddleLeft });
        // Ends 8 before the bar's right edge (-78 + 70). The name ends at Right - 82, which leaves
        // a gap of 4 between them.
        Label value = closed.Text(bar.Right - 78, bar.Top, 70, bar.Height, "", style.AtRight);
        closed.Figure(IncidentPieces.BadgePlace.X, IncidentPieces.BadgePlace.Y, IncidentPieces.Badge(art));
        return (slider, value);
    }
}
