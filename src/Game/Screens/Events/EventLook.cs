using BrakmorTolvin.Art;

namespace BrakmorTolvin.Game;

/// <summary>How an event looks: its season, its currency, its token, and what its guest wears.</summary>
internal sealed record EventLook(Season Season, Gift Currency, Icon Token, uint Colour, Hat Hat)
{
    private static readonly EventLook s_winter = new(Season.Christmas, Gift.Snowflakes, Icon.Bauble, Theme.Blue, Hat.Beanie);

    /// <summary>The running event's.</summary>
    public static EventLook Current => EventModeManager.Instance.ActiveEventIgnoreExpiration is { } active ? Of(active) : s_winter;

    public Icon CurrencyIcon => Gifts.IconOf(Currency);

    /// <summary>A new event may come without drawings of its own; it looks like winter then.</summary>
    public static EventLook Of(EventData eventData) => eventData.ID switch
    {
        PackedEvents.HauntedWeek => new(Season.Halloween, Gift.Sweets, Icon.Lantern, Theme.Purple, Hat.Crown),
        PackedEvents.LunarNewYear => new(Season.LunarNewYear, Gift.Envelopes, Icon.PaperDragon, Theme.Red, Hat.Crown),
        PackedEvents.SummerFeast => new(Season.JulyFourth, Gift.IceLollies, Icon.Firework, Theme.Blue, Hat.Straw),
        _ => s_winter,
    };

    public (Icon Icon, uint Colour) OfReward(RewardData.Reward reward) => reward switch
    {
        RewardData.Reward.Gold => (Icon.GoldBars, Theme.Amber),
        RewardData.Reward.Oddballs => (Icon.Capsule, Theme.Pink),
        _ => (Token, Colour),
    };
}
