/*
 * Changes the tip by time: each language event shuffles the numbers 1 to 15 and starts at the
 * first, and OnFrame moves on when MaxElapsedTime has passed. Until a language is there,
 * RandomEnabled keeps OnFrame from showing anything.
 */
using System.Globalization;
using BrakmorTolvin.Localisation;
using BrakmorTolvin.UI;

namespace BrakmorTolvin.Game;

/// <summary>Shows one tip after another in the text beside it, in a random order, once a language is there.</summary>
public sealed class LoadingText : Component
{
    public const int MaxNumLoadingTips = 15;
    private const string LoadingTextFormat = "Loading_Text_Fun_{0:D2}";

    private readonly int[] m_randomIndices = [.. Enumerable.Range(1, MaxNumLoadingTips)];

    private int m_index;
    private float m_elapsedTime;

    /// <summary>Seconds for a tip.</summary>
    public float MaxElapsedTime { get; set; } = 3;

    public bool RandomEnabled { get; private set; }

    protected override void OnCreated()
    {
        LocalisationManager.OnLanguageChangedEvent += OnLocalizationLoaded;
        // A language that was loaded earlier may not raise the event again, so its tips are
        // started here.
        if (LocalisationManager.Exists)
        {
            OnLocalizationLoaded();
        }
    }

    protected override void OnDestroyed() => LocalisationManager.OnLanguageChangedEvent -= OnLocalizationLoaded;

    protected override void OnFrame()
    {
        m_elapsedTime += Time.UnscaledDelta;
        if (RandomEnabled && m_elapsedTime > MaxElapsedTime)
        {
            ShowTip();
        }
    }

    private void OnLocalizationLoaded()
    {
        RandomEnabled = true;
        m_randomIndices.Shuffle();
        m_index = 0;
        ShowTip();
    }

    private void ShowTip()
    {
        m_elapsedTime = 0;
        // A 7 gives the key "Loading_Text_Fun_07".
        Get<TextGraphic>().SetText(string.Format(CultureInfo.InvariantCulture, LoadingTextFormat, m_randomIndices[m_index]));
        // After the fifteenth tip the same order repeats; only a language event shuffles again.
        m_index = (m_index + 1) % MaxNumLoadingTips;
    }
}
