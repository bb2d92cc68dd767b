/*
 * Checks a room's panel against the room behind it while the player presses, holds, scrolls and
 * leaves. Game.Buy changes the room directly, while Press, Feed and Drag go through the pointer.
 * Place(0) is the room on the screen and Game.Room(0) holds its numbers; the panel's DisplayLevel
 * may lag behind CurrentLevel until the effect of a purchase has played, and Game.Play lets that
 * time pass.
 */
using System.Numerics;
using BrakmorTolvin.Localisation;
using BrakmorTolvin.UI;

namespace BrakmorTolvin.Game.Tests;

public sealed class RoomViewTests : PlayedScreen
{
    private static IncidentsManager Incidents => IncidentsManager.Instance;

    [Fact]
    public void The_first_room_is_bought_with_a_press_and_more_units_with_another()
    {
        RoomUI panel = Place(0).RoomUI;
        Assert.True(panel.unpurchasedView.Active);
        Press(panel.unpurchasedBuyItems);

        Assert.True(Game.Room(0).IsPurchased);
        Assert.True(panel.purchasedView.Active);
        Assert.False(panel.unpurchasedView.Active);

        Game.Play(30);
        double before = Game.Cash;
        Press(panel.purchasedBuyMoreItems);
        Assert.Equal(2, Game.Room(0).CurrentCount);
        Assert.True(Game.Cash < before);
        Assert.Equal("2", panel.purchasedCountLabel.Text);
    }

    [Fact]
    public void Coins_fly_only_from_a_room_that_has_paid()
    {
        Game.Buy(0, 9);
        Game.Play(9);
        Sector.Initialise(1);
        Sector.Initialise(0);
        Assert.Equal([], Flying());
        Game.Buy(0);
        Assert.Equal([], Flying());
        Game.Play(9);
        Incidents.InstantiateIncidents(1);
        Game.Play(2);
        Incidents.DestroyIncident(Incidents.Incidents[0]);
        Assert.Equal([], Flying());
        Game.Play(9);
        Game.Controller.SharesSold();
        Game.Buy(0);
        Assert.Equal([], Flying());

        double before = Game.Cash;
        Game.Play(9.8);
        // The expected text is worked out before Flying lets another quarter of a second run, so
        // it holds just the cash gained since the line above. One label must show all of it.
        Assert.Equal(["+" + TolvinHelpers.DescribeAmount(Game.Cash - before)], Flying());

        // Each call lets a quarter of a second pass, time enough for coins to appear that a
        // return, a purchase, a removed incident or a reset has set off by mistake.
        string[] Flying()
        {
            Game.Play(.25);
            return [.. CoinFlights.Instance.Object.GetAllBelow<Label>()
                .Where(static text => text.Object.Active).Select(static text => text.Text)];
        }
    }

    [Fact]
    public void All_numbers_of_a_room_are_written_anew_in_another_language()
    {
        Game.Buy(0);
        Game.Play(1);
        Label progress = Place(0).RoomUI.expLabel;
        // Marks the label, as its digits could look the same in both languages and hide that
        // nothing was written.
        progress.Text = "as in English";
        LocalisationManager.Instance.ChangeLanguage("german");
        Game.Play(.25);
        Assert.StartsWith("1 / ", progress.Text, StringComparison.Ordinal);
    }

    [Fact]
    public void Stars_and_metal_follow_at_the_height_of_the_effect()
    {
        Game.Buy(0, 9);
        Game.Play(2);
        RoomUI panel = Place(0).RoomUI;
        Game.Buy(0);
        // The tenth unit makes the room itself silver at once; only the panel waits for the
        // effect.
        Assert.Equal(Rarity.Silver, Game.Room(0).CurrentLevel.Rarity);
        Assert.Equal(Rarity.Bronze, panel.DisplayLevel!.Rarity);

        Game.Play(2);
        Assert.Equal(Rarity.Silver, panel.DisplayLevel!.Rarity);
    }

