/*
 * Defines the animation of the space base as data: clips for the states, and the transitions that
 * lead from one to the next. A draw runs from Idle through Spin to one of the two results, then by
 * way of Launch and LaunchIdle, or of Dupe, back to Idle. Every clip begins with Rest, which
 * places all parts, and then names again those that move. Numbers at the end of one clip recur at
 * the start of the next, and must be changed together.
 */
using BrakmorTolvin.Art;

namespace BrakmorTolvin.Game;

/// <summary>
/// The course of a draw: the machine rumbles, a capsule tumbles out and bursts; then a new oddball flies home, or the wheel chooses the
/// reward for one that the player knew. Every state says for all parts where they are, so that any of them can follow any other.
/// </summary>
internal static class SpaceBaseAnimation
{
    // Triggers.
    public const string GetRavozor = "Get_Ravozor";
    /// <summary>
    /// This or RavozorDuplicate has to be set for a draw to leave Spin; the transition then still
    /// waits for the clip's end.
    /// </summary>
    public const string RavozorNew = "Ravozor_New";
    public const string RavozorDuplicate = "Ravozor_Duplicate";
    public const string PopupClose = "Popup_Close";

    // States.
    public const string Idle = "room_gacha_idle";
    public const string Spin = "room_gacha_spin";
    public const string ResultNew = "room_gacha_result_new";
    public const string ResultDupe = "room_gacha_result_dupe";
    public const string Launch = "room_gacha_launch";
    public const string LaunchIdle = "room_gacha_launch_idle";
    public const string Dupe = "room_gacha_dupe";

    /// <summary>
    /// The capsule leaves the machine at Drop, reaches the player at Landing and bursts at Opening,
    /// all in seconds from the start of Spin. Opening is also the length of that clip.
    /// </summary>
    private const float Drop = .95f;
    private const float Landing = 1.4f;
    private const float Opening = 2.2f;
    private const float GuestSize = 1.7f;
    /// <summary>
    /// The moment when the guest is in the rocket: Hop ends, the passenger appears, the flame
    /// lights and the event LaunchRocket is raised. All of them use this value and so stay in step.
    /// </summary>
    private const float HopEnd = .42f;
    private const float LiftOff = .6f;
    private const float Gone = 1.45f;
    private const float WheelStart = .2f;
    private const float WheelStop = 1.7f;

    /// <summary>
    /// Transitions with AtEnd wait for the clip to run out; those on PopupClose do not, so closing
    /// the popup goes on at once. Spin alone names no state to come from.
    /// </summary>
    public static AnimatorDefinition Definition { get; } = new(
        [
            new(Idle, Rest(Idle, .1f)),
            new(Spin, ComposeSpin()),
            new(ResultNew, ComposeResult(ResultNew)),
            new(ResultDupe, ComposeResult(ResultDupe)),
            new(Launch, ComposeLaunch()),
            new(LaunchIdle, Rest(LaunchIdle, .7f)
                .Y(Parts.Rocket, [(0, -900), (.7f, 0, Ease.Out)])
                .Show(Parts.Flame, true)
                .Show(Parts.Cloud, true)
                .Y(Parts.Controls, [(0, 460), (.4f, 0, Ease.Out)])
                .Event(.4f, "OnGatchaAnimationComplete")),
            new(Dupe, ComposeWheel()),
        ],
        [
            new(Spin, Trigger: GetRavozor),
            new(ResultNew, From: Spin, Trigger: RavozorNew, AtEnd: true),
            new(ResultDupe, From: Spin, Trigger: RavozorDuplicate, AtEnd: true),
            new(Launch, From: ResultNew, Trigger: PopupClose),
            new(Dupe, From: ResultDupe, Trigger: PopupClose),
            new(LaunchIdle, From: Launch, AtEnd: true),
            new(Idle, From: LaunchIdle, AtEnd: true),
            new(Idle, From: Dupe, AtEnd: true),
        ]);

    /// <summary>Everything at its place and nothing going on.</summary>
    private static Clip Rest(string name, float length)
    {
        // A part that any clip moves needs its place of rest here, or it would stay where that
        // clip left it. The machine rests at MachineX and not at 0, and the guest gets a whole
        // stance, since Hop changes its place and angle too.
        Clip clip = new Clip(name, length)
            .ScaleY(Parts.Machine, [(0, 1)])
            .X(Parts.Machine, [(0, SpaceBaseLayout.MachineX)])
            .Angle(Parts.Crank, [(0, 0)])
            .Alpha(Parts.Dim, [(0, 0)])
            .Alpha(Parts.Flash, [(0, 0)])
            .Scale(Parts.Rays, [(0, 0)])
            .Scale(Parts.Ball, [(0, 0)])
            .Scale(Parts.Lid, [(0, 0)])
            .Scale(Parts.Bowl, [(0, 0)])
            .Follow(Parts.Guest, static _ => Stance.Sized(0, 0, 0))
            .Scale(Parts.Passenger, [(0, 0)])
            .Scale(Parts.Wheel, [(0, 0)])
            .Show(Parts.Flame, false)
            .Show(Parts.Cloud, false)
            .X(Parts.Rocket, [(0, 0)])
            .Y(Parts.Rocket, [(0, 0)])
            .Y(Parts.Controls, [(0, 0)]);
        for (int ball = 0; ball < CapsuleMachine.BallCount; ball++)
        {
            // Worked out once for each ball and captured, as a resting ball does not depend on the
            // time.
            Stance rest = CapsuleMachine.Rest(ball);
            clip.Follow(Parts.SmallBall(ball), _ => rest);
        }

        return clip;
    }

