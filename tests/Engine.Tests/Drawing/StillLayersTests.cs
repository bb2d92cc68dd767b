/*
 * Checks that StillLayers changes the cost of a frame but not its picture. Compose hands the items
 * to a Heap component, lets Graphics build the frame's draw list and returns it. PaintingCard then
 * paints that list, either as it is or after Arrange, and yields pixels and their count. Each test
 * keeps one StillLayers for all its frames, because what rests can only be told from the frames
 * before.
 */
using System.Numerics;

namespace BrakmorTolvin.Engine.Tests;

public sealed class StillLayersTests : EngineTest
{
    /// <summary>
    /// The counting test shows an unchanged picture for one frame more than this before it expects
    /// the low cost.
    /// </summary>
    private const int FramesToRest = 20;

    private readonly PaintingCard m_card = new();
    private readonly Heap m_heap;

    public StillLayersTests()
    {
        Graphics.Device = m_card;
        // A full layer is 15,000 pixels at this size. The default clip of an Item and the pixel
        // position in the failure message rely on it.
        Screen.SetSize(150, 100);
        m_heap = new SceneObject("Heap").Add<Heap>();
    }

    public override void Dispose()
    {
        base.Dispose();
        // The size is static and outlives the test, so it is set back for those that follow.
        Screen.SetSize(720, 1280);
    }

    [Fact]
    public void Picture_is_the_same_whatever_rests_moves_or_changes()
    {
        // The fixed seed gives the same items on each run, so a failing frame can be reached
        // again.
        var random = new Random(3);
        Item[] items = [.. Enumerable.Range(0, 20).Select(_ => Item.Any(random))];
        var still = new StillLayers();
        for (int frame = 0; frame < 160; frame++)
        {
            // Some never rest, and now and then another one is replaced.
            for (int index = 0; index < items.Length; index += 8)
            {
                // Items 0, 8 and 16 drift 30 pixels to the right in 20 frames and back in the next
                // 20, by one and a half pixels at a time.
                items[index].Area = items[index].Area.Moved(new Vector2(frame % 40 < 20 ? 1.5f : -1.5f, 0));
            }

            if (frame % 7 == 0)
            {
                items[random.Next(items.Length)] = Item.Any(random);
            }

            DrawList list = Compose(items);
            // Each call of Paint returns a new window, so the second picture does not overwrite
            // the first.
            Vector4[] wanted = m_card.Paint(list);
            Vector4[] painted = m_card.Paint(still.Arrange(list));
            for (int pixel = 0; pixel < wanted.Length; pixel++)
            {
                // The distance is taken over all four channels. The limit is about a quarter of
                // one step of an 8-bit colour.
                Assert.True((wanted[pixel] - painted[pixel]).Length() < 0.001f, $"Frame {frame}, pixel {pixel % 150}, {pixel / 150}");
            }
        }
    }

    [Fact]
    public void What_rests_is_drawn_once_and_a_change_paints_only_its_tile()
    {
        Item[] items =
        [
            new(new Box(0, 0, 150, 100), 0xFF806040),
            new(new Box(10, 10, 140, 90), 0xFF204060),
            new(new Box(5, 5, 15, 15), 0xFF0000FF),
        ];
        var still = new StillLayers();
        int Count()
        {
            m_card.Paint(still.Arrange(Compose(items)));
            return m_card.PaintedPixels;
        }

        for (int frame = 0; frame < FramesToRest + 1; frame++)
        {
            Count();
        }

        const int Window = 150 * 100;
        // At rest the frame costs one window of pixels. Painting the three items one by one would
        // cost 15,000 + 10,400 + 100 = 25,500.
        Assert.Equal(Window, Count());

        items[2].Colour = 0xFF00FF00;
        int changed = Count();
        // The changed item measures 10 by 10. Beyond the window, its frame may cost the area of
        // one to four tiles of 32 by 32, so 16,024 to 19,096 pixels in all.
        Assert.InRange(changed, Window + 32 * 32, Window + 4 * 32 * 32);
    }

    private DrawList Compose(Item[] items)
    {
        // The items must be in place first, since Compose is what makes the heap draw them.
        m_heap.Items = items;
        Graphics.Compose();
        return Graphics.Frame;
    }

    private sealed class Heap : Component, IVisual
    {
        private readonly Texture[] m_textures = [new(10, 10), new(10, 10)];

        public Item[] Items { get; set; } = [];

        public void Draw(DrawList list)
        {
            foreach (Item item in Items)
            {
                // Order and clip are set before AddQuads, because they apply to the quads added
                // next.
                list.SetOrder(item.Order);
                list.State.Clip = item.Clip;
                (float left, float right) = item.IsMirrored ? (1, 0) : (0, 1);
                Box area = item.Area;
                // Clockwise from the top left. PaintingCard reads only corners 0 and 2, so these
                // two must stay opposite. Mirroring swaps the u values and leaves the positions
                // alone.
                DrawVertex[] corners =
                [
                    new() { Position = new Vector2(area.Left, area.Top), Uv = new Vector2(left, 0), Colour = item.Colour },
                    new() { Position = new Vector2(area.Right, area.Top), Uv = new Vector2(right, 0), Colour = item.Colour },
                    new() { Position = new Vector2(area.Right, area.Bottom), Uv = new Vector2(right, 1), Colour = item.Colour },
                    new() { Position = new Vector2(area.Left, area.Bottom), Uv = new Vector2(left, 1), Colour = item.Colour },
                ];
                corners.CopyTo(list.AddQuads(m_textures[item.Texture], 1));
            }
        }
    }

    private sealed class Item(Box area, uint colour)
    {
        public Box Area { get; set; } = area;

        public uint Colour { get; set; } = colour;

        public Box Clip { get; private init; } = new(0, 0, 150, 100);

        public int Order { get; private init; }

        public int Texture { get; private init; }

        public bool IsMirrored { get; private init; }

        /// <summary>Large or small, partly outside, transparent or light, now and then clipped or above the rest.</summary>
        public static Item Any(Random random)
        {
            var corner = new Vector2(random.Next(-30, 140), random.Next(-30, 90));
            var size = new Vector2(random.Next(3, 160), random.Next(3, 110));
            // Gives 0, 85, 170 or 255. The channels go up to 127 whatever the alpha is, so with an
            // alpha of 0 the item only adds light to what lies below.
            uint alpha = (uint)random.Next(4) * 85;
            uint colour = (uint)random.Next(128) | (uint)random.Next(128) << 8 | (uint)random.Next(128) << 16 | alpha << 24;
            // The same shift in eighths of a pixel goes to x and y, so most edges fall between
            // whole pixels.
            return new Item(Box.Of(corner + new Vector2(random.Next(8) / 8f), size), colour)
            {
                // One item in four gets a clip with broken edges, which has to be rounded the same
                // way on both paths.
                Clip = random.Next(4) == 0 ? new Box(20.3f, 10, 110, 70.6f) : new Box(0, 0, 150, 100),
                Order = random.Next(6) == 0 ? 1 : 0,
                Texture = random.Next(2),
                IsMirrored = random.Next(3) == 0,
            };
        }
    }
}
