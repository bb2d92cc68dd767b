using System.Numerics;
using SkiaSharp;

namespace BrakmorTolvin.Desktop;

/// <summary>Puts the game together: its scenes and the services that they use.</summary>
internal static class Composer
{
    private static readonly Picture s_bubble = new("bubble", new Box(-30, -30, 30, 30), static canvas =>
    {
        using var fill = new SKPaint { IsAntialias = true, Color = new SKColor(0xFF, 0xC4, 0x2B) };
        using var edge = new SKPaint { IsAntialias = true, Color = new SKColor(0x3B, 0x23, 0x54), IsStroke = true, StrokeWidth = 3 };
        canvas.DrawCircle(0, 0, 26, fill);
        canvas.DrawCircle(0, 0, 26, edge);
    });

    public static void Compose() => Scenes.Register("Game", static () =>
    {
        var top = Canvas.Create("Top");
        for (int index = 0; index < 24; index++)
        {
            var item = new SceneObject("Bubble", top) { Position = new Vector2(60 + index % 6 * 120, 200 + index / 6 * 240) };
            item.Add<Sprite>(sprite => sprite.Picture = s_bubble);
            item.Add<Floating>();
        }
    });

    private sealed class Floating : Component
    {
        private Vector2 m_home;

        protected override void OnStarted() => m_home = Object.Position;

        protected override void OnFrame() => Object.Position = m_home + new Vector2(0, 40 * MathF.Sin((float)Time.Now * 2 + m_home.X));
    }
}
