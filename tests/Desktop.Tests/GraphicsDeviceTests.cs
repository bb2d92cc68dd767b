/*
 * Checks that a new texture reads as zero in all four channels, even right after a white one of
 * the same size was given back.
 */
using BrakmorTolvin.Engine;
using BrakmorTolvin.Tests;

namespace BrakmorTolvin.Desktop.Tests;

public sealed class GraphicsDeviceTests : EngineTest
{
    [OnScreenFact]
    public void A_new_page_shows_nothing_of_the_one_before()
    {
        const int Size = 64;
        using var window = new GameWindow(300, 500);
        byte[] white = new byte[Size * Size * 4];
        Array.Fill(white, byte.MaxValue);
        // The block ends before the new page is made, so the driver is free to hand out the same
        // memory again.
        using (var old = new Texture(Size, Size))
        {
            old.Write(0, 0, Size, Size, white);
        }

        using var page = new Texture(Size, Size);
        Assert.All(Graphics.Device.Read(page), static part => Assert.Equal(0, part));
    }
}
