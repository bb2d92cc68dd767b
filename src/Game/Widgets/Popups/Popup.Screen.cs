/*
 * Plays the main screen out and in, freezes and thaws the game and sets global swiping on behalf
 * of a popup. TakeScreen runs when the popup opens, GiveScreenBack when closing begins or the
 * object is switched off. Two flags remember what this popup holds, so a repeated call does
 * nothing.
 */
namespace BrakmorTolvin.Game;

// What happens behind the popup. Each thing that is taken is given back exactly once.
public sealed partial class Popup
{
    private bool m_hasScreen;

    private bool m_isFreezing;

    private bool m_isPainted;

    private static TolvinUIController? Controller => TolvinUIController.Exists ? TolvinUIController.Instance : null;

    private static void AllowSwipes() => SwipeController.GlobalSwipeEnabled = !PopupManager.Exists || PopupManager.Instance.AllowsSwipes;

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
        if (m_hasScreen)
        {
            m_hasScreen = false;
            Controller?.MainScreenAnimation?.PlayEnterAnimation();
        }

        // Goes by the flag and not by LeavesGameAlive, so a property changed while open can't
        // upset the controller's count of freezes.
        if (m_isFreezing)
        {
            m_isFreezing = false;
            Controller?.ThawGame();
        }
    }

    private void Freeze()
    {
        if (!m_isFreezing && !LeavesGameAlive)
        {
            m_isFreezing = true;
            Controller?.FreezeGame();
        }
    }

    /// <summary>Has all looks of the buttons ready before the first press.</summary>
    private void PaintAhead()
    {
        if (m_isPainted)
        {
            return;
        }

        m_isPainted = true;
        foreach (Picture picture in Object.PicturesBelow())
        {
            picture.TryGetRegion(out _, out _);
        }
    }
}
