/*
 * Shows one oddball of the album's current page and opens its card on a click. The collection
 * popup calls Refresh for each place when it fills a page, and Refresh derives the frame, picture,
 * texts and stars from the oddball's state. OnButtonClicked passes on the oddball kept by the last
 * Refresh, so a place needs a Refresh before it reacts.
 */
using System.Globalization;
using BrakmorTolvin.Art;
using BrakmorTolvin.UI;

namespace BrakmorTolvin.Game;

/// <summary>A place in the album: somebody the player knows, at home, or a shadow that makes one wonder.</summary>
public sealed class RavozorUICollectionItem : Component
{
    private static readonly Plate s_unknown =
        CollectorCards.Frame(0xC4B4C4, RavozorUICollectionLayout.Rim, RavozorUICollectionLayout.Radius);

    public SceneObject Frame { get; set; } = null!;

    public Sprite Home { get; set; } = null!;

    public Sprite Portrait { get; set; } = null!;

    public Label Name { get; set; } = null!;

    public Label Perk { get; set; } = null!;

    /// <summary>Marks somebody unknown.</summary>
    public SceneObject Question { get; set; } = null!;

    /// <summary>Says how often the player has met the oddball.</summary>
    public Label Copies { get; set; } = null!;

    public IReadOnlyList<SceneObject> Stars { get; set; } = [];

    public Ravozor? Ravozor { get; private set; }

    public void Refresh(Ravozor? oddball)
    {
        Ravozor = oddball;
        Object.Active = oddball is not null;
        if (oddball?.Data is not { } data)
        {
            return;
        }

        bool isMet = oddball.IsUnlocked;
        // The picture is composed to the size of the window around it, as the layout gives Home
        // itself no size.
        CanvasRect place = Home.Object.Parent!.Rect!;
        Frame.Fill(isMet
            ? CollectorCards.Frame(Theme.MetalColour((Metal)data.Rarity), RavozorUICollectionLayout.Rim, RavozorUICollectionLayout.Radius)
            : s_unknown);
        Home.Picture = isMet
            ? CollectorCards.Home(data.Environment, (int)data.Room, place.Width, place.Height)
            : CollectorCards.Unknown(place.Width, place.Height);
        Portrait.Picture = RavozorResourceLibrary.GetSprite(data, isMet);
        Name.Text = isMet ? RavozorTextData.Name(data) : RavozorTextData.Unknown;
        Perk.Text = RavozorTextData.Perk(data);
        Perk.Colour = isMet ? Theme.GainOnCream : Theme.MutedText;
        Question.Active = !isMet;
        Copies.Text = "x" + oddball.NumOwned.ToString(CultureInfo.InvariantCulture);
        // Hides the whole pill, not just its text: one copy shows nothing, two show "x2".
        Copies.Object.Parent!.Active = oddball.NumOwned > 1;
        for (int index = 0; index < Stars.Count; index++)
        {
            // Rarity 0 lights one star and rarity 2 lights three; somebody unmet shows them too.
            Stars[index].Active = index <= (int)data.Rarity;
        }
    }

    public void OnButtonClicked()
    {
        if (Ravozor is { } oddball)
        {
            PopupManager.Instance.Get(PopupNames.Oddball)?.Get<RavozorUIIndividualPopup>()!.OpenPopup(oddball);
        }
    }
}
