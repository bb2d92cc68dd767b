using BrakmorTolvin.Art;

namespace BrakmorTolvin.Game;

public static partial class Ui
{
    internal const int BackButtonPriority = 10;

    /// <summary>
    /// A popup over the darkened game. What its "Window" child holds springs in with it: make one with <see cref="Sheet"/> or the next
    /// function. Its lists begin at their top whenever it opens.
    /// </summary>
    /// <param name="layer">The canvas that holds the popups.</param>
    /// <param name="hasShade">False for a popup that darkens the game in its own way; that part is then called "Shade".</param>
    public static Popup Popup(this SceneObject layer, string name, bool hasShade = true)
    {
        SceneObject item = layer.AddRect(name);
        if (hasShade)
        {
            item.Shade().Add<FadeGroup>();
        }

        ClipPlayer player = item.Add<ClipPlayer>(static player =>
        {
            player.Add(PopupClips.Enter);
            player.Add(PopupClips.Exit);
            player.Add(PopupClips.Reopen);
        });
        return item.Add<Popup>(popup =>
        {
            popup.Animation = player;
            popup.OnEnterAnimation = PopupClips.Enter.Name;
            popup.OnExitAnimation = PopupClips.Exit.Name;
            popup.OnReopenAnimation = PopupClips.Reopen.Name;
            popup.HideMainScreen = false;
            popup.OnEnterAnimationStart += () =>
                item.GetAllBelow<SproingyScrollRect>(true).ForEach(static list => list.VerticalNormalizedPosition = 1);
        });
    }

    /// <summary>A popup that covers the whole window, and comes and goes by clips of its own.</summary>
    /// <param name="layer">The canvas that holds the popups.</param>
    public static Popup Screen(this SceneObject layer, string name, Clip enter, Clip exit)
    {
        SceneObject screen = layer.AddRect(name);
        screen.Add<FadeGroup>();
        screen.Add<Touchable>();
        ClipPlayer player = screen.Add<ClipPlayer>(player =>
        {
            player.Add(enter);
            player.Add(exit);
        });
        return screen.Add<Popup>(popup =>
        {
            (popup.Animation, popup.HideMainScreen, popup.FillsWindow) = (player, false, true);
            (popup.OnEnterAnimation, popup.OnExitAnimation, popup.OnReopenAnimation) = (enter.Name, exit.Name, enter.Name);
        });
    }

    /// <summary>A popup with a window that its red cross and the escape key close.</summary>
    public static (Popup Popup, Window Window) Popup(
        this SceneObject layer, string name, float width, float height, string titleKey, Icon icon, float y = 0)
    {
        Popup popup = layer.Popup(name);
        Window window = popup.Object.Window(width, height, titleKey, icon, popup.ClosePopup, y);
        window.CloseButton!.Object.Add<BackButtonController>(static back => back.Priority = BackButtonPriority);
        return (popup, window);
    }

    /// <summary>The same, with the raccoon behind the window's upper edge.</summary>
    /// <param name="composeBehind">Adds whatever else looks out from behind the window.</param>
    public static (Popup Popup, Window Window, SceneObject Mascot) Popup(
        this SceneObject layer, string name, float width, float height, string titleKey, Icon icon, float y, RaccoonPose pose,
            Action<SceneObject>? composeBehind = null)
    {
        Popup popup = layer.Popup(name);
        SceneObject group = popup.Object.AddRect("Window", rect => rect.Centre(width, height, 0, y));
        group.Add<FadeGroup>();
        SceneObject mascot = group.Mascot(541, 72, stage => Raccoon.Figure(pose with { Stage = stage }), .52f);
        composeBehind?.Invoke(group);
        Window window = group.Window(width, height, titleKey, icon, popup.ClosePopup);
        window.CloseButton!.Object.Add<BackButtonController>(static back => back.Priority = BackButtonPriority);
        return (popup, window, mascot);
    }
}
