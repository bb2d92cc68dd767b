/*
 * Switches the parts of a room on and off by rarity. RoomModel assigns Props, and the four flags
 * of each part decide whether its object is active. A new list, a new controller, an unlocking
 * purchase and the rarity animation event each apply the flags again.
 */
namespace BrakmorTolvin.Game;

/// <summary>The rarities at which a part of a room is there.</summary>
public record RoomRarityToggles(bool ActiveOnBronze, bool ActiveOnSilver, bool ActiveOnGold, bool ActiveOnPlatinum)
{
    public bool IsActive(Rarity rarity) => rarity switch
    {
        Rarity.Bronze => ActiveOnBronze,
        Rarity.Silver => ActiveOnSilver,
        Rarity.Gold => ActiveOnGold,
        Rarity.Platinum => ActiveOnPlatinum,
        _ => false,
    };
}

/// <summary>A part of a room that comes or goes with the room's rarity.</summary>
public sealed record Prop(SceneObject Object, bool ActiveOnBronze, bool ActiveOnSilver, bool ActiveOnGold, bool ActiveOnPlatinum)
    : RoomRarityToggles(ActiveOnBronze, ActiveOnSilver, ActiveOnGold, ActiveOnPlatinum);

/// <summary>Furnishes a room as its rarity asks for.</summary>
public sealed class RoomProps : Component
{
    /// <summary>
    /// Null until OnStarted; a list assigned earlier is kept and applied by the Refresh that ends
    /// that method.
    /// </summary>
    private Room? m_room;

    public IReadOnlyList<Prop> Props
    {
        get;
        set
        {
            field = value;
            Refresh();
        }
    } = [];

    protected override void OnStarted()
    {
        m_room = Object.GetAbove<Room>();
        if (m_room is not { } room)
        {
            return;
        }

        // Uses the new level that the event carries instead of asking the panel for the displayed
        // one.
        room.OnRarityChangedAnimEvent += (_, level) => Refresh(level);
        room.OnPurchaseStateChanged += (isUnlocked, _) =>
        {
            // Other purchases are passed over here; a new rarity shows with the animation event.
            if (isUnlocked)
            {
                Refresh();
            }
        };
        room.OnControllerSet += _ => Refresh();
        Refresh();
    }

    private void Refresh()
    {
        if (m_room is { Controller: not null } room)
        {
            Refresh(room.RoomUI.DisplayLevel!);
        }
    }

    private void Refresh(GeneratorLevel level)
    {
        foreach (Prop prop in Props)
        {
            prop.Object.Active = prop.IsActive(level.Rarity);
        }
    }
}
