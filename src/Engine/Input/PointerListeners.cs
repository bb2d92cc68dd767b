namespace BrakmorTolvin.Engine;

/// <summary>
/// Hears of presses, whose place <see cref="Pointer"/> knows. The release comes wherever the pointer is by then, or when the press has
/// become another's drag.
/// </summary>
public interface IPressListener
{
    void OnPointerDown();

    void OnPointerUp();
}

/// <summary>Hears of a press and release over the same object.</summary>
public interface IClickListener
{
    void OnPointerClick();
}

/// <summary>Hears when the pointer comes over the object or anything below it in the tree, and when it leaves.</summary>
public interface IHoverListener
{
    void OnPointerEnter();

    void OnPointerExit();
}

/// <summary>Follows a press that moves, also outside of the object, until its end.</summary>
public interface IDragListener
{
    /// <summary>A press that may become a drag.</summary>
    void OnPotentialDrag() { }

    void OnBeginDrag();

    void OnDrag() { }

    void OnEndDrag();
}

/// <summary>Hears of the wheel, whose movement <see cref="Pointer"/> knows.</summary>
public interface IWheelListener
{
    void OnScroll();
}
