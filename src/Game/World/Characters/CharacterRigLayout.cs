/*
 * Builds the rig that CharacterBuilder needs: an empty root to hold the looks, the clips that move
 * this root, sound, and a tap area that sets off both.
 */
namespace BrakmorTolvin.Game;

/// <summary>Composes the rig of somebody who stands on 0, 0.</summary>
internal static class CharacterRigLayout
{
    /// <summary>
    /// The clips address their target by this name, so the object made in Compose has to carry it
    /// too.
    /// </summary>
    private const string Root = "Root";

    private static readonly Clip s_idle = new Clip("idle", 2, isLoop: true).Y(Root, [(0, 0)]).Angle(Root, [(0, 0)]);

    private static readonly Clip s_celebration = new Clip("celebration", 1.5f)
        .Y(Root, [(0, 0), (.2f, -30, Ease.Out), (.4f, 0, Ease.In), (.65f, -38, Ease.Out), (.9f, 0, Ease.In)])
        .Angle(Root, [(0, 0), (.2f, -8), (.4f, 0), (.65f, 8), (.9f, 0)]);

    public static CharacterBuilder Compose(SceneObject parent)
    {
        SceneObject rig = parent.AddRect("Rig", 0, 0, 0, 0);
        var root = new SceneObject(Root, rig);
        ClipPlayer player = rig.Add<ClipPlayer>();
        CharacterAnimation animation = rig.Add<CharacterAnimation>(animation =>
            (animation.Animation, animation.DefaultClip, animation.UpgradeClip) = (player, s_idle, s_celebration));
        CharacterAudio audio = rig.Add<CharacterAudio>();
        // Reaches from -28 to 28 across and from -88 to 0 in height, so it is centred on the
        // person and ends at the feet.
        rig.AddRect("Tap", -28, -88, 56, 88).Add<Button>(button => button.Clicked += () =>
        {
            audio.OnClick();
            animation.Play();
        });
        return rig.Add<CharacterBuilder>(builder => builder.Root = root);
    }
}
