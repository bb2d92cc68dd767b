/*
 * Fills the horizon with trophies, sights, decorations, the dog and its house, and empty places
 * for presents and the drone, and stores in the sector what it needs to find again. Everything is
 * a child of the horizon, whose Horizon component moves it with the lip, so positions are relative
 * to the lip and negative y lies above it.
 */
using System.Numerics;
using BrakmorTolvin.Art;
using static BrakmorTolvin.Rules.TolvinConstants;

namespace BrakmorTolvin.Game;

/// <summary>Composes what stands on the horizon: trophies, and the places where visitors walk.</summary>
internal static class HorizonLayout
{
    private const float TrophySize = 46;

    /// <summary>The ground's height at the trophies, above the lip.</summary>
    private const float TrophyFoot = -30;

    public static void Compose(SceneObject horizon, Sector sector)
    {
        horizon.Add<Horizon>(part => part.Sector = sector);

        // Rooms behind it can't be pressed, and a drag on it scrolls the page.
        horizon.AddRect("Cover", static rect => rect.Place(-2000, -600, 4720, 590)).Add<Touchable>();
        // The order counts: the controller's silver, gold and platinum fields are filled by
        // position.
        SceneObject?[] trophies = [AddTrophy(horizon, 250, Metal.Silver), AddTrophy(horizon, 360, Metal.Gold),
            AddTrophy(horizon, 470, Metal.Platinum)];
        sector.trophyController = horizon.Add<RarityTrophyController>(controller =>
        {
            (controller.silverTrophy, controller.goldTrophy, controller.platinumTrophy) = (trophies[0], trophies[1], trophies[2]);
            // Each mound is looked up by the name that AddTrophy gives it; renaming it there
            // breaks this line.
            controller.dirt = [.. trophies.Select(static trophy => trophy!.Find("Mound")!.Get<Sprite>()!)];
            // One colour for each world, in the order of Worlds.All.
            controller.dirt_colors = [.. Worlds.All.Select(static world => (Colour)Colours.Light(world.Palette.GroundTop, .2f))];
        });

        horizon.AddRect("Sights", 0, -16, 0, 0).Add<SightsView>();
        horizon.AddRect("Decorations", 0, -10, 0, 0).Add<EventDecorationView>(static view => view.Draw = EventDecorations.OnHorizon);
        DogLayout.ComposeHouse(horizon, sector);
        // One place for each environment, from "Presents0" upwards, so the index in the array is
        // that of the environment.
        sector.PresentLocators = [.. Enumerable.Range(0, NumEnvironments).Select(index => AddPlace(horizon, $"Presents{index}"))];
        sector.SpecialPresentLocator = AddPlace(horizon, "SpecialPresent");
        DogLayout.ComposeDog(horizon, sector);
        sector.IviLocator = AddPlace(horizon, "Drone");
    }

    private static SceneObject AddPlace(SceneObject horizon, string name) => horizon.AddRect(name, 0, 0, Theme.Page.Width, 0);

    private static SceneObject AddTrophy(SceneObject horizon, float x, Metal metal)
    {
        SceneObject trophy = horizon.AddRect($"{metal}Trophy", x, TrophyFoot, 0, 0);
        trophy.AddRect("Mound", 0, 0, 0, 0).Add<Sprite>(static sprite => sprite.Picture = Trophies.Mound);
        // Raised by 27 units, half of its size of 46 and 4 more, to stand on the mound.
        trophy.Picture(0, -TrophySize / 2 - 4, Trophies.Of(metal, TrophySize));
        // Starts hidden, so composing the horizon alone shows no trophy.
        trophy.Active = false;
        return trophy;
    }
}
