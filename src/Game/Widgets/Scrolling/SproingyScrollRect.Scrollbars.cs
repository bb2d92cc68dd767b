/*
 * Ties two optional scroll bars to the scrolled content, in both directions: ValueChanged moves
 * the bars through MoveBars, and a bar in turn sets the normalized position through its Follow
 * method. In a layout pass the horizontal step sizes the view, and the vertical step then fits the
 * bars to the room that is left. ShowBars switches bars on and off as the content outgrows the
 * view. Setters go through Change, which keeps the handlers on the current bars.
 */
using System.Numerics;

namespace BrakmorTolvin.Game;

public sealed partial class SproingyScrollRect : ILayoutController
{
    // Design units by which a content may be larger without being scrolled.
    private const float Tolerance = .01f;

    private Scrollbar? m_HorizontalScrollbar;
    private Scrollbar? m_VerticalScrollbar;

    /// <summary>
    /// Set while MoveBars writes to the bars. Without it their handlers would set the position
    /// again from inside the change that they are only meant to show.
    /// </summary>
    private bool m_isMovingBars;

    public Scrollbar? horizontalScrollbar
    {
        get => m_HorizontalScrollbar;
        set => Change(ref m_HorizontalScrollbar, value);
    }

    public Scrollbar? verticalScrollbar
    {
        get => m_VerticalScrollbar;
        set => Change(ref m_VerticalScrollbar, value);
    }

    public ScrollbarVisibility horizontalScrollbarVisibility { get; set => Change(ref field, value); }

    public ScrollbarVisibility verticalScrollbarVisibility { get; set => Change(ref field, value); }

    /// <summary>Between the view and the bar, when the view makes room for it.</summary>
    public float horizontalScrollbarSpacing { get; set => Change(ref field, value); }

    public float verticalScrollbarSpacing { get; set => Change(ref field, value); }

    public bool hScrollingNeeded => IsScrollingNeeded(Axis.Horizontal);

    public bool vScrollingNeeded => IsScrollingNeeded(Axis.Vertical);

    private bool ExpandsForHorizontalBar => Expands(m_HorizontalScrollbar, horizontalScrollbarVisibility);

    private bool ExpandsForVerticalBar => Expands(m_VerticalScrollbar, verticalScrollbarVisibility);

    /// <summary>Gives the view all the room that the bars leave.</summary>
    void ILayoutController.SetLayoutHorizontal()
    {
        if (!ExpandsForHorizontalBar && !ExpandsForVerticalBar)
        {
            return;
        }

        // Measures with the whole room first, so that space left for bars in an earlier pass
        // doesn't make them seem necessary now.
        ViewRect.Stretch();
        RebuildContent();

        // A bar below the view may be what makes the one beside it necessary.
        for (int round = 0; round < 2; round++)
        {
            // With a view of 300 by 200, a content of 295 by 260 and a vertical bar 20 wide
            // without spacing, round one narrows the view to 280. Now 295 no longer fits, so round
            // two also takes off the height of the horizontal bar.
            ViewRect.Stretch(0, 0, RoomBeside, RoomBelow);
            RebuildContent();
        }
    }

    /// <summary>Ends the bars where the other one begins.</summary>
    void ILayoutController.SetLayoutVertical()
    {
        // Relies on the view's final size from the horizontal step, because RoomBeside measures
        // the content against it. A vertical bar that isn't needed gives 0, and this bar keeps the
        // full width.
        if (ExpandsForVerticalBar && m_HorizontalScrollbar?.Object.Rect is { } horizontal)
        {
            horizontal.AnchorMin = horizontal.AnchorMin with { X = 0 };
            horizontal.AnchorMax = horizontal.AnchorMax with { X = 1 };
            horizontal.OffsetMin = horizontal.OffsetMin with { X = 0 };
            horizontal.OffsetMax = horizontal.OffsetMax with { X = -RoomBeside };
        }

        if (ExpandsForHorizontalBar && m_VerticalScrollbar?.Object.Rect is { } vertical)
        {
            vertical.AnchorMin = vertical.AnchorMin with { Y = 0 };
            vertical.AnchorMax = vertical.AnchorMax with { Y = 1 };
            vertical.OffsetMin = vertical.OffsetMin with { Y = 0 };
            vertical.OffsetMax = vertical.OffsetMax with { Y = -RoomBelow };
        }
    }

    /// <summary>
    /// Expands is true only for a bar that exists, so the bar can be read here without a null
    /// check.
    /// </summary>
    private float RoomBeside =>
        ExpandsForVerticalBar && vScrollingNeeded ? m_VerticalScrollbar!.Object.Rect!.Width + verticalScrollbarSpacing : 0;

