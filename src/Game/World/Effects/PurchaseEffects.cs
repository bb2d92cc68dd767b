/*
 * Builds the scene objects of two purchase effects: the upgrade, which UpgradeEffectsPool keeps
 * and uses again, and the unlock, which destroys itself when its clip ends. Both create lights and
 * stars that are invisible at first, then go through Finish, which adds the Animator and the
 * RoomPurchaseEffect that listens to it. The names given to the parts are the paths by which
 * PurchaseEffectClips moves them.
 */
using System.Numerics;
using BrakmorTolvin.Art;

namespace BrakmorTolvin.Game;

/// <summary>Composes the effects that play over a room and its card; 0, 0 is the room's top left corner.</summary>
internal static class PurchaseEffects
{
    private const float Middle = Theme.Room.Width / 2;
    private const float CardMiddle = Theme.Room.CardTop + Theme.Room.CardHeight / 2;

    public static RoomPurchaseEffect CreateUpgrade(SceneObject parent, Metal metal)
    {
        uint colour = Theme.MetalColour(metal);
        var item = new SceneObject($"{metal}UpgradeEffect", parent);
        AddLight(item, "Gleam", CardMiddle, 400, 70, colour);
        AddLight(item, "Flash", 120, 460, 220, colour);
        AddStars(item, "Small", new(RoomPanelLayout.BuyMiddle, CardMiddle), PurchaseEffectClips.SmallStars, 1, colour);
        AddStars(item, "Large", new(Middle, 110), PurchaseEffectClips.LargeStars, 2, colour);
        // The pool casts Rarity to Metal and this casts it back, so both enums must keep the same
        // numeric order.
        return Finish(item, PurchaseEffectClips.Upgrade, (Rarity)metal);
    }

    /// <summary>Tears the tape off a room that was just opened.</summary>
    public static RoomPurchaseEffect CreateUnlock(SceneObject parent)
    {
        var item = new SceneObject("UnlockEffect", parent);
        AddLight(item, "Flash", 90, 430, 190, 0xFFE9B0);
        var tape = new SceneObject("Tape", item);
        tape.Add<FadeGroup>();
        FigureView.Create(tape, ClosedRoom.Tape());
        AddStars(item, "Large", new(Middle, 90), PurchaseEffectClips.LargeStars, 1.7f, 0xFFE9B0);
        return Finish(item, PurchaseEffectClips.Unlock, Rarity.Bronze);
    }

    private static RoomPurchaseEffect Finish(SceneObject item, AnimatorDefinition definition, Rarity rarity)
    {
        // The animator comes first, since ListenTo stores it and adds the handlers to its events.
        Animator animator = item.Add<Animator>(animator => animator.Definition = definition);
        return item.Add<RoomPurchaseEffect>(effect =>
        {
            effect.Rarity = rarity;
            effect.Light = item.Add<FadeGroup>();
            effect.ListenTo(animator);
        });
    }

    private static void AddLight(SceneObject parent, string name, float y, float radiusX, float radiusY, uint colour)
    {
        // The glow is made only to take its picture and placement at time 0; the sprite starts at
        // alpha 0 and the clip brightens it.
        Joint light = Lights.Glow(Middle, y, radiusX, radiusY, colour, 0f);
        var item = new SceneObject(name, parent) { Placement = light.At(0).Placement };
        item.Add<Sprite>(sprite => (sprite.Picture, sprite.Colour, sprite.Alpha) = (light.Picture, colour, 0));
    }

    private static void AddStars(SceneObject parent, string name, Vector2 place, int count, float size, uint colour)
    {
        // The size is set on the parent, because the clip writes the scale of each star itself.
        var burst = new SceneObject(name, parent) { Position = place, Scale = new Vector2(size) };
        Picture star = Lights.Glint(colour, static _ => Stance.Origin).Picture!;
        for (int index = 0; index < count; index++)
        {
            // Burst finds the stars as "Small/0", "Small/1" and so on, so the count here must be
            // the one that the clip was made with.
            var item = new SceneObject(index.ToString(), burst) { Scale = Vector2.Zero };
            item.Add<Sprite>(sprite => (sprite.Picture, sprite.Colour) = (star, colour));
        }
    }
}
