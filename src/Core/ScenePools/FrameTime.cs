using BrakmorTolvin.Engine;

namespace BrakmorTolvin.Core;

/// <summary>Measures how long the running frame has taken so far, while somebody wants to know.</summary>
[ExecutionOrder(ExecutionOrder.Min)]
public sealed class FrameTime : SingletonBehaviour<FrameTime>
{
    private int m_lastFrameCount = -1;
    private int m_frameTimeStack;
    private long m_frameStart;

    /// <summary>False until the first frame that begins after somebody has asked.</summary>
    public bool IsReady { get; private set; }

    public long FrameElapsedMilliseconds => IsReady ? (long)Time.Clock.GetElapsedTime(m_frameStart).TotalMilliseconds : 0;

    public void BeginFrameTimeCapture() => ChangeUsers(1);

    public void EndFrameTimeCapture() => ChangeUsers(-1);

    protected override void OnCreated()
    {
        base.OnCreated();
        Enabled = m_frameTimeStack > 0;
    }

    protected override void OnFixedStep() => BeginFrame();

    protected override void OnFrame() => BeginFrame();

    protected override void OnDisabled() => IsReady = false;

    private void ChangeUsers(int by)
    {
        m_frameTimeStack += by;
        Enabled = m_frameTimeStack > 0;
    }

    private void BeginFrame()
    {
        if (m_lastFrameCount != Time.FrameCount)
        {
            m_lastFrameCount = Time.FrameCount;
            m_frameStart = Time.Clock.GetTimestamp();
            IsReady = true;
        }
    }

    /// <summary>Tells whether more work fits into the running frame.</summary>
    public sealed class RateLimiter : IDisposable
    {
        private const long NO_LIMIT = -1;

        private readonly FrameTime m_frameTime = Instance;
        private readonly long m_tickInterval;

        /// <param name="targetFPS">The frame rate to keep; 0 sets no limit.</param>
        public RateLimiter(uint targetFPS)
        {
            m_tickInterval = targetFPS == 0 ? NO_LIMIT : 1000 / targetFPS;
            m_frameTime.BeginFrameTimeCapture();
        }

        public bool CanProcessMoreInThisFrame() =>
            m_tickInterval == NO_LIMIT || (m_frameTime.IsReady && m_frameTime.FrameElapsedMilliseconds < m_tickInterval);

        public void Dispose() => m_frameTime.EndFrameTimeCapture();
    }
}
