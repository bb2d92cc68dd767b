/*
 * Draws one page that exercises sprites, cropped bars, clipping, stencil masks and a frozen, faded
 * group. The static pictures are painted around or from their own origin and reused throughout,
 * coloured by the sprite or slice that shows them. Compose fills the page block by block through
 * Add and AddCard, which return the new object so that callers can turn it, scale it or put
 * children in it. AddMasked runs twice, once on the page and once inside the frozen group, so the
 * two results can be compared.
 */
using System.Numerics;
using BrakmorTolvin.Engine;
using SkiaSharp;

namespace BrakmorTolvin.Preview;

/// <summary>Every building block of the engine's drawing on one page.</summary>
internal static class VisualsScene
{
    private static readonly Picture s_card = Paint("card", new Box(-40, -40, 40, 40), static (canvas, paint) =>
    {
        canvas.DrawRoundRect(new SKRect(-38, -38, 38, 38), 18, 18, paint(0xFFF2E4));
        // Each call of paint gives a new SKPaint, so turning this one into a stroke leaves the
        // fill above alone. The stroke of 4 around 37 reaches 39, still inside the bounds of 40.
        SKPaint edge = paint(0x3B2354);
        edge.IsStroke = true;
        edge.StrokeWidth = 4;
        canvas.DrawRoundRect(new SKRect(-37, -37, 37, 37), 18, 18, edge);
    });

    private static readonly Picture s_bar = Paint("bar", new Box(0, 0, 200, 30), static (canvas, paint) =>
        canvas.DrawRoundRect(new SKRect(0, 0, 200, 30), 15, 15, paint(0x4CC93F)));

    private static readonly Picture s_disc = Paint("disc", new Box(-50, -50, 50, 50), static (canvas, paint) =>
        canvas.DrawCircle(0, 0, 48, paint(0xFFFFFF)));

    /// <summary>
    /// Built without Paint, since it needs a shader in place of a flat colour. The gradient ends at
    /// radius 64, the edge of the bounds, so the light fades out before it is cut.
    /// </summary>
    private static readonly Picture s_glow = new("glow", new Box(-64, -64, 64, 64), static canvas =>
    {
        using var light = new SKPaint();
        light.Shader = SKShader.CreateRadialGradient(default, 64, [SKColors.White, SKColors.Transparent], SKShaderTileMode.Clamp);
        canvas.DrawCircle(0, 0, 64, light);
    })
    { IsLight = true };

    public static void Compose()
    {
        SceneObject top = Canvas.Create("Visuals");
        AddCard(top, 20, 20, 680, 1240, 0x6A4FB0);
        AddSprites(top);
        AddBars(top);
        AddClipped(top);
        AddMasked(top);
        AddFrozen(top);
        // Created last, so its place behind the page rests on the -1 and not on the order of
        // creation. It shows as a margin of 20 around the page's card.
        AddCard(Canvas.Create("Below", -1), 0, 0, 720, 1280, 0xFF9A2E);
    }

    private static void AddSprites(SceneObject top)
    {
        Add(top, 100, 110, s_disc, 0xF25F4C);
        Add(top, 230, 110, s_disc, 0x4FA8F0).Get<Sprite>()!.Alpha = 0.4f;
        SceneObject turned = Add(top, 360, 110, s_card, 0xFFC42B);
        turned.Angle = 30;
        turned.Scale = new Vector2(1.4f, 0.8f);
        Add(top, 500, 110, s_disc, 0x3B2354);
        // The glow spans 466 to 594 and the dark disc 450 to 550, so the light falls partly on the
        // disc and partly on the card.
        Add(top, 530, 110, s_glow, 0xFFB52E);
    }

    private static void AddBars(SceneObject top)
    {
        for (int index = 0; index <= 4; index++)
        {
            // Three bars to a row: index 4 goes to column 1 of row 1, at 275, 270. The amount
            // divides by 4f, because whole-number division would leave the bars empty up to the
            // last.
            var bar = new SceneObject("Bar", top) { Position = new Vector2(60 + index % 3 * 215, 220 + index / 3 * 50) };
            bar.Add<CroppedSprite>(sprite => (sprite.Picture, sprite.Amount) = (s_bar, index / 4f));
        }
    }

