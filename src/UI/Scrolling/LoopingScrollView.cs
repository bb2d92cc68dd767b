using System.Numerics;
using BrakmorTolvin.Engine;

namespace BrakmorTolvin.UI;

/// <summary>A scroll view without an end: after one period its content begins again. Grids that live in one repeat their items.</summary>
public sealed class LoopingScrollView : ScrollView
{
    /// <summary>Content units that the place may be off before someone has to hear of it.</summary>
    private const float Tolerance = 0.1f;

    private Axis m_axis = Axis.Vertical;

    public LoopingScrollView() => Movement = MovementType.Unrestricted;

    /// <summary>The period; without one it is what the content is longer than the view.</summary>
    public float MaxScrollPosition { get; private set; } = -1;

    private float Period => MaxScrollPosition > 0 ? MaxScrollPosition
        : Content is null ? 0
        : MathF.Max(0, Content.Size[(int)m_axis] - ViewRect.Size[(int)m_axis]);

    public void SetWrappingRules(bool isHorizontal, float maxScrollPosition) =>
        (m_axis, MaxScrollPosition) = (isHorizontal ? Axis.Horizontal : Axis.Vertical, maxScrollPosition);

    /// <summary>How far the content has gone from its start.</summary>
    public float GetScrollAbsolutePosition() => -Content!.AnchoredPosition[(int)m_axis];

    /// <summary>Moves the content without telling anybody.</summary>
    public void SetScrollAbsolutePosition(float position) => Place(Wrap(position, Period));

    /// <summary>
    /// The place, perhaps outside the period, at which a target is reached on the preferred way: with 1 the content moves down or right,
    /// with -1 up or left, with 0 the shorter way.
    /// </summary>
    public float GetBestUnwrappedPosition(float target, int preferredDirection) => GetBestUnwrappedPositionGeneric(
        target, m_axis == Axis.Horizontal ? -preferredDirection : preferredDirection, GetScrollAbsolutePosition());

    public float GetBestUnwrappedPositionGeneric(float target, int preferredDirection, float currPosition)
    {
        float period = Period;
        float wrapped = Wrap(target, period);
        float distance = wrapped - currPosition;
        float neighbour = distance >= 0 ? wrapped - period : wrapped + period;
        return preferredDirection switch
        {
            > 0 => distance < 0 ? wrapped : wrapped - period,
            < 0 => distance > 0 ? wrapped : wrapped + period,
            _ => MathF.Abs(distance) < MathF.Abs(neighbour - currPosition) ? wrapped : neighbour,
        };
    }

    /// <summary>Brings a place back into the period, and a drag's start along with it. True when it was outside.</summary>
    public static bool DoLoopWrapping(ref float pos, ref float contentStartPos, float maxPos)
    {
        float shift = Wrap(pos, maxPos) - pos;
        pos += shift;
        contentStartPos += shift;
        return MathF.Abs(shift) > Tolerance;
    }

    protected override void SetContentAnchoredPosition(Vector2 position)
    {
        int axis = (int)m_axis;
        Vector2 start = ContentStartPosition;
        float scrolled = -position[axis];
        float startScrolled = -start[axis];
        bool isWrapped = DoLoopWrapping(ref scrolled, ref startScrolled, Period);
        position[axis] = -scrolled;
        start[axis] = -startScrolled;
        ContentStartPosition = start;
        base.SetContentAnchoredPosition(position);
        if (isWrapped)
        {
            NoteChange();
            RaiseValueChanged();
        }
    }

    private static float Wrap(float position, float period) =>
        period <= 0 ? 0 : Math.Clamp(position - period * MathF.Floor(position / period), 0, period);

    private void Place(float scrolled)
    {
        Vector2 position = Content!.AnchoredPosition;
        position[(int)m_axis] = -scrolled;
        base.SetContentAnchoredPosition(position);
    }
}