    private static Clip ComposeSpin()
    {
        // The crank turns three times by 240 degrees with short stops. The sum of 720 is two full
        // turns, so the next clip can begin at 0 without a jump. Dim ends at .62 and the rays at
        // .55, where ComposeResult takes them up.
        Clip clip = Rest(Spin, Opening)
            .Y(Parts.Controls, [(0, 0), (.25f, 460, Ease.InBack)])
            .ScaleY(Parts.Machine,
                [(0, 1), (.08f, .93f), (.22f, 1.05f), (.34f, 1), (Drop - .1f, 1), (Drop, .95f), (Drop + .2f, 1, Ease.OutBack)])
            .X(Parts.Machine, Curve.Of(static time =>
                SpaceBaseLayout.MachineX + MathF.Sin(time * 53) * 3.4f * Timing.Swell(Timing.Rush(time, .2f, Drop))))
            .Angle(Parts.Crank, [(.08f, 0), (.34f, 240), (.42f, 240), (.64f, 480), (.7f, 480), (Drop, 720)])
            .Alpha(Parts.Dim, [(Drop, 0), (Landing, .62f)])
            .Follow(Parts.Ball, Tumble)
            .Scale(Parts.Rays, [(Landing, 0), (Opening, .55f, Ease.In)]);
        for (int ball = 0; ball < CapsuleMachine.BallCount; ball++)
        {
            // A copy for each round, because the function runs later and would otherwise see the
            // loop's last value for every ball.
            int number = ball;
            clip.Follow(Parts.SmallBall(ball), time => CapsuleMachine.Whirl(number, time, Landing));
        }

        return clip;
    }

    /// <summary>Out of the machine, towards the player, and then it can hardly hold its guest any more.</summary>
    private static Stance Tumble(double time)
    {
        // Scales the large capsule down to the size of the small ones, so it leaves the machine
        // looking like one of them.
        const float Small = Capsules.Radius / Capsules.LargeRadius;
        if (time < Drop)
        {
            return Stance.Sized(0, 0, 0);
        }

        // The first share carries the flight from Drop to Landing, the second the unrest from
        // Landing to Opening. Places are relative to the capsule's own, so the flight ends at 0, 0
        // after one full turn.
        float flight = Timing.Rush(time, Drop, Landing);
        float unrest = Timing.Rush(time, Landing, Opening);
        // Three bursts of trembling, whose limit grows from 7 to 22 degrees. Both sines are 0 at
        // the start and the end of the unrest, so the capsule is upright when it bursts.
        float shake = MathF.Sin(unrest * MathF.Tau * 3.5f) * MathF.Abs(MathF.Sin(unrest * MathF.PI * 3)) * (7 + 15 * unrest);
        // Grows to full size in flight, then swells by 7 percent with three pulses on top.
        float size = float.Lerp(Small, 1, flight) * (1 + .07f * unrest + .05f * MathF.Max(0, MathF.Sin(unrest * MathF.PI * 6)));
        return Stance.Sized(
            float.Lerp(SpaceBaseLayout.MachineX - SpaceBaseLayout.CapsuleX, 0, flight),
            float.Lerp(SpaceScenery.Ground + CapsuleMachine.Chute.Y - SpaceBaseLayout.CapsuleY, 0, flight) - Timing.Swell(flight) * 130,
            size,
            flight * 360 + shake);
    }

    /// <summary>
    /// Serves both results, which look alike; the names differ so that closing the popup can lead
    /// to the rocket or to the wheel. Rest has hidden the ball, and lid and bowl take its place
    /// under the flash. The popup is called for at .42, just after the guest has reached its size
    /// at .36.
    /// </summary>
    private static Clip ComposeResult(string name) => Rest(name, 1.2f)
        .Y(Parts.Controls, [(0, 460)])
        .Alpha(Parts.Dim, [(0, .62f)])
        .Scale(Parts.Rays, [(0, .55f), (.3f, 1.1f, Ease.Out)])
        .Alpha(Parts.Flash, [(0, .9f), (.4f, 0, Ease.Out)])
        .Follow(Parts.Lid, static time => Fly((float)time, -340, -1500, 250, -230))
        .Follow(Parts.Bowl, static time => Fly((float)time, 240, 0, 1500, 110))
        .Scale(Parts.Guest, [(0, .2f), (.36f, GuestSize, Ease.OutBack)])
        .Event(.42f, "OnShowPopup");

