/*
 * Turns plates, icons and texts into placed joints for the sheets. Fit wraps a plate in a new
 * picture whose painting is left to DrawStretched, which cuts the plate into nine parts and keeps
 * its borders from stretching. Bar combines a fitted trough with a cropped filling, and Button
 * combines a fitted plate with an optional icon and a text. The sheets give plates by their top
 * left corner, icons by their centre and texts by their baseline.
 */
using BrakmorTolvin.Art;
using BrakmorTolvin.Engine;
using SkiaSharp;

namespace BrakmorTolvin.Preview;

/// <summary>Shows plates, bars and texts as the game's components do.</summary>
internal static class Fitting
{
    public static Joint At(Picture picture, float x, float y) => new(picture, new Stance(x, y));

    public static Joint Mark(Icon icon, float x, float y, float size, float alpha = 1) =>
        new(Icons.Picture(icon, size), new Stance(x, y, Alpha: alpha));

    /// <summary>A plate stretched by its borders, as a NineSlice does it.</summary>
    public static Joint Fit(Plate plate, float x, float y, float width, float height, uint tint = Colours.White, float alpha = 1)
    {
        Picture source = plate.Picture;
        Box over = plate.Overhang;
        // The overhang reaches beyond the requested box, so callers give the plate's size without
        // it. With 4 at the left and a width of 100, painting starts at -4.
        var area = new Box(-over.Left, -over.Top, width + over.Right, height + over.Bottom);
        // The name carries the size because the same plate paints differently at another size.
        // Tint and alpha belong to the joint, so they stay out of it.
        var picture = new Picture($"{source.Name}|{width}|{height}", area, canvas =>
            DrawStretched(canvas, plate, area))
        { IsLight = source.IsLight };
        return new(picture, new Stance(x, y, Alpha: alpha)) { Tint = tint };
    }

    public static Joint Fit(Plate plate, Box box, uint tint = Colours.White, float alpha = 1) =>
        Fit(plate, box.Left, box.Top, box.Width, box.Height, tint, alpha);

    public static Joint Crop(Picture source, float x, float y, float share)
    {
        // The paint function is reused whole and just the right bound moves: a share of .5 of 200
        // leaves 100.
        Box part = source.Bounds with { Right = source.Bounds.Left + source.Bounds.Width * share };
        return new(new Picture($"{source.Name}|{share}", part, source.Paint), new Stance(x, y));
    }

    public static Joint Bar(float x, float y, float width, float height, float share, uint colour, uint trough = Theme.Trough)
    {
        float inset = Bars.Inset(height);
        // The filling runs between the insets, not across the whole width. With x 24, an inset of
        // 3, width 300 and share .6, it ends at 27 + 294 * .6 = 203.4. A full bar, or one no
        // higher than 20, gets no tip there.
        float end = x + inset + (width - inset * 2) * share;
        return Joint.Group(
            Fit(Bars.Trough(height, trough), x, y, width, height),
            Crop(Bars.Filling(width, height, colour), x + inset, y + inset, share),
            share < 1 && height > 20 ? new Joint(null, new Stance(end, y + height / 2), Bars.Tip(height)) : Joint.Group());
    }

    /// <summary>Align is 0 for left, .5 for centred and 1 for right; y is the baseline.</summary>
    public static Joint Text(string text, float x, float y, float size, uint colour = Colours.White, float align = 0, uint? rim = null)
    {
        float width = Lettering.Width(text, size);
        // The name lists what changes the painting: text, size, colour and rim. Alignment is left
        // to the stance.
        Picture picture = Recipes.Picture($"text.{text}.{size}.{colour}.{rim}",
            new(-width / 2 - 6, -size * 1.1f, width / 2 + 6, size * .5f), brush =>
        {
            Shape letters = Lettering.Outline(text, 0, 0, size);
            if (rim is { } dark)
            {
                // The rim goes under the letters. A line lies half on each side of the outline,
                // hence twice the rim's width. From size 28 a second pass, 2 lower, deepens the
                // bottom edge.
                brush.Line(letters, dark, size * Theme.Type.Thickening + Theme.Type.Rim(size) * 2);
                brush.At(0, size >= 28 ? 2 : 0, () => brush.Line(letters, dark, size * Theme.Type.Thickening + Theme.Type.Rim(size) * 2));
            }
            brush.Write(text, 0, 0, size, colour);
        });
        // The picture's origin is the middle of the text, so left alignment moves it right by half
        // the width and right alignment moves it left by as much.
        return new(picture, new Stance(x + width * (.5f - align), y));
    }

