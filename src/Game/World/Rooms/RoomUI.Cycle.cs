using BrakmorTolvin.UI;

namespace BrakmorTolvin.Game;

// The running cycle, which moves in every frame.
public sealed partial class RoomUI
{
    /// <summary>Seconds of a cycle that is worth a burst of coins.</summary>
    private const double LeastSecondsForCoins = 1;

    /// <summary>The cycle; the others show that the room is too fast for one.</summary>
    public IReadOnlyList<CycleBar> timerSliders { get; set; } = [];

    public Label timerLabel { get; set; } = null!;

    /// <summary>Where coins spring from when the room pays.</summary>
    public SceneObject coinLocator { get; set; } = null!;

    protected override void OnFrame()
    {
        ShowSingleMarks();
        if (Room.Controller is not { IsPurchased: true, IsActive: true } room)
        {
            return;
        }

        bool isFast = room.IsSuperSpeed;
        double done = isFast ? 1 : Math.Clamp(room.TimerPercentage, 0, 1);
        timerSliders[0].Amount = (float)done;
        for (int index = 1; index < timerSliders.Count; index++)
        {
            timerSliders[index].Object.Active = isFast;
        }

        timerLabel.Object.Active = !isFast;
        if (!isFast)
        {
            Span<char> text = stackalloc char[LongestNumber];
            timerLabel.SetText(text[..Countdown.Write(text, room.RemainingTime, keepsWidth: true)]);
        }
    }

    internal void OnCyclePaid(double value)
    {
        if (value > 0 && IsActiveAndEnabled && Room.Controller!.CurrentTimer >= LeastSecondsForCoins
            && Room.Get<RoomCullIfOffscreen>()!.Shows(coinLocator))
        {
            CoinFlights.Instance.Launch(coinLocator, value);
        }
    }
}
