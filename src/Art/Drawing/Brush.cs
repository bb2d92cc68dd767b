namespace BrakmorTolvin.Art;

/// <summary>The style of the game: every drawing is made of these few strokes. Key light comes from the top left.</summary>
public sealed class Brush(SKCanvas canvas)
{
    public SKCanvas Canvas { get; } = canvas;

    /// <summary>Solids also throw a soft shadow on what is behind them: for furniture in front of a wall.</summary>
    public bool ThrowsShadows { get; init; }

    /// <summary>How much of their outline solids get: for what was drawn small and is shown large.</summary>
    public float OutlineShare { get; init; } = 1;

    /// <summary>A lit body: gradient, inner shade and light, and an outline in a dark tone of its colour.</summary>
    public void Solid(Shape shape, uint colour, float outline = 2, float light = .65f, float shade = .45f, float depth = 0)
    {
        SKRect bounds = shape.Path.Bounds;
        float size = MathF.Min(bounds.Width, bounds.Height);
        depth = depth > 0 ? depth : Math.Clamp(size * .11f, .7f, 9);
        // Full strength turns small shapes to mud.
        light *= Math.Clamp(size / 26, .42f, 1);
        shade *= Math.Clamp(size / 30, .5f, 1);

        if (ThrowsShadows && size > 13)
        {
            Shadow(shape, 7, 4, .44f, 7);
        }
        Fade(shape, bounds.Top, bounds.Bottom, Light(colour, .14f), colour, Dark(colour, .13f));
        Inside(shape, () =>
        {
            InnerEdge(shape, -depth, Dark(colour, .44f), depth * 2, shade, depth * .8f);
            InnerEdge(shape, depth, Light(colour, .75f), depth * 1.7f, light, depth * .55f);
        });
        if (outline > 0)
        {
            Line(shape, Dark(colour, .62f), outline * OutlineShare);
        }
    }

    /// <summary>Light and shade again, over a pattern that was painted on a solid.</summary>
    public void Reshade(Shape shape, float depth) => Inside(shape, () =>
    {
        InnerEdge(shape, -depth, 0x241048, depth * 2.2f, .5f, depth * .8f);
        InnerEdge(shape, depth, 0xF4ECFF, depth * 1.3f, .45f, depth * .55f);
    });

    private void InnerEdge(Shape shape, float offset, uint colour, float width, float alpha, float blur)
    {
        Canvas.Save();
        Canvas.Translate(offset * .7f, offset);
        SoftLine(shape, colour, width, blur, alpha);
        Canvas.Restore();
    }

    public void Flat(Shape shape, uint colour, float alpha = 1)
    {
        using SKPaint paint = Filled(colour, alpha);
        Canvas.DrawPath(shape.Path, paint);
    }

    public void Line(Shape shape, uint colour, float width, float alpha = 1)
    {
        using SKPaint paint = Stroked(colour, width, alpha);
        Canvas.DrawPath(shape.Path, paint);
    }

    /// <summary>A round bar with a dark rim and a highlight: pipes, roots, branches, cables.</summary>
    public void Tube(Shape line, uint colour, float width, float rim = 4)
    {
        Line(line, Dark(colour, .62f), width + rim);
        Line(line, colour, width);
        Canvas.Save();
        Canvas.Translate(-width * .16f, -width * .18f);
        Line(line, Light(colour, .5f), width * .28f, .75f);
        Canvas.Restore();
    }

    /// <summary>Fills with colours that change from top to bottom.</summary>
    public void Fade(Shape shape, float top, float bottom, params uint[] colours)
    {
        using var shader = SKShader.CreateLinearGradient(new(0, top), new(0, bottom), Array.ConvertAll(colours, c => Skia(c)),
            SKShaderTileMode.Clamp);
        Shaded(shape, shader);
    }

    /// <summary>One colour that grows or loses strength from one point to another.</summary>
    public void Veil(Shape shape, SKPoint from, SKPoint to, uint colour, float alphaFrom, float alphaTo)
    {
        using var shader = SKShader.CreateLinearGradient(from, to, [Skia(colour, alphaFrom), Skia(colour, alphaTo)],
            SKShaderTileMode.Clamp);
        Shaded(shape, shader);
    }

