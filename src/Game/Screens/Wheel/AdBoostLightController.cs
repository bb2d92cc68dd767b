/*
 * Lights the bulbs in one of three patterns, each computed from a step counter that OnFrame
 * advances at the pattern's own pace. AdBoostController switches between the patterns during a
 * spin, and enabling the object returns to the idle one.
 */
namespace BrakmorTolvin.Game;

/// <summary>The bulbs around the wheel: they blink in turn, chase around while it spins, and flash together for a win.</summary>
public sealed class AdBoostLightController : Component
{
    private const int ChaseLength = 5;

    private float m_timer;
    private int m_step;
    private Show m_show;

    private enum Show
    {
        Idle,
        Spin,
        Reward,
    }

    /// <summary>All the way round.</summary>
    public Sprite[] Lights { get; set; } = [];

    private float StepSeconds => m_show switch
    {
        Show.Spin => .05f,
        Show.Reward => .14f,
        _ => .45f,
    };

    public void StartSpinLights() => Begin(Show.Spin);

    public void ShowRewardLights() => Begin(Show.Reward);

    public void ResetLights() => Begin(Show.Idle);

    protected override void OnEnabled() => ResetLights();

    protected override void OnFrame()
    {
        m_timer += Time.Delta;
        if (m_timer >= StepSeconds)
        {
            m_timer = 0;
            m_step++;
            Light();
        }
    }

    /// <summary>
    /// Starts from step 0 and draws at once, so a win begins with all bulbs lit.
    /// </summary>
    private void Begin(Show show)
    {
        m_show = show;
        m_step = 0;
        m_timer = 0;
        Light();
    }

    private void Light()
    {
        for (int index = 0; index < Lights.Length; index++)
        {
            // With 20 bulbs the chase lights 0, 5, 10 and 15 at step 0, then 1, 6, 11 and 16.
            // Adding twice the length keeps the sum from going negative. The gaps stay even all
            // round only if the number of bulbs is a multiple of ChaseLength.
            bool isLit = m_show switch
            {
                Show.Spin => (index + Lights.Length * 2 - m_step % Lights.Length) % ChaseLength == 0,
                Show.Reward => m_step % 2 == 0,
                _ => (index + m_step) % 2 == 0,
            };
            Lights[index].Alpha = isLit ? 1 : 0;
        }
    }
}
