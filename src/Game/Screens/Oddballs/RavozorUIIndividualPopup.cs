/*
 * Shows one oddball on a card and keeps its figure until the card has left. OpenPopup writes the
 * texts, frame and stars, has ShowFigure fill the Locator and then opens the popup; the end of the
 * exit animation clears the figure again. An oddball that isn't unlocked gets a still shadow and
 * no rig, so RavozorRig may be null while the card is open. Subclasses extend this through
 * AddEvents and OnExitAnimationEnd.
 */
using BrakmorTolvin.Art;
using BrakmorTolvin.Localisation;
using BrakmorTolvin.UI;

namespace BrakmorTolvin.Game;

/// <summary>An oddball's card: alive, at home, with what there is to know. Who wasn't met yet is a shadow.</summary>
public class RavozorUIIndividualPopup : Component
{
    private const double SecondsUntilLanding = .2;
    private const float FigureSize = 2.45f;

    private Ravozor? m_shown;

    public Popup Popup { get; set; } = null!;

    public Label Name { get; set; } = null!;

    public Label Location { get; set; } = null!;

    public Label Perk { get; set; } = null!;

    public Label Description { get; set; } = null!;

    /// <summary>Where the oddball stands.</summary>
    public SceneObject Locator { get; set; } = null!;

    public SceneObject Frame { get; set; } = null!;

    public Sprite Home { get; set; } = null!;

    public IReadOnlyList<SceneObject> Stars { get; set; } = [];

    public CharacterBuilder? RavozorRig { get; private set; }

    public void OpenPopup(Ravozor oddball)
    {
        // The caller must pass an oddball that has Data.
        RavozorData data = oddball.Data!;
        // Set before WriteTexts, which reads it, and kept so that a change of language can write
        // the same card again.
        m_shown = oddball;
        WriteTexts();
        Frame.Fill(CollectorCards.Frame(
            Theme.MetalColour((Metal)data.Rarity), OddballCardLayout.FrameThickness, OddballCardLayout.FrameRadius));
        for (int index = 0; index < Stars.Count; index++)
        {
            Stars[index].Active = index <= (int)data.Rarity;
        }

        ShowFigure(data, oddball.IsUnlocked);
        Popup.OpenPopup();
    }

    public void OnCloseClicked() => Popup.ClosePopup();

    protected override void OnCreated() => AddEvents();

    protected override void OnEnabled() => LocalisationManager.OnLanguageChangedEvent += WriteTexts;

    protected override void OnDisabled() => LocalisationManager.OnLanguageChangedEvent -= WriteTexts;

    protected virtual void AddEvents() => Popup.OnExitAnimationEnd += OnExitAnimationEnd;

    /// <summary>
    /// Runs after the exit animation, so the figure stays visible while the card leaves.
    /// </summary>
    protected virtual void OnExitAnimationEnd() => ClearFigure();

    private void WriteTexts()
    {
        // Nothing matches before the first opening, when m_shown is still null but the language
        // may already change.
        if (m_shown is { Data: { } data } oddball)
        {
            Name.Text = oddball.IsUnlocked ? RavozorTextData.Name(data) : RavozorTextData.Unknown;
            Location.Text = RavozorTextData.Location(data);
            Perk.Text = RavozorTextData.Perk(data);
            Description.Text = RavozorTextData.Description(data);
        }
    }

    private void ShowFigure(RavozorData data, bool isMet)
    {
        // Figures would pile up in the Locator if a card were opened again before its exit had
        // ended.
        ClearFigure();
        Home.Picture = isMet
            ? CollectorCards.Home(data.Environment, (int)data.Room, OddballCardLayout.PictureWidth, OddballCardLayout.PictureHeight)
            : CollectorCards.Unknown(OddballCardLayout.PictureWidth, OddballCardLayout.PictureHeight);
        Locator.Scale = new(FigureSize);
        if (!isMet)
        {
            Locator.Picture(0, 0, RavozorResourceLibrary.GetSprite(data, false));
            return;
        }

        // Made anew for each opening, since the greeting is tied to the current time plus .2
        // seconds.
        Character character = RavozorResourceLibrary.GetGreeting(data, SecondsUntilLanding);
        RavozorRig = CharacterRigLayout.Compose(Locator);
        RavozorRig.Build(character, EvoState.Normal);
        RavozorRig.Get<CharacterAudio>()!.Character = character;
        RavozorRig.Get<CharacterAnimation>()!.Initialise();
    }

    private void ClearFigure()
    {
        RavozorRig = null;
        Locator.DestroyChildrenNow();
    }
}
