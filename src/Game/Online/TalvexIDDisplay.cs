using BrakmorTolvin.UI;

namespace BrakmorTolvin.Game;

/// <summary>Shows the player's number at the backend, which the support asks for.</summary>
public sealed class TalvexIDDisplay : Component
{
    public string TextFormat { get; set; } = "ID {0}";

    public Label Text { get; set; } = null!;

    protected override void OnEnabled()
    {
        string id = VXOTalvexManager.Exists ? VXOTalvexManager.Instance.TalvexID.ToString() : "XXXX";
        Text.SetText(string.Format(TextFormat, id));
    }
}
