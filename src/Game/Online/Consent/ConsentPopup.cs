/*
 * Builds the consent question in code and turns the press of a button into the result of a task.
 * Ask makes the canvas, has Compose stack the window from top to bottom, opens the popup and
 * returns the task without waiting for it. Answer completes that task and closes the popup, and
 * the end of its exit animation destroys the canvas.
 */
using BrakmorTolvin.Art;
using BrakmorTolvin.Localisation;
using BrakmorTolvin.UI;

namespace BrakmorTolvin.Game;

/// <summary>
/// Asks for the player's consent. Yes and no look the same and are equally near, and the game goes on after either. It needs no scene: it
/// comes while the game still loads.
/// </summary>
public sealed class ConsentPopup : Component
{
    private const int OverEverything = 1000;
    private const float Width = 600;
    private const float Margin = 34;
    private const float Inner = Width - 2 * Margin;
    private const float TextTop = 96;
    private const float TallestText = 420;
    private const float ButtonHeight = 92;
    private const float LinkHeight = 50;
    private const float Gap = 16;

    /// <summary>Of two buttons beside each other.</summary>
    private const float Half = (Inner - Gap) / 2;

    /// <summary>
    /// It is completed through TrySetResult only, so the first result stands and later ones, such
    /// as a second press or the destruction after an answer, are ignored.
    /// </summary>
    private readonly TaskCompletionSource<ConsentFlowResult> m_answer = new();

    public Popup Popup { get; set; } = null!;

    /// <summary>Opens the popup and ends when it is answered; one that goes away otherwise gives no answer.</summary>
    public static Task<ConsentFlowResult> Ask(ConsentContext context)
    {
        SceneObject canvas = Canvas.Create(nameof(ConsentPopup), OverEverything);
        // The persistent scene holds the canvas, so that the question doesn't hang on a scene that
        // may change while the game loads.
        canvas.MoveTo(Scenes.Persistent);
        ConsentPopup popup = Compose(canvas, context);
        popup.Popup.OnExitAnimationEnd += canvas.Destroy;
        popup.Popup.OpenPopup();
        return popup.m_answer.Task;
    }

    public void Button_Yes() => Answer(ConsentFlowResult.Accepted);

    public void Button_No() => Answer(ConsentFlowResult.Declined);

    public void Button_ManageConsent() => ConsentManager.Instance.OpenManageConsentLink();

    public void Button_PrivacyPolicy() => ConsentLinks.Open(ConsentLinks.PrivacyPolicy);

    /// <summary>
    /// Without this, a popup destroyed unanswered would leave the caller of Ask waiting forever.
    /// After an answer it has no effect.
    /// </summary>
    protected override void OnDestroyed() => m_answer.TrySetResult(ConsentFlowResult.None);

    private static ConsentPopup Compose(SceneObject canvas, ConsentContext context)
    {
        Popup popup = canvas.Popup(nameof(ConsentPopup));
        ConsentPopup consent = popup.Object.Add<ConsentPopup>(item => item.Popup = popup);
        // The height starts at 0 and is set at the end, once the texts and links have shown how
        // much they need.
        SceneObject window = popup.Object.AddRect("Window", static rect => rect.Centre(Width, 0, 0, 45));
        window.Add<FadeGroup>();
        window.Add<Touchable>();
        window.Mascot(Width / 2, -68, static stage => Raccoon.Portrait(Face.Sly, stage));
        window.AddRect("Sheet").Fill(Windows.Body);
        window.Mascot(Width / 2, 0, Raccoon.PawsOnEdge);
        window.Label(Margin, 30, Inner, 52, "Consent_Title", new TextStyle(30, Theme.Ink).Centred);
        float bottom = TextTop;
        bottom += Paragraph(window, bottom, Choose(context.LocalisedBodyText, "Consent_Text"), new TextStyle(22, Theme.MutedText)) + 22;
        bottom += Paragraph(window, bottom, Choose(context.LocalisedButtonText, "Consent_Question"), new TextStyle(24, Theme.Ink)) + 24;

        // The back key is tied to this button, so leaving the question that way counts as no.
        window.Button(Margin, bottom, Half, ButtonHeight, Theme.Blue, "Misc_No", consent.Button_No, null, 30)
            .Object.Add<BackButtonController>();
        window.Button(Margin + Half + Gap, bottom, Half, ButtonHeight, Theme.Blue, "Misc_Yes", consent.Button_Yes, null, 30);
        bottom += ButtonHeight + 20;
        bottom += consent.AddLinks(window, bottom);
        window.Rect!.SetHeight(bottom + 12);
        return consent;
    }

    /// <summary>The backend's own words, if it has any.</summary>
    private static string Choose(string given, string otherwise) =>
        given.Length > 0 ? given : LocalisationManager.Instance.Translate(otherwise);

    /// <summary>A text that is too long for the window scrolls.</summary>
    private static float Paragraph(SceneObject window, float top, string text, TextStyle style)
    {
        style = style with { Wraps = true };
        // The height of 0 is provisional: the label has to exist with its width and wrapping
        // before its preferred height can be read.
        Label label = window.Text(Margin, top, Inner, 0, text, style.Centred);
        float height = label.PreferredHeight;
        if (height <= TallestText)
        {
            label.Object.Rect!.Place(Margin, top, Inner, height);
            return height;
        }

        // The measured label is dropped and made anew inside a list 420 high, at the width of the
        // list's content, where the fitter lets it grow to its full height.
        label.Object.Destroy();
        SproingyScrollRect list = window.ScrollList(Margin, top, Inner, TallestText);
        float width = list.Content!.Size.X;
        label = list.Content.Object.Text(0, 0, width, 0, text, style);
        label.Object.Add<ContentSizeFitter>(static fitter => fitter.Vertical = FitMode.PreferredSize);
        return TallestText;
    }

    /// <summary>Neither of them answers the question.</summary>
    private float AddLinks(SceneObject window, float top)
    {
        List<(string Text, Action Open)> links = [];
        if (ConsentLinks.PrivacyPolicy.Length > 0)
        {
            links.Add(("Settings_Privacy", Button_PrivacyPolicy));
        }

        if (ConsentManager.Instance.CanManageConsent)
        {
            links.Add(("Consent_Choices", Button_ManageConsent));
        }

        // Centres the row: one link starts at 34 + (548 - 274) / 2 = 171 and ends at 429, in the
        // middle of 600, while two start at the margin of 34.
        float left = Margin + (Inner + Gap - links.Count * (Half + Gap)) / 2;
        foreach ((string text, Action open) in links)
        {
            window.Button(left, top, Half, LinkHeight, Theme.Purple, text, open, null, 20);
            left += Half + Gap;
        }

        return links.Count > 0 ? LinkHeight + Gap : 0;
    }

    private void Answer(ConsentFlowResult result)
    {
        // The result is set before the close: if closing destroyed the popup first, OnDestroyed
        // would set None and the answer would be lost.
        m_answer.TrySetResult(result);
        Popup.ClosePopup();
    }
}