    private static void AddClipped(SceneObject top)
    {
        SceneObject window = AddCard(top, 60, 340, 280, 200, 0xFFFFFF);
        window.Add<ClipRect>();
        Add(window, -140, -100, s_disc, 0xF25F4C);
        Add(window, 140, 100, s_disc, 0x4CC93F);
        SceneObject inner = AddCard(window, 100, 60, 120, 80, 0xFFC42B);
        // A clip within a clip: the blue disc has to be cut by this window and by the outer one.
        inner.Add<ClipRect>();
        Add(inner, 0, 40, s_disc, 0x4FA8F0);
    }

    private static void AddMasked(SceneObject top)
    {
        var mask = new SceneObject("Mask", top) { Position = new Vector2(520, 440), Scale = new Vector2(2) };
        mask.Add<StencilMask>(stencil => stencil.Picture = s_disc);
        AddCard(mask, -50, -50, 60, 100, 0xF25F4C);
        // A mask inside a mask, so the green card may show only where both discs overlap, from -18
        // to 48 across in the outer mask's units. The dark disc that follows belongs to the outer
        // mask again, so the inner one must have ended by then.
        var inner = new SceneObject("Inner mask", mask) { Position = new Vector2(30, 0) };
        inner.Add<StencilMask>(stencil => stencil.Picture = s_disc);
        AddCard(inner, -50, -50, 100, 100, 0x4CC93F);
        Add(mask, 0, 50, s_disc, 0x3B2354);
    }

    private static void AddFrozen(SceneObject top)
    {
        var group = new SceneObject("Frozen", top);
        // The red and blue discs below overlap from 212 to 248. Fading each by itself, and not the
        // group as one picture, would let the red show through the blue there.
        group.Add<FadeGroup>(fade => fade.Alpha = 0.7f);
        group.Add<FrozenView>(view => view.IsFrozen = true);
        AddCard(group, 60, 640, 600, 300, 0xFFFFFF);
        Add(group, 200, 790, s_disc, 0xF25F4C);
        Add(group, 260, 790, s_disc, 0x4FA8F0);
        Add(group, 460, 790, s_glow, 0xFFB52E);
        // Moved down by 400, the mask's middle lies at 840 and its disc, doubled to a radius of
        // 96, ends at 936, just inside the card that ends at 940.
        AddMasked(new SceneObject("Lower", group) { Position = new Vector2(0, 400) });
    }

    private static SceneObject AddCard(SceneObject parent, float x, float y, float width, float height, Colour colour)
    {
        SceneObject card = parent.AddRect("Card", x, y, width, height);
        // A border of 20 on each side leaves the middle 40 of the 80 units to stretch, while the
        // corners keep their size.
        card.Add<NineSlice>(slice => (slice.Picture, slice.Border, slice.Colour) = (s_card, new Box(20, 20, 20, 20), colour));
        return card;
    }

    private static SceneObject Add(SceneObject parent, float x, float y, Picture picture, Colour colour)
    {
        var item = new SceneObject(picture.Name, parent) { Position = new Vector2(x, y) };
        item.Add<Sprite>(sprite => (sprite.Picture, sprite.Colour) = (picture, colour));
        return item;
    }

    /// <summary>
    /// Colours are given without alpha, so it is added here: 0x4CC93F becomes 0xFF4CC93F. Without
    /// it the alpha would be 0 and the shape invisible.
    /// </summary>
    private static Picture Paint(string name, Box bounds, Action<SKCanvas, Func<uint, SKPaint>> paint) =>
        new(name, bounds, canvas => paint(canvas, static rgb => new SKPaint { IsAntialias = true, Color = new SKColor(rgb | 0xFF000000) }));
}
