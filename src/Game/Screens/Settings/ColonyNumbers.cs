/*
 * Writes the statistics into their labels when the component is enabled and again on each frame,
 * straight from the game controller and the InvestorManager. It keeps no copy of the values, and
 * formats them in buffers on the stack instead of building strings for every frame.
 */
using BrakmorTolvin.UI;

namespace BrakmorTolvin.Game;

/// <summary>Keeps the player's statistics on the settings screen up to date.</summary>
public sealed class ColonyNumbers : Component
{
    /// <summary>
    /// Characters in the buffer; whatever the two writers produce has to fit.
    /// </summary>
    private const int LongestNumber = 64;

    public Label SessionEarnings { get; set; } = null!;

    public Label LifetimeEarnings { get; set; } = null!;

    /// <summary>The present world counts as well.</summary>
    public Label TotalResets { get; set; } = null!;

    public Label TotalInvestors { get; set; } = null!;

    public Label GoldRooms { get; set; } = null!;

    public Label Pests { get; set; } = null!;

    protected override void OnEnabled() => UpdateText();

    protected override void OnFrame() => UpdateText();

    private void UpdateText()
    {
        TolvinGameController controller = TolvinGameController.Instance;
        WriteAmount(SessionEarnings, controller.CurrentSessionCashTotal, true);
        // The lifetime sum is never shown below that of the session: 500 and 800 give 800.
        WriteAmount(LifetimeEarnings, Math.Max(controller.LifeTimeEarnings, controller.CurrentSessionCashTotal), false);
        WriteAmount(TotalInvestors, InvestorManager.Count(InvestorManager.Instance.LifeTimeInvestorsEarned), true);
        WriteCount(TotalResets, controller.LifeTimeResets + 1);
        // A platinum room has been a gold one.
        WriteCount(GoldRooms, Math.Max(controller.MaxGoldRoomsPrevious, controller.MaxPlatinumRoomsPrevious));
        WriteCount(Pests, controller.PestsSquished);
    }

    private static void WriteAmount(Label label, double value, bool stripsZeros)
    {
        Span<char> text = stackalloc char[LongestNumber];
        int length = TolvinHelpers.WriteAmount(value, text, false);
        // Only the written part goes to StripZeros, which gives back the shorter length to cut at;
        // the rest of the buffer is no text.
        label.SetText(text[..(stripsZeros ? TolvinHelpers.StripZeros(text[..length]) : length)]);
    }

    private static void WriteCount(Label label, int value)
    {
        Span<char> text = stackalloc char[LongestNumber];
        label.SetText(text[..TolvinHelpers.WriteCount(value, text)]);
    }
}
