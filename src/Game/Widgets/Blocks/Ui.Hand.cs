/*
 * Adds a hand icon that keeps tapping, driven by a looping clip that all hands share.
 */
using BrakmorTolvin.Art;

namespace BrakmorTolvin.Game;

public static partial class Ui
{
    /// <summary>
    /// Moves the child called "Icon", the name that Icon gives it. Both tracks end as they began,
    /// so the loop doesn't jump.
    /// </summary>
    private static readonly Clip s_tapping = new Clip("tapping", 1, isLoop: true)
        .Y("Icon", [(0, 0), (.35f, -12, Ease.Out), (.55f, 0, Ease.In), (1, 0)])
        .Scale("Icon", [(0, 1), (.35f, 1.08f), (.55f, .94f), (.7f, 1)]);

    /// <summary>A hand that taps on what lies above and left of x, y.</summary>
    public static SceneObject Hand(this SceneObject parent, float x, float y)
    {
        SceneObject hand = parent.AddRect("Hand", x, y, 0, 0);
        hand.Icon(0, 0, 64, Art.Icon.Hand);
        hand.Add<ClipPlayer>(static player => (player.Main, player.PlaysOnEnable) = (s_tapping, true));
        return hand;
    }
}
