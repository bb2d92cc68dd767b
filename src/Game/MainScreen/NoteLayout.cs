/*
 * Builds the bubble that Note fills, sizes and moves. Note sits on the page column, not on the
 * bubble, and measures positions in the column's space.
 */
using System.Numerics;
using BrakmorTolvin.Art;
using BrakmorTolvin.UI;

namespace BrakmorTolvin.Game;

/// <summary>Composes the bubble with the answers of the main screen.</summary>
internal static class NoteLayout
{
    private const float Height = 62;

    private static readonly Clip s_clip = new Clip("note", 3)
        .Scale("", [(0, 0), (.25f, 1, Ease.OutBack), (2.8f, 1), (3, 0, Ease.In)]);

    public static void Compose(SceneObject hud)
    {
        SceneObject page = hud.Column("Notes");
        // Width 0 is replaced by each Note.Show. The pivot at the bottom centre lets the bubble be
        // placed by the point above its target and grow from there.
        SceneObject bubble = page.AddRect("Bubble", static rect => rect.Place(0, 0, 0, Height).PivotAt(.5f, 1)).Fill(SpeechBubbles.Bubble);
        // Invisible until the clip plays, which also ends at scale 0.
        bubble.Scale = Vector2.Zero;
        Label text = bubble.AddRect("Text", static rect => rect.Stretch(16, 2, 16, 6))
            .Write("", new TextStyle(24, Theme.Ink).Centred);
        SceneObject tail = bubble.Picture(0, 0, SpeechBubbles.Tail).Object;
        ClipPlayer player = bubble.Add<ClipPlayer>(static player => player.Main = s_clip);
        page.Add<Note>(note => (note.Text, note.Tail, note.Animation) = (text, tail, player));
    }
}