    public static Joint Button(float x, float y, float width, float height, uint colour, string text, float size, Icon? icon = null)
    {
        float iconSize = icon is null ? 0 : size * 1.25f;
        float gap = icon is null ? 0 : size * .28f;
        // Icon, gap and text are centred as one block. Without an icon the first two are zero, so
        // a text of 100 on a width of 200 starts at x + 50.
        float left = x + (width - iconSize - gap - Lettering.Width(text, size)) / 2;
        // Leaves out the lip at the bottom, so the content is centred on the face above it.
        float middle = y + (height - Theme.Button.Lip) / 2;
        return Joint.Group(
            Fit(Buttons.Raised(colour, height), x, y, width, height),
            icon is { } shown ? Mark(shown, left + iconSize / 2, middle, iconSize) : Joint.Group(),
            Text(text, left + iconSize + gap, middle + size * .35f, size, Colours.White, 0, Theme.RimOf(colour)));
    }

    private static void DrawStretched(SKCanvas canvas, Plate plate, Box area)
    {
        Picture source = plate.Picture;
        // The plate is painted at the canvas's own density before it is cut. This reads the
        // horizontal scale alone, so it counts on an even scale without rotation.
        float density = canvas.TotalMatrix.ScaleX;
        using var surface = SKSurface.Create(new SKImageInfo((int)MathF.Ceiling(source.Bounds.Width * density),
            (int)MathF.Ceiling(source.Bounds.Height * density), SKColorType.Rgba8888, SKAlphaType.Premul));
        surface.Canvas.Scale(density);
        // Moves the plate's corner to zero, because the cuts below are counted from there.
        surface.Canvas.Translate(-source.Bounds.Left, -source.Bounds.Top);
        source.Paint(surface.Canvas);
        using SKImage image = surface.Snapshot();

        Box border = plate.Border;
        float[] fromX = [0, border.Left, source.Bounds.Width - border.Right, source.Bounds.Width];
        float[] fromY = [0, border.Top, source.Bounds.Height - border.Bottom, source.Bounds.Height];
        // Borders shrink when they do not fit: two of 20 in a width of 30 get .75, so 15 each, and
        // the middle column has no width.
        float narrowing = MathF.Min(1, area.Width / (border.Left + border.Right));
        float lowering = MathF.Min(1, area.Height / (border.Top + border.Bottom));
        float[] toX = [area.Left, area.Left + border.Left * narrowing, area.Right - border.Right * narrowing, area.Right];
        float[] toY = [area.Top, area.Top + border.Top * lowering, area.Bottom - border.Bottom * lowering, area.Bottom];
        // Goes row by row: 5 is column 2 of row 1, the right edge.
        for (int i = 0; i < 9; i++)
        {
            int column = i % 3;
            int row = i / 3;
            var from = new SKRect(fromX[column] * density, fromY[row] * density, fromX[column + 1] * density, fromY[row + 1] * density);
            var to = new SKRect(toX[column], toY[row], toX[column + 1], toY[row + 1]);
            if (from.Height > 0 && to.Height > 0)
            {
                canvas.DrawImage(image, from, to, new SKSamplingOptions(SKFilterMode.Linear));
            }
        }
    }
}