    private float RoomBelow =>
        ExpandsForHorizontalBar && hScrollingNeeded ? m_HorizontalScrollbar!.Object.Rect!.Height + horizontalScrollbarSpacing : 0;

    private void RebuildContent()
    {
        if (Content is not null)
        {
            Layout.Rebuild(Content);
        }
    }

    /// <summary>
    /// False without content. In a view of 200 a content of 200.005 counts as fitting, and one of
    /// 200.02 has to scroll.
    /// </summary>
    private bool IsScrollingNeeded(Axis axis) =>
        Content is not null && Content.BoxIn(ViewRect.Object).Size[(int)axis] > ViewRect.Size[(int)axis] + Tolerance;

    /// <summary>The view can only take the room of bars that stand beside it.</summary>
    private bool Expands(Scrollbar? bar, ScrollbarVisibility visibility) =>
        visibility == ScrollbarVisibility.AutoHideAndExpandViewport && IsChild(ViewRect) && bar is not null
        && (m_HorizontalScrollbar is null || IsChild(m_HorizontalScrollbar))
            && (m_VerticalScrollbar is null || IsChild(m_VerticalScrollbar));

    private bool IsChild(Component component) => component.Object.Parent == Object;

    private void ConnectBars()
    {
        ValueChanged += MoveBars;
        m_HorizontalScrollbar?.ValueChanged += FollowHorizontalBar;
        m_VerticalScrollbar?.ValueChanged += FollowVerticalBar;
        Layout.Mark(Object.Rect);
    }

    private void DisconnectBars()
    {
        ValueChanged -= MoveBars;
        m_HorizontalScrollbar?.ValueChanged -= FollowHorizontalBar;
        m_VerticalScrollbar?.ValueChanged -= FollowVerticalBar;
    }

    private void ShowBars()
    {
        if (Content is null)
        {
            return;
        }

        Show(m_VerticalScrollbar, verticalScrollbarVisibility, Axis.Vertical);
        Show(m_HorizontalScrollbar, horizontalScrollbarVisibility, Axis.Horizontal);
    }

    private void Show(Scrollbar? bar, ScrollbarVisibility visibility, Axis axis)
    {
        // Acts only when the bar's state differs from the need, so the layout is marked once for
        // each switch and not on every call. Permanent bars are left alone.
        if (bar is not null && visibility != ScrollbarVisibility.Permanent && bar.Object.Active != IsScrollingNeeded(axis))
        {
            bar.Object.Active = !bar.Object.Active;
            Layout.Mark(Object.Rect);
        }
    }

    private void MoveBars(Vector2 position)
    {
        Vector2 offset = OffsetToEdges(Vector2.Zero);
        m_isMovingBars = true;
        Move(m_HorizontalScrollbar, Axis.Horizontal, position, offset);
        Move(m_VerticalScrollbar, Axis.Vertical, position, offset);
        m_isMovingBars = false;
    }

    private void Move(Scrollbar? bar, Axis axis, Vector2 position, Vector2 offset)
    {
        if (bar is null)
        {
            return;
        }

        (Box view, Box content) = FindBoxes();
        float length = content.Size[(int)axis];
        // The share of the content in view, made smaller by an offset in either direction: a view
        // of 200 over a content of 800 gives .25, and with an offset of 40 it gives (200 - 40) /
        // 800 = .2. A content without length gets a full handle instead of a division by zero.
        bar.HandleSize = length > 0 ? (view.Size[(int)axis] - MathF.Abs(offset[(int)axis])) / length : 1;
        bar.Value = position[(int)axis];
    }

    private void FollowHorizontalBar(float value)
    {
        if (!m_isMovingBars)
        {
            HorizontalNormalizedPosition = value;
        }
    }

    private void FollowVerticalBar(float value)
    {
        if (!m_isMovingBars)
        {
            VerticalNormalizedPosition = value;
        }
    }

    /// <summary>
    /// The handlers must come off before the field changes, since DisconnectBars reaches the old
    /// bar only through it. ConnectBars then subscribes to the new bar and marks the layout. While
    /// the component is off only the field is set, and an equal value changes nothing.
    /// </summary>
    private void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
        {
            return;
        }

        bool isConnected = IsActiveAndEnabled;
        if (isConnected)
        {
            DisconnectBars();
        }

        field = value;
        if (isConnected)
        {
            ConnectBars();
        }
    }
}
