/*
 * Repaints trim, medallion and name tab together, and only when Show is given another rarity than
 * the last one.
 */
using BrakmorTolvin.Art;

namespace BrakmorTolvin.Game;

/// <summary>The parts of a room's panel that are of the room's metal.</summary>
public sealed class RoomPanelMetal : Component
{
    /// <summary>
    /// Null until the first Show, so that the first call paints whatever its rarity is.
    /// </summary>
    private Rarity? m_shown;

    public SceneObject Trim { get; set; } = null!;

    public Sprite Medallion { get; set; } = null!;

    public SceneObject NameTab { get; set; } = null!;

    public void Show(Rarity rarity)
    {
        if (m_shown == rarity)
        {
            return;
        }

        m_shown = rarity;
        var metal = (Metal)rarity;
        Trim.Fill(RoomCards.Trim(metal));
        Medallion.Picture = RoomCards.Medallion(metal);
        NameTab.Fill(Pills.Pill(Theme.NameTab(metal), RoomPanelLayout.TabHeight));
    }
}
