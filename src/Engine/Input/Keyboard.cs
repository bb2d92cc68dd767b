using System.Numerics;

namespace BrakmorTolvin.Engine;

/// <summary>
/// The keys of the running frame. A selected text field takes them all; otherwise return submits what is selected and escape
/// is the way back.
/// </summary>
public static class Keyboard
{
    private static readonly List<Func<bool>> s_backHandlers = [];
    private static List<KeyEvent> s_events = [];
    private static List<KeyEvent> s_fed = [];

    /// <summary>The keys of this frame, in the order in which they came.</summary>
    public static IReadOnlyList<KeyEvent> Events => s_events;

    /// <summary>What an input method is putting together, before it becomes text; the program sets it where the system tells.</summary>
    public static string Composition { get; set; } = "";

    /// <summary>Where an input method may show its window, in window pixels.</summary>
    public static Vector2 CompositionPosition { get; set; }

    /// <summary>Whether a text is being edited that an input method may put characters into.</summary>
    public static bool TakesComposition { get; set; }

    /// <summary>The system's keyboard on the screen, set by a program that needs one.</summary>
    public static IOnScreenKeyboard? OnScreen { get; set; }

    /// <summary>Takes in a key, to be dealt with in the next frame.</summary>
    public static void Feed(in KeyEvent key) => s_fed.Add(key);

    public static bool WasPressed(Key key)
    {
        for (int index = 0; index < s_events.Count; index++)
        {
            if (s_events[index].Key == key)
            {
                return true;
            }
        }

        return false;
    }

    /// <summary>Adds a handler for the way back. The last one added is asked first, until one answers that it went back.</summary>
    public static void AddBackHandler(Func<bool> handler) => s_backHandlers.Add(handler);

    public static void RemoveBackHandler(Func<bool> handler) => s_backHandlers.Remove(handler);

    internal static void Dispatch()
    {
        s_events.Clear();
        if (s_fed.Count == 0)
        {
            return;
        }

        (s_events, s_fed) = (s_fed, s_events);
        for (int index = 0; index < s_events.Count; index++)
        {
            Handle(s_events[index]);
        }
    }

    internal static void Clear()
    {
        s_events.Clear();
        s_fed.Clear();
        s_backHandlers.Clear();
        Composition = "";
        TakesComposition = false;
        Selection.Select(null);
    }

    private static void Handle(KeyEvent key)
    {
        SceneObject? selected = Selection.Current;
        if (PointerCalls.Has<IKeyListener>(selected) && selected!.Get<IKeyListener>()!.TakesKeys)
        {
            PointerCalls.Tell<IKeyListener>(selected, listener => listener.OnKey(key));
            return;
        }

        switch (key.Key)
        {
            case Key.Escape:
                GoBack();
                break;
            case Key.Return or Key.KeypadEnter when IsWithinReach(selected):
                PointerCalls.Tell<ISubmitListener>(selected, static listener => listener.OnSubmit());
                break;
        }
    }

    private static void GoBack()
    {
        for (int index = s_backHandlers.Count - 1; index >= 0; index--)
        {
            try
            {
                if (s_backHandlers[index]())
                {
                    return;
                }
            }
            catch (Exception exception)
            {
                Faults.Report(exception, "Way back");
                return;
            }
        }
    }

    /// <summary>Keys must not press what a popup or the input shield keeps from the pointer.</summary>
    private static bool IsWithinReach(SceneObject? item) =>
        item?.Rect is { } rect && TouchableRaycaster.Raycast(rect.WorldBox.Centre)?.Object is { } hit && (hit == item || hit.IsBelow(item));
}
