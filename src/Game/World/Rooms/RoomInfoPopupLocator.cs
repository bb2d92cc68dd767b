namespace BrakmorTolvin.Game;

/// <summary>Shows the info box of its room for as long as a finger rests on it.</summary>
public sealed class RoomInfoPopupLocator : Component
{
    [NotStored]
    private RoomInfoPopup? m_popup;

    [NotStored]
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
            m_popup.Show(Room);
        }
    }
}
