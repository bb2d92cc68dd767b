/*
 * Slides a panel into view while the bank has savings and away when it has none, and shows a
 * fading sum of the gold just added. OnCreated records the hidden place, from which Place derives
 * both ends of the slide. OnEnabled sets everything at once without a slide and then listens to
 * the bank; from there its events lead to Refresh, until OnDisabled lets go of them.
 */
using System.Globalization;
using System.Numerics;
using BrakmorTolvin.UI;

namespace BrakmorTolvin.Game;

/// <summary>The pig looks out from behind the upgrades while it has savings, and counts the gold that they bring.</summary>
public sealed class PiggybankSlideout : Component
{
    private const float SlideSeconds = .4f;
    private const float Volume = .3f;

    private Tween m_slide;

    private Vector2 m_hidden;
    private int m_plusgoldValue;

    /// <summary>How far up it comes.</summary>
    public float Distance { get; set; }

    public SceneObject Panel { get; set; } = null!;

    public RollingNumber GoldLabel { get; set; } = null!;

    public Label PlusGoldTextLabel { get; set; } = null!;

    public QVButton BreakButton { get; set; } = null!;

    public bool IsVisible { get; private set; }

    private static PiggybankManager Bank => PiggybankManager.Instance;

    private Vector2 Place => IsVisible ? m_hidden - new Vector2(0, Distance) : m_hidden;

    public void OnBreakButtonClicked() => PiggybankPopup.Instance.OpenModalPopup();

    protected override void OnCreated() => m_hidden = Panel.Rect!.AnchoredPosition;

    protected override void OnEnabled()
    {
        m_plusgoldValue = 0;
        PlusGoldTextLabel.Alpha = 0;
        GoldLabel.Set(Bank.Gold);
        IsVisible = Bank.HasSavings;
        m_slide.Stop();
        Panel.Rect!.AnchoredPosition = Place;
        Refresh();
        Bank.OnGoldChanged += OnGoldChanged;
        Bank.Claimed += OnClaimed;
    }

    protected override void OnDisabled()
    {
        Bank.OnGoldChanged -= OnGoldChanged;
        Bank.Claimed -= OnClaimed;
    }

    private void OnGoldChanged(int delta)
    {
        (delta == 1 ? TolvinSound.piggyBankAddGold : TolvinSound.piggyBankBuyAllAddGold).Play(Volume);
        // Gains add up while the label is still fading: +1 and then +5 read "+6". After it has
        // faded out, the next gain starts a new sum.
        m_plusgoldValue = PlusGoldTextLabel.Alpha > 0 ? m_plusgoldValue + delta : delta;
        PlusGoldTextLabel.Text = "+" + m_plusgoldValue.ToString(CultureInfo.InvariantCulture);
        PlusGoldTextLabel.Alpha = 1;
        _ = PlusGoldTextLabel.FadeTo(0, 2, Ease.In);
        Refresh();
    }

    private void OnClaimed(int gold) => Refresh();

    private void Refresh()
    {
        GoldLabel.Show(Bank.Gold);
        // Exists is asked first, so that Instance isn't touched before there is a popup.
        BreakButton.CallToActionEnabled = PiggybankPopup.Exists && PiggybankPopup.Instance.IsWorthBreaking;
        if (IsVisible != Bank.HasSavings)
        {
            // Flipped before the slide starts, because Place and the easing both read it.
            IsVisible = !IsVisible;
            m_slide.Stop();
            m_slide = Panel.MoveTo(Place, SlideSeconds, IsVisible ? Ease.OutBack : Ease.Smooth);
        }
    }
}
