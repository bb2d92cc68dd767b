using BrakmorTolvin.Art;

namespace BrakmorTolvin.Game;

/// <summary>How an event looks: its season, its currency and its token.</summary>
internal sealed record EventLook(Season Season, Gift Currency, Icon Token, uint Colour)
{
    private static readonly EventLook s_winter = new(Season.Christmas, Gift.Snowflakes, Icon.Bauble, Theme.Blue);

    /// <summary>The running event's.</summary>
    public static EventLook Current => EventModeManager.Instance.ActiveEventIgnoreExpiration is { } active ? Of(active) : s_winter;

    public Icon CurrencyIcon => Gifts.IconOf(Currency);

    /// <summary>A new event may come without drawings of its own; it looks like winter then.</summary>
    public static EventLook Of(EventData eventData) => eventData.ID switch
    {
        PackedEvents.HauntedWeek => new(Season.Halloween, Gift.Sweets, Icon.Lantern, Theme.Purple),
        _ => s_winter,
    };

    public (Icon Icon, uint Colour) OfReward(RewardData.Reward reward) => reward switch
    {
        RewardData.Reward.Gold => (Icon.GoldBars, Theme.Amber),
        RewardData.Reward.Oddballs => (Icon.Capsule, Theme.Pink),
        _ => (Token, Colour),
    };
}