    [Fact]
    public void Units_of_an_upgrade_furnish_the_room_at_once()
    {
        Game.Buy(0, 5);
        Game.Play(2);
        RoomProps furniture = Place(0).Object.GetBelow<RoomProps>()!;
        Assert.DoesNotContain(furniture.Props, static prop => prop.Object.Active && !prop.ActiveOnBronze);
        Game.BuyUpgrade("FiveMore");
        Assert.Equal(Rarity.Silver, Game.Room(0).CurrentLevel.Rarity);
        // Holds each prop against its own flag, so one that doesn't belong to silver must be off.
        Assert.All(furniture.Props, static prop => Assert.Equal(prop.ActiveOnSilver, prop.Object.Active));
    }

    /// <summary>
    /// Both cases end at 25 units, 20 + 5 by the upgrade and 24 + 1 by a purchase, so only the way
    /// there decides when the star appears.
    /// </summary>
    [Theory]
    [InlineData(20, true)]
    [InlineData(24, false)]
    public void An_upgrades_star_is_there_at_once_and_a_purchases_after_its_effect(int units, bool isUpgrade)
    {
        Game.Buy(0, units);
        Game.Play(3);
        if (isUpgrade)
        {
            Game.BuyUpgrade("FiveMore");
        }
        else
        {
            Game.Buy(0);
        }

        SceneObject star = Place(0).RoomUI.stars[0];
        Assert.Equal(isUpgrade, star.Active);
        Game.Play(3);
        Assert.True(star.Active);
    }

    [Fact]
    public void A_fourth_quick_purchase_brings_the_oldest_to_its_end()
    {
        Game.Buy(0, 7);
        Game.Play(2);
        RoomUI panel = Place(0).RoomUI;
        double shown = Game.Room(0).CurrentCount;
        List<double> applied = [];
        Place(0).OnRarityChangedAnimEvent += (_, _) => applied.Add(Game.Room(0).CurrentCount - shown);
        Game.Buy(0, 4);
        // Three effects can be under way together. The fourth purchase pushes the first to its
        // event when the count has already gone from 7 to 11, hence a single 4; the other three
        // follow in their own time.
        Assert.Equal([4], applied);
        Game.Play(3);
        Assert.Equal(4, applied.Count);
        Assert.Same(Game.Room(0).CurrentLevel, panel.DisplayLevel);
    }

    [Fact]
    public void Rooms_out_of_sight_are_switched_off_and_catch_up_when_they_return()
    {
        Assert.True(Place(0).RoomUI.IsActiveAndEnabled);
        Assert.False(Place(6).RoomUI.IsActiveAndEnabled);

        Game.Buy(0, 9);
        Game.Buy(0);
        // 0 is the bottom of the list and 1 the top. The scroll comes right after the tenth unit,
        // while its effect is still due, so the panel has to catch up on the silver level by
        // itself.
        Sector.ScrollRect.VerticalNormalizedPosition = 0;
        Game.Play(1);
        Assert.False(Place(0).RoomUI.IsActiveAndEnabled);
        Assert.True(Place(9).RoomUI.IsActiveAndEnabled);

        Sector.ScrollRect.VerticalNormalizedPosition = 1;
        Game.Play(1);
        Assert.Same(Game.Room(0).CurrentLevel, Place(0).RoomUI.DisplayLevel);

        // The light of a purchase doesn't stand still over the price for ever.
        Game.Buy(0);
        // Lets the effect start but not finish, so that it is cut off when the room goes out of
        // sight.
        Game.Play(.25);
        Sector.ScrollRect.VerticalNormalizedPosition = 0;
        Game.Play(1);
        Sector.ScrollRect.VerticalNormalizedPosition = 1;
        Game.Play(1);
        Assert.Null(Place(0).RoomUI.effectLocator.GetBelow<RoomPurchaseEffect>());
    }

