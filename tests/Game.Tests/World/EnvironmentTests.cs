/*
 * Plays the moves between environments and checks what the sector, its panels and its trophies
 * show. Swipes and presses go through the pointer helpers of PlayedScreen, while Sector.Initialise
 * jumps straight to an environment by its index. Place(0) is the first room of whichever
 * environment is on the screen, so the same call gives another room's state after a move;
 * Game.Room names the environment in its second argument.
 */
using System.Numerics;
using BrakmorTolvin.Localisation;

namespace BrakmorTolvin.Game.Tests;

public sealed class EnvironmentTests : PlayedScreen
{
    [Fact]
    public void A_swipe_leads_to_the_next_environment_where_the_rooms_are_for_sale_after_it()
    {
        Drag(new Vector2(600, 900), new Vector2(-400, 0));
        Game.Play(1);
        Assert.Equal(1, Sector.SectorIndex);
        Assert.False(Place(0).Object.ActiveInHierarchy);

        // A purchase where the player no longer is leaves the panels alone.
        Game.Buy(0);
        Assert.False(Place(0).RoomUI.purchasedView.Active);

        Press(Sector.SectorUI.PurchaseButton!);
        // The first press finds too little cash and changes nothing; the same press buys the
        // environment once 1000 has been given.
        Assert.False(Game.Rooms.GetGeneratorList(1)!.IsPurchased);
        Game.Give(1000);
        Game.Play(.25);
        Press(Sector.SectorUI.PurchaseButton!);
        Assert.True(Game.Rooms.GetGeneratorList(1)!.IsPurchased);
        Assert.True(Place(0).Object.ActiveInHierarchy);
        Assert.Same(Game.Room(0, 1), Place(0).Controller);

        // Nobody buys a room by accident while the new world is celebrated.
        Assert.True(Controls.IsInputBlocked);
        Game.Play(5);
        Assert.False(Controls.IsInputBlocked);
    }

    [Fact]
    public void An_environment_behind_one_that_is_not_owned_keeps_its_name()
    {
        Game.Play(.25);
        // Environment 1 has not been bought, so 2 hides its name, and the change of language below
        // must not write a name over the question marks.
        Sector.Initialise(2);
        Assert.True(Sector.SectorUI.PurchasableInvisibleContainer!.Active);
        Assert.Equal("???", Sector.SectorUI.PurchasableInvisibleName!.Text);

        LocalisationManager.Instance.ChangeLanguage("german");
        Game.Play(.25);
        Assert.Equal("german", LocalisationManager.Instance.CurrentLanguage);
        Assert.Equal("???", Sector.SectorUI.PurchasableInvisibleName!.Text);

        // The space base has a screen of its own.
        Sector.Initialise(-1);
        // The index -1 is not taken over, so the sector stays at 2.
        Assert.Equal(2, Sector.SectorIndex);
    }

    [Fact]
    public void Ten_silver_rooms_bring_a_trophy_and_a_banner_that_lets_the_player_go_on()
    {
        for (int room = 0; room < TolvinConstants.NumRooms; room++)
        {
            Game.Buy(room, 10);
        }

        Assert.True(Sector.trophyController!.silverTrophy!.Active);
        Assert.False(Sector.trophyController.goldTrophy!.Active);
        Game.Play(1);
        Assert.True(EnvironmentRarityPopup.Instance.Container.Object.Active);
        Assert.False(Controls.IsInputBlocked);
        Game.Play(3);
        // The banner is up after one second and gone after four, but its text can still be read
        // once it is closed.
        Assert.False(EnvironmentRarityPopup.Instance.Container.Object.Active);
        Assert.EndsWith("+100% income", EnvironmentRarityPopup.Instance.BonusText.Text, StringComparison.Ordinal);
    }

    [Fact]
    public void The_end_of_the_world_leads_home_and_closes_the_rooms()
    {
        Game.Buy(0);
        // Starting away from home with a room owned there lets both the return and the lost
        // purchase be seen.
        Sector.Initialise(1);
        Game.Controller.SharesSold();
        Game.Play(1);
        Assert.Equal(0, Sector.SectorIndex);
        Assert.True(Place(0).RoomUI.unpurchasedView.Active);
    }
}
