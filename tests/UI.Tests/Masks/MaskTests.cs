/*
 * Checks soft masks and stencil holes by what reaches the renderer. The tests nest masks and
 * graphics below Top, call Compose and look at the material, keywords, shader values or stencil
 * states of the draw commands. One test needs no drawing and asks the masks for their diagnostics
 * instead. The constructor makes the atlas paint at once, before a test body runs.
 */
using System.Numerics;
using BrakmorTolvin.Engine;

namespace BrakmorTolvin.UI.Tests;

public sealed class MaskTests : CanvasTest
{
    private static readonly Picture s_white = new("Mask test", new Box(0, 0, 40, 40), static canvas =>
        canvas.Clear(SkiaSharp.SKColors.White));

    public MaskTests() => Atlas.PaintsAtOnce = true;

    /// <summary>
    /// Each mask lies 10 further right than its parent, so their left edges are at 10, 20, 30, 40
    /// and 50. The fourth is disabled, which leaves a depth of 4.
    /// </summary>
    [Fact]
    public void Nested_masks_add_up_from_the_inside()
    {
        SceneObject item = Top;
        SoftMask[] masks = [.. Enumerable.Range(0, 5).Select(index =>
        {
            // The captured item moves one level down per round, and the spread runs the rounds in
            // order. Afterwards item is the innermost mask, which takes the picture.
            item = item.AddRect("Mask", 10, 0, 200, 100);
            return item.Add<SoftMask>();
        })];
        masks[3].Enabled = false;
        item.AddRect("Picture").Add<Sprite>(static sprite =>
        {
            sprite.Picture = s_white;
            sprite.Object.Add<SoftMaskable>();
        });
        Material material = Compose()[0].State.Material!;
        Assert.Equal("Hidden/UI Default (Soft Masked)", material.Shader);
        Assert.Equal(["SOFTMASK_DEPTH_4", "SOFTMASK_SIMPLE"], material.Keywords.Order());
        // A mask fills two entries, hence mask * 2. Z holds the negated centre of the mask, such
        // as -(50 + 100) = -150 for the innermost, and adding half the width gives the left edge.
        // The missing -40 is the disabled mask.
        Assert.Equal([-50f, -30, -20, -10], Enumerable.Range(0, 4).Select(
            mask => material.Values["_SoftMask_WorldToMask"][mask * 2].Z + 100));
        // One sliced mask is enough to drop the simple variant. The material read before is the
        // one that changes.
        masks[4].SpriteBorderMode = SoftMask.BorderMode.Sliced;
        masks[4].Sprite = s_white;
        Compose();
        Assert.Equal(["SOFTMASK_DEPTH_4"], material.Keywords);
        Array.ForEach(masks, static mask => mask.Enabled = false);
        Assert.Null(Compose()[0].State.Material);
    }

    /// <summary>
    /// Six nested masks are two more than the four that can be used, so two count as too deep.
    /// Plain and Grey have a graphic but no SoftMaskable at the time of the search; Empty has no
    /// graphic and isn't listed.
    /// </summary>
    [Fact]
    public void Masks_tell_why_something_stays_as_it_is()
    {
        SceneObject item = Top;
        SoftMask[] masks = [.. Enumerable.Range(0, 6).Select(_ => (item = item.AddRect("Mask")).Add<SoftMask>())];
        SceneObject plain = item.AddRect("Plain");
        plain.Add<Sprite>();
        item.AddRect("Masked").Add<Sprite>(static sprite => sprite.Object.Add<SoftMaskable>());
        SoftMaskable empty = item.AddRect("Empty").Add<SoftMaskable>();
        SceneObject grey = item.AddRect("Grey");
        grey.Add<Sprite>();
        grey.Add<UIDesaturate>();
        int tooDeep = 0;
        List<SceneObject> found = [];
        SoftMask.FindNestedMasksTooDeep(masks[0].Object, 1, ref tooDeep);
        SoftMask.FindChildrenWithoutMaskables(masks[0].Object, found);
        Assert.Equal((6, 2), (masks[5].GetMaskDepth(), tooDeep));
        Assert.Equal([plain, grey], found);
        // Arguments are evaluated from left to right, so Grey has its SoftMaskable before the
        // search on the right starts. Empty lacks a graphic and Grey carries a UIDesaturate.
        Assert.Equal([empty, grey.Add<SoftMaskable>()], masks[0].FindUnsupportedSoftmaskables());
    }

    /// <summary>
    /// Measured from the centre, the pieces across are 10, 70 and 20 wide and start at -50, -40 and
    /// 30, without gaps. The picture's middle is 40 - 10 - 20 = 10 wide and so repeats 70 / 10 = 7
    /// times.
    /// </summary>
    [Fact]
    public void Pieces_of_a_sliced_mask_meet()
    {
        SceneObject item = Top.AddRect("Mask", 0, 0, 100, 10);
        SoftMask mask = item.Add<SoftMask>(static mask =>
            (mask.Sprite, mask.SpriteBorderMode, mask.SpriteBorder) = (s_white, SoftMask.BorderMode.Tiled, new Box(10, 10, 20, 10)));
        Compose();
        SingleMaskParameters found = mask.Parameters;
        Assert.Equal([(-50f, 10f), (-40f, 70f), (30f, 20f)], new[] { 0, 1, 5 }.Select(piece => (found.Aa1W[piece].X, found.Aa1W[piece].Z)));
        Assert.Equal((7f, 0f), (found.Repeat[1].X, found.Repeat[0].X));

        // The borders take all the height there is.
        Assert.Equal((0f, 0f), (found.MaskBorder.Y, found.MaskBorder.W));
    }

    /// <summary>
    /// The hole writes 1 without showing itself, the fill draws only where 0 is found, and a
    /// further command writes 0 again. Without that last one, later fills would still have the
    /// hole. The picture after them draws with the default state.
    /// </summary>
    [Fact]
    public void Holes_are_cut_out_of_the_next_fill()
    {
        SceneObject hole = Top.AddRect("Hole");
        hole.Add<Sprite>(static sprite => sprite.Picture = s_white);
        hole.Add<InverseStencilMaskHole>(static hole => hole.HidesGraphics = true);
        Top.AddRect("Fill").Add<InverseStencilMaskFill>();
        Top.AddRect("After").Add<Sprite>(static sprite => sprite.Picture = s_white);
        Assert.Equal(
            [
                new Stencil(1, StencilCompare.Always, StencilAction.Replace, 0, 1, true),
                new Stencil(0, StencilCompare.Equal, StencilAction.Keep, 1, 0),
                new Stencil(0, StencilCompare.Always, StencilAction.Replace, 0, 1, true),
                default,
            ],
            Compose().Select(static command => command.State.Stencil));
    }

    private static DrawCommand[] Compose()
    {
        Graphics.Compose();
        return Graphics.Frame.Commands.ToArray();
    }
}
