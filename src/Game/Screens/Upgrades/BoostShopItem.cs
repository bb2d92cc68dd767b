using System.Numerics;
using BrakmorTolvin.Art;
using BrakmorTolvin.UI;
using static BrakmorTolvin.Rules.ShopObjectController;

namespace BrakmorTolvin.Game;

/// <summary>Sells an item of the gold shop, and says on its card what the player has got.</summary>
public sealed class BoostShopItem : QVListObjectController
{
    private const float RiseSeconds = 1.6f;
    private const double SecondsBetweenCounts = .5;

    // How the text of a purchase goes up.
    private static readonly Vector2 s_rise = new(0, -46);

    private static readonly Box s_start = new(110, 34, 360, 78);

    private ShopObjectController m_item = null!;
    private double m_nextCount;

    /// <summary>Rises from the card after a purchase.</summary>
    public Label Got { get; set; } = null!;

    /// <summary>What the item would bring now, where that grows with the colony.</summary>
    public RollingNumber Gain { get; set; } = null!;

    public SceneObject GainPill { get; set; } = null!;

    /// <summary>A click that the player can't pay.</summary>
    public bool LacksGold => m_item.LacksGold;

    public void SetData(ShopObjectController item)
    {
        m_item = item;
        GainPill.Active = item.ObjectId is InvestorClaim or TimeWarp7;
        Gain.Set(item.Gain);
        (Icon icon, uint colour) = item.ObjectId switch
        {
            InvestorClaim => (Icon.Mutant, Theme.DoneBar),
            TimeWarp7 => (Icon.Clock, Theme.Blue),
            Wheel4x => (Icon.Wheel, Theme.Pink),
            _ => (Icon.Coin, Theme.Amber),
        };
        Show(item.ObjectId, item.Amount, item.Price, icon, colour);
        if (item.ObjectId == Multiplier3x && ShopManager.Instance.CoinClonerMultiplier is > 1 and double owned)
        {
            Row.Gain.SetText("Multiplier3x_More", item.Amount, owned);
        }
    }

    public override bool AttemptPurchase()
    {
        double gain = m_item.Gain;
        if (!m_item.OnPurchase())
        {
            return false;
        }

        Got.Text = m_item.ObjectId switch
        {
            InvestorClaim => $"+{TolvinHelpers.DescribeAmount(gain)}",
            Multiplier3x => $"x{TolvinHelpers.DescribeAmount(ShopManager.Instance.CoinClonerMultiplier)}",
            _ => "",
        };
        Got.Object.Rect!.Place(s_start.Left, s_start.Top, s_start.Width, s_start.Height);
        Got.Alpha = 1;
        _ = Got.Object.MoveTo(Got.Object.Rect!.AnchoredPosition + s_rise, RiseSeconds, Ease.Out);
        _ = Got.FadeTo(0, RiseSeconds, Ease.In);
        return true;
    }

    /// <summary>The pill has no room for decimals behind three digits.</summary>
    internal static int WriteGain(double value, Span<char> characters)
    {
        characters[0] = '+';
        int length = TolvinHelpers.WriteAmount(TolvinHelpers.DropDecimals(value), characters[1..]);
        return 1 + TolvinHelpers.StripZeros(characters[1..][..length]);
    }

    protected override bool UpdatePurchaseable() => m_item.IsPurchaseable;

    protected override void OnFrame()
    {
        base.OnFrame();
        if (GainPill.Active && Time.Now >= m_nextCount)
        {
            m_nextCount = Time.Now + SecondsBetweenCounts;
            Gain.Show(m_item.Gain);
        }
    }
}
