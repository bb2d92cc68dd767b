namespace BrakmorTolvin.Rules;

/// <summary>
/// The themes of missions. A slot is never filled with a theme that another slot has, but for introductions, which come before all
/// others. They are saved by number.
/// </summary>
public enum MissionCategory
{
    NONE = -1,
    TUTORIAL = 0,
    MUTANTS = 1,
    IVI = 2,
    PEST = 3,
    RESET = 4,
    ODDBALL = 5,
    TAPPING = 6,
    UNLOCK = 7,
}
