namespace BrakmorTolvin.Game.Tests;

/// <summary>Critters on the horizon of the page.</summary>
public sealed class CritterViewTests : PlayedScreen
{
    private static FairieManager Critters => FairieManager.Instance;

    [Fact]
    public void A_press_catches_one_and_shows_the_prize()
    {
        FairiePresent critter = Come();
        Press(critter.TapTarget!);
        Assert.Equal(1, Game.Controller.PestsSquished);
        Assert.Single(Sector.PresentParticlesContainer!.Children);
        Press(critter.TapTarget!);
        Assert.Equal(1, Game.Controller.PestsSquished);
        Game.Play(2);
        Assert.True(critter.IsDestroyed);
        Assert.Empty(Sector.PresentParticlesContainer.Children);
    }

    [Fact]
    public void They_walk_on_while_the_player_is_elsewhere()
    {
        FairiePresent critter = Come();
        Sector.Initialise(1);
        Assert.False(critter.Object.ActiveInHierarchy);
        float before = critter.Anchor;
        Game.Play(1);
        Assert.NotEqual(before, critter.Anchor);
        Sector.Initialise(0);
        Press(critter.TapTarget!);
        Assert.False(critter.IsAlive);

        // Nobody waits for the end of one that is out of sight.
        Sector.Initialise(1);
        Game.RunFrame();
        Assert.True(critter.IsDestroyed);
    }

    private FairiePresent Come()
    {
        Game.Buy(0);
        Critters.SpawnPresent(0, null, null, 0, false);
        Game.Play(2);
        return Critters.Presents[^1];
    }
}
