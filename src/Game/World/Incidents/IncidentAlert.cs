/*
 * Builds a pulsing border for the window and switches it by the incidents of the sector's current
 * environment. Compose creates the border switched off and gives it to the SectorUI; the component
 * then checks again after each change of an incident, the removal of incidents, or a change of
 * sector.
 */
using BrakmorTolvin.Art;

namespace BrakmorTolvin.Game;

/// <summary>Lets both edges of the window flash as long as there is trouble in the shown environment.</summary>
public sealed class IncidentAlert : Component
{
    private const float ShareOfWindow = .075f;

    public Sector Sector { get; set; } = null!;

    public static void Compose(SceneObject screen, Sector sector)
    {
        SceneObject border = screen.AddRect("IncidentAlertBorder");
        border.Add<FadeGroup>();
        AddEdge(border, 0);
        // The same picture serves the right edge, mirrored.
        AddEdge(border, 1).Scale = new(-1, 1);
        border.Add<ClipPlayer>(static player =>
        {
            // Begins and ends at .15, so the loop repeats without a jump.
            player.Main = new Clip("alert", 1.1f, isLoop: true).Alpha("", [(0, .15f), (.4f, 1, Ease.Out), (1.1f, .15f, Ease.In)]);
            player.PlaysOnEnable = true;
        });
        border.Active = false;
        sector.SectorUI.IncidentAlertBorder = border;
        // Sits on the screen, not on the border, which is inactive while there is no trouble.
        screen.Add<IncidentAlert>(alert => alert.Sector = sector);
    }

    protected override void OnCreated()
    {
        IncidentsManager.Instance.OnIncidentStateChanged += _ => CheckFlashBorder();
        IncidentsManager.Instance.OnIncidentsDestroyed += CheckFlashBorder;
        Sector.OnSectorIndexChangedEvent += _ => CheckFlashBorder();
    }

    private void CheckFlashBorder() =>
        Sector.SectorUI.ToggleFlashBorder(IncidentsManager.Instance.GetActiveIncidentForLocation(Sector.SectorIndex, -1) is not null);

    private static SceneObject AddEdge(SceneObject border, float side) => border.AddRect("Edge", rect =>
    {
        // The left edge spans 0 to .075 of the width, the right one .925 to 1.
        rect.AnchorMin = new(side == 0 ? 0 : 1 - ShareOfWindow, 0);
        rect.AnchorMax = new(side == 0 ? ShareOfWindow : 1, 1);
    }).Fill(IncidentPieces.AlertEdge);
}
