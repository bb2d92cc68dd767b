/*
 * Turns an area given in fractions into pixels and hands that part of the drawn picture to a
 * callback. GetScreenShot starts CaptureScreenShot and returns without waiting, while a caller of
 * CaptureScreenShot can await the end. The capture waits for the end of the frame, scales the
 * area, and reads the pixels last.
 */
using BrakmorTolvin.Engine;

namespace BrakmorTolvin.Core;

/// <summary>Copies a part of the picture once the running frame has been drawn.</summary>
public sealed class Screenshot : Singleton<Screenshot>
{
    public delegate void Callback(ScreenTexture texture);

    /// <param name="screenshotAreaZeroToOne">Fractions of the screen, counted from its bottom left corner.</param>
    /// <param name="constrainAspectRatio">Width over height, to which the area is cut around its middle; 0 leaves it as it is.</param>
    public void GetScreenShot(Box screenshotAreaZeroToOne, float constrainAspectRatio, Callback? callback) =>
        CaptureScreenShot(screenshotAreaZeroToOne, constrainAspectRatio, callback).Forget();

    public async Task CaptureScreenShot(Box screenshotAreaZeroToOne, float constrainAspectRatio, Callback? callback)
    {
        await Wait.EndOfFrame();
        IScreen screen = ScreenUtils.Screen;
        var area = new Box(
            screenshotAreaZeroToOne.Left * screen.Width,
            screenshotAreaZeroToOne.Top * screen.Height,
            screenshotAreaZeroToOne.Right * screen.Width,
            screenshotAreaZeroToOne.Bottom * screen.Height);
        if (constrainAspectRatio > 0)
        {
            area = Constrain(area, constrainAspectRatio);
        }

        Log.Info(
            LogID.CORE,
            "DoScreenShot captures pixels... x: {0} to {1}, y: {2} to {3}\n -> Texture size is {4} by {5}",
            area.Left, area.Right, area.Top, area.Bottom, area.Width, area.Height);
        ScreenTexture texture = screen.Read((int)area.Left, (int)area.Top, (int)area.Width, (int)area.Height);
        callback?.Invoke(texture);
    }

    /// <summary>
    /// Trims either the height or the width and leaves the other as it is, so the result stays
    /// inside the area. Top is the lower edge here, since y counts from the bottom.
    /// </summary>
    private static Box Constrain(Box area, float wanted)
    {
        float ratio = area.Width / area.Height;
        if (wanted > ratio)
        {
            // Too tall: 1920 by 1080 with 2 wanted gives a height of 960, from 60 to 1020.
            float height = area.Width / wanted;
            float bottom = area.Top + (area.Height - height) / 2;
            Log.Info(LogID.CORE, "Constrain ratio from {0} to {1} : height {2} to {3}", ratio, wanted, area.Height, height);
            return area with { Top = bottom, Bottom = bottom + height };
        }

        if (wanted < ratio)
        {
            // Too wide: 1920 by 1080 with 1 wanted gives a width of 1080, from 420 to 1500.
            float width = wanted * area.Height;
            float left = area.Left + (area.Width - width) / 2;
            Log.Info(LogID.CORE, "Constrain ratio from {0} to {1} : width {2} to {3}", ratio, wanted, area.Width, width);
            return area with { Left = left, Right = left + width };
        }

        return area;
    }
}
