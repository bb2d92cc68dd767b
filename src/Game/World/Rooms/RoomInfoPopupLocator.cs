using System.Numerics;

namespace BrakmorTolvin.Game;

/// <summary>Shows the info box of its room for as long as a finger rests on it.</summary>
public sealed class RoomInfoPopupLocator : Component
{
    /// <summary>The horizon's lip hangs over the edge of what the page is seen through.</summary>
    private const float Margin = 28;

    private RoomInfoPopup? m_popup;

    private int m_press;

    public Room Room { get; set; } = null!;

    public void ShowPopup() => ShowSoon(++m_press).Forget();

    public void HidePopup()
    {
        m_press++;
        m_popup?.Hide();
        m_popup = null;
    }

    protected override void OnDisabled()
    {
        m_press++;
        m_popup = null;
        foreach (SceneObject child in Object.Children)
        {
            child.Destroy();
        }
    }

    private async Task ShowSoon(int press)
    {
        await Wait.Seconds(ForceTouchableManager.Instance.Threshold);
        if (press == m_press && !Pointer.IsDragging && m_popup is null && Room.Controller is { IsPurchased: true })
        {
            m_popup = RoomInfoPopup.Create(Object);
            KeepInSight(m_popup.Object.Rect!);
            m_popup.Show(Room);
        }
    }

    /// <summary>Half of the room may lie under the horizon or the dock.</summary>
    private void KeepInSight(CanvasRect popup)
    {
        Box place = popup.BoxIn(Object);
        Box sight = Room.Get<RoomCullIfOffscreen>()!.Canvas.BoxIn(Object).Grown(-Margin);
        popup.AnchoredPosition += new Vector2(0, Math.Clamp(place.Top, sight.Top, sight.Bottom - place.Height) - place.Top);
    }
}