    /// <summary>
    /// A throw with constant acceleration, where y grows downwards. After half a second the bowl is
    /// at x 240 * .5 = 120 and y (0 + 1500 * .5) * .5 = 375, turned by 55 degrees; the lid's -1500
    /// sends it upwards.
    /// </summary>
    private static Stance Fly(float time, float across, float down, float fall, float turn) =>
        Stance.Sized(across * time, (down + fall * time) * time, 1, turn * time);

    /// <summary>
    /// The guest hops into the rocket, which trembles from HopEnd, lifts off at LiftOff and is out
    /// of sight when the clip ends at Gone. The flame is switched by a number that counts as on
    /// above .5, because it has to change in the middle of the clip.
    /// </summary>
    private static Clip ComposeLaunch() => Rest(Launch, Gone)
        .Y(Parts.Controls, [(0, 460)])
        .Alpha(Parts.Dim, [(0, .62f), (.3f, 0)])
        .Follow(Parts.Guest, Hop)
        .Scale(Parts.Passenger, [(HopEnd - .01f, 0), (HopEnd, MoonRocket.Window.ScaleX)])
        .Set<SceneObject>(Parts.Flame, static item => item.Active ? 1 : 0, static (item, on) => item.Active = on > .5f,
            [(HopEnd, 0), (HopEnd + .01f, 1)])
        .Show(Parts.Cloud, true)
        .Event(HopEnd, "LaunchRocket")
        .X(Parts.Rocket, Curve.Of(static time =>
            MathF.Sin(time * 61) * 3 * Timing.Rush(time, HopEnd, LiftOff) * (1 - Timing.Rush(time, LiftOff, 1))))
        .Y(Parts.Rocket, [(LiftOff, 0), (Gone, -1000, Ease.In)]);

    /// <summary>In a high arc through the rocket's window.</summary>
    private static Stance Hop(double time)
    {
        float way = Timing.Ramp(time, 0, HopEnd);
        // Shrinks from GuestSize to the size of the window, then vanishes at the very end, where
        // the passenger in the rocket takes over at that same size.
        float size = way >= 1 ? 0 : float.Lerp(GuestSize, MoonRocket.Window.ScaleX, way);
        return Stance.Sized(
            (MoonRocket.X - SpaceBaseLayout.CapsuleX) * way,
            (SpaceScenery.Ground + SpaceBaseLayout.PassengerY - SpaceBaseLayout.GuestY) * way - Timing.Swell(way) * 150,
            size, way * 360);
    }

    /// <summary>
    /// The disc makes four turns and comes to rest at its own angle 0, so the reward cannot be
    /// chosen by this curve. The first event follows when it stops at 1.7; the second waits until
    /// 2.9, when the wheel is gone and the controls are back.
    /// </summary>
    private static Clip ComposeWheel() => Rest(Dupe, 3)
        .Y(Parts.Controls, [(0, 460), (2.5f, 460), (2.9f, 0, Ease.Out)])
        .Alpha(Parts.Dim, [(0, .62f), (2.3f, .62f), (2.7f, 0)])
        .Scale(Parts.Wheel, [(0, 0), (WheelStart + .05f, 1, Ease.OutBack), (2.4f, 1), (2.65f, 0, Ease.InBack)])
        .Angle(Parts.Disc, [(WheelStart, -1440), (WheelStop, 0, Ease.Out)])
        .Event(WheelStop, "OnDuplicationAnimationComplete")
        .Event(2.9f, "OnGatchaAnimationComplete");

    /// <summary>The paths of what moves, below the space base.</summary>
    public static class Parts
    {
        /// <summary>
        /// Each path is built on its parent's, so a part that moves in the scene takes its children
        /// along. The names must match those of the objects, as the clips find them by path.
        /// </summary>
        public const string Scene = "Scene";
        public const string Machine = Scene + "/Machine";
        public const string Crank = Machine + "/Crank";
        public const string Pad = Scene + "/Pad";
        public const string Cloud = Pad + "/Cloud";
        public const string Rocket = Pad + "/Rocket";
        public const string Flame = Rocket + "/Flame";
        public const string Passenger = Rocket + "/Passenger";
        public const string Dim = Scene + "/Dim";
        public const string Capsule = Scene + "/Capsule";
        public const string Rays = Capsule + "/Rays";
        public const string Ball = Capsule + "/Ball";
        public const string Lid = Capsule + "/Lid";
        public const string Bowl = Capsule + "/Bowl";
        public const string Guest = Scene + "/GuestPlace/Guest";
        public const string Wheel = Scene + "/Wheel";
        public const string Disc = Wheel + "/Turn/Disc";
        public const string Flash = "Flash";
        public const string Controls = "Page/Controls";

        /// <summary>
        /// Numbers run from 0 to BallCount - 1, as the loops above count them.
        /// </summary>
        public static string SmallBall(int number) => $"{Machine}/Balls/{number}";
    }
}
