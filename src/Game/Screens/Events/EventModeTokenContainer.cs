/*
 * Fills a fixed set of rows with the event tokens held, one row for each event that has a positive
 * count and is known to the database. Nothing here listens for changes, so Refresh has to be
 * called again when the counts move.
 */
using BrakmorTolvin.Art;
using BrakmorTolvin.Localisation;
using BrakmorTolvin.UI;

namespace BrakmorTolvin.Game;

/// <summary>Shows the tokens of all events that the player has won, with what they do for good.</summary>
public sealed class EventModeTokenContainer : Component
{
    /// <summary>What there is room for.</summary>
    public IReadOnlyList<(SceneObject Item, Sprite Icon, Label Quantity, Label Effect)> Tokens { get; set; } = [];

    /// <summary>Says how it works while there are none.</summary>
    public SceneObject Empty { get; set; } = null!;

    public static string DescribeEffect(EventData eventData, int tokens) => LocalisationManager.Instance.TranslateWithParameter(
        eventData.TokenEffectData?.LocalisationId ?? "", LocalisationManager.Instance.Translate(eventData.TokenVariableA),
        EventModePerkManager.PercentOf(eventData, tokens));

    public void Refresh()
    {
        EventModeManager events = EventModeManager.Instance;
        int shown = 0;
        foreach ((string id, int count) in events.PerksManager.EventTokens)
        {
            // A row is taken only when all three tests pass, so skipped events leave no gap. Once
            // the rows run out, further events aren't shown.
            if (count > 0 && shown < Tokens.Count && events.EventDatabase.TryGetValue(id, out EventData? eventData))
            {
                (SceneObject item, Sprite icon, Label quantity, Label effect) = Tokens[shown++];
                item.Active = true;
                icon.Picture = Icons.Picture(EventLook.Of(eventData).Token, EventModeLayout.TokenSize);
                quantity.SetText("Event_Token_Quantity", count);
                effect.Text = DescribeEffect(eventData, count);
            }
        }

        Empty.Active = shown == 0;
        // Goes on from the first unused row, so that rows filled by an earlier call disappear.
        for (; shown < Tokens.Count; shown++)
        {
            Tokens[shown].Item.Active = false;
        }
    }
}
