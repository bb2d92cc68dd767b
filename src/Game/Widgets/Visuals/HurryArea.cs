using BrakmorTolvin.Art;

namespace BrakmorTolvin.Game;

/// <summary>Lets a click anywhere hurry a show, over the shield that keeps all others away.</summary>
internal static class HurryArea
{
    private const float Size = 34;

    /// <summary>The whole window, with a sign in its corner. It is off until the show begins.</summary>
    /// <param name="below">What the sign stands clear of at the window's lower edge.</param>
    public static SceneObject Compose(string name, float below = 18)
    {
        SceneObject area = Canvas.Create(name, ScreenLayers.OverShield).AddRect("Area");
        area.Add<Button>();
        SceneObject sign = area.AddRect("Sign", rect =>
        {
            rect.AnchorMin = rect.AnchorMax = System.Numerics.Vector2.One;
            rect.AnchoredPosition = new(-52, -22 - below);
        });
        for (int index = 0; index < 2; index++)
        {
            sign.Icon(index * Size * .6f, 0, Size, Icon.Arrow).Alpha = .75f;
        }

        area.Active = false;
        return area;
    }
}
