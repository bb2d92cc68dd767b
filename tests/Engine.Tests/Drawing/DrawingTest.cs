/*
 * Gives the drawing tests a canvas, simple pictures and a full frame that can be inspected. The
 * constructor sets the shared graphics, atlas and screen state before Top is created; Dispose puts
 * the screen size and the atlas setting back for later tests. A test adds sprites, calls
 * DrawFrame, and then reads Vertices, DrawnCorners or what Card has noted.
 */
using System.Numerics;
using SkiaSharp;

namespace BrakmorTolvin.Engine.Tests;

/// <summary>Runs frames with their drawing, on a graphics card that only remembers what it was given.</summary>
public abstract class DrawingTest : EngineTest
{
    protected DrawingTest()
    {
        Graphics.Device = Card;
        Atlas.PaintsAtOnce = true;
        // At this size the canvas scale is 1, so canvas units in the tests equal pixels.
        Screen.SetSize(720, 1280);
        Top = Canvas.Create("Top");
    }

    protected MemoryCard Card { get; } = new();

    protected SceneObject Top { get; }

    /// <summary>
    /// Shows the latest frame only, so it has to be read again after each DrawFrame.
    /// </summary>
    protected static ReadOnlySpan<DrawVertex> Vertices => Graphics.Frame.Vertices;

    public override void Dispose()
    {
        base.Dispose();
        Screen.SetSize(720, 1280);
        Atlas.PaintsAtOnce = false;
    }

    /// <summary>Where the first corner of each quad lies, in the order in which the card draws them.</summary>
    protected static List<Vector2> DrawnCorners()
    {
        List<Vector2> corners = [];
        foreach (DrawCommand command in Graphics.Frame.Commands)
        {
            for (int quad = 0; quad < command.QuadCount; quad++)
            {
                // Commands count in quads and a quad has four vertices: a command whose FirstQuad
                // is 2 starts at vertex 8.
                corners.Add(Vertices[(command.FirstQuad + quad) * 4].Position);
            }
        }

        return corners;
    }

    protected static Picture Square(string name, float size = 10, string page = "", SKColor? colour = null) =>
        new(name, new Box(0, 0, size, size), canvas => canvas.Clear(colour ?? SKColors.White)) { Page = page };

    protected static SceneObject Add(SceneObject parent, float x, float y, Picture picture)
    {
        var item = new SceneObject(picture.Name, parent) { Position = new Vector2(x, y) };
        item.Add<Sprite>(sprite => sprite.Picture = picture);
        return item;
    }

    /// <summary>
    /// The clock moves first, so that the frame sees the new time, and the frame is closed only
    /// after it was drawn. The default step of 1/64 s is exact in binary, so repeated steps add up
    /// without rounding.
    /// </summary>
    protected void DrawFrame(double seconds = 1 / 64.0)
    {
        Clock.Advance(TimeSpan.FromSeconds(seconds));
        MainLoop.RunFrame();
        Graphics.DrawFrame();
        MainLoop.EndFrame();
    }

    protected sealed class MemoryCard : IGraphicsDevice
    {
        /// <summary>
        /// Holds only the textures that are alive, whereas Writes also keeps those made to textures
        /// freed since.
        /// </summary>
        public HashSet<Texture> Textures { get; } = [];

        public List<(Texture Texture, int X, int Y, int Width, int Height, byte[] Pixels)> Writes { get; } = [];

        public void Create(Texture texture) => Textures.Add(texture);

        public void Free(Texture texture) => Textures.Remove(texture);

        /// <summary>
        /// The span is valid only during the call, so the pixels are copied. Sizes include the
        /// margin around a picture.
        /// </summary>
        public void Write(Texture texture, int x, int y, int width, int height, ReadOnlySpan<byte> rgba) =>
            Writes.Add((texture, x, y, width, height, rgba.ToArray()));
    }
}