    [Fact]
    public void A_finger_that_rests_on_a_room_shows_what_multiplies_its_income()
    {
        Game.Buy(0);
        Game.Play(1);
        Vector2 room = Place(0).Object.ToWorld(new Vector2(0, -20));
        Feed(room, true);
        Game.Play(1);
        RoomInfoPopup popup = Place(0).Object.GetBelow<RoomInfoPopup>()!;
        Assert.Equal("Speed x1", popup.SpeedModifier.Text);

        Feed(room, false);
        Game.Play(1);
        Assert.Null(Place(0).Object.GetBelow<RoomInfoPopup>());

        // The drag starts on the same spot but is a scroll, so no popup may be left behind.
        Drag(room, new Vector2(0, -200));
        Game.Play(1);
        Assert.Null(Place(0).Object.GetBelow<RoomInfoPopup>());

        // Most of the room lies under the horizon.
        Sector.ScrollRect.Content!.AnchoredPosition = new Vector2(0, -130);
        Game.Play(1);
        Feed(Place(0).Object.ToWorld(new Vector2(0, 20)), true);
        Game.Play(1);
        CanvasRect window = Place(0).Get<RoomCullIfOffscreen>()!.Canvas;
        // The popup may rise above the window used for culling, even with the room partly scrolled
        // out of it.
        Assert.True(Place(0).Object.GetBelow<RoomInfoPopup>()!.Object.Rect!.WorldBox.Top > window.WorldBox.Top);
        Feed(room, false);

        // People don't keep the press to themselves.
        Sector.ScrollRect.VerticalNormalizedPosition = 1;
        Game.Play(1);
        Feed(Place(0).Object.GetBelow<CharacterAudio>()!.Object.ToWorld(new Vector2(0, -40)), true);
        Game.Play(1);
        Assert.NotNull(Place(0).Object.GetBelow<RoomInfoPopup>());
    }

    [Fact]
    public void Holding_the_button_buys_until_the_cash_is_gone_or_the_finger()
    {
        Game.Buy(0);
        Game.Give(1000);
        Game.Play(1);
        QVButton button = Place(0).RoomUI.purchasedBuyMoreItems;
        Vector2 place = button.Object.Rect!.WorldBox.Centre;
        Feed(place, true);
        Game.Play(1);
        double count = Game.Room(0).CurrentCount;
        // The count depends on how fast a held button repeats, so a range is enough. A single
        // purchase would give 2, which lies below it.
        Assert.InRange(count, 3, 8);
        Feed(place, false);
        Game.Play(.25);
        Assert.Equal(count, Game.Room(0).CurrentCount);

        Feed(place, true);
        // The button switches itself off when the cash no longer reaches the next price; until
        // then the loop goes on.
        while (button.Interactable)
        {
            Game.RunFrame();
        }

        Feed(place, false);
        // Running out of cash during a hold must not bring up the note that a press on an
        // unaffordable price does.
        Assert.Equal("", Note.Instance.Text.Text);
    }

    [Fact]
    public void A_price_out_of_reach_says_what_is_missing_or_that_a_single_unit_is_affordable()
    {
        RoomUI panel = Place(1).RoomUI;
        Press(panel.unpurchasedBuyItems);
        double price = Game.Room(1).Price;
        Assert.Equal($"You need {price - Game.Cash} more.", Note.Instance.Text.Text);
        Assert.DoesNotContain(panel.singleMarks, static mark => mark.Active);

        // This leaves exactly the price of one unit. With the multiplier at ten the button is off
        // although one unit could be paid for, and that is when the single marks appear.
        Game.Give(price - Game.Cash);
        Press(Controls.buyMultiplierButton!.multibuyButton);
        Game.Play(.25);
        Assert.False(panel.unpurchasedBuyItems.Interactable);
        Assert.Contains(panel.singleMarks, static mark => mark.Active);
        Press(Place(1).Locator.Parent!.Find("Ground")!.Get<Button>()!);
        Assert.Equal($"One costs {price}.", Note.Instance.Text.Text);
        Assert.True(Controls.buyMultiplierButton.multibuyButton.CallToActionEnabled);

        Press(panel.singleMarks.First(static mark => mark.ActiveInHierarchy).Get<QVButton>()!);
        // The mark buys one unit and leaves the multiplier at ten.
        Assert.Equal((1, 10), (Game.Room(1).CurrentCount, Game.Controller.PurchaseMulitplier));
    }
}
