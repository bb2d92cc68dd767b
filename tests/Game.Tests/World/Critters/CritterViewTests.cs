/*
 * Tests critters from their arrival to their end, whether caught, escaped or out of sight.
 * FairieManager spawns the critter, Sector holds its view below the locator of its environment,
 * and the controller counts the catches. Come takes a test to the point where one is on show, and
 * View finds the latest in an environment.
 */
namespace BrakmorTolvin.Game.Tests;

/// <summary>Critters on the horizon of the page.</summary>
public sealed class CritterViewTests : PlayedScreen
{
    private static FairieManager Critters => FairieManager.Instance;

    [Fact]
    public void A_press_catches_one_and_shows_the_prize()
    {
        PresentView critter = Come();
        Press(critter.TapTarget);
        Assert.Equal(1, Game.Controller.PestsSquished);
        Assert.Single(Sector.PresentParticlesContainer!.Children);
        // The view is still there while the prize is shown, but a critter that has been caught
        // can't be caught twice.
        Press(critter.TapTarget);
        Assert.Equal(1, Game.Controller.PestsSquished);
        Game.Play(2);
        Assert.True(critter.IsDestroyed);
        Assert.Empty(Sector.PresentParticlesContainer.Children);
    }

    [Fact]
    public void One_that_gets_away_leaves_no_prize()
    {
        PresentView critter = Come();
        while (critter.Present.IsAlive)
        {
            Game.Play(1);
        }

        // The critter's life ends before its view does, which stays for a little while and then
        // goes without a catch being counted.
        Assert.False(critter.IsDestroyed);
        Game.Play(2);
        Assert.True(critter.IsDestroyed);
        Assert.Equal(0, Game.Controller.PestsSquished);
    }

    [Fact]
    public void They_walk_on_while_the_player_is_elsewhere()
    {
        PresentView critter = Come();
        // Shows another environment. The view is switched off with its own, but the critter's
        // position must go on changing.
        Sector.Initialise(1);
        Assert.False(critter.Object.ActiveInHierarchy);
        float before = critter.Present.Anchor;
        Game.Play(1);
        Assert.NotEqual(before, critter.Present.Anchor);
        Sector.Initialise(0);
        Press(critter.TapTarget);
        Assert.False(critter.Present.IsAlive);

        // Nobody waits for the end of one that is out of sight.
        Sector.Initialise(1);
        Game.RunFrame();
        Assert.True(critter.IsDestroyed);
    }

    [Fact]
    public void A_world_that_nobody_looks_at_doesnt_fill_up_with_them()
    {
        Game.Buy(0);
        // Environment 1 is not the one on show, yet the critter gets a view there, which has to go
        // within a frame of its end.
        Critters.SpawnPresent(1, null, null, 0, false);
        Assert.Single(Sector.PresentLocators[1].Children);
        Critters.Presents[0].KillNoAnimation();
        Game.RunFrame();
        Assert.Empty(Sector.PresentLocators[1].Children);
    }

    /// <summary>Events come from elsewhere, and may be made for a later version.</summary>
    [Fact]
    public void Whoever_is_unknown_looks_like_somebody_else()
    {
        Game.Buy(0);
        // No figure has this name, so another has to stand in, and it must be possible to catch it
        // as usual.
        Critters.SpawnPresent(0, new PresentTemplate("dragon"), null, 0, true);
        Game.Play(1);
        Press(View(0).TapTarget);
        Assert.Equal(1, Game.Controller.PestsSquished);
    }

    /// <summary>
    /// Both lists are sorted and compared whole, so a pest without a figure, a figure without a
    /// pest and a name used twice on one side would all show up.
    /// </summary>
    [Fact]
    public void The_games_own_have_a_figure_each() => Assert.Equal(
        Art.Critters.All.Select(static critter => critter.Name).Order(),
        PestDatabase.Packed.SelectMany(static pest => pest.Variations).Select(static template => template.Name).Order());

    /// <summary>
    /// The last child is the latest arrival. With no critter there, Last throws.
    /// </summary>
    private static PresentView View(int environment) => Sector.PresentLocators[environment].Children.Last().Get<PresentView>()!;

    private PresentView Come()
    {
        Game.Buy(0);
        Critters.SpawnPresent(0, null, null, 0, false);
        Game.Play(2);
        return View(0);
    }
}
