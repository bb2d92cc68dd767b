/*
 * Plays the space base, where oddballs are drawn, shown on a card, paid out as duplicates and
 * collected in an album. The constructor starts a game with screens and travels to the base, so
 * each test begins there. A draw runs as a timed show: the purchase blocks input, the card opens,
 * and closing it starts a second part that ends with input free. Tests therefore alternate clicks
 * with played seconds and check that gold, owned oddballs and pending rewards agree. Adverts and
 * the friends network are static, and Dispose clears them for the next test.
 */
using System.Numerics;
using BrakmorTolvin.Localisation;

namespace BrakmorTolvin.Game.Tests;

public sealed class SpaceBaseTests : IDisposable
{
    /// <summary>
    /// Built by the field initialiser, so the game exists before the constructor body sets the
    /// adverts and plays the first second.
    /// </summary>
    private readonly PlayedGame m_game = new(data: PlainGameData.WithPacked("RavozorData"), hasScreens: true);

    public SpaceBaseTests()
    {
        AdvertisingManager.Adverts = new FakeAdverts();
        m_game.Play(1);
        Travel();
    }

    private static SpaceBaseController Space =>
        TolvinUIController.Instance.arrowSelector!.ScrollingContent.SpaceBase.Get<SpaceBaseController>()!;

    private static RavozorManager Oddballs => RavozorManager.Instance;

    private static RavozorUIResultPopup Card => PopupManager.Instance.Get(PopupNames.OddballResult)!.Get<RavozorUIResultPopup>()!;

    private static bool IsBlocked => TolvinUIController.Instance.IsInputBlocked;

    public void Dispose()
    {
        // The game goes first, while the adverts and the network it may use are still set.
        m_game.Dispose();
        AdvertisingManager.Adverts = null;
        RavozorSocialManager.Network = null;
    }

    [Fact]
    public void A_new_oddball_comes_out_of_its_capsule_and_flies_home()
    {
        // One draw costs 5, so 7 gold leave 2. The second click must neither take gold nor add an
        // oddball.
        m_game.Controller.AddGold(7);
        Space.OnPurchaseRavozorClicked();
        Space.OnPurchaseRavozorClicked();
        Assert.Equal((2, 1), (m_game.Controller.CurrentGoldTotal, Oddballs.GetOwnedCount()));
        Assert.True(IsBlocked);
        m_game.Play(4);
        Assert.True(Card.Popup.IsOpen);
        Assert.False(IsBlocked);
        Assert.Equal("Count Carrot", Card.Name.Text);

        Card.OnCloseClicked();
        m_game.Play(4);
        // After the flight the capsule places must be empty and back at zero, or the next show
        // would start from where the last one ended.
        Assert.Equal((false, false), (IsBlocked, Oddballs.GatchaActive));
        Assert.All(Space.RavozorLocators, static place => Assert.Empty(place.Children));
        Assert.Equal(Vector2.Zero, Space.RavozorLocators[0].Position);
        // With only 2 gold left a click must change nothing.
        Space.OnPurchaseRavozorClicked();
        Assert.Equal(2, m_game.Controller.CurrentGoldTotal);
    }

    [Fact]
    public void Nobody_is_invited_where_nobody_can_come()
    {
        // A message is one of several numbered texts, so the test accepts any text of the expected
        // kind.
        Assert.Contains(Space.MessageBoxText.Text, Texts("Offline", 2));
        Assert.False(Space.ConnectButton.Object.Active);
        RavozorSocialManager.Network = new FakeFriendsNetwork();
        MeetAll(0);
        // Leaving and returning makes the base show itself anew, now with a network and with
        // oddballs that have been met.
        TolvinUIController.Instance.arrowSelector!.ShiftRight();
        m_game.Play(2);
        Travel();
        Assert.Contains(Space.MessageBoxText.Text, Texts("Connect", 4));
        Space.ConnectButton.OnPointerClick();
        Assert.Contains(Space.MessageBoxText.Text, Texts("Invite", 5));
        Assert.Equal((false, true, false),
            (Space.ConnectButton.Object.Active, Space.InviteButton.Object.Active, Space.RadioButton.Object.Active));
        // The radio button must appear on the change of the friends itself, as no frame is run
        // before the check.
        RavozorSocialManager.Instance.SetFriends(new Dictionary<long, FacebookFriend> { [7] = new("Bo", 0, 0, 0) });
        Assert.True(Space.RadioButton.Object.Active);

        // Builds the keys of one kind: "Offline" with 2 gives SpaceBase_Message_Offline_01 and
        // SpaceBase_Message_Offline_02. The zero is fixed, so this holds for counts up to 9.
        static string[] Texts(string kind, int count) => [.. Enumerable.Range(1, count).Select(number =>
            LocalisationManager.Instance.Translate($"SpaceBase_Message_{kind}_0{number}"))];
    }