    /// <summary>A soft-edged beam that is strong at its top and almost gone at its bottom.</summary>
    public void LightShaft(Shape shape, float top, float bottom, uint colour, float strength)
    {
        using var soft = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 7);
        using var fade = SKShader.CreateLinearGradient(new(0, top), new(0, bottom), [Skia(colour, strength), Skia(colour, .03f)],
            SKShaderTileMode.Clamp);
        using var paint = new SKPaint { IsAntialias = true, IsDither = true, MaskFilter = soft, Shader = fade };
        Canvas.DrawPath(shape.Path, paint);
    }

    public void Across(Shape shape, float left, float right, uint from, uint to)
    {
        using var shader = SKShader.CreateLinearGradient(new(left, 0), new(right, 0), [Skia(from), Skia(to)], SKShaderTileMode.Clamp);
        Shaded(shape, shader);
    }

    /// <summary>A round light that loses its strength outward.</summary>
    public void Halo(float x, float y, float radius, uint colour, float strength = 1, uint? rim = null) =>
        Radial(Circle(x, y, radius), x, y, radius, [Skia(colour, strength), Skia(rim ?? colour, 0)], null);

    /// <summary>Clear in the middle and misty at the rim: an even veil looks dusty.</summary>
    public void Glass(Shape shape, float x, float y, float radius, float mist = .5f) =>
        Radial(shape, x, y, radius, [Skia(0xD8F4FF, .02f), Skia(0xD8F4FF, .07f), Skia(0xD8F4FF, mist)], [0, .72f, 1]);

    public void Radial(Shape shape, float x, float y, float radius, SKColor[] colours, float[]? stops)
    {
        using var shader = SKShader.CreateRadialGradient(new(x, y), radius, colours, stops, SKShaderTileMode.Clamp);
        Shaded(shape, shader);
    }

    private void Shaded(Shape shape, SKShader shader)
    {
        using var paint = new SKPaint { IsAntialias = true, IsDither = true, Shader = shader };
        Canvas.DrawPath(shape.Path, paint);
    }

    public void Soft(Shape shape, uint colour, float blur, float alpha = 1)
    {
        using SKPaint paint = Filled(colour, alpha);
        DrawBlurred(shape, paint, blur);
    }

    public void SoftLine(Shape shape, uint colour, float width, float blur, float alpha = 1)
    {
        using SKPaint paint = Stroked(colour, width, alpha);
        DrawBlurred(shape, paint, blur);
    }

    private void DrawBlurred(Shape shape, SKPaint paint, float blur)
    {
        using var filter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, blur);
        paint.MaskFilter = filter;
        Canvas.DrawPath(shape.Path, paint);
    }

    public void Shadow(Shape shape, float drop = 6, float blur = 6, float alpha = .4f, float aside = 0)
    {
        Canvas.Save();
        Canvas.Translate(aside, drop);
        Soft(shape, Night, blur, alpha);
        Canvas.Restore();
    }

    /// <summary>White, pupil and glint; look moves the pupil sideways, from -1 to 1.</summary>
    public void Eye(float x, float y, float radius, float look = 0)
    {
        float pupil = x + look * radius * .35f;
        Solid(Oval(x, y, radius, radius * 1.1f), White, radius * .22f + .6f, 0, .2f);
        Flat(Oval(pupil, y + radius * .1f, radius * .56f, radius * .66f), Pupil);
        Flat(Circle(pupil - radius * .2f, y - radius * .2f, radius * .22f), White);
    }

    /// <summary>Paints only where the shape is.</summary>
    public void Inside(Shape shape, Action paint)
    {
        Canvas.Save();
        Canvas.ClipPath(shape.Path, SKClipOperation.Intersect, true);
        paint();
        Canvas.Restore();
    }

    /// <summary>Paints with its origin moved, turned (degrees clockwise) and scaled.</summary>
    public void At(float x, float y, Action paint, float scale = 1, float turn = 0, bool mirrored = false)
    {
        Canvas.Save();
        Canvas.Translate(x, y);
        Canvas.RotateDegrees(turn);
        Canvas.Scale(mirrored ? -scale : scale, scale);
        paint();
        Canvas.Restore();
    }

    /// <summary>Paints a right half and its mirror image; the left one first.</summary>
    public void Twice(Action paint)
    {
        At(0, 0, paint, mirrored: true);
        paint();
    }

    private static SKPaint Filled(uint colour, float alpha) => new() { IsAntialias = true, Color = Skia(colour, alpha) };

    private static SKPaint Stroked(uint colour, float width, float alpha) => new()
    {
        IsAntialias = true,
        Color = Skia(colour, alpha),
        Style = SKPaintStyle.Stroke,
        StrokeWidth = width,
        StrokeCap = SKStrokeCap.Round,
        StrokeJoin = SKStrokeJoin.Round,
    };
}
