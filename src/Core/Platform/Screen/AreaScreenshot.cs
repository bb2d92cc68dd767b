using BrakmorTolvin.Engine;

namespace BrakmorTolvin.Core;

/// <summary>Takes a picture of a part of the screen once the running frame has been drawn. The game itself doesn't use it.</summary>
public static class AreaScreenshot
{
    /// <param name="screenshotAreaZeroToOne">Fractions of the screen from its bottom left corner: the least x and y as left and
    /// top.</param>
    /// <param name="constrainAspectRatio">Width over height, to which the area is cut around its middle; 0 leaves it as it is.</param>
    public static void GetScreenShot(Box screenshotAreaZeroToOne, float constrainAspectRatio, Action<Screenshot>? callback) =>
        CaptureScreenShot(screenshotAreaZeroToOne, constrainAspectRatio, callback).Forget();

    private static async Task CaptureScreenShot(Box screenshotAreaZeroToOne, float constrainAspectRatio, Action<Screenshot>? callback)
    {
        Screenshot whole = await Screenshot.Take();
        var area = new Box(
            screenshotAreaZeroToOne.Left * whole.Width,
            screenshotAreaZeroToOne.Top * whole.Height,
            screenshotAreaZeroToOne.Right * whole.Width,
            screenshotAreaZeroToOne.Bottom * whole.Height);
        if (constrainAspectRatio > 0)
        {
            area = Constrain(area, constrainAspectRatio);
        }

        Log.Info(
            LogID.PLATFORM,
            "DoScreenShot captures pixels... x: {0} to {1}, y: {2} to {3}\n -> Texture size is {4} by {5}",
            area.Left, area.Right, area.Top, area.Bottom, area.Width, area.Height);

        // The picture's rows count from the top.
        callback?.Invoke(whole.Crop(area with { Top = whole.Height - area.Bottom, Bottom = whole.Height - area.Top }));
    }

    private static Box Constrain(Box area, float wanted)
    {
        float ratio = area.Width / area.Height;
        if (wanted > ratio)
        {
            float height = area.Width / wanted;
            float bottom = area.Top + (area.Height - height) / 2;
            Log.Info(LogID.PLATFORM, "Constrain ratio from {0} to {1} : height {2} to {3}", ratio, wanted, area.Height, height);
            return area with { Top = bottom, Bottom = bottom + height };
        }

        if (wanted < ratio)
        {
            float width = wanted * area.Height;
            float left = area.Left + (area.Width - width) / 2;
            Log.Info(LogID.PLATFORM, "Constrain ratio from {0} to {1} : width {2} to {3}", ratio, wanted, area.Width, width);
            return area with { Left = left, Right = left + width };
        }

        return area;
    }
}
