using BrakmorTolvin.Core;
using BrakmorTolvin.Engine;
using BrakmorTolvin.Localisation;

namespace BrakmorTolvin.UI;

/// <summary>Counts down in a rich text. The game itself doesn't use it: its clocks are <c>Countdown</c>.</summary>
public sealed class TimerLocaliseText : LocaliseTextBase<SmartText>
{
    private const string TIME_GLYPH = "<img=Timer/>";

    [NotStored]
    private readonly Func<bool> m_refresh;
    [NotStored]
    private string? m_localisedFormatString;

    public TimerLocaliseText() => m_refresh = RefreshEvent;

    /// <summary>Raised whenever the text is refreshed and no time is left; whoever pays for it must remember that they did.</summary>
    public event Action? OnTimerCompleted;

    /// <summary>What stands around the time.</summary>
    public enum TimerUIMode
    {
        Simple,

        /// <summary>The picture "Timer" of the text's image set.</summary>
        GlyphPrefix,

        /// <summary>The translated text, with the time in the place of {0}.</summary>
        Localised,
    }

    public TimerUIMode Mode { get; set; }

    public bool UseShort { get; set; }

    /// <summary>Also names hours, minutes or seconds of which there are none.</summary>
    public bool KeepZeros { get; set; }

    [field: NotStored]
    public ITimeModel Model { get; private set; } = new OfflineTimeModel(0);

    protected override string Value
    {
        get => TextComponent.text;
        set
        {
            m_localisedFormatString = value;
            RefreshEvent();
        }
    }

    public void SetTimer(ITimeModel model)
    {
        Model = model;
        if (IsActiveAndEnabled)
        {
            TimerManager.Instance.RegisterTimer(this, m_refresh);
            RefreshEvent();
        }
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        if (!Model.IsComplete)
        {
            TimerManager.Instance.RegisterTimer(this, m_refresh);
        }
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        if (TimerManager.Exists)
        {
            TimerManager.Instance.UnregisterTimer(this);
        }
    }

    /// <summary>False when the time is up.</summary>
    private bool RefreshEvent()
    {
        if (m_localisedFormatString is null)
        {
            return true;
        }

        string time = TimeSpanFormatter.UnixTimeSpanToFormattedString(Model.RemainingSeconds, UseShort, KeepZeros);
        TextComponent.text = Mode switch
        {
            TimerUIMode.GlyphPrefix => TIME_GLYPH + time,
            TimerUIMode.Localised => StringUtils.Format(m_localisedFormatString, time),
            _ => time,
        };
        if (Model.IsComplete)
        {
            OnTimerCompleted?.Invoke();
        }

        // Somebody may just have given it more time.
        return !Model.IsComplete;
    }
}
