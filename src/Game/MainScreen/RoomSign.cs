using System.Globalization;
using BrakmorTolvin.Art;
using BrakmorTolvin.UI;

namespace BrakmorTolvin.Game;

/// <summary>Counts the rooms beyond one end of the page that call for the player, and leads to the nearest one.</summary>
public sealed class RoomSign : Component
{
    private const float SecondsBetweenRefreshes = .2f;

    private CurrencyGenerator? m_nearest;

    private float m_timer;
    private int m_count;

    public Sector Sector { get; set; } = null!;

    /// <summary>For rooms above the page's upper end, otherwise below its lower one.</summary>
    public bool PointsUp { get; set; }

    public Func<CurrencyGenerator, bool> Calls { get; set; } = null!;

    /// <summary>Stands for the nearest room.</summary>
    public Func<CurrencyGenerator, Joint> Badge { get; set; } = null!;

    public SceneObject BadgePlace { get; set; } = null!;

    public Label Number { get; set; } = null!;

    /// <summary>Is there while a room calls.</summary>
    public QVButton Button { get; set; } = null!;

    protected override void OnCreated() => Button.Clicked += () =>
    {
        if (m_nearest is { } room)
        {
            Sector.ScrollTo((int)room.ItemTopic);
        }
    };

    protected override void OnFrame()
    {
        m_timer -= Time.UnscaledDelta;
        if (m_timer > 0)
        {
            return;
        }

        m_timer = SecondsBetweenRefreshes;
        (CurrencyGenerator? nearest, int count) = Look();
        if (nearest != m_nearest)
        {
            Show(nearest);
        }

        if (count != m_count)
        {
            m_count = count;
            Number.Text = count.ToString(CultureInfo.InvariantCulture);
        }
    }

    private (CurrencyGenerator? Nearest, int Count) Look()
    {
        CurrencyGenerator? nearest = null;
        int count = 0;
        IReadOnlyList<Room> rooms = Sector.Builder.Rooms;
        for (int step = 0; step < rooms.Count; step++)
        {
            // From the page's end towards what is in sight, so that the last one found is the nearest.
            int index = PointsUp ? step : rooms.Count - 1 - step;
            if (!rooms[index].Object.ActiveInHierarchy || !IsBeyond(rooms[index]))
            {
                break;
            }

            if (rooms[index].Controller is { } room && Calls(room))
            {
                nearest = room;
                count++;
            }
        }

        return (nearest, count);
    }

    private bool IsBeyond(Room room)
    {
        Box window = room.Get<RoomCullIfOffscreen>()!.Canvas.WorldBox;

        // Grass and snow hang down from the upper end.
        float card = Theme.Room.CardTop + (PointsUp ? 0 : Theme.Room.CardHeight / 2);
        float y = room.Object.ToWorld(new(0, room.Object.Rect!.Box.Top + card)).Y;
        return PointsUp ? y < window.Top : y > window.Bottom;
    }

    private void Show(CurrencyGenerator? nearest)
    {
        m_nearest = nearest;
        Button.Object.Active = nearest is not null;
        foreach (SceneObject old in BadgePlace.Children.ToArray())
        {
            old.Destroy();
        }

        if (nearest is not null)
        {
            FigureView.Create(BadgePlace, Badge(nearest));
        }
    }
}
