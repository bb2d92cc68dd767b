/*
 * Mirrors DogIAPController on screen. Each state change picks a look, restarts the leap clock and
 * chooses the sound, while each frame copies the controller's anchor and direction to the scene.
 * Whether the dog is seen at all depends on DogCompanionManager, and sector changes are passed on
 * to the controller.
 */
using System.Numerics;
using BrakmorTolvin.Art;

namespace BrakmorTolvin.Game;

/// <summary>Shows the dog where it runs among the critters, and lets it be heard.</summary>
public sealed class DogView : Component
{
    private const float Volume = .075f;
    private const float LeapHeight = 44;

    private Voice m_bark;
    private Voice m_steps;
    private double m_leapStart;

    public Sector Sector { get; set; } = null!;

    public SceneObject Container { get; set; } = null!;

    public SceneObject Body { get; set; } = null!;

    /// <summary>In the order of <see cref="DogState"/>.</summary>
    public IReadOnlyList<SceneObject> Looks { get; set; } = [];

    public Button TapTarget { get; set; } = null!;

    private static DogIAPController Dog => DogIAPController.Instance;

    /// <summary>One bark at a time, however often it is petted.</summary>
    public void DogClicked()
    {
        if (!m_bark.IsRunning)
        {
            m_bark = WorldSounds.Play("dogBark", Volume);
        }

        // The looks share one parent, so beckoning it works whichever look is showing.
        Looks[0].Parent!.Beckon();
    }

    protected override void OnCreated()
    {
        TapTarget.Clicked += DogClicked;
        Dog.StateChanged += OnStateChanged;
        DogCompanionManager.Instance.Changed += RefreshVisibility;
        Sector.OnSectorIndexChangedEvent += sector => Dog.SectorIndex = sector;
        // The event tells only of later changes, so the present state is applied once by hand.
        OnStateChanged(Dog.State);
        RefreshVisibility();
    }

    protected override void OnDisabled() => m_steps.Stop();

    protected override void OnFrame()
    {
        if (!Container.Active)
        {
            return;
        }

        // The sign of the last frame is still in the scale. Without Abs, a direction of -1 would
        // flip the dog every frame: -.78 times -1 gives .78 again.
        float scale = Math.Abs(Body.Scale.X);
        Container.Rect!.AnchorMin = Container.Rect.AnchorMin with { X = Dog.Anchor };
        Container.Rect.AnchorMax = Container.Rect.AnchorMax with { X = Dog.Anchor };
        Body.Scale = Body.Scale with { X = scale * Dog.Direction };
        if (Dog.State == DogState.Attacking)
        {
            float progress = Timing.Rush(Time.Now - m_leapStart, 0, DogIAPController.LeapSeconds);
            // Up is negative, so a swell of 1 lifts the body by 44.
            Body.Rect!.AnchoredPosition = new Vector2(0, -Timing.Swell(progress) * LeapHeight);
        }

        if (PopupManager.Instance.IsAnyOpen)
        {
            // Closing the popup doesn't bring the steps back; they start again with the next
            // change to Chasing.
            m_steps.Stop();
        }
    }

    private void RefreshVisibility() =>
        Container.Active = DogCompanionManager.Instance.IsPuchased && DogCompanionManager.Instance.IsEnabled;

    private void OnStateChanged(DogState state)
    {
        for (int index = 0; index < Looks.Count; index++)
        {
            Looks[index].Active = index == (int)state;
        }

        // A leap may be cut short by the next state, and the body would otherwise stay in the air.
        Body.Rect!.AnchoredPosition = Vector2.Zero;
        m_leapStart = Time.Now;
        m_steps.Stop();
        // Only sound is skipped here; the look and the leap clock are already up to date for when
        // the dog is seen again.
        if (!Container.ActiveInHierarchy || PopupManager.Instance.IsAnyOpen)
        {
            return;
        }

        if (state == DogState.Attacking)
        {
            WorldSounds.Play("dogAttack", Volume);
        }
        else if (state == DogState.Chasing)
        {
            m_steps = WorldSounds.Play("dogWalk", Volume, isLoop: true);
        }
    }
}
