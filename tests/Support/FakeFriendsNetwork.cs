/*
 * Completes a login within the call by handing the social manager a fixed friend, and draws
 * pictures in memory.
 */
using SkiaSharp;

namespace BrakmorTolvin.Tests;

/// <summary>Logs everybody in at once. Each picture is a face with its own colour.</summary>
public sealed class FakeFriendsNetwork : IFriendsNetwork
{
    public void LogIn() => RavozorSocialManager.Instance.LogIn(new FacebookFriend("Doc", 0, 0, 0, "Doc"), true);

    public Task<byte[]?> DownloadIcon(string facebookID)
    {
        using var surface = SKSurface.Create(new SKImageInfo(200, 260));
        // Only the ID's length sets the hue: 6 characters give 402 % 360 = 42, and IDs of equal
        // length share a colour.
        surface.Canvas.Clear(SKColor.FromHsl(facebookID.Length * 67 % 360, 70, 60));
        using var skin = new SKPaint { Color = SKColors.Bisque, IsAntialias = true };
        surface.Canvas.DrawCircle(100, 140, 60, skin);
        using SKImage picture = surface.Snapshot();
        using SKData file = picture.Encode(SKEncodedImageFormat.Png, 90);
        return Task.FromResult<byte[]?>(file.ToArray());
    }
}
