/*
 * Keeps account of what the popup has taken from the game behind it: the main screen and the
 * running of the game. A flag for each makes repeated calls harmless, and GiveScreenBack returns
 * only what was taken.
 */
namespace BrakmorTolvin.Game;

// What happens behind the popup. Each thing that is taken is given back exactly once.
public sealed partial class Popup
{
    [NotStored]
    private bool m_hasScreen;

    [NotStored]
    private bool m_isFreezing;

    /// <summary>
    /// Without a controller the calls are skipped, but the flags still change.
    /// </summary>
    private static TolvinUIController? Controller => TolvinUIController.Exists ? TolvinUIController.Instance : null;

    private void TakeScreen()
    {
        if (HideMainScreen && !m_hasScreen)
        {
            m_hasScreen = true;
            Controller?.MainScreenAnimation?.PlayExitAnimation();
        }
    }

    private void GiveScreenBack()
    {
        // The flag decides here, not HideMainScreen, so a change of that property in between can't
        // leave the screen away.
        if (m_hasScreen)
        {
            m_hasScreen = false;
            Controller?.MainScreenAnimation?.PlayEnterAnimation();
        }

        if (m_isFreezing)
        {
            m_isFreezing = false;
            Controller?.ThawGame();
        }
    }

    private void Freeze()
    {
        if (!m_isFreezing)
        {
            m_isFreezing = true;
            Controller?.FreezeGame();
        }
    }
}
