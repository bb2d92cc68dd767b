using System.Numerics;

namespace BrakmorTolvin.Engine;

/// <summary>
/// The mouse, or the finger: what it does now, for who wants to look. Components that implement the listener interfaces are
/// told instead: the one under the pointer or the nearest above it in the tree.
/// </summary>
public static class Pointer
{
    private static readonly List<PointerInput> s_fed = [];
    private static SceneObject? s_hovered;
    private static SceneObject? s_pressed;
    private static SceneObject? s_clicked;
    private static SceneObject? s_dragged;
    private static PointerInput s_last;

    /// <summary>Inches that a press may move before it becomes a drag.</summary>
    public static float DragThresholdInInches { get; set; } = 0.125f;

    /// <summary>The same in whole pixels.</summary>
    public static int DragThreshold => (int)((Screen.Dpi > 0 ? Screen.Dpi : 96) * DragThresholdInInches);

    /// <summary>In window pixels.</summary>
    public static Vector2 Position => s_last.Position;

    public static bool IsDown => s_last.IsDown;

    /// <summary>Steps that the wheel has just made; up is positive.</summary>
    public static Vector2 Wheel => s_last.Wheel;

    /// <summary>Went down in this frame.</summary>
    public static bool WasPressed { get; private set; }

    /// <summary>Went up in this frame.</summary>
    public static bool WasReleased { get; private set; }

    /// <summary>Where the last press began.</summary>
    public static Vector2 PressPosition { get; private set; }

    public static bool IsDragging { get; private set; }

    /// <summary>The topmost target under the pointer.</summary>
    public static Touchable? Target { get; private set; }

    /// <summary>Takes in a moment of the device, to be dealt with in the next frame. Feed a press and its release one by one.</summary>
    public static void Feed(in PointerInput input)
    {
        PointerInput before = (s_fed.Count > 0 ? s_fed[^1] : s_last) with { Wheel = default };
        if (input != before)
        {
            s_fed.Add(input);
        }
    }

    internal static void Dispatch()
    {
        WasPressed = false;
        WasReleased = false;
        s_last = s_last with { Wheel = default };
        if (Target is { IsActiveAndEnabled: false })
        {
            Find();
        }

        for (int index = 0; index < s_fed.Count; index++)
        {
            Handle(s_fed[index]);
        }

        s_fed.Clear();
    }

    /// <summary>The press has had its effect: letting go is no click any more.</summary>
    public static void CancelClick() => s_clicked = null;

    internal static void Clear()
    {
        s_fed.Clear();
        s_last = default;
        s_hovered = s_pressed = s_clicked = s_dragged = null;
        Target = null;
        IsDragging = false;
    }

    private static void Handle(in PointerInput input)
    {
        PointerInput before = s_last;
        s_last = input;
        Find();
        if (input.IsDown && !before.IsDown)
        {
            Press();
        }
        else if (input.Position != before.Position && s_dragged is not null)
        {
            Drag();
        }

        if (!input.IsDown && before.IsDown)
        {
            Release();
        }

        if (input.Wheel != Vector2.Zero)
        {
            PointerCalls.Tell<IWheelListener>(PointerCalls.Find<IWheelListener>(Target?.Object), static listener => listener.OnScroll());
        }
    }

    private static void Press()
    {
        WasPressed = true;
        PressPosition = Position;
        SceneObject? target = Target?.Object;
        s_pressed = PointerCalls.Find<IPressListener>(target);
        s_clicked = PointerCalls.Find<IClickListener>(target);
        s_dragged = PointerCalls.Find<IDragListener>(target);
        Selection.Select(PointerCalls.Find<ISelectListener>(target));
        PointerCalls.Tell<IPressListener>(s_pressed, static listener => listener.OnPointerDown());
        PointerCalls.Tell<IDragListener>(s_dragged, static listener => listener.OnPotentialDrag());
    }

    private static void Drag()
    {
        if (!IsDragging)
        {
            if (Vector2.Distance(Position, PressPosition) < DragThreshold)
            {
                return;
            }

            IsDragging = true;
            if (s_pressed != s_dragged)
            {
                EndPress();
            }

            if (s_clicked != s_dragged)
            {
                s_clicked = null;
            }

            PointerCalls.Tell<IDragListener>(s_dragged, static listener => listener.OnBeginDrag());
        }

        PointerCalls.Tell<IDragListener>(s_dragged, static listener => listener.OnDrag());
    }

    private static void Release()
    {
        WasReleased = true;
        EndPress();
        SceneObject? clicked = s_clicked;
        s_clicked = null;
        if (clicked is not null && PointerCalls.Find<IClickListener>(Target?.Object) == clicked)
        {
            PointerCalls.Tell<IClickListener>(clicked, static listener => listener.OnPointerClick());
        }

        SceneObject? dragged = s_dragged;
        s_dragged = null;
        if (IsDragging)
        {
            IsDragging = false;
            PointerCalls.Tell<IDragListener>(dragged, static listener => listener.OnEndDrag());
        }
    }

    private static void EndPress()
    {
        SceneObject? pressed = s_pressed;
        s_pressed = null;
        PointerCalls.Tell<IPressListener>(pressed, static listener => listener.OnPointerUp());
    }

    private static void Find()
    {
        Target = TouchableRaycaster.Raycast(Position);
        SceneObject? left = s_hovered;
        s_hovered = Target?.Object;
        if (left == s_hovered)
        {
            return;
        }

        PointerCalls.TellUpTo<IHoverListener>(left, s_hovered, static listener => listener.OnPointerExit());
        PointerCalls.TellUpTo<IHoverListener>(s_hovered, left, static listener => listener.OnPointerEnter());
    }
}
