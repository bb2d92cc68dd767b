namespace BrakmorTolvin.Tests;

/// <summary>When the person plays: much on the first day, then one hour a day in four sittings.</summary>
public static class Routine
{
    /// <summary>Hours away and then minutes of play, one after the other.</summary>
    private static readonly (double Away, int Minutes)[] s_firstDay = [(0, 60), (2, 15), (3, 15), (2, 30)];
    private static readonly (double Away, int Minutes)[] s_otherDays = [(10, 10), (4, 10), (5, 10), (4, 30)];

    public static void Follow(SimulatedGame game, int days, Action eachSecond)
    {
        for (int day = 0; day < days; day++)
        {
            foreach ((double away, int minutes) in day == 0 ? s_firstDay : s_otherDays)
            {
                game.Leave(away * 3600);
                for (int second = 0; second < minutes * 60; second++)
                {
                    eachSecond();
                    game.Play(1);
                }
            }
        }
    }
}