    [Fact]
    public void Clicks_hurry_the_show_and_lose_nothing()
    {
        MeetAll(0);
        Oddballs.AddFreeSpins(1);
        Space.OnPurchaseRavozorClicked();
        m_game.Play(.5);
        // Skipping half a second into the show brings the card within another 1.25 seconds, where
        // the other tests allow 4.
        Space.OnSkipAnimationClicked();
        m_game.Play(1.25);
        Assert.True(Card.Popup.IsOpen);
        Card.OnCloseClicked();
        m_game.Play(.75);
        Assert.True(IsBlocked);
        // The second skip comes while the reward is still on its way. It must free the input and
        // pay what is owed within the same call, since no time is played before the checks.
        Space.OnSkipAnimationClicked();
        Assert.False(IsBlocked);
        Assert.Equal(0, Owed);
        // Ten oddballs were met and one was drawn, so the skipped show still has to leave 11.
        Assert.Equal(11, Oddballs.Ravozors.Sum(static oddball => oddball.NumOwned));
    }

    [Fact]
    public void A_video_trades_a_duplicate_for_one_more_draw()
    {
        MeetAll(0);
        Oddballs.AddFreeSpins(1);
        Space.OnPurchaseRavozorClicked();
        m_game.Play(4);
        // The video is offered for the duplicate, but not again for the draw it has paid for, or
        // one draw could be prolonged without end.
        Assert.True(Card.ActualVideoButton.Object.Active);
        Card.OnVideoClicked();
        m_game.Play(12);
        Assert.True(Card.Popup.IsOpen);
        Assert.False(Card.ActualVideoButton.Object.Active);
        Card.OnCloseClicked();
        m_game.Play(5);
        // Ten met and one duplicate make 11. The video takes the duplicate away and draws another,
        // so the sum is 11 again and not 12.
        Assert.Equal((0, 11), (Owed, Oddballs.Ravozors.Sum(static oddball => oddball.NumOwned)));
    }

    /// <summary>
    /// Notes the state of the game before each of ten seconds and once at the end, then replays
    /// from every noted moment. All replays must come to one and the same result, which is why the
    /// distinct results are compared with a list of one.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_window_can_close_at_any_second_of_the_show(bool isDuplicate)
    {
        if (isDuplicate)
        {
            MeetAll(0);
            // With the shares of coins and mutants at zero, a duplicate is paid in gold, which
            // gives the test an exact sum to check.
            Oddballs.SetupRavozorSettings([Setting("Coin"), Setting("Mutant")]);
        }

        // The gold for exactly one draw is saved before the first moment is noted, so that even
        // the earliest one knows of it.
        m_game.Controller.AddGold(5);
        m_game.Controller.SaveData(false);
        using var moments = new Moments(m_game);
        Space.OnPurchaseRavozorClicked();
        for (int second = 0; second < 10; second++)
        {
            moments.Note();
            m_game.Play(1);
            // The card is closed after five seconds, so the noted moments cover both the opening
            // of the capsule and the payout.
            if (second == 4)
            {
                Card.OnCloseClicked();
            }
        }

        moments.Note();
        // A new oddball leaves 0 gold and 1 owned. A duplicate costs 5 and pays 10, so 5 - 5 + 10
        // = 10 gold, with 11 owned.
        Assert.Equal([isDuplicate ? (10d, 11) : (0d, 1)], moments.Replay(static () =>
            (TolvinGameController.Instance.CurrentGoldTotal, Oddballs.Ravozors.Sum(static oddball => oddball.NumOwned))).Distinct());

        static ValueMap Setting(string kind) => new() { ["Setting"] = $"DuplicateRavozor{kind}Proportion", ["Value"] = 0 };
    }

