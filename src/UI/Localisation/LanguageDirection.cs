using System.Numerics;
using BrakmorTolvin.Engine;
using BrakmorTolvin.Localisation;

namespace BrakmorTolvin.UI;

/// <summary>Changes something about its object with the player's language.</summary>
public abstract class LanguageFollower : Component
{
    protected static bool IsRightToLeft => LocalisationManager.Instance.GlobalBidiMode == BidiMode.RightToLeft;

    public abstract void LanguageChanged();

    protected override void OnEnabled()
    {
        LocalisationManager.OnLanguageChangedEvent += LanguageChanged;
        LanguageChanged();
    }

    protected override void OnDisabled() => LocalisationManager.OnLanguageChangedEvent -= LanguageChanged;
}

/// <summary>Puts a rich text to the other side in languages that read to the left. The game itself doesn't use it.</summary>
public sealed class JustifyByLanguageDirection : LanguageFollower
{
    public enum JustifyModes
    {
        LeftAlignedInEnglish,
        RightAlignedInEnglish,
    }

    public JustifyModes JustifyMode { get; set; }

    /// <summary>The same height at another side.</summary>
    public static TextAnchor SwitchSide(TextAnchor current, bool getLeft) => (TextAnchor)((int)current / 3 * 3 + (getLeft ? 0 : 2));

    public override void LanguageChanged()
    {
        SmartText text = Get<SmartText>()!;
        text.alignment = SwitchSide(text.alignment, IsRightToLeft == (JustifyMode == JustifyModes.RightAlignedInEnglish));
    }
}

/// <summary>Mirrors its object in languages that read to the left, as for arrows. The game itself doesn't use it.</summary>
public sealed class MirrorForRtl : LanguageFollower
{
    public override void LanguageChanged()
    {
        Vector2 scale = Object.Scale;
        Object.Scale = scale with { X = IsRightToLeft ? -MathF.Abs(scale.X) : MathF.Abs(scale.X) };
    }
}

/// <summary>Shows its object in some languages only. It listens while that is hidden, to bring it back.</summary>
public sealed class ShowForSpecificLanguage : Component
{
    /// <summary>Names such as "english".</summary>
    public IReadOnlyList<string> WhichLanguages { get; set; } = [];

    public bool IsInLanguageArray(string language) => WhichLanguages.Contains(language);

    public void LanguageChanged() => Object.Active = IsInLanguageArray(LocalisationManager.Instance.CurrentLanguage);

    protected override void OnCreated()
    {
        LocalisationManager.OnLanguageChangedEvent += LanguageChanged;
        LanguageChanged();
    }

    protected override void OnDestroyed() => LocalisationManager.OnLanguageChangedEvent -= LanguageChanged;
}
