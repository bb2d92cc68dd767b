/*
 * Loads a friend's picture by ID and shows it cut to a circle. Show clears the old picture and
 * starts Load, which asks the shared store first and downloads only what is missing there.
 */
using System.Numerics;
using BrakmorTolvin.Art;
using SkiaSharp;

namespace BrakmorTolvin.Game;

/// <summary>Shows a friend's picture on a disc, as soon as it is there.</summary>
public sealed class FriendFace : Component
{
    private const float Radius = 50;

    /// <summary>
    /// Shared by all faces. Each picture is cut to the same Radius and the object is scaled
    /// instead, so one cut serves every size.
    /// </summary>
    private static readonly Dictionary<string, Picture> s_known = [];

    private FacebookFriend? m_friend;

    public static FriendFace Compose(SceneObject parent, float x, float y, float diameter)
    {
        SceneObject item = parent.AddRect("Face", x, y, 0, 0);
        // Turns the diameter into a scale of the 100 units drawn: 84 becomes .84.
        item.Scale = new Vector2(diameter / (Radius * 2));
        item.Add<Sprite>();
        return item.Add<FriendFace>();
    }

    public void Show(FacebookFriend? friend)
    {
        // The same friend again changes nothing, so repeated refreshes neither flicker nor load
        // twice.
        if (m_friend?.FacebookID != friend?.FacebookID)
        {
            m_friend = friend;
            Get<Sprite>()!.Picture = null;
            Load().Forget();
        }
    }

    private static Picture Cut(string id, SKImage image) => new("friend." + id, new Box(-Radius, -Radius, Radius, Radius), canvas =>
    {
        using var disc = new SKRoundRect(new SKRect(-Radius, -Radius, Radius, Radius), Radius);
        // Clips before scaling, while the canvas still measures in the units of the disc.
        canvas.ClipRoundRect(disc, antialias: true);
        // Fits the shorter side: an image of 400 by 200 is scaled by .5 to 200 by 100, and the
        // disc cuts 50 off at the left and right.
        float size = Radius * 2 / Math.Min(image.Width, image.Height);
        canvas.Scale(size);
        canvas.DrawImage(image, image.Width / -2f, image.Height / -2f, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
    });

    private async Task Load()
    {
        if (m_friend is not { FacebookID: { Length: > 0 } id })
        {
            return;
        }

        if (!s_known.TryGetValue(id, out Picture? picture)
            && await RavozorSocialManager.Instance.DownloadFriendIconByID(id) is { } file && await ForeignPicture.Read(file) is { } image)
        {
            // Set by index, as another face may have stored the same ID during the download and
            // Add would then throw.
            s_known[id] = picture = Cut(id, image);
        }

        // Another friend may have been shown, or the face destroyed, during the wait; a late
        // picture must not replace the newer one.
        if (m_friend?.FacebookID == id && !IsDestroyed)
        {
            Get<Sprite>()!.Picture = picture;
        }
    }
}
