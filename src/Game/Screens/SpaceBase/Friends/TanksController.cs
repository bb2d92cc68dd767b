/*
 * Keeps one tank on screen for each friend capsule, with the goop's level, the friend's face and
 * first name. OnCreated builds the tanks, then listens to FriendCapsuleManager for changes to
 * single tanks and to RavozorSocialManager for those that concern all, and at last brings
 * everything up to date with Refresh. A capsule and its tank share one index throughout.
 */
using System.Numerics;
using BrakmorTolvin.Art;
using BrakmorTolvin.UI;

namespace BrakmorTolvin.Game;

/// <summary>Shows the friends' tanks on the space base. They are there for players who have logged in with friends.</summary>
public sealed class TanksController : Component
{
    private const float Size = .8f;

    /// <summary>They float around the home planet.</summary>
    private static readonly Vector2[] s_places = [new(56, 284), new(146, 268), new(236, 284), new(548, 284), new(646, 270)];

    private readonly List<Tank> m_tanks = [];

    private static FriendCapsuleManager Capsules => FriendCapsuleManager.Instance;

    private static RavozorSocialManager Friends => RavozorSocialManager.Instance;

    public static void Compose(SceneObject scene) => scene.AddRect("Tanks", 0, 0, 0, 0).Add<TanksController>();

    protected override void OnCreated()
    {
        // Comes before the events are bound, because their handlers reach into m_tanks by index.
        for (int index = 0; index < FriendCapsuleManager.MaxNumFriends; index++)
        {
            m_tanks.Add(AddTank(index));
        }

        Capsules.OnGoopFillerStatusChanged += SetGoopFill;
        // An empty capsule is shown with no goop, whatever its filling says; Refresh keeps to the
        // same rule.
        Capsules.OnCapsuleStatusChanged += (index, state) => SetGoopFill(index, state == CapsuleStatus.Empty ? 0 : Fill(index));
        Capsules.OnCapsuleFriendChanged += (index, _) => ShowFriend(index);
        Capsules.OnGoldCollected += index =>
        {
            // Starts from the tank whose gold was collected, so the effect needs its position in
            // the world.
            PrizeEffect.Show(Object, m_tanks[index].Item.WorldPosition,
                new PaidPrize(Prize.Gold, Prizes.Describe(Prize.Gold, FriendCapsuleManager.FriendGoldGrantAmount)), false);
            TolvinSound.spaceBaseGoldCollect.Play(.3f);
        };
        Capsules.OnFriendRequested += static index =>
        {
            FriendCapsule tank = Capsules.GetFriendCapsule(index)!;
            // Opens the comparison only if the player's own data and this friend's are both
            // loaded; otherwise the request passes without effect.
            if (Friends is { UserData: { } player } && Friends.FriendsData.TryGetValue(tank.TalvexID, out FacebookFriend? friend))
            {
                FriendComparePopup.Instance.ShowPopup(friend, player, tank.NextRecharge);
            }
        };
        Friends.OnFBLoggedIn += _ => Refresh();
        Friends.OnFriendsUpdated += () =>
        {
            Refresh();
            // Fewer friends than tanks leaves places to invite for, which is what gets reported.
            if (Friends.FriendsData.Count < FriendCapsuleManager.MaxNumFriends)
            {
                OfferReports.InviteFriendShown();
            }
        };
        Refresh();
    }

    private static float Fill(int index) => Capsules.GetFriendCapsule(index)!.PercentageFilled;

    private Tank AddTank(int index)
    {
        // The point is the tank's origin. All that follows is measured from it and shrunk by Size,
        // so the touch area of 72 by 120 is 57.6 by 96 on the scene.
        SceneObject item = Object.AddRect("Tank", s_places[index].X, s_places[index].Y, 0, 0);
        item.Scale = new(Size);
        // Made before the glass, so that it lies behind it. It is kept in the Tank because its
        // scale shows the level.
        SceneObject goop = item.Picture(0, -14, FriendTank.Goop).Object;
        item.Picture(0, 0, FriendTank.Glass);
        var face = FriendFace.Compose(item, 0, -58, 44);
        Label name = item.Text(-48, 4, 96, 26, "", new TextStyle(19, Colours.White) { Rim = Theme.DeepPlum }.Centred);
        item.AddRect("Touch", -36, -110, 72, 120).Add<Button>(button => button.Clicked += () => Capsules.OnTankClicked(index));
        return new Tank(item, goop, face, name);
    }

    private void Refresh()
    {
        // Hides all tanks at once without a login. They are still filled in below, so they are
        // right when they appear.
        Object.Active = Friends.FacebookLoggedIn;
        for (int index = 0; index < m_tanks.Count; index++)
        {
            ShowFriend(index);
            SetGoopFill(index, Capsules.GetFriendCapsule(index)!.State == CapsuleStatus.Empty ? 0 : Fill(index));
        }
    }

    private void ShowFriend(int index)
    {
        // A capsule whose friend is not in the data gives null, which empties the name and the
        // face.
        FacebookFriend? friend = Friends.FriendsData.GetValueOrDefault(Capsules.GetFriendCapsule(index)!.TalvexID);
        // Only the first word fits under the tank: "Rusty Bolt" becomes "Rusty".
        m_tanks[index].Name.Text = friend?.Username.Split(' ')[0] ?? "";
        m_tanks[index].Face.Show(friend);
    }

    /// <summary>
    /// Takes a share from 0 to 1, not a percentage: .25 fills a quarter, and 25 would be held at 1,
    /// a full tank. Only the height is scaled.
    /// </summary>
    private void SetGoopFill(int index, float share) => m_tanks[index].Goop.Scale = new(1, Math.Clamp(share, 0, 1));

    private sealed record Tank(SceneObject Item, SceneObject Goop, FriendFace Face, Label Name);
}