    [Fact]
    public void The_album_turns_its_pages_and_opens_a_card()
    {
        MeetAll(0);
        Space.OnRavozorCollectionClicked();
        m_game.Play(1);
        RavozorUICollectionPopup album = PopupManager.Instance.Get(PopupNames.Album)!.Get<RavozorUICollectionPopup>()!;
        Assert.Equal(("10 / 10", "Burrow"), (album.PageProgress.Label.Text, album.EnvironmentText.Text));
        // Going back from the first page must stay there and not wrap round to the last.
        album.PreviousEnvironment();
        Assert.Equal(0, album.CurrentIndex);
        // Two tabs are clicked without a frame between them, so the second turn interrupts the
        // first. The cards must still come to rest where they were, or each hurried turn would
        // shift them a little.
        Vector2 firstCard = album.Items[0].Object.WorldPosition;
        album.Tabs[1].OnPointerClick();
        album.Tabs[2].OnPointerClick();
        Assert.Equal((2, "0 / 10", "???"), (album.CurrentIndex, album.PageProgress.Label.Text, album.Items[0].Name.Text));
        m_game.Play(1);
        Assert.Equal(firstCard, album.Items[0].Object.WorldPosition);

        // A double click must put one figure on the card, not two.
        album.Items[0].OnButtonClicked();
        album.Items[0].OnButtonClicked();
        m_game.Play(1);
        RavozorUIIndividualPopup card = PopupManager.Instance.Get(PopupNames.Oddball)!.Get<RavozorUIIndividualPopup>()!;
        Assert.Equal((1, true), (card.Locator.Children.Count, card.Popup.IsOpen));
    }

    [Fact]
    public void A_swipe_turns_the_albums_page_and_does_nothing_else()
    {
        SwipeGesture.SwipeEnabled = true;
        Space.OnRavozorCollectionClicked();
        m_game.Play(1);
        RavozorUICollectionPopup album = PopupManager.Instance.Get(PopupNames.Album)!.Get<RavozorUICollectionPopup>()!;
        Popup card = PopupManager.Instance.Get(PopupNames.Oddball)!;
        Swipe();
        Assert.Equal((1, false), (album.CurrentIndex, card.IsOpen));
        // The screens under the album listen to swipes as well, and must not move along with its
        // page.
        Assert.Equal(ItemScrollAnimation.SpaceBaseIndex, TolvinUIController.Instance.arrowSelector!.ScrollingContent.CurrentIndex);

        album.Items[0].OnButtonClicked();
        m_game.Play(1);
        // While a card lies over the album, a swipe must not turn the page beneath it. Once the
        // card is closed, swiping works again.
        Swipe();
        card.ClosePopup();
        m_game.Play(1);
        Assert.Equal(1, album.CurrentIndex);
        Swipe();
        Assert.Equal(2, album.CurrentIndex);

        // Drags from right to left across the last card in ten frames, from 95% of its width (9.5
        // / 10) to 5% (0.5 / 10). The pointer is down for nine frames and released in the tenth.
        // Starting on a card also shows that a swipe doesn't count as a click on it.
        void Swipe()
        {
            Box place = album.Items[^1].Object.Rect!.WorldBox;
            for (int step = 9; step >= 0; step--)
            {
                Pointer.Feed(new PointerInput(new Vector2(place.Left + place.Width * (step + .5f) / 10, place.Centre.Y), step > 0));
                m_game.RunFrame();
            }

            m_game.Play(1);
        }
    }

    [Fact]
    public void An_oddball_lives_in_its_room_while_that_is_owned()
    {
        m_game.RunFrame();
        // The constructor has travelled to the base, so the view goes back to the start, where the
        // rooms are.
        TolvinUIController.Instance.arrowSelector!.ResetToStartingPosition();
        RoomRavozor place = Sector.Instance.Builder.Rooms[0].Object.GetBelow<RoomRavozor>(true)!;
        MeetAll(0);
        // Having met the oddball isn't enough: it moves in when its room is bought, and has to
        // leave when the shares are sold and the room is lost.
        Assert.False(place.HasCharacter);
        m_game.Buy(0);
        m_game.Play(1);
        Assert.Equal(0, place.CurrentVisual!.Ravozor.RavozorID);
        m_game.Controller.SharesSold();
        Assert.False(place.HasCharacter);
    }

    /// <summary>
    /// What has been won but not yet paid out, in all three currencies. Zero means that a show has
    /// left nothing behind.
    /// </summary>
    private static double Owed => Oddballs.PendingCoinReward + Oddballs.PendingMutantReward + Oddballs.PendingGoldReward;

    /// <summary>
    /// Adds each oddball of one environment once. For environment 0 these are ten, the base of the
    /// sums of 11 in the tests.
    /// </summary>
    private static void MeetAll(int environment)
    {
        foreach (Ravozor oddball in Oddballs.Ravozors.Where(oddball => oddball.Data!.Environment == environment))
        {
            Oddballs.AddRavozor(oddball);
        }
    }

    /// <summary>
    /// Goes one screen to the left and waits for the movement to end. It leads to the base only
    /// from the starting position or from the screen that ShiftRight reaches from the base.
    /// </summary>
    private void Travel()
    {
        TolvinUIController.Instance.arrowSelector!.ShiftLeft();
        m_game.Play(2);
    }
}
