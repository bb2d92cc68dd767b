namespace BrakmorTolvin.Tests;

/// <summary>Videos of five seconds.</summary>
public sealed class FakeAdverts : IVideoAdverts, IVideoAdvert
{
    private double m_end;

    public bool IsRewarding { get; init; } = true;

    public bool IsShowing => Time.UnscaledNow < m_end;

    public bool IsInvalid => !IsRewarding && !IsShowing;

    public bool AwardUser => IsRewarding && !IsShowing;

    public bool IsVideoAvailable(string placement) => true;

    public void CacheVideo(string placement) { }

    public IVideoAdvert GetVideo(string placement) => this;

    public bool Show()
    {
        m_end = Time.UnscaledNow + 5;
        return true;
    }
}
