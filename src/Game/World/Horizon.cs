using BrakmorTolvin.Art;

namespace BrakmorTolvin.Game;

/// <summary>
/// Sky and near ground over the rooms: the rooms slide under its lip. It shows more of the land when the page is pulled down or has
/// no rooms yet.
/// </summary>
[ExecutionOrder(10)]
public sealed class Horizon : Component
{
    private const float Tallest = 470;
    private const float Speed = 9;

    private float m_extra;

    public Sector Sector { get; set; } = null!;

    protected override void OnEnabled() => Place(1);

    protected override void OnLateFrame() => Place(1 - MathF.Exp(-Speed * Time.UnscaledDelta));

    private void Place(float share)
    {
        bool isOwned = Sector.SectorUI.Controller is not { IsPurchased: false };
        m_extra = float.Lerp(m_extra, isOwned ? 0 : Tallest - Theme.Page.Header, share);
        float pulled = Sector.ScrollRect.Content!.AnchoredPosition.Y;
        float lip = Theme.Page.Header + MathF.Max(pulled, 0);
        Object.Rect!.AnchoredPosition = new(0, MathF.Min(lip + m_extra, Tallest));
    }
}
