/*
 * Checks the order in which visuals reach the card and the state they are drawn with. Each test
 * builds a tree, draws a frame and reads its commands and vertices. Neighbouring quads with the
 * same texture and state share a command, so the number of commands shows where clip, stencil or
 * texture changed. Four vertices make a quad, so Vertices[4] is the first corner of the second
 * one.
 */
using System.Numerics;

namespace BrakmorTolvin.Engine.Tests;

public class DrawOrderTests : DrawingTest
{
    // Painted pictures have a clear margin of one pixel around them.
    private static readonly Vector2 s_margin = new(-1);

    [Fact]
    public void Tree_is_drawn_parents_first_in_one_batch()
    {
        SceneObject first = Add(Top, 10, 0, Square("one"));
        Add(Top, 30, 0, Square("two"));
        Add(first, 10, 0, Square("three"));
        Add(Top, 50, 0, Square("hidden")).Active = false;

        DrawFrame();

        // The child of the first square, at 10 + 10, comes before the first square's sibling at
        // 30. The inactive one is missing.
        Assert.Equal([new(10, 0), new(20, 0), new(30, 0)], DrawnCorners().Select(corner => corner - s_margin));
        Assert.Equal(1, Graphics.Frame.Commands.Length);
    }

    [Fact]
    public void Canvas_of_higher_order_is_drawn_later()
    {
        // The canvases are created and filled out of order, so only their order numbers can lead
        // to this result.
        SceneObject below = Canvas.Create("Below", -1);
        SceneObject popup = Canvas.Create("Popup", 5);
        Add(popup, 100, 0, Square("square"));
        Add(Top, 50, 0, Square("square"));
        Add(below, 0, 0, Square("square"));

        DrawFrame();

        Assert.Equal([0, 50, 100], DrawnCorners().Select(corner => corner.X + 1));
    }

    [Fact]
    public void What_a_visual_sets_holds_for_its_subtree_only()
    {
        SceneObject window = Top.AddRect("Window", 0, 0, 100, 100);
        window.Add<ClipRect>();
        window.Add<FadeGroup>(fade => fade.Alpha = 0.5f);
        Add(window, 0, 0, Square("square"));
        Add(window, 200, 0, Square("square"));
        Add(Top, 200, 0, Square("square"));

        DrawFrame();

        Assert.Equal(2, Graphics.Frame.Commands.Length);
        Assert.Equal(new Box(0, 0, 100, 100), Graphics.Frame.Commands[0].State.Clip);
        Assert.Equal(0x80808080, Vertices[0].Colour);
        Assert.Equal(new Box(0, 0, 720, 1280), Graphics.Frame.Commands[1].State.Clip);
        // The second quad is already the white one from outside the window. The window's square at
        // 200 lies wholly outside the clip and was left out, not merely clipped.
        Assert.Equal(0xFFFFFFFF, Vertices[4].Colour);
    }

    [Fact]
    public void An_object_fades_with_what_it_shows_itself()
    {
        Add(Top, 0, 0, Square("square")).Add<FadeGroup>(fade => fade.Alpha = 0.5f);

        DrawFrame();

        // The fade halves all four channels, as colours are premultiplied. It works on the sprite
        // of its own object, although it was added after it.
        Assert.Equal(0x80808080, Vertices[0].Colour);
    }

    [Fact]
    public void Faulty_visual_does_not_end_the_frame()
    {
        Top.Add<Faulty>();
        Add(Top, 0, 0, Square("square"));

        DrawFrame();

        // The error is noted and the square after the faulty visual is still drawn.
        Assert.Single(Errors);
        Assert.Single(DrawnCorners());
    }

    [Fact]
    public void Unscaled_pictures_stand_on_whole_pixels()
    {
        Add(Top, 10.4f, 20.6f, Square("square"));
        Add(Top, 10.4f, 20.6f, Square("square")).Scale = new Vector2(2);

        DrawFrame();

        // The unscaled square is rounded from 10.4 and 20.6 to 10 and 21. The scaled one keeps its
        // fractions, and its margin doubles with it.
        Assert.Equal(new Vector2(10, 21) + s_margin, Vertices[0].Position);
        Assert.Equal(new Vector2(10.4f, 20.6f) + 2 * s_margin, Vertices[4].Position);
    }

    [Fact]
    public void Nested_masks_mark_and_clean_up_their_own_bit()
    {
        var outer = new SceneObject("Outer", Top);
        outer.Add<StencilMask>(mask => mask.Picture = Square("square"));
        var inner = new SceneObject("Inner", outer);
        inner.Add<StencilMask>(mask => mask.Picture = Square("square"));
        Add(inner, 0, 0, Square("square"));
        Add(Top, 0, 0, Square("square"));

        DrawFrame();

        (int, int, StencilAction)[] steps = [.. Graphics.Frame.Commands.ToArray()
            .Select(command => command.State.Stencil)
            .Select(stencil => ((int)stencil.Reference, (int)stencil.WriteMask, stencil.Action))];
        // Each step is reference, write mask and action. The outer mask sets bit 1, the inner one
        // sets bit 2 where bit 1 is set, and the content compares with 3 but writes nothing. The
        // bits are then cleared from the inside out, so the last square is drawn without a
        // stencil.
        Assert.Equal(
            [
                (1, 1, StencilAction.Replace), (3, 2, StencilAction.Replace), (3, 0, StencilAction.Keep),
                (3, 2, StencilAction.Zero), (1, 1, StencilAction.Zero), (0, 0, StencilAction.Keep),
            ],
            steps);
    }

    [Fact]
    public void Frozen_view_is_drawn_once_and_then_shown()
    {
        var game = new SceneObject("Game", Top);
        FrozenView view = game.Add<FrozenView>();
        Add(game, 0, 0, Square("square"));
        Add(game, 20, 0, Square("square"));
        DrawFrame();
        Assert.Equal(2, DrawnCorners().Count);

        view.IsFrozen = true;
        DrawFrame();
        // The frame that freezes draws both squares into a texture and then one quad that shows
        // it: 2 + 1. Later frames draw only that quad.
        Assert.Equal(3, DrawnCorners().Count);
        DrawFrame();
        Assert.Single(DrawnCorners());

        view.IsFrozen = false;
        DrawFrame();
        Assert.Equal(2, DrawnCorners().Count);
        // Thawing must also free the texture the view was kept in.
        Assert.DoesNotContain(Card.Textures, texture => texture.IsTarget);
    }

    private sealed class Faulty : Component, IVisual
    {
        public void Draw(DrawList list) => throw new InvalidOperationException();
    }
}
