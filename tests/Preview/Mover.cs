namespace BrakmorTolvin.Preview;

/// <summary>Keeps something in a preview moving.</summary>
internal sealed class Mover : Component
{
    private int m_turn;

    /// <summary>Called in every frame with the seconds so far.</summary>
    public Action<float>? Move { get; set; }

    /// <summary>Called after each so many seconds with the number of times before.</summary>
    public Action<int>? Act { get; set; }

    public float Every { get; set; } = 1;

    protected override void OnFrame()
    {
        Move?.Invoke((float)Time.Now);
        if (Act is not null && Time.Now >= m_turn * Every)
        {
            Act(m_turn++);
        }
    }
}
