namespace BrakmorTolvin.Game;

/// <summary>Hangs a padlock on a launcher whose screen isn't there. A tap makes it wobble, and a bubble says why.</summary>
public sealed class LauncherLock : Component
{
    private static readonly Clip s_wobble = new Clip("locked", .5f)
        .Angle("", [(0, 0), (.07f, -5), (.17f, 5), (.27f, -3), (.37f, 2), (.5f, 0)]);

    /// <summary>How far the tail's tip lies beside its root.</summary>
    private const float TailReach = 27;

    public SceneObject Padlock { get; set; } = null!;

    /// <summary>All launchers share it.</summary>
    public ClipPlayer Note { get; set; } = null!;

    /// <summary>The part of the bubble that points at the launcher.</summary>
    public SceneObject Tail { get; set; } = null!;

    protected override void OnCreated() => Get<ClipPlayer>()!.Add(s_wobble);

    protected override void OnStarted()
    {
        if (Get<PopupLauncher>()!.HasPopup)
        {
            Padlock.Active = false;
            return;
        }

        Get<QVToggle>()!.Clicked += Refuse;
    }

    private void Refuse()
    {
        Play(Get<ClipPlayer>()!, s_wobble.Name);
        Box bubble = Note.Object.Rect!.Box;
        float place = Object.Rect!.BoxIn(Note.Object).Centre.X - bubble.Left;
        Tail.Rect!.Place(Math.Clamp(place + TailReach, TailReach * 2, bubble.Width - TailReach), bubble.Height, 0, 0);
        Play(Note, Note.Main!.Name);
    }

    private static void Play(ClipPlayer player, string clip)
    {
        player.Stop();
        player.Play(clip);
    }
}
