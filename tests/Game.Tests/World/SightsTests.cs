/*
 * Tells the celebration of a newly bought sight from the quiet return of one in a loaded save. The
 * state is saved before and after the upgrade, and OnCloudConflictResolved loads the one and then
 * the other, so the sight comes back without a purchase.
 */
using BrakmorTolvin.Art;
using BrakmorTolvin.Core;

namespace BrakmorTolvin.Game.Tests;

public sealed class SightsTests : IDisposable
{
    /// <summary>
    /// Row 0 takes the name of the new column and row 1 its value, which gives that upgrade an
    /// image.
    /// </summary>
    private readonly PlayedGame m_game = new(
        data: PlainGameData.With("Upgrades", static rows =>
        {
            ((List<object?>)rows[0]!).Add("Image");
            ((List<object?>)rows[1]!).Add(nameof(Icon.RedButton));
        }),
        hasScreens: true);

    private static bool IsNewsShown => Scenes.FindAll<SightsView>().Single().Object.GetBelow<DestroyAfterTimer>() is not null;

    public void Dispose() => m_game.Dispose();

    [Fact]
    public void A_new_sight_is_celebrated_but_not_one_that_comes_back_with_its_colony()
    {
        m_game.Play(1);
        string younger = Save();
        m_game.BuyUpgrade("Profit100");
        m_game.Play(1);
        Assert.True(IsNewsShown);

        string older = Save();
        m_game.Controller.OnCloudConflictResolved(younger);
        // Time for the first news to go; it could otherwise be taken for a second one at the end.
        m_game.Play(6);
        Popup settings = PopupManager.Instance.Get(PopupNames.Settings)!;
        settings.OpenPopup();
        m_game.Play(1);
        m_game.Controller.OnCloudConflictResolved(older);
        settings.ClosePopup();
        m_game.Play(2);
        Assert.True(m_game.Upgrades.GetUpgrade("Profit100")!.IsPurchased);
        Assert.False(PopupManager.Instance.IsAnyOpen);
        Assert.False(IsNewsShown);
    }

    private string Save()
    {
        m_game.Controller.SaveData(false);
        return KeyValueStorage.GetValue("SavedState", null)!.ToString(null);
    }
}
