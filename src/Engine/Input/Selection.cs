namespace BrakmorTolvin.Engine;

/// <summary>The one object that keys go to: the last one pressed that can be selected.</summary>
public static class Selection
{
    public static SceneObject? Current { get; private set; }

    public static void Select(SceneObject? item)
    {
        if (Current == item)
        {
            return;
        }

        SceneObject? before = Current;
        Current = item;
        PointerCalls.Tell<ISelectListener>(before, static listener => listener.OnDeselect());
        if (Current == item)
        {
            PointerCalls.Tell<ISelectListener>(item, static listener => listener.OnSelect());
        }
    }
}

/// <summary>Hears when its object becomes the selected one, and when another takes its place.</summary>
public interface ISelectListener
{
    void OnSelect();

    void OnDeselect();
}
