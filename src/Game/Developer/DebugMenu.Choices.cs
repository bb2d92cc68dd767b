#if DEBUG
using BrakmorTolvin.Localisation;

namespace BrakmorTolvin.Game;

/// <content>Commands that go through a list, one step a press.</content>
public sealed partial class DebugMenu
{
    /// <summary>How long before their time the tanks are, in hours.</summary>
    private static readonly (string Name, double HoursLeft)[] s_tankStates = [("full", 0), ("half full", 12), ("empty", 24)];

    private int m_oddball;
    private int m_tankState = -1;
    private int m_end = -1;

    /// <summary>How the next world ends; as usual until somebody has chosen.</summary>
    public string NextEnd { get; private set; } = "chance";

    public string TankState => m_tankState < 0 ? "as they are" : s_tankStates[m_tankState].Name;

    public string NextOddball => Oddball?.Data is { } data ? LocalisationManager.Instance.Translate(data.Name) : "???";

    private static IReadOnlyList<Ravozor> Oddballs => RavozorManager.Instance.Ravozors;

    private Ravozor? Oddball => Oddballs.ElementAtOrDefault(m_oddball);

    public static void AddAllRavozors()
    {
        foreach (Ravozor oddball in Oddballs)
        {
            RavozorManager.Instance.AddRavozor(oddball);
        }

        Controller.SaveAction();
    }

    public void NextRavozor() => StepOddball(1);

    public void PreviousRavozor() => StepOddball(-1);

    public void AddRavozor()
    {
        RavozorManager.Instance.AddRavozor(Oddball);
        Controller.SaveAction();
    }

    public void IncrementBrakmor()
    {
        CataclysmDataManager films = CataclysmDataManager.Instance;
        m_end = (m_end + 1) % films.CataclysmDatabase.Count;
        NextEnd = films.Debug_GetNextBrakmor(m_end).ID;
    }

    public void SetTankAnimationState()
    {
        m_tankState = (m_tankState + 1) % s_tankStates.Length;
        FriendCapsuleManager.Instance.DebugSetAllTanks(s_tankStates[m_tankState].HoursLeft);
    }

    private void StepOddball(int step) => m_oddball = (m_oddball + step + Oddballs.Count) % Math.Max(Oddballs.Count, 1);
}
#endif
